import { useRef } from "react";

const NOTHING = { text: "", id: "" };

/** Gives a message an id that stays the same for every try to send it, so that it is stored once. */
export function useMessageId() {
  const tried = useRef(NOTHING);
  return {
    idOf(text: string): string {
      if (tried.current.text !== text) tried.current = { text, id: crypto.randomUUID() };
      return tried.current.id;
    },
    /** The text has arrived: the same words are another message from now on. */
    settle() {
      tried.current = NOTHING;
    },
  };
}
