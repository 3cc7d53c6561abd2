import type { Lang } from "../../src/base/lang";

/** What `useLang` gives to readers of English. */
export const ENGLISH: Lang = {
  bn: false,
  t: (en) => en,
  say: (sentence) => (typeof sentence === "string" ? sentence : sentence.en),
  named: (name) => name,
  place: (address) => address,
  setBn: () => {},
};
