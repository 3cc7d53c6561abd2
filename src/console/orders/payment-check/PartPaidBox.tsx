/*
 * Lets staff start an order with the part of the money that is already recorded. The sums come
 * from the order itself, so staff enter no amount or transaction ID, just a choice about the rest
 * and a reason. Approval goes through adminOrderAction; its answer ends either in onDone or in a
 * problem shown below the button.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { orderMoney } from "../../../order/order-money";
import { BUTTON_GREEN_CLASS } from "../../../staff/kit/button-classes";
import { panelClass } from "../../../staff/kit/panel-class";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { adminOrderAction } from "../rules/admin-order-action";
import { approvedText } from "./approved-text";
import type { PaymentApproveBoxProps } from "./PaymentApproveBox";
import { isUnderpaymentAccepted, NOTHING_ACCEPTED, UnderpaymentChoice } from "./UnderpaymentChoice";

/**
 * Part of the money has arrived and is recorded. Staff wait for the rest, or start the order
 * anyway.
 */
export function PartPaidBox({ order, onDone }: PaymentApproveBoxProps) {
  // Begins with nothing chosen, which keeps the button disabled until isUnderpaymentAccepted
  // agrees.
  const [accepted, setAccepted] = useState(NOTHING_ACCEPTED);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const { receivedBdt, dueBdt } = orderMoney(order);
  // An order without a payment check counts as one, so the sentence about several orders stays
  // away.
  const count = order.paymentCheck?.orderIds.length ?? 1;

  const begin = () =>
    run(async () => {
      setProblem("");
      // Sends the recorded sum, and acceptShort is fixed to true because this box is about a
      // payment that falls short. What varies is whether the sum counts as enough or the rest
      // stays due.
      const answer = await adminOrderAction(order.id, {
        action: "approve_payment",
        receivedBdt,
        acceptShort: true,
        isEnough: accepted.as === "enough",
        note: accepted.reason.trim(),
      });
      // After a refusal the choice and the reason remain, so staff can press again without typing
      // them anew.
      if (answer.ok) onDone?.(approvedText(answer.data, order));
      else setProblem(answer.reason);
    });

  return (
    <div className={panelClass("amber")}>
      <p>
        Begin it with the {taka(receivedBdt)} that came, without waiting for the {taka(dueBdt)}?
        {count > 1 && ` The ${count} orders of this payment begin together.`}
      </p>
      <UnderpaymentChoice accepted={accepted} onChange={setAccepted} />
      <BusyButton
        busy={busy}
        busyText="Approving…"
        disabled={!isUnderpaymentAccepted(accepted)}
        onClick={begin}
        look={`h-11! ${BUTTON_GREEN_CLASS}`}
      >
        Approve payment
      </BusyButton>
      <Problem text={problem} />
    </div>
  );
}
