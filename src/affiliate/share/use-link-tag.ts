import { useState } from "react";
import { localStore } from "../../lib/browser-storage";
import { normalizeTag } from "../referral-click";

/** An affiliate mostly posts in one place. */
const LAST_TAG = "zmx_aff_tag";

export type LinkTag = {
  /** As it has been typed. */
  text: string;
  /** Empty without one, and while the text can't be one. */
  tag: string;
  isWrong: boolean;
  set: (text: string) => void;
};

/** Where an affiliate posts the link, so that they can compare. */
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
