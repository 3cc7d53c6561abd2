/** Not every browser lets a page see what was copied. */
export const canReadClipboard = "clipboard" in navigator && "readText" in navigator.clipboard;

/** What was copied last; empty when people don't let the page see it. */
export const readClipboard = async (): Promise<string> =>
  navigator.clipboard.readText().catch(() => "");
