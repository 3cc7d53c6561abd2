/*
 * Shows when an order placed now would arrive, as a headline and as a timeline of three steps. All
 * dates come from one estimate based on `now`, so the headline and the last step can't disagree.
 */
import { useLang } from "../../base/lang";
import { formatShortBengaliDate, formatShortDate } from "../../lib/dhaka-dates";
import { estimateDelivery, formatDeliveryRange } from "../../order/delivery-estimate";

/** The delivery steps with their dates, for an order placed now. */
export function DeliveryPlan({ now, shipsFrom }: { now: number; shipsFrom: string }) {
  // `bn` says whether Bengali is active; it picks the date format here, while `t` picks the words.
  const { t, bn, place } = useLang();
  const { ordered, shipBy, earliest, latest } = estimateDelivery(now);
  const range = formatDeliveryRange(earliest, latest, bn);
  // Both formatters take the same date, so the steps below needn't know the language.
  const day = bn ? formatShortBengaliDate : formatShortDate;
  // Pairs of a name and a date, in order of time. The name is also the React key, so names must
  // differ in both languages. The last entry is styled as the goal, with a filled dot and no line
  // below it.
  const steps = [
    [t("Order placed", "অর্ডার"), t(`Today, ${day(ordered)}`, `আজ, ${day(ordered)}`)],
    [
      t(`Packed & handed to courier in ${shipsFrom}`, `প্যাক করে কুরিয়ারে দেওয়া (${place(shipsFrom)})`),
      t(`By ${day(shipBy)}`, `${day(shipBy)}-এর মধ্যে`),
    ],
    [t("Delivered to your address", "আপনার ঠিকানায় ডেলিভারি"), range],
  ];
  return (
    <div className="text-sm">
      <p className="text-base">
        {t("Delivery", "ডেলিভারি")} <b>{range}</b>
      </p>
      <ol className="mt-2">
        {steps.map(([name, date]) => (
          <li key={name} className="group flex gap-2.5">
            <span aria-hidden="true" className="flex flex-col items-center pt-1.5">
              <span className="size-2 shrink-0 rounded-full border-2 border-accent group-last:bg-accent" />
              <span className="w-px flex-1 bg-line-strong group-last:hidden" />
            </span>
            <span className="pb-2 group-last:pb-0">
              {name}
              <span className="block text-muted text-xs">{date}</span>
            </span>
          </li>
        ))}
      </ol>
      <p className="mt-2 text-muted text-xs">
        {t(
          "Estimated for orders placed today. Checkout confirms the date and the delivery charge.",
          "আজ অর্ডার করলে সম্ভাব্য তারিখ। চূড়ান্ত তারিখ ও ডেলিভারি চার্জ চেকআউটে দেখবেন।",
        )}
      </p>
    </div>
  );
}
