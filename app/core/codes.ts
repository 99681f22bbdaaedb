const renewalMs = 300_000;

/** Base64 of the UTF-8 text: the form that the programme's scanners read. */
const encodePayload = (text: string): string => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/**
 * The text of a member's or a coupon's QR code, and a new one every five minutes, as each holds the time at which it was
 * made. The caller shows the codes and ends the timer `id`.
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
