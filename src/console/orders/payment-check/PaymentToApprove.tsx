/*
 * Chooses what staff can do about an order's payment in a list: a customs notice, the part-paid
 * box, or the screenshot with the approval form. The checks run in that order, so pending customs
 * hide both forms even if money has been recorded.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { orderMoney } from "../../../order/order-money";
import { activePayments } from "../../../order/payments";
import { PartPaidBox } from "./PartPaidBox";
import { PaymentApproveBox, type PaymentApproveBoxProps } from "./PaymentApproveBox";
import { PaymentProofPanel } from "./PaymentProofPanel";

/** For lists of orders: the approval form, or the step that has to come first. */
export function PaymentToApprove(props: PaymentApproveBoxProps) {
  const { order } = props;
  if (order.customsCheck === "pending") {
    return (
      <p>
        The customs must be confirmed on{" "}
        <Link to={consolePaths.order(order.id)} className="underline">
          the order’s page
        </Link>{" "}
        before anybody can pay.
      </p>
    );
  }
  // One active payment is enough to leave the approval form out. PartPaidBox gets the same props
  // as the form would.
  if (activePayments(order.payments).length > 0) {
    const { receivedBdt, dueBdt } = orderMoney(order);
    return (
      <>
        <p>
          Part paid: {taka(receivedBdt)} recorded, {taka(dueBdt)} due. Record more money under{" "}
          <b>Payments</b> on the order’s page.
        </p>
        <PartPaidBox {...props} />
      </>
    );
  }
  return (
    <>
      <PaymentProofPanel order={order} />
      <PaymentApproveBox {...props} />
    </>
  );
}
