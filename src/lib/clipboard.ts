/**
 * Some browsers don't let a page read the clipboard; the build renders pages without a browser.
 */
export const canReadClipboard = Boolean(globalThis.navigator?.clipboard?.readText);

/** Returns an empty text when reading the clipboard isn't allowed. */
export const readClipboard = async (): Promise<string> =>
  navigator.clipboard.readText().catch(() => "");

/**
 * Fallback for browsers without the Clipboard API. An open dialog makes everything else inert, so
 * the field is added inside the dialog.
 */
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

/** Returns true when the text was copied. */
export async function copyToClipboard(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copySelected(text);
  }
}
