const renewalMs = 300_000;

/** Base64 of the UTF-8 text, as the programme's scanners expect it. */
const encodePayload = (text: string): string => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/**
 * Returns the text for the QR code of a member or a coupon. The text contains the current time, so `onRefresh` gets a
 * new one every five minutes, until the caller stops it with `clearInterval(id)`.
 */
export const refreshQRCode = (
  payload: Record<string, unknown>,
  onRefresh: (code: { codeString: string }) => void,
): { codeString: string; id: ReturnType<typeof setInterval> } => {
  const makeCode = () => {
    payload.date = Date.now();
    return JSON.stringify({ code: encodePayload(JSON.stringify(payload)) });
  };
  const id = setInterval(() => onRefresh({ codeString: makeCode() }), renewalMs);
  return { codeString: makeCode(), id };
};
