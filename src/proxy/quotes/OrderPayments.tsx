/*
 * Shows the money side of one order by passing it, as a list of at most one, to helpers that sort
 * unpaid orders into groups. A held order brings the customs note, a payable one may reach the
 * wallet box, and payable and begun ones together become payment report boxes. The weigh-in notice
 * and a refund come last.
 */
import { WalletPayBox } from "../../account/WalletPayBox";
import { moneyBack } from "../../order/money-back";
import type { Order } from "../../order/order";
import { canPayFromWallet, paymentsFor, splitUnpaidOrders } from "../../order/payable-orders";
import { MoneyBackBox } from "../../order/paying/MoneyBackBox";
import { OrderMoneyLine } from "../../order/paying/OrderMoneyLine";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { WeighInNotice } from "../../order/paying/WeighInNotice";
import { CustomsHoldNote } from "../../order/progress/CustomsHoldNote";

/** The price of an order from Japan, with pending payments and refunds. */
export function OrderPayments({ order }: { order: Order }) {
  const money = moneyBack(order);
  // This order is paid through a payment service, not by transfer.
  const byHand = order.status === "awaiting_shurjopay" ? [] : [order];
  const { held, payable, begun } = splitUnpaidOrders(byHand);
  // Begun orders are left out here, though they still get a report box below.
  const fromWallet = payable.filter(canPayFromWallet);
  return (
    <>
      <OrderMoneyLine order={order} />
      {held.length > 0 && <CustomsHoldNote count={held.length} />}
      <WalletPayBox orders={fromWallet} />
      {paymentsFor([...payable, ...begun]).map((payment) => (
        <PayReportBox key={payment.orderIds[0]} {...payment} />
      ))}
      <WeighInNotice order={order} />
      {money && <MoneyBackBox money={money} />}
    </>
  );
}
