export function webAddress(text: unknown, base?: string): URL | null {
  if (typeof text !== "string" || !text.trim()) return null;
  try {
    const url = new URL(text.trim(), base);
    return url.protocol === "http:" || url.protocol === "https:" ? url : null;
  } catch {
    return null;
  }
}

/** Returns the address when it begins with http or https, else null. */
export const safeHttpUrl = (text: unknown): string | null => webAddress(text)?.href ?? null;

/** As `safeHttpUrl`, but also accepts a path on the site `origin`. */
export const resolveHttpUrl = (text: unknown, origin: string): string | null =>
  webAddress(text, origin)?.href ?? null;

/** Returns the host of a web address in lower case; empty for any other text. */
export const hostOf = (text: unknown): string => webAddress(text)?.hostname ?? "";

/**
 * True for a path on this site. It must begin with a single "/": "//" leads to another host, and
 * browsers ignore a tab between two slashes.
 */
export const isOwnPath = (path: unknown): path is string =>
  typeof path === "string" && /^\/(?![/\\\s])/.test(path);
