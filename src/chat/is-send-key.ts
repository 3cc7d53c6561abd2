import type { KeyboardEvent } from "react";

/**
 * Whether the key sends the message. Shift + Enter begins a new line, and while an input method is
 * composing, Enter selects its suggestion.
 */
export const isSendKey = ({ key, shiftKey, keyCode, nativeEvent }: KeyboardEvent): boolean =>
  key === "Enter" && !shiftKey && !nativeEvent.isComposing && keyCode !== 229;
