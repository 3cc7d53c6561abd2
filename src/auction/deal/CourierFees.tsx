import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { eitherOf } from "../../lib/words";
import { useAuctionListing } from "../live-lots";

/** The courier's fee, which isn't included in the lot's price and isn't shown elsewhere. */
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
