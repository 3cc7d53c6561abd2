import { Link } from "react-router";
import { sellerPaths } from "../../base/paths";
import type { Order } from "../../order/order";
import { useSellerBankJp } from "../live-japan-bank";
import { earningText } from "./parcel";

const NEWS = {
  "": (sum: string) => [`${sum} is paid to`, " once Zemora Japan has checked the item"],
  checked: (sum: string) => [`Zemora Japan has checked the item, and now pays ${sum} to`],
  paid: (sum: string) => [`${sum} was sent to`],
};

/** When and to which account a seller in Japan is paid. */
export function YenPayout({ order }: { order: Order }) {
  const { payout = "", deliveryOffer = "winner" } = order.japanSale ?? {};
  const [before, after] = NEWS[payout](earningText(order));
  const bank = useSellerBankJp(order.sellerId);
  const isBankMissing = payout !== "paid" && !bank.loading && !bank.failed && !bank.value;
  const isDeliveryOpen = order.japanDeliveryPending && deliveryOffer !== "winner";
  return (
    <>
      {before} your{" "}
      <Link to={sellerPaths.finance} className="underline">
        bank account in Japan
      </Link>
      {after}.
      {isBankMissing && <b> You haven’t added one yet: do it now, so that Zemora can pay you.</b>}
      {isDeliveryOpen &&
        " Your part of the delivery to Bangladesh is taken off once Zemora knows what it costs."}
    </>
  );
}
