import { Link } from "react-router";
import { sellerPaths } from "../../base/paths";
import type { Order } from "../../order/order";
import { earningText } from "./parcel";

const NEWS = {
  "": ["is paid to", "once Zemora Japan has checked the item"],
  checked: ["is sent next to", "since Zemora Japan has checked the item"],
  paid: ["was sent to", ""],
} as const;

/** When a seller in Japan gets the money, and where. */
export function YenPayout({ order }: { order: Order }) {
  const [is, when] = NEWS[order.japanSale?.payout ?? ""];
  return (
    <>
      {earningText(order)} {is} your{" "}
      <Link to={sellerPaths.finance} className="underline">
        bank account in Japan
      </Link>
      {when && ` ${when}`}.
    </>
  );
}
