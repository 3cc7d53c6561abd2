/*
 * Shows what one seller is owed and walks through recording a payout. Record payout begins a
 * settling from the current balance, which opens the panel; confirming sends that settling with
 * the typed note, and success closes the panel, clears the note and reports to the page. A refusal
 * leaves the panel open with its reason. The settling state comes from the page and is shared with
 * the other cards, while the note, the reason and the fold belong to this card.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useDraftTexts } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { counted } from "../../../lib/words";
import type { CouponAbuse } from "../../../seller/coupon-abuse";
import { usePayoutNumber } from "../../../seller/payout-number";
import { createV4Payout } from "../../../seller/record-payout";
import type { SellerBalance } from "../../../seller/seller-balance";
import { ALREADY_SETTLED, type Settling, settledBalance } from "../../../seller/settling";
import type { OpenSettling } from "../../../seller/use-settling";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { CopyButton } from "../../../staff/kit/CopyButton";
import type { Report } from "../../../staff/kit/DeskNotice";
import {
  QUEUE_ACTIONS_CLASS,
  QUEUE_TEXT_CLASS,
  QUEUE_TOGGLE_CLASS,
  QueueCard,
} from "../../../staff/kit/QueueCard";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { SingleSellerWarning } from "../SingleSellerWarning";
import { TypedMoneyWarning } from "../TypedMoneyWarning";
import { PayoutPanel } from "./PayoutPanel";

type SellerPayoutCardProps = {
  balance: SellerBalance;
  name: string;
  coupons: CouponAbuse | undefined;
  /** Buyers' payments that only a member of the team has entered. */
  typedBdt: number;
  /** Earnings that buyers needn't pay. */
  waivedBdt: number;
  settling: OpenSettling;
  report: Report;
  /** False until it is known whether the coupons look like fake orders. */
  isChecked: boolean;
};

/** A seller's balance, with the form to record a payout. */
export function SellerPayoutCard(props: SellerPayoutCardProps) {
  // isChecked holds back opening the form, not closing it: the Record payout button is disabled
  // while the checks are unknown, but works whenever the panel is open, since it then closes it.
  const { balance, name, coupons, typedBdt, waivedBdt, settling, report, isChecked } = props;
  const { sellerId } = balance;
  // There is one open settling for the whole list, so comparing the ids is what keeps the panel
  // off the other sellers' cards.
  const open = settling.open?.sellerId === sellerId ? settling.open : null;
  // The draft is keyed by seller, so a half-typed transaction id stays with its seller and can't
  // turn up in another one's form.
  const { typed, type, forget } = useDraftTexts(`payout ${sellerId}`, { note: "" });
  // Shown only while the panel is open, and replaced by the already-settled text when the settling
  // is missed.
  const [reason, setReason] = useState<Sentence>("");
  const { busy, run } = useBusy();
  // The same number that the seller sees in Finance.
  const account = usePayoutNumber(sellerId);
  // Separate from the open settling: the card is folded only when neither the details nor the
  // panel are open, so closing the panel leaves details that were opened by hand.
  const [isShown, setShown] = useState(false);

  // Takes the settling as an argument, so the record that is sent and the amount in the final
  // message come from the same one, whatever the live balance does during the wait.
  const confirm = (payout: Settling) =>
    run(async () => {
      // Removes the reason of an earlier failed try, which would otherwise stay on screen during
      // the new one.
      setReason("");
      // The note comes after the spread, so the typed text wins over a note that the settling
      // might carry.
      const answer = await createV4Payout({ ...payout, note: typed.note });
      // Leaving here skips everything below: the panel stays open and the note is kept for another
      // try. The general sentence covers a refusal that gives no reason.
      if (!answer.ok) return setReason(answer.reason || "Something went wrong.");
      settling.close();
      // The next payout has another transaction id.
      type({ note: "" });
      forget();
      // Worked out from the recorded settling and not from the balance prop, which may already
      // have changed.
      const amount = taka(settledBalance(payout).outstandingBdt);
      report({ ok: true, text: `Saved — ${amount} to ${name} is recorded, and ${name} was told.` });
    });

  return (
    <QueueCard isPicked={false} isFolded={!isShown && !open} isInItem>
      <BalanceFacts balance={balance} name={name} number={account.number} />
      <div className={QUEUE_ACTIONS_CLASS}>
        {account.number && <CopyButton text={account.number}>Copy number</CopyButton>}
        <BusyButton
          busy={busy}
          busyText="Working…"
          look={BUTTON_PRIMARY_CLASS}
          disabled={!(isChecked || open)}
          aria-expanded={open !== null}
          onClick={() => (open ? settling.close() : settling.begin(balance))}
        >
          Record payout
        </BusyButton>
        <Button
          aria-expanded={isShown}
          onClick={() => setShown(!isShown)}
          className={`max-lg:hidden ${QUEUE_TOGGLE_CLASS}`}
        >
          {isShown ? "Less" : "Details"}
        </Button>
      </div>
      {!account.loading && !account.failed && !account.number && (
        <p className="text-warning">
          No bKash number on file. Ask the seller before you send money.
        </p>
      )}
      {coupons && (
        <SingleSellerWarning
          found={coupons}
          reason={`Zemora’s own coupons have paid ${taka(coupons.couponsBdt)} of it.`}
        />
      )}
      <TypedMoneyWarning typedBdt={typedBdt} waivedBdt={waivedBdt} before="send this" />
      {open && <Problem text={settling.isMissed ? ALREADY_SETTLED : reason} />}
      {open && (
        <PayoutPanel
          settling={open}
          name={name}
          note={typed.note}
          onNote={(note) => type({ note })}
          busy={busy}
          disabled={settling.isMissed}
          onConfirm={() => confirm(open)}
          onClose={settling.close}
        />
      )}
    </QueueCard>
  );
}

/**
 * The number is passed separately because it comes from its own lookup and not from the balance;
 * without one, the bKash part of the line is left out.
 */
type BalanceFactsProps = Pick<SellerPayoutCardProps, "balance" | "name"> & { number: string };

function BalanceFacts({ balance, name, number }: BalanceFactsProps) {
  // The line with the breakdown appears only when codFeesOwedBdt is above zero. Otherwise the sum
  // on the right stands alone.
  const { sellerId, unpaidOrders, earnedBdt, codFeesOwedBdt, cameBackBdt } = balance;
  // The money for returned orders is contained in codFeesOwedBdt, so it is taken out to show the
  // two deductions separately without counting it twice. With 500 owed and 200 of it for returns,
  // the line shows a fee of 300 and then 200 for returned orders.
  const feesBdt = codFeesOwedBdt - cameBackBdt;
  return (
    <div className="flex items-center justify-between gap-x-6">
      <div className={QUEUE_TEXT_CLASS}>
        <h2 className="text-base text-console-heading">{name}</h2>
        <p>
          {number && (
            <>
              bKash <b className="font-mono text-console-heading">{number}</b> ·{" "}
            </>
          )}
          {counted(unpaidOrders.length, "delivered order")} not yet settled
        </p>
        <p className="text-console-muted">
          <Link to={consolePaths.customer(encodeURIComponent(sellerId))} className="underline">
            Seller {sellerId}
          </Link>
        </p>
        {codFeesOwedBdt > 0 && (
          <p className="text-console-muted">
            Earned {taka(earnedBdt)}
            {feesBdt > 0 &&
              ` − Zemora fee on Cash on Delivery orders ${taka(feesBdt)} (the seller already has that cash)`}
            {cameBackBdt > 0 &&
              ` − ${taka(cameBackBdt)} for returned orders (the seller already has that money)`}
          </p>
        )}
      </div>
      <p className="font-extrabold text-console-heading text-lg tabular-nums">
        {taka(balance.outstandingBdt)}
      </p>
    </div>
  );
}
