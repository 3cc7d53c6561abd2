import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { eitherOf } from "../../lib/words";
import { useAuctionListing } from "../live-lots";

/** The price of a lot leaves its courier out, and nothing else tells the winner of it. */
export function CourierFees({ lotId }: { lotId: string }) {
  const { t } = useLang();
  const shipping = useAuctionListing(lotId).value?.shipping;
  if (shipping?.payer !== "buyer" || shipping.couriers.length === 0) return null;
  const fees = shipping.couriers.map(({ name, feeBdt }) => `${name} ${formatTaka(feeBdt)}`);
  return (
    <span>
      {t(`You pay the courier: ${eitherOf(fees)}`, `কুরিয়ার চার্জ আপনি দেবেন: ${eitherOf(fees, "বা")}`)}
    </span>
  );
}
