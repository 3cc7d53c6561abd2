/*
 * Takes staff from a payment seen in an account to an approved order. The amount and transaction
 * ID come from the payment check, a chosen unassigned payment or typing, and the verdict is
 * derived from them on each render. That verdict decides which extra questions appear and whether
 * the button works. Approving and asking the customer again share one busy state and one problem
 * line, and both report success through onDone.
 */
import { TriangleAlert } from "lucide-react";
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import { unallocatedBdt } from "../../../order/incoming-payment";
import type { Order } from "../../../order/order";
import { dueOf } from "../../../order/order-money";
import { ordersForSum } from "../../../order/paid-together";
import { MAX_REF_LENGTH, MIN_REF_LENGTH } from "../../../order/staff-actions";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_GREEN_CLASS } from "../../../staff/kit/button-classes";
import { panelClass } from "../../../staff/kit/panel-class";
import { AmountField } from "../../../widgets/AmountField";
import { BusyButton } from "../../../widgets/BusyButton";
import { Checkbox } from "../../../widgets/Checkbox";
import { Problem } from "../../../widgets/FormError";
import { TextField } from "../../../widgets/TextField";
import { adminOrderAction } from "../rules/admin-order-action";
import { ArrivedPayments } from "./ArrivedPayments";
import { approvedText } from "./approved-text";
import { PaymentCheckFacts } from "./PaymentCheckFacts";
import { paymentVerdict, paymentVerdictText } from "./payment-verdict-text";
import { isUnderpaymentAccepted, NOTHING_ACCEPTED, UnderpaymentChoice } from "./UnderpaymentChoice";
import { usePaidTogether } from "./use-paid-together";

/**
 * Needs a key for each verdict that paymentVerdict can return, as the status line looks its colour
 * up here.
 */
const VERDICT_COLORS = {
  exact: "text-success",
  over: "text-info",
  short: "text-live",
  unknown: "text-console-muted",
};

export type PaymentApproveBoxProps = {
  order: Order;
  /** Receives a sentence about the result. */
  onDone?: (text: string) => void;
};

/** Staff check the account, enter the received amount and confirm the order. */
export function PaymentApproveBox({ order, onDone }: PaymentApproveBoxProps) {
  const { paymentCheck: check } = order;
  const expected = usePaidTogether(order);
  // Null until staff type: the field then follows the payment's text message, even if it arrives
  // late.
  const [edited, setEdited] = useState<string | null>(null);
  // Falsy unless the check is ready and has a sum; the field then starts empty.
  const arrivedBdt = check?.status === "ready" && check.receivedBdt;
  // An emptied field is "" and not null, so it stays empty instead of jumping back to the sum from
  // the message.
  const typed = edited ?? (arrivedBdt ? String(arrivedBdt) : "");
  const [typedTrxId, setTypedTrxId] = useState<string | null>(null);
  // Follows the same rule as the amount: what staff typed wins, then the check's ID, then the one
  // stored on the order.
  const trxId = typedTrxId ?? check?.trxId ?? order.bkashTrxId;
  const [isSeen, setIsSeen] = useState(false);
  const [accepted, setAccepted] = useState(NOTHING_ACCEPTED);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  // Null means nothing was entered, while text that can't be read as an amount becomes 0. Both
  // lead to the verdict "unknown", which blocks approval.
  const receivedBdt = typed ? (parseTypedTaka(typed) ?? 0) : null;
  // The entered sum decides which parcels of the checkout it is meant for, so this may change with
  // each key press.
  const paid = ordersForSum(expected.together, receivedBdt ?? 0);
  const isForOne = paid.length < expected.together.length;
  // Compares with the parcels being paid. If two parcels of ৳4,500 each are narrowed down to one,
  // ৳4,500 is exact and not ৳4,500 short of ৳9,000.
  const dueBdt = isForOne ? dueOf(paid) : expected.dueBdt;
  const verdict = paymentVerdict(dueBdt, receivedBdt);
  const isShort = verdict === "short";
  // Spaces around the ID don't count towards its length, and they are cut off before sending too.
  const isNamed = trxId.trim().length >= MIN_REF_LENGTH;
  // The payment's text message shows this sum, so nobody has to look into the account again.
  const isShown = Boolean(arrivedBdt) && receivedBdt === arrivedBdt;
  // Typing over the sum from the message ends isShown, so the checkbox appears and must be ticked.
  // A short sum also needs a choice and a reason.
  const mayApprove =
    (isSeen || isShown) &&
    isNamed &&
    verdict !== "unknown" &&
    (!isShort || isUnderpaymentAccepted(accepted));

  const approve = () =>
    run(async () => {
      setProblem("");
      // The reason stays in state when staff correct a short sum to a full one, so it is sent just
      // while the sum is short.
      const note = isShort ? accepted.reason.trim() : "";
      const answer = await adminOrderAction(order.id, {
        action: "approve_payment",
        receivedBdt: receivedBdt ?? 0,
        trxId: trxId.trim(),
        acceptShort: isShort,
        ...(isShort && { isEnough: accepted.as === "enough" }),
        ...(note && { note }),
      });
      if (answer.ok) {
        // ৳5,000 for ৳4,500 gives ৳500 to mention. A surplus small enough to count as exact is
        // reported as 0.
        const extraBdt = verdict === "over" ? (receivedBdt ?? 0) - dueBdt : 0;
        onDone?.(approvedText(answer.data, order, extraBdt));
      } else setProblem(answer.reason);
    });

  // Offered while the check is waiting. It approves nothing, and needs neither an amount nor an
  // ID.
  const askAgain = () =>
    run(async () => {
      const answer = await adminOrderAction(order.id, { action: "payment_missing" });
      if (answer.ok) onDone?.("The customer is asked to look again.");
      else setProblem(answer.reason);
    });

  return (
    <div className={panelClass("amber")}>
      <PaymentCheckFacts order={order} />
      {!check && expected.count > 1 && (
        <p>
          One checkout of <b>{expected.count} parcels</b>, mostly paid in one transfer:{" "}
          {formatTakaRounded(expected.dueBdt)} in all. They are approved together.
        </p>
      )}
      {check?.status !== "ready" && (
        <ArrivedPayments
          order={order}
          dueBdt={expected.dueBdt}
          trxId={trxId}
          onChoose={(payment) => {
            // Fills both fields as if typed, so a text message that arrives later no longer
            // replaces them. Staff must still tick the checkbox, because the sum did not come from
            // this order's own check.
            setEdited(String(unallocatedBdt(payment)));
            setTypedTrxId(payment.trxId);
          }}
        />
      )}
      <AmountField
        label="Amount received in taka"
        hint="As you see it in the bKash / Nagad / bank account"
        placeholder={String(expected.dueBdt)}
        value={typed}
        onChange={setEdited}
      />
      <TextField
        label="Its transaction ID (TrxID) or bank reference"
        placeholder="e.g. 9AF3XYZ123"
        maxLength={MAX_REF_LENGTH}
        autoCapitalize="characters"
        value={trxId}
        onChange={setTypedTrxId}
      />
      <div role="status" className={`font-semibold ${VERDICT_COLORS[verdict]}`}>
        {isShort && <TriangleAlert size={16} aria-hidden="true" className="mr-1.5 inline" />}
        {paymentVerdictText(dueBdt, receivedBdt)}
        {isForOne && (
          <p className="font-normal">
            That is this parcel alone: the others of the checkout stay unpaid.
          </p>
        )}
        {verdict === "over" && (
          <p className="font-normal">
            Approve, and put the extra in the customer's wallet or refund it.
          </p>
        )}
      </div>
      {isShort && <UnderpaymentChoice accepted={accepted} onChange={setAccepted} />}
      {!isShown && (
        <Checkbox checked={isSeen} onChange={setIsSeen}>
          I checked the account myself — this money has arrived.
        </Checkbox>
      )}
      <BusyButton
        busy={busy}
        busyText="Approving…"
        disabled={!mayApprove}
        onClick={approve}
        look={`h-11! ${BUTTON_GREEN_CLASS}`}
      >
        Approve payment
      </BusyButton>
      {check?.status === "waiting" && (
        <Button disabled={busy} onClick={askAgain}>
          Not in the account: ask the customer
        </Button>
      )}
      <Problem text={problem} />
    </div>
  );
}
