import { shopPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { eitherOf } from "../../lib/words";
import { SEND_NAMES } from "../../order/payment-methods";
import { shopDeliveryFee } from "../../pricing/shop-delivery";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { SignInLink } from "../../widgets/SignInLink";
import { useAddressSelection } from "../address-selection";

type DeliveryChargeProps = {
  productId: string;
  userId: string | null;
  /** What the pieces cost together. */
  subtotalBdt: number;
};

/** What delivery costs the buyer, where it goes, and how it can be paid. */
export function DeliveryCharge({ productId, userId, subtotalBdt }: DeliveryChargeProps) {
  const { pricing } = useMasterPricing();
  const { selected } = useAddressSelection(userId);
  const { shop } = pricing;
  const charge = selected
    ? `${formatTaka(shopDeliveryFee(selected.district, pricing))} to ${selected.district || "your address"}`
    : `৳${shop.deliveryInsideDhakaBdt} inside Dhaka · ৳${shop.deliveryOutsideDhakaBdt} elsewhere`;
  return (
    <div className="grid gap-1 text-sm">
      <p>Delivery charge: {charge} (one per seller)</p>
      {selected ? (
        <p className="text-muted">
          Deliver to <b className="text-ink">{selected.recipientName}</b> —{" "}
          {[selected.area, selected.district].filter(Boolean).join(", ")}
        </p>
      ) : userId ? (
        <p className="text-muted">You choose the delivery address at checkout.</p>
      ) : (
        <p className="text-muted">
          <SignInLink to={shopPaths.product(productId)} className="text-ink underline">
            Sign in
          </SignInLink>{" "}
          to see your delivery address.
        </p>
      )}
      {shop.codEnabled && (
        <p className="text-muted">
          {subtotalBdt <= shop.codMaxBdt
            ? `Cash on Delivery available · or pay by ${SEND_NAMES.join(", ")}`
            : `Pay by ${eitherOf(SEND_NAMES)} (Cash on Delivery is for orders up to ${formatTaka(shop.codMaxBdt)})`}
        </p>
      )}
    </div>
  );
}
