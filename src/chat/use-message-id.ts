import { useRef } from "react";

const NOTHING = { text: "", id: "" };

/**
 * Gives a message an id that stays the same when it is sent again, so that it is stored only
 * once.
 */
export function useMessageId() {
  const tried = useRef(NOTHING);
  return {
    idOf(text: string): string {
      if (tried.current.text !== text) tried.current = { text, id: crypto.randomUUID() };
      return tried.current.id;
    },
    /** Call this when the text was sent: the same text is then a new message. */
    settle() {
      tried.current = NOTHING;
    },
  };
}
