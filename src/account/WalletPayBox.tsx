/*
 * Offers to pay what is due on the given orders from the buyer's wallet, wholly or in part. The
 * due amount and the wallet without its held money go through payFromPockets and sumOfParts, which
 * yield the offer. Confirming it calls pay, whose reply then takes the place of the offer. A
 * failure reply is tied to the amount due at that time and is ignored once that amount has
 * changed.
 */
import { Wallet as WalletIcon } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../base/lang";
import { accountPaths } from "../base/paths";
import { useNow } from "../lib/hooks";
import { formatTakaRounded } from "../lib/money";
import type { Sentence } from "../lib/sentence";
import type { Order } from "../order/order";
import { dueOf } from "../order/order-money";
import { useAuthUser } from "../platform/session";
import { buttonClass } from "../widgets/button-class";
import { ConfirmButton } from "../widgets/ConfirmButton";
import { walletPayOrders } from "./change-wallet";
import { heldMoneyText, withoutHeldMoney } from "./held-money";
import { useV4Wallet } from "./live-wallet";
import { payFromPockets, sumOfParts } from "./wallet-payment";

type WalletPayBoxProps = { orders: readonly Order[] };

/**
 * Without failedAt the reply reports a success.
 */
type Reply = { text: Sentence /** What was due when the payment failed. */; failedAt?: number };

/** Offers to pay orders from the buyer's wallet, as far as its balance allows. */
export function WalletPayBox({ orders }: WalletPayBoxProps) {
  const dueBdt = dueOf(orders);
  const { t, say } = useLang();
  const { user } = useAuthUser();
  // Asks for no wallet when nothing is due. The hooks all stand above the first return, since
  // React needs them to run in the same order on each render.
  const { value: wallet } = useV4Wallet(dueBdt > 0 ? user?.uid : null);
  const now = useNow();
  const [reply, setReply] = useState<Reply | null>(null);

  // Compares with undefined, so that an amount of 0 would still count as a failure.
  const hasFailed = reply?.failedAt !== undefined;
  // The amount due has dropped, so the payment succeeded and only its answer was lost.
  if (reply && (!hasFailed || reply.failedAt === dueBdt)) {
    // Comes before the check for a due amount, so the success message remains when the payment has
    // brought it down to 0. A failure at 1,000 shows while 1,000 is due; at 700 the code goes on
    // to a new offer.
    return (
      <Frame>
        <p role="status" className={hasFailed ? "text-wallet-red" : "font-semibold"}>
          {say(reply.text)}
        </p>
        {hasFailed && (
          <button
            type="button"
            onClick={() => setReply(null)}
            className={`mt-3 ${buttonClass("plain")}`}
          >
            {t("Try again", "আবার চেষ্টা করুন")}
          </button>
        )}
      </Frame>
    );
  }
  if (!wallet || dueBdt <= 0) return null;
  // Held money is taken out first, so the offer never includes it.
  const { lite, welcome, money, total } = sumOfParts(
    payFromPockets(withoutHeldMoney(wallet, now), orders),
  );
  // False when the offer covers everything, because held money makes no difference then.
  const held = total < dueBdt && heldMoneyText(wallet, now);
  // The rest of a welcome credit may only be usable for other orders.
  if (total === 0) {
    // Nothing can be paid now, but if held money is the reason, the buyer is told so.
    return held ? (
      <Frame>
        <p>{say(held)}</p>
      </Frame>
    ) : null;
  }

  // Texts for display; comparisons use the numbers. With 1,000 due and 300 usable these are the
  // amounts 1,000, 300 and 700.
  const [due, use, rest] = [dueBdt, total, dueBdt - total].map(formatTakaRounded);
  // A pocket that contributes nothing becomes false and is filtered out, so the joined line has no
  // empty part.
  const pockets = [
    lite > 0 && `Zem Lite ${formatTakaRounded(lite)}`,
    money > 0 && `Zem Money ${formatTakaRounded(money)}`,
  ].filter(Boolean);

  async function pay() {
    // Sends just the order ids. The amounts reported afterwards come from the answer, not from the
    // offer on screen.
    const answer = await walletPayOrders(orders.map(({ id }) => id));
    // Remembers the amount due when the payment was confirmed, which later tells whether the
    // failure still applies.
    if (!answer.ok) return setReply({ text: answer.reason, failedAt: dueBdt });
    const { usedLite, usedMoney, paidFull } = answer.data;
    const used = formatTakaRounded(usedLite + usedMoney);
    // Both conditions must hold before the order is called confirmed. With 1,000 due and 300 used,
    // the text asks for the rest instead.
    const isAll = paidFull && usedLite + usedMoney >= dueBdt;
    setReply({
      text: isAll
        ? t(
            `Paid ${used} from your Zem Wallet. Your order is confirmed.`,
            `আপনার Zem Wallet থেকে ${used} পেমেন্ট হয়েছে। আপনার অর্ডার কনফার্ম হয়েছে।`,
          )
        : t(
            `${used} paid from your Zem Wallet. Pay the rest below.`,
            `আপনার Zem Wallet থেকে ${used} পেমেন্ট হয়েছে। বাকিটা নিচে পেমেন্ট করুন।`,
          ),
    });
  }

  // The note about half an order appears when part of the amount stays open and some welcome
  // credit goes unused. With 80 due and a credit of 60, it pays 40 and leaves 20.
  return (
    <Frame>
      <p className="font-bold">
        {total === dueBdt
          ? t(`Your Zem Wallet can pay all ${due}`, `আপনার Zem Wallet থেকেই পুরো ${due} দেওয়া যাবে`)
          : t(
              `Use ${use} from your Zem Wallet — then pay ${rest}`,
              `Zem Wallet থেকে ${use} ব্যবহার করুন — তারপর ${rest} পেমেন্ট করুন`,
            )}
      </p>
      <p className="text-sm text-muted">
        {pockets.join(" + ")}
        {lite > 0 && t(" · Zem Lite is used first", " · আগে Zem Lite কাটা হয়")}
      </p>
      {held && <p className="text-sm text-muted">{say(held)}</p>}
      {total < dueBdt && welcome < wallet.welcomeBdt && (
        <p className="text-sm text-muted">
          {t(
            "Your welcome credit pays up to half of an order.",
            "ওয়েলকাম ক্রেডিট দিয়ে একটি অর্ডারের অর্ধেক পর্যন্ত দেওয়া যায়।",
          )}
        </p>
      )}
      <div className="mt-3 flex flex-wrap items-center gap-2">
        <ConfirmButton
          look={buttonClass("wallet")}
          keepLook={buttonClass("plain")}
          confirmLook={buttonClass("wallet")}
          confirmText={t(`Yes, pay ${use}`, `হ্যাঁ, ${use} দিন`)}
          keepText={t("Not now", "এখন না")}
          onConfirm={pay}
        >
          {t(`Pay ${use} from Zem Wallet`, `Zem Wallet থেকে ${use} দিন`)}
        </ConfirmButton>
        <Link
          to={accountPaths.wallet}
          className="inline-flex min-h-11 items-center px-2 text-sm underline hover:no-underline"
        >
          {t("Open Zem Wallet", "Zem Wallet খুলুন")}
        </Link>
      </div>
    </Frame>
  );
}

const Frame = ({ children }: { children: React.ReactNode }) => (
  <div className="flex gap-3 rounded-card border border-wallet-line bg-wallet-soft p-4 tabular-nums">
    <WalletIcon aria-hidden="true" className="shrink-0 max-sm:hidden" />
    <div className="min-w-0">{children}</div>
  </div>
);
