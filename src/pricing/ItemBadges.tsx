/*
 * Draws the small pills that mark an item as not new or as sold out, in the reader's language.
 */
import { useLang } from "../base/lang";
import type { Sentence } from "../lib/sentence";
import { PRE_OWNED } from "./price-words";

/**
 * A label that is too long is cut off instead of widening the pill.
 */
const PILL =
  "inline-block max-w-full truncate rounded-full px-2 py-0.5 align-top text-xs font-semibold";

/** A label for items that aren't new. */
export function ConditionBadge({ label = PRE_OWNED }: { label?: Sentence }) {
  const { say } = useLang();
  return <span className={`${PILL} bg-line text-ink`}>{say(label)}</span>;
}

export function SoldOutBadge() {
  const { t } = useLang();
  return <span className={`${PILL} bg-ink text-white`}>{t("Sold out", "স্টক শেষ")}</span>;
}
