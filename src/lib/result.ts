import type { EditConflicts } from "./edit-conflicts";
import { inEnglish, type Sentence } from "./sentence";

export type Refusal = {
  ok: false;
  /** People read it where they have pressed the button. */
  reason: Sentence;
  /** The platform's own word for what went wrong. */
  code?: string | undefined;
  /** What has to be decided first, because somebody else has changed the same record. */
  meanwhile?: EditConflicts;
};

/** What became of something that was tried. */
export type Result<Data = void> = { ok: true; data: Data } | Refusal;

export const DONE: Result = { ok: true, data: undefined };

export const refuse = (reason: Sentence, code?: string): Refusal => ({
  ok: false,
  reason,
  ...(code && { code }),
});

/** Thrown inside of something that is tried, it becomes the refusal that people read. */
export class Refused extends Error {
  readonly refusal: Refusal;

  constructor(reason: Sentence, more: Pick<Refusal, "meanwhile"> = {}) {
    super(inEnglish(reason));
    this.refusal = { ...refuse(reason), ...more };
  }
}

/** What an error says of itself. */
export const messageOf = (error: unknown): string =>
  error instanceof Error ? error.message : String(error);

export const NO_CONNECTION: Sentence = {
  en: "No internet connection. Check your network and try again.",
  bn: "ইন্টারনেট সংযোগ নেই। সংযোগ দেখে আবার চেষ্টা করুন।",
};

/** Without a connection people read that there is none, unless a text speaks of it itself. */
export const offlineText = (text: Sentence): Sentence =>
  inEnglish(text).includes("connection") ? text : NO_CONNECTION;

const codeOf = (error: unknown) => (error as { code?: string } | null)?.code;

/** Whether nothing was refused: the server could not be asked. */
export const wasUnanswered = (error: unknown): boolean => codeOf(error) === "unavailable";

/** Whether the access rules have refused it. */
export const wasForbidden = (error: unknown): boolean => codeOf(error) === "permission-denied";

/** Lets people read what the error says of itself, else this. */
export const messageOr =
  (fallback: string) =>
  (error: unknown): Sentence =>
    wasUnanswered(error) ? NO_CONNECTION : messageOf(error) || fallback;

/**
 * Does something that may fail, and tells how it went; it never throws. `tag` opens the line that a
 * failure writes to the console, `fallback` is what people read of it.
 */
export async function attempt<Data>(
  work: () => Promise<Data>,
  { tag, fallback }: { tag: string; fallback: Sentence | ((error: unknown) => Sentence) },
): Promise<Result<Data>> {
  try {
    return { ok: true, data: await work() };
  } catch (error) {
    if (error instanceof Refused) return error.refusal;
    console.error(tag, error);
    if (typeof fallback === "function") return refuse(fallback(error));
    return refuse(wasUnanswered(error) ? offlineText(fallback) : fallback);
  }
}

/** Does the same with one after the other; answers those for which it was refused. */
export async function refusedInTurn<Item>(
  items: readonly Item[],
  work: (item: Item) => Promise<Result<unknown>>,
): Promise<{ item: Item; reason: Sentence }[]> {
  const refused: { item: Item; reason: Sentence }[] = [];
  for (const item of items) {
    const answer = await work(item);
    if (!answer.ok) refused.push({ item, reason: answer.reason });
  }
  return refused;
}
