/*
 * Tells a buyer what weighing the parcel meant for the delivery price. `WeighInNotice` derives the
 * weight from an order, while `ParcelWeightNotice` takes it ready-made together with the payer's
 * details. Both lead to the same choice: if a payment is asked for, `ExtraToPay` shows the sums
 * and a report box, otherwise `WeighInResult` states the outcome in one line.
 */
import { Scale, Wallet } from "lucide-react";
import type { ComponentProps } from "react";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { Notice } from "../../widgets/Notice";
import type { Order } from "../order";
import { type AskedPayment, type ParcelWeight, parcelWeight } from "../payable-orders";
import { PayReportBox } from "./PayReportBox";

/** Identifies payers without an account; see `PayReportBox`. */
type Payer = Pick<ComponentProps<typeof PayReportBox>, "token" | "phone" | "payment" | "onDone">;

/** Shows how the real weight changed the quoted delivery price. */
export function WeighInNotice({ order }: { order: Order }) {
  const weight = parcelWeight(order);
  // Shows nothing when `parcelWeight` gives no weight. No payer details are passed on here.
  return weight && <ParcelWeightNotice weight={weight} />;
}

type ParcelWeightNoticeProps = Payer & { weight: ParcelWeight };

/** The same for pages that work without an account. */
export const ParcelWeightNotice = ({ weight, ...payer }: ParcelWeightNoticeProps) =>
  weight.asked ? (
    <ExtraToPay weight={weight} {...payer} asked={weight.asked} />
  ) : (
    <WeighInResult weight={weight} />
  );

/**
 * Takes `asked` separately because `ParcelWeightNotice` has already checked that it is there,
 * which spares a second check.
 */
type ExtraToPayProps = ParcelWeightNoticeProps & { asked: AskedPayment };

/**
 * `payer` is spread after `asked` on the report box, so a payer's prop would win over one of the
 * same name.
 */
function ExtraToPay({ weight, asked, ...payer }: ExtraToPayProps) {
  const { t } = useLang();
  const { chargedKg, quotedDeliveryBdt, realDeliveryBdt } = weight;
  // The order must match the names on the next line, since the formatted sums are assigned by
  // position.
  const sums = [asked.amountBdt, quotedDeliveryBdt, realDeliveryBdt];
  const [amount, quoted, real] = sums.map(formatTaka);
  return (
    <Notice tone="warning">
      <p className="mb-3">
        <b>
          {t(
            `Please pay ${amount} more for the real weight`,
            `আসল ওজনের জন্য আরও ${amount} পেমেন্ট করুন`,
          )}
        </b>
        <br />
        {t(
          `We weighed your parcel at Zemora Japan: ${chargedKg} kg (estimate delivery ${quoted}, real ${real}). It goes to Bangladesh as soon as this is paid.`,
          `জাপানে আপনার পার্সেল ওজন করা হয়েছে: ${chargedKg} কেজি (আনুমানিক ডেলিভারি চার্জ ${quoted}, আসল ${real})। এটি পেমেন্ট হলেই বাংলাদেশে পাঠানো হবে।`,
        )}
      </p>
      <PayReportBox {...asked} {...payer} />
    </Notice>
  );
}

function WeighInResult({ weight }: { weight: ParcelWeight }) {
  const { t } = useLang();
  // `amountBdt` is the money going back to the buyer for a credit, and the extra charge when
  // `extraStatus` is "paid".
  const { outcome, creditStatus, extraStatus, chargedKg, amountBdt } = weight;
  const amount = formatTaka(amountBdt);
  const Icon = outcome === "credit" ? Wallet : Scale;

  // The outcome is tested first, because each status matters for one side only: `creditStatus` for
  // a credit, `extraStatus` for the rest. A credit that is not yet "credited" is announced as a
  // refund by bKash.
  function result(): string {
    if (outcome === "credit") {
      return creditStatus === "credited"
        ? t(
            `Lighter than the estimate — ${amount} is in your Zem Wallet.`,
            `ওজন আনুমানিকের চেয়ে কম — ${amount} আপনার Zem Wallet-এ জমা হয়েছে।`,
          )
        : t(
            `Lighter than the estimate — Zemora sends ${amount} back to you by bKash.`,
            `ওজন আনুমানিকের চেয়ে কম — Zemora আপনাকে বিকাশে ${amount} ফেরত পাঠাবে।`,
          );
    }
    // Reached for every outcome but a credit. Without a paid extra, the amount is left out of the
    // sentence.
    return extraStatus === "paid"
      ? t(`The extra ${amount} is paid — thank you.`, `অতিরিক্ত ${amount} পেমেন্ট হয়েছে — ধন্যবাদ।`)
      : t("Nothing more to pay.", "আর কিছু দিতে হবে না।");
  }

  return (
    <p className="flex gap-2 text-sm">
      <Icon size={18} aria-hidden="true" className="shrink-0 text-muted" />
      <span>
        {t(`Weighed at Zemora Japan: ${chargedKg} kg.`, `জাপানে ওজন করা হয়েছে: ${chargedKg} কেজি।`)}{" "}
        {result()}
      </span>
    </p>
  );
}
