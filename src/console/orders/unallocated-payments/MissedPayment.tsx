/*
 * Shows an order whose customer reported a payment that it no longer waits for, and lets staff
 * settle the report. They look for the TrxID in the account, then either record the sum that came
 * or say that it isn't there. Both answers go through act, which shares one busy state and passes
 * the outcome to the desk's notice. The row is drawn from the order's own check and report, so it
 * disappears when the order loses either of them.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { paymentMethodKeyLabel } from "../../../order/payments";
import type { OrderAction } from "../../../order/staff-actions";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { type Report, toMessage } from "../../../staff/kit/DeskNotice";
import { AmountField } from "../../../widgets/AmountField";
import { BusyButton } from "../../../widgets/BusyButton";
import { adminOrderAction } from "../rules/admin-order-action";

/**
 * Without canManage the row is text only: the amount field and both buttons are left out.
 */
type MissedPaymentProps = { order: Order; now: number; canManage: boolean; report: Report };

/**
 * A customer reports a payment for an order that isn't waiting for one. Staff check the account.
 */
export function MissedPayment({ order, now, canManage, report }: MissedPaymentProps) {
  const { paymentCheck: check, paymentReport, buyerName, itemTitle } = order;
  const [typed, setTyped] = useState("");
  const { busy, run } = useBusy();
  // Text that can't be read as an amount counts as 0, and 0 disables “It has come”.
  const amountBdt = parseTypedTaka(typed) ?? 0;
  // Stands below the hooks, because React needs the same hooks on every render.
  if (!check || !paymentReport) return null;
  const { method, trxId: ref } = paymentReport;

  // The text in done is meant for success; toMessage gets the answer as well, so that a failure
  // can be told apart.
  const act = (request: OrderAction, done: string) =>
    run(async () => report(toMessage(await adminOrderAction(order.id, request), done)));

  return (
    <li className="grid grid-cols-1 gap-2 rounded-[9px] border border-line bg-white p-3">
      <p className="wrap-anywhere">
        <b className="text-console-heading">Look for {ref}</b> in the{" "}
        {paymentMethodKeyLabel(method)} account: {buyerName} has reported it{" "}
        {timeAgo(check.at, now)} for{" "}
        <Link to={consolePaths.order(order.id)} className="underline">
          {orderShortRef(order.id)}
        </Link>{" "}
        {itemTitle}, which waits for no money any more. What has come goes back.
      </p>
      {canManage && (
        <form
          onSubmit={(event) => {
            // Without this the browser would submit the form itself and load the page anew.
            event.preventDefault();
            // Method and TrxID are the ones that the customer reported. The sum is what staff
            // typed from the account, so it can differ from what the customer claims.
            const payment = { amountBdt, method, ref, note: "" };
            act(
              { action: "record_payment", ...payment },
              `${taka(amountBdt)} is on “Refunds due”.`,
            );
          }}
          className="flex flex-wrap items-end gap-2"
        >
          <div className="min-w-0 grow basis-40 sm:max-w-60">
            <AmountField label="Amount that came (৳)" value={typed} onChange={setTyped} />
          </div>
          <BusyButton
            type="submit"
            busy={busy}
            disabled={amountBdt === 0}
            look={BUTTON_PRIMARY_CLASS}
          >
            It has come
          </BusyButton>
          <Button
            disabled={busy}
            onClick={() =>
              act({ action: "payment_missing" }, "The customer is asked to look again.")
            }
          >
            Not in the account
          </Button>
        </form>
      )}
    </li>
  );
}
