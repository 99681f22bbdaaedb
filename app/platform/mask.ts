const secretNames = /^(authorization|access_?token|refresh_?token|client_?secret|code|.*password)$/i;
const personalFieldNames = /e-?mail|phone/i;
// The same names inside strings: URLs, form bodies, JSON and headers.
const secretTexts =
  /(\b(?:access_?token|refresh_?token|client_?secret|code|\w*password)["']?\s*[=:]\s*["']?|\bBearer\s+)[^\s"'&,;}]+/gi;

const emailAddresses = /[\w.+-]+@[\w-]+(?:\.[\w-]+)*\.[a-z]{2,}\b/gi;

const isHidden = (name: string, item: unknown): boolean =>
  item != null && (personalFieldNames.test(name) || (typeof item !== 'object' && secretNames.test(name)));

/**
 * Returns a copy without passwords, tokens and contact details. Everything that the app reports to a log or an error
 * reporter passes through this function.
 */
export function masked<T>(value: T, seen = new WeakMap<object, unknown>()): T {
  if (typeof value === 'string') return value.replace(secretTexts, '$1•••').replace(emailAddresses, '•••') as T;
  if (value === null || typeof value !== 'object' || value instanceof Error || value instanceof Date) return value;
  if (seen.has(value)) return seen.get(value) as T;
  const copy: any = Array.isArray(value) ? [] : {};
  seen.set(value, copy);
  for (const [name, item] of Object.entries(value)) {
    copy[name] = isHidden(name, item) ? '•••' : masked(item, seen);
  }
  return copy;
}
