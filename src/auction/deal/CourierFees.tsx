import { formatTaka } from "../../lib/money";
import { eitherOf } from "../../lib/words";
import { useAuctionListing } from "../live-lots";

/** The price of a lot leaves its courier out, and nothing else tells the winner of it. */
export function CourierFees({ lotId }: { lotId: string }) {
  const shipping = useAuctionListing(lotId).value?.shipping;
  if (shipping?.payer !== "buyer" || shipping.couriers.length === 0) return null;
  const fees = shipping.couriers.map(({ name, feeBdt }) => `${name} ${formatTaka(feeBdt)}`);
  return <span>You pay the courier: {eitherOf(fees)}</span>;
}
