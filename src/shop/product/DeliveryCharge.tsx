/*
 * Tells a buyer what delivery costs, where the parcel goes and how to pay, before checkout. The
 * stored pricing and the selected address together give an exact fee; without an address both
 * standard rates are shown. The address line has three forms: the selected address, a note for
 * signed-in users without one, and a sign-in link for everybody else.
 */
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { eitherOf } from "../../lib/words";
import { TRANSFER_METHOD_NAMES } from "../../order/payment-methods";
import { shopDeliveryFee } from "../../pricing/shop-delivery";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { SignInLink } from "../../widgets/SignInLink";
import { useAddressSelection } from "../address-selection";

type DeliveryChargeProps = {
  /**
   * Used just for the sign-in link, which points to this product's page.
   */
  productId: string;
  userId: string | null;
  /** The price of the selected quantity. */
  subtotalBdt: number;
};

/** The delivery charge, the address and the payment methods. */
export function DeliveryCharge({ productId, userId, subtotalBdt }: DeliveryChargeProps) {
  const { pricing } = useMasterPricing();
  // May be empty even for a signed-in user, so `selected` is tested before `userId` below.
  const { selected } = useAddressSelection(userId);
  const { t, place } = useLang();
  // If `codEnabled` is off, the whole payment line is left out. The limit is inclusive and
  // compared with the goods alone: with a `codMaxBdt` of 5,000, a subtotal of 5,000 still offers
  // Cash on Delivery and 5,001 doesn't, whatever the delivery fee.
  const { shop } = pricing;
  // Stays empty without an address, and is then not used.
  const fee = selected && formatTaka(shopDeliveryFee(selected.district, pricing));
  // The English text names the district, or "your address" when it is blank; the Bengali one gives
  // the fee alone.
  const charge = selected
    ? t(`${fee} to ${selected.district || "your address"}`, `${fee}`)
    : t(
        `৳${shop.deliveryInsideDhakaBdt} inside Dhaka · ৳${shop.deliveryOutsideDhakaBdt} elsewhere`,
        `ঢাকায় ৳${shop.deliveryInsideDhakaBdt} · ঢাকার বাইরে ৳${shop.deliveryOutsideDhakaBdt}`,
      );
  return (
    <div className="grid gap-1 text-sm">
      <p>
        {t(
          `Delivery charge: ${charge} (one per seller)`,
          `ডেলিভারি চার্জ: ${charge} (প্রতি বিক্রেতার জন্য একবার)`,
        )}
      </p>
      {selected ? (
        <p className="text-muted">
          {t("Deliver to", "প্রাপক")} <b className="text-ink">{selected.recipientName}</b> —{" "}
          {place([selected.area, selected.district].filter(Boolean).join(", "))}
        </p>
      ) : userId ? (
        <p className="text-muted">
          {t("You choose the delivery address at checkout.", "চেকআউটে ডেলিভারি ঠিকানা বেছে নেবেন।")}
        </p>
      ) : (
        <p className="text-muted">
          <SignInLink to={shopPaths.product(productId)} className="text-ink underline">
            {t("Sign in", "সাইন ইন করুন")}
          </SignInLink>
          {t(" to see your delivery address.", ", তাহলে আপনার ঠিকানা দেখবেন।")}
        </p>
      )}
      {shop.codEnabled && (
        <p className="text-muted">
          {subtotalBdt <= shop.codMaxBdt
            ? t(
                `Cash on Delivery available · or pay by ${TRANSFER_METHOD_NAMES.en.join(", ")}`,
                `ক্যাশ অন ডেলিভারি আছে · অথবা ${TRANSFER_METHOD_NAMES.bn.join(", ")}`,
              )
            : t(
                `Pay by ${eitherOf(TRANSFER_METHOD_NAMES.en)} (Cash on Delivery is for orders up to ${formatTaka(shop.codMaxBdt)})`,
                `${eitherOf(TRANSFER_METHOD_NAMES.bn, "বা")} দিয়ে পেমেন্ট করুন (${formatTaka(shop.codMaxBdt)} পর্যন্ত অর্ডারে ক্যাশ অন ডেলিভারি আছে)`,
              )}
        </p>
      )}
    </div>
  );
}
