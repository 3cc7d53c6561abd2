import { useState } from "react";
import { localStore } from "../../lib/browser-storage";
import { normalizeTag } from "../referral-click";

/** The last tag, which is suggested again because most affiliates post in one place. */
const LAST_TAG = "zmx_aff_tag";

export type LinkTag = {
  /** As typed. */
  text: string;
  /** Empty while the text is empty or invalid. */
  tag: string;
  isWrong: boolean;
  set: (text: string) => void;
};

/** The tag for a link, which lets affiliates compare the places where they post. */
export function useLinkTag(): LinkTag {
  const [text, setText] = useState(() => normalizeTag(localStore.get(LAST_TAG) ?? ""));
  const tag = normalizeTag(text);
  return {
    text,
    tag,
    isWrong: text.trim() !== "" && !tag,
    set(next) {
      setText(next);
      localStore.set(LAST_TAG, normalizeTag(next));
    },
  };
}
