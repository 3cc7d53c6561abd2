import { useLang } from "../base/lang";

const PILL = "inline-block whitespace-nowrap rounded-full px-2 py-0.5 text-xs font-semibold";

const IN_BENGALI: Record<string, string> = {
  "Pre-owned": "ব্যবহৃত",
  Refurbished: "রিফারবিশড",
};

/** Says that an item is not new; `label` comes from `conditionBadgeLabel`. */
export function ConditionBadge({ label = "Pre-owned" }: { label?: string }) {
  const { t } = useLang();
  return <span className={`${PILL} bg-line text-ink`}>{t(label, IN_BENGALI[label] ?? label)}</span>;
}

export function SoldOutBadge() {
  const { t } = useLang();
  return <span className={`${PILL} bg-ink text-white`}>{t("Sold out", "স্টক শেষ")}</span>;
}
