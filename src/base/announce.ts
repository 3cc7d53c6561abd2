import { createStore } from "../lib/store";

/** What screen readers say next; `at` tells the same words said twice apart. */
export const announcement = createStore({ text: "", at: 0 });

/**
 * Says how something ended, where nothing is left to read it from: the button and its row may be gone.
 * Behind a dialog nobody hears it.
 */
export const announce = (text: string): void =>
  announcement.set(({ at }) => ({ text, at: at + 1 }));
