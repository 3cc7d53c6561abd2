import { WalletPayBox } from "../../account/WalletPayBox";
import { moneyBack } from "../../order/money-back";
import type { Order } from "../../order/order";
import { canPayFromWallet, paymentsFor, splitUnpaidOrders } from "../../order/payable-orders";
import { MoneyBackBox } from "../../order/paying/MoneyBackBox";
import { OrderMoneyLine } from "../../order/paying/OrderMoneyLine";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { WeighInNotice } from "../../order/paying/WeighInNotice";
import { CustomsHoldNote } from "../../order/progress/CustomsHoldNote";

/** What an order from Japan costs, and what is to be paid or comes back of it. */
export function OrderPayments({ order }: { order: Order }) {
  const money = moneyBack(order);
  // Such an order is paid through a payment service, not by hand.
  const byHand = order.status === "awaiting_shurjopay" ? [] : [order];
  const { held, payable, begun } = splitUnpaidOrders(byHand);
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
