/*
 * Tells a buyer how the weighing of their parcel turned out. Without a `weighIn` on the order
 * nothing is rendered. Otherwise `askForExtra` picks the branch: the payment it returns leads to a
 * warning with a report form, and no payment leads to a single line with the result. Both branches
 * take their figures from the same `weighIn`, while the form gets its props from the asked
 * payment.
 */
import { Scale, Wallet } from "lucide-react";
import { useLang } from "../base/lang";
import { formatTaka } from "../lib/money";
import { Notice } from "../widgets/Notice";
import type { Order, WeighIn } from "./order";
import { PayReportBox } from "./PayReportBox";
import { type AskedPayment, askForExtra } from "./payable-orders";

/** What the scales in Japan say about the delivery that was quoted. */
export function WeighInNotice({ order }: { order: Order }) {
  const { weighIn } = order;
  if (!weighIn) return null;
  // This answer alone picks the branch; `outcome` and `extraStatus` are first read in
  // `WeighInResult`.
  const asked = askForExtra(order);
  return asked ? (
    <ExtraToPay asked={asked} weighIn={weighIn} />
  ) : (
    <WeighInResult weighIn={weighIn} />
  );
}

function ExtraToPay({ asked, weighIn }: { asked: AskedPayment; weighIn: WeighIn }) {
  const { t } = useLang();
  const { amountBdt, chargedKg, quotedDeliveryBdt, realDeliveryBdt } = weighIn;
  // The names on the left must keep the order of the array, or the estimate would be shown as the
  // real charge. `map` also passes the index as a second argument, so a second parameter in
  // `formatTaka` would receive it.
  const [amount, quoted, real] = [amountBdt, quotedDeliveryBdt, realDeliveryBdt].map(formatTaka);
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
      <PayReportBox {...asked} />
    </Notice>
  );
}

function WeighInResult({ weighIn }: { weighIn: WeighIn }) {
  const { t } = useLang();
  const { outcome, creditStatus, extraStatus, chargedKg, amountBdt } = weighIn;
  const amount = formatTaka(amountBdt);
  const Icon = outcome === "credit" ? Wallet : Scale;

  // `outcome` is tested first, so `extraStatus` counts only when there is no credit. A credit with
  // a status other than "credited" is announced as a bKash refund still to come, and whatever is
  // left reads as nothing more to pay.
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
