/** An address in its pieces. */
export type Address = {
  /** With its colon. */
  protocol: string;
  host: string;
  path: string;
  /** The key's first value, decoded; nothing when the key is absent. */
  query: (name: string) => string | undefined;
};

/** Without its escapes. A text in which a percent sign stands for itself is taken as it is. */
export const decoded = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};
const decode = (text: string) => decoded(text.replaceAll('+', ' '));

/**
 * Written out, because the engines' own parsers disagree about the app's schemes: some give them no host, others one in
 * small letters, and `leafora://howToEarnLFPoints` needs it as it stands.
 */
export const parseAddress = (text: string): Address | undefined => {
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

/** Whether one site wrote both pages. */
export const isSameSite = (one: string, other: string): boolean => {
  const [first, second] = [parseAddress(one), parseAddress(other)];
  return !!first && first.protocol === second?.protocol && first.host === second.host;
};
