/*
 * Draws the five steps of a won lot as a numbered list and marks each as done, current or still to
 * come. The marks come from comparing a step's position in `DEAL_STEPS` with the position reached,
 * so the order of that array matters.
 */
import { useLang } from "../../base/lang";
import type { AuctionDealStep } from "../deal-step";

const DEAL_STEPS: { key: AuctionDealStep; en: string; bn: string }[] = [
  { key: "details", en: "Delivery details", bn: "ঠিকানা" },
  { key: "payment", en: "Payment", bn: "পেমেন্ট" },
  { key: "shipping", en: "Shipping", bn: "পাঠানো" },
  { key: "receive", en: "Receive", bn: "পাওয়া" },
  { key: "rate", en: "Rate", bn: "রেটিং" },
];

type DealProgressProps = {
  current: AuctionDealStep;
  /** The lot is paid, but the address is missing. */
  lacksAddress: boolean;
};

/** The steps of a won lot, with the current one marked. */
export function DealProgress({ current, lacksAddress }: DealProgressProps) {
  const { t } = useLang();
  const found = DEAL_STEPS.findIndex(({ key }) => key === current);
  // "done" is not in the list, so the position becomes 5 and all five steps count as done with
  // none current.
  const reached = found < 0 ? DEAL_STEPS.length : found;
  // With a paid lot at shipping, `reached` is 2. If the address is missing, position 0 is current,
  // 1 is done and 2 stays unmarked.
  const isCurrent = (at: number) => at === (lacksAddress ? 0 : reached);
  const isDone = (at: number) => at < reached && !isCurrent(at);
  return (
    <ol aria-label={t("Transaction progress", "কেনার ধাপ")} className="flex gap-1 sm:gap-2">
      {DEAL_STEPS.map(({ key, en, bn }, at) => (
        <li
          key={key}
          aria-current={isCurrent(at) ? "step" : undefined}
          className={`${at === 0 ? "max-sm:flex-auto" : "max-sm:flex-[1_0_auto]"} flex-1 border-t-4 pt-1.5 text-xs sm:text-sm ${isDone(at) ? "border-success" : isCurrent(at) ? "border-auction font-semibold" : "border-line text-muted"}`}
        >
          {at + 1}. {t(en, bn)}
          {isDone(at) && <span className="sr-only">{t(" (done)", " (শেষ)")}</span>}
          {isCurrent(at) && (
            <span className="sr-only">{t(" (current step)", " (এখন এই ধাপে)")}</span>
          )}
        </li>
      ))}
    </ol>
  );
}
