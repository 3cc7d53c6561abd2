/** Not every browser lets a page see what was copied, and the build draws pages without one. */
export const canReadClipboard = Boolean(globalThis.navigator?.clipboard?.readText);

/** What was copied last; empty when people don't let the page see it. */
export const readClipboard = async (): Promise<string> =>
  navigator.clipboard.readText().catch(() => "");

/** The older way. Beside an open dialog nothing can be selected, so it goes into it. */
function copySelected(text: string): boolean {
  const area = document.createElement("textarea");
  area.value = text;
  const place = document.activeElement?.closest("dialog") ?? document.body;
  place.append(area);
  area.select();
  try {
    return document.execCommand("copy");
  } catch {
    return false;
  } finally {
    area.remove();
  }
}

/** Answers whether the text is on the clipboard now. */
export async function copyToClipboard(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copySelected(text);
  }
}
