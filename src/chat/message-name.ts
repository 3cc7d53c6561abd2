import { useRef } from "react";

const NOTHING = { text: "", name: "" };

/**
 * Names what somebody sends. When the answer to it is lost, the next try has the same name, and so
 * the text isn't there twice.
 */
export function useMessageName() {
  const tried = useRef(NOTHING);
  return {
    nameOf(text: string): string {
      if (tried.current.text !== text) tried.current = { text, name: crypto.randomUUID() };
      return tried.current.name;
    },
    /** The text has arrived: the same words are another message from now on. */
    settle() {
      tried.current = NOTHING;
    },
  };
}
