/*
 * Shows a seller how many days of the commission-free period remain and the last date it covers.
 * Both the countdown and the date come from the same approval time through the seller-commission
 * helpers, and nothing is rendered once the count reaches zero.
 */
import { useLang } from "../base/lang";
import { formatDhakaDate } from "../lib/dhaka-dates";
import { counted } from "../lib/words";
import {
  ZERO_COMMISSION_MONTHS,
  zeroCommissionDaysLeft,
  zeroCommissionEndsAt,
} from "../pricing/seller-commission";

/** The last day of the offer in Bangladesh, such as "2 Apr 2027" or "২ এপ্রিল, ২০২৭". */
export const offerEndDate = (approvedAt: number | null, bn = false): string =>
  formatDhakaDate(zeroCommissionEndsAt(approvedAt), bn);

/** Tells new sellers until when they pay no commission. */
export function WelcomeOfferBanner({ approvedAt }: { approvedAt: number | null }) {
  const { t } = useLang();
  const daysLeft = zeroCommissionDaysLeft(approvedAt, Date.now());
  // Just an exact zero hides the banner. A null approval time is passed on as it is, so the
  // helper's answer decides what a seller without one sees.
  if (daysLeft === 0) return null;
  return (
    <p className="mb-4 rounded-card border border-line bg-alt px-3 py-2.5 text-sm">
      <span className="mr-2 inline-block rounded-full bg-shop px-2 py-0.5 font-bold text-shop-on text-xs">
        {t("0% COMMISSION", "কমিশন 0%")}
      </span>
      <b>{t(`${counted(daysLeft, "day")} left`, `আর ${daysLeft} দিন`)}</b>
      {t(
        ` of your ${ZERO_COMMISSION_MONTHS}-month welcome offer — you keep the full amount of every order until ${offerEndDate(approvedAt)}.`,
        ` আছে আপনার ${ZERO_COMMISSION_MONTHS} মাসের শুরুর অফারের। ${offerEndDate(approvedAt, true)} পর্যন্ত প্রতিটি অর্ডারের পুরো টাকা আপনার।`,
      )}
    </p>
  );
}
