export function webAddress(text: unknown, base?: string): URL | null {
  if (typeof text !== "string" || !text.trim()) return null;
  try {
    const url = new URL(text.trim(), base);
    return url.protocol === "http:" || url.protocol === "https:" ? url : null;
  } catch {
    return null;
  }
}

/** The address when it is a web address (http or https), else null. */
export const safeHttpUrl = (text: unknown): string | null => webAddress(text)?.href ?? null;

/** As `safeHttpUrl`, also for a path on the site `origin`. */
export const resolveHttpUrl = (text: unknown, origin: string): string | null =>
  webAddress(text, origin)?.href ?? null;

/** The host of a web address, in lower case; empty when the text is none. */
export const hostOf = (text: unknown): string => webAddress(text)?.hostname ?? "";

/**
 * A path of this site: one leading "/", so that it can never lead to another host. Browsers take
 * "/", a tab and another "/" for two slashes.
 */
export const isOwnPath = (path: unknown): path is string =>
  typeof path === "string" && /^\/(?![/\\\s])/.test(path);
