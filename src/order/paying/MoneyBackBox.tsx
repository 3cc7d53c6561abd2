/*
 * Tells a customer which refunds are promised or sent and how the search for a late payment
 * stands, and offers a form to report more money. The texts come from the MoneyBack value passed
 * in; the only state kept here is whether the form is open. The payer's details pass through
 * untouched to the form, whose code is loaded on demand.
 */
import { Undo2 } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { formatRecentDate } from "../../lib/dhaka-dates";
import { useLazyModule } from "../../lib/hooks";
import { formatTakaRounded } from "../../lib/money";
import { Notice } from "../../widgets/Notice";
import type { MoneyBack } from "../money-back";
import type { LatePayer } from "./LatePaymentForm";

/**
 * Stands outside the component so that it is the same function on each render. LatePayer is
 * imported as a type only, so that import doesn't pull the form into this bundle.
 */
const loadForm = () => import("./LatePaymentForm");

type MoneyBackBoxProps = LatePayer & { money: MoneyBack };

/**
 * Shows pending and completed refunds of an order, and a form to report money that wasn't found.
 */
export function MoneyBackBox({ money, ...payer }: MoneyBackBoxProps) {
  const { t, say } = useLang();
  // These parts are independent: a promise, several sent refunds and a late report can show
  // together. hasEnded changes only the question on the button.
  const { promise, sent, late, hasEnded } = money;
  const [isOpen, setIsOpen] = useState(false);
  // Until the module has arrived, form is empty and nothing shows below the button. Closing
  // unmounts the form, so its found message is gone when it is opened again.
  const form = useLazyModule(loadForm, isOpen);
  return (
    <div className="grid grid-cols-1 gap-2 text-sm">
      {promise && (
        <Notice tone="info" Icon={Undo2} role="status">
          <b>{say(promise)}</b> {t("We tell you as soon as it is sent.", "টাকা পাঠানো হলেই আপনাকে জানাব।")}
        </Notice>
      )}
      {sent.map((refund) => (
        <SentRefund key={`${refund.at} ${refund.amountBdt} ${refund.isToWallet}`} refund={refund} />
      ))}
      {late && <LateReport late={late} />}
      <div>
        <button
          type="button"
          aria-expanded={isOpen}
          onClick={() => setIsOpen(!isOpen)}
          className="min-h-11 text-muted underline hover:no-underline"
        >
          {hasEnded
            ? t("Have you sent money for it?", "এর জন্য টাকা পাঠিয়েছেন?")
            : t("Have you paid twice?", "দুইবার পেমেন্ট করে ফেলেছেন?")}
        </button>
        {isOpen && form && <form.LatePaymentForm orderId={money.orderId} {...payer} />}
      </div>
    </div>
  );
}

function SentRefund({ refund }: { refund: MoneyBack["sent"][number] }) {
  const { bn, t } = useLang();
  const { at, amountBdt, isToWallet, refTrx } = refund;
  const [sum, day] = [formatTakaRounded(amountBdt), formatRecentDate(at, bn)];
  // Brings its own leading space, so with an empty refTrx the sentence ends right after the date.
  // The wallet text doesn't use it.
  const trx = refTrx && ` (TrxID ${refTrx})`;
  return (
    <p className="font-medium text-success wrap-anywhere">
      {isToWallet
        ? t(
            `${sum} went to your Zem Wallet on ${day}.`,
            `${day} তারিখে ${sum} আপনার Zem Wallet-এ জমা হয়েছে।`,
          )
        : t(
            `We sent ${sum} back to you on ${day}${trx}.`,
            `${day} তারিখে আপনাকে ${sum} ফেরত পাঠিয়েছি${trx}।`,
          )}
    </p>
  );
}

/**
 * A missing transaction warns and asks the customer to type the ID again; otherwise the notice
 * only informs that the search is still going on.
 */
function LateReport({ late }: { late: NonNullable<MoneyBack["late"]> }) {
  const { t } = useLang();
  const { trxId, isMissing } = late;
  return (
    <Notice tone={isMissing ? "warning" : "info"} role="status" className="wrap-anywhere">
      {isMissing
        ? t(
            `We could not find ${trxId}. Please compare it with your payment message, and type it again.`,
            `${trxId} দিয়ে কোনো টাকা পাইনি। পেমেন্টের মেসেজের সাথে মিলিয়ে আবার লিখুন।`,
          )
        : t(
            `We are looking for ${trxId}. What has come with it goes back to you.`,
            `${trxId} খুঁজে দেখছি। এটি দিয়ে টাকা এসে থাকলে আপনি তা ফেরত পাবেন।`,
          )}
    </Notice>
  );
}
