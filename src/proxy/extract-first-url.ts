/**
 * The first web address in a text; null when there is none. It ends before brackets and Japanese
 * punctuation too, so that it can be found within a sentence.
 */
export function extractFirstUrl(text: string | null | undefined): string | null {
  const [run] = /https?:\/\/[^\s<>"'「」『』（）()【】、。]+/i.exec(text ?? "") ?? [];
  return run?.replace(/[.,;:!?…]+$/, "") || null;
}
