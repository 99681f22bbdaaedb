/** The parts of an address. */
export type ParsedUrl = {
  /** In lower case and with its colon: `https:`. */
  protocol: string;
  host: string;
  path: string;
  /** Returns the first value of a query parameter, decoded. Undefined if it is missing. */
  query: (name: string) => string | undefined;
};

/** Like `decodeURIComponent`, but returns a text unchanged if it cannot be decoded, such as "100% off". */
export const safeDecode = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};
const decode = (text: string) => safeDecode(text.replaceAll('+', ' '));

/**
 * Splits an address into its parts. It does not use `URL`, because JavaScript engines disagree on links with the app's
 * own scheme: some find no host, others convert it to lower case. `leafora://howToEarnLFPoints` needs it unchanged.
 */
export const parseUrl = (text: string): ParsedUrl | undefined => {
  const parts = /^([a-z][a-z\d+.-]*:)\/\/([^/?#\s]*)([^?#]*)(?:\?([^#]*))?/i.exec(text.trim());
  if (!parts) return undefined;
  const [, protocol, host, path, search = ''] = parts;
  const values = new Map<string, string>();
  for (const pair of search.split('&')) {
    const [name, ...value] = pair.split('=');
    if (name && !values.has(decode(name))) values.set(decode(name), decode(value.join('=')));
  }
  return { protocol: protocol.toLowerCase(), host, path, query: (name) => values.get(name) };
};

/** Whether both addresses have the same protocol and host. */
export const isSameOrigin = (first: string, second: string): boolean => {
  const [a, b] = [parseUrl(first), parseUrl(second)];
  return !!a && a.protocol === b?.protocol && a.host === b.host;
};
