/*
 * Shows the checkout for one directly bought product or for the whole cart, depending on the query
 * string. The live lines are split into orderable and left out ones, and the orderable ones feed
 * the parcels, the totals and the request. Discounts from the coupon box come back through
 * setPreview and lower the totals, while the chosen address sets the delivery district and can
 * rule out Cash on Delivery. Both order buttons call the same placeOrder, which sends the total
 * along with the items. Codes and the courier note are stored per customer and product, and are
 * cleared once the order is placed.
 */
import { useState } from "react";
import { useLocation } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { useDraftText } from "../../base/use-draft-state";
import { useNow, useSessionState } from "../../lib/hooks";
import { asTexts } from "../../lib/records";
import { estimateDelivery, formatDeliveryRange } from "../../order/delivery-estimate";
import type { PaymentMethod } from "../../order/payment-methods";
import { useAuthUser } from "../../platform/session";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useAddressSelection } from "../address-selection";
import { cartItemCount } from "../cart";
import { setCartQuantity } from "../change-cart";
import { buyNowCheckoutUrl, parseBuyNowQuery } from "../checkout-links";
import { checkoutTotals, codPhoneProblem, groupLinesBySeller } from "../checkout-totals";
import { INTERRUPTED } from "../InterruptedNotice";
import type { CheckoutItem, CouponPreview } from "../operations";
import { cartSubtotal } from "../price-cart-line";
import { cleanListingTitle } from "../product-texts";
import { CheckoutCouponBox } from "./CheckoutCouponBox";
import { CheckoutFrame } from "./CheckoutFrame";
import { CheckoutParcelCard } from "./CheckoutParcelCard";
import { CheckoutSkeleton, NoAnswer, NothingToOrder, SignInNotice } from "./CheckoutStates";
import { CheckoutStep } from "./CheckoutStep";
import { CheckoutSummary } from "./CheckoutSummary";
import { DeliveryAddressStep } from "./DeliveryAddressStep";
import { DeliveryInstructions } from "./DeliveryInstructions";
import { LeftOutLines } from "./LeftOutLines";
import { PaymentStep } from "./PaymentStep";
import { PlaceOrderBar } from "./PlaceOrderBar";
import { type CheckoutLine, useCheckoutLines } from "./use-checkout-lines";
import { usePlaceOrder } from "./use-place-order";

/** The key resets the checkout for another product or another customer. */
export function RealShopCheckoutPage() {
  const { search } = useLocation();
  const { user } = useAuthUser();
  // The remount matters because usePlaceOrder opens its order request only once, in a state
  // initializer, under the name of the first render. With no new key, a customer who becomes known
  // later would keep the request that was opened for "undefined".
  return <Checkout key={`${user?.uid} ${search}`} search={search} />;
}

/**
 * Drops the seller, product and price data of a line. A line without a variant gives { productId,
 * quantity } with no variantId key at all.
 */
const toItem = ({ productId, variantId, quantity }: CheckoutLine): CheckoutItem => ({
  productId,
  ...(variantId && { variantId }),
  quantity,
});

function Checkout({ search }: { search: string }) {
  const { bn, t } = useLang();
  const { user, loading: isUserUnknown } = useAuthUser();
  const { pricing } = useMasterPricing();
  const now = useNow();

  // Null means a checkout of the cart; several choices below branch on this.
  const buyNow = parseBuyNowQuery(search);
  // The query only gives the starting quantity. Later changes stay in this state and don't touch
  // the URL, so the search string and the key above remain the same.
  const [buyNowQuantity, setBuyNowQuantity] = useState(buyNow?.quantity ?? 1);
  const lines = useCheckoutLines(buyNow, buyNowQuantity);
  const { orderable, leftOut } = lines;
  const addresses = useAddressSelection(user?.uid);
  const [payment, setPayment] = useState<PaymentMethod>("bkash");
  /** The key for values stored in this browser. */
  const name = `${user?.uid}_${buyNow?.productId ?? "cart"}`;
  // Codes entered for the cart and for a directly bought product don't mix: customer u1 has one
  // list under u1_cart and another under u1_cup.
  const [codes, setCodes] = useSessionState(`zemora_coupons_${name}`, asTexts);
  /** Undefined until the stored coupons have been checked. */
  const [preview, setPreview] = useState<CouponPreview | null>();
  const [note, setNote] = useDraftText(`courier note ${name}`);
  const { placing, placed, interrupted, failure, fail, place, retry } = usePlaceOrder({
    buyerId: user?.uid,
    name,
    fromCart: !buyNow,
    // Runs before the bought lines leave the cart and the confirmation page opens, also when the
    // order turns out to have been placed by an earlier, unanswered request. Stored codes and the
    // note would otherwise show up again in the next checkout with the same name.
    onPlaced() {
      setCodes([]);
      setNote("");
    },
  });

  const address = addresses.selected;
  const parcels = groupLinesBySeller(orderable);
  // Store and platform discounts are added together, and count as 0 while the check is pending or
  // after it failed. The number of parcels is passed because delivery is charged per parcel;
  // without an address the district is undefined.
  const totals = checkoutTotals(
    cartSubtotal(orderable),
    preview ? preview.sellerDiscountBdt + preview.zemoraDiscountBdt : 0,
    parcels.length,
    address?.district,
    pricing,
  );
  // The phone number is looked at only if the totals don't block Cash on Delivery already. An
  // empty string means that it is allowed.
  const codBlocked = totals.codBlocked || (address && codPhoneProblem(address.phone)) || "";
  // The buyer's choice is kept, in case a later total or address allows Cash on Delivery again.
  const method = payment === "cod" && codBlocked ? "bkash" : payment;
  const items = orderable.map(toItem);
  // Counted from the orderable lines alone, so left out products don't add to the number shown.
  const pieces = cartItemCount(orderable);
  // The delivery charge depends on the address.
  const shownTotalBdt = totals.totalBdt - (address ? 0 : totals.deliveryBdt);
  // Without codes there is nothing to wait for. With codes, undefined holds the order back, but
  // null, a failed check, lets it through without a discount, and then no codes are sent either.
  const areCouponsKnown = codes.length === 0 || preview !== undefined;
  const canPlace = Boolean(user && address && orderable.length > 0 && areCouponsKnown);
  const { earliest, latest } = estimateDelivery(now);

  // For a directly bought product only the local state changes, and useCheckoutLines limits it to
  // the stock on the next render. For the cart the quantity is changed in the cart itself.
  async function changeQuantity({ productId, variantId }: CheckoutLine, quantity: number) {
    if (buyNow) return setBuyNowQuantity(quantity);
    await setCartQuantity(productId, quantity, variantId);
  }

  // Stops at the first thing that is missing, so the buyer reads one message at a time. These
  // messages carry no sent request, so by themselves they offer no retry.
  function placeOrder() {
    if (!user) return fail(t("Please sign in to check out.", "চেকআউট করতে সাইন ইন করুন।"));
    if (orderable.length === 0) {
      return fail(t("Nothing here can be ordered right now.", "এখন এখানে অর্ডার করার মতো কিছু নেই।"));
    }
    if (!address) return fail(t("Add a delivery address first.", "আগে ডেলিভারি ঠিকানা যোগ করুন।"));
    const buyerNote = note.trim();
    // Only codes that the preview applied are sent, not all that were entered.
    const couponCodes = preview?.applied.map(({ code }) => code) ?? [];
    // An address exists at this point, so totalBdt with delivery is also the total on the page.
    // usePlaceOrder uses it to recognize a retry: if 500 was sent and the answer named 520 as the
    // new total, sending 500 again passes on 520, which the buyer has been told by then.
    place({
      items,
      addressId: address.id,
      ...(buyerNote && { buyerNote }),
      paymentMethod: method,
      ...(couponCodes.length > 0 && { couponCodes }),
      seenTotalBdt: totals.totalBdt,
    });
  }

  // Left out lines are searched too, because a failure can concern a product that has just become
  // unavailable. A product without a line or a title is shown by its id.
  const titleOf = (productId: string): string => {
    const line = [...orderable, ...leftOut].find((other) => other.productId === productId);
    return cleanListingTitle(line?.product?.title) || productId;
  };

  // While the session is still unknown the skeleton is shown instead, so a signed-in customer
  // doesn't see the sign-in notice flash by.
  const isSignedOut = !isUserUnknown && !user;
  const isEmpty = orderable.length === 0;
  // An order for the last items empties the page before its answer arrives.
  const isLoading = isUserUnknown || lines.loading || placed || (placing && isEmpty);
  const isReady = !isSignedOut && !isLoading && !isEmpty;
  // An empty page has two meanings. If a request can be repeated and its outcome is unknown, or
  // lines were left out, the buyer gets the retry; otherwise there is simply nothing to order.
  // Parcels get null as their delivery price until an address is chosen, in line with the total
  // that leaves delivery out.
  return (
    <CheckoutFrame
      pieces={isReady ? pieces : 0}
      backTo={buyNow ? shopPaths.product(buyNow.productId) : shopPaths.cart}
    >
      {isSignedOut ? (
        <SignInNotice
          returnTo={
            buyNow
              ? buyNowCheckoutUrl(buyNow.productId, buyNow.variantId, buyNow.quantity)
              : shopPaths.checkout
          }
        />
      ) : (
        <WhenLoaded
          of={{ ...lines, loading: isLoading }}
          skeleton={<CheckoutSkeleton />}
          isEmpty={isEmpty}
          empty={
            retry && (interrupted || leftOut.length > 0) ? (
              <NoAnswer reason={failure?.reason ?? INTERRUPTED} onRetry={retry} />
            ) : (
              <NothingToOrder leftOut={leftOut} />
            )
          }
        >
          <div className="flex flex-col gap-4 lg:grid lg:grid-cols-[minmax(0,1fr)_22rem] lg:gap-6">
            <div className="grid content-start gap-4">
              <DeliveryAddressStep selection={addresses} />
              <PaymentStep value={method} onChange={setPayment} codBlocked={codBlocked} />
              <CheckoutStep
                number={3}
                title={t("Review items and delivery", "পণ্য ও ডেলিভারি দেখে নিন")}
                done={false}
              >
                <div className="grid gap-4">
                  <ul className="grid gap-4">
                    {parcels.map((parcel, at) => (
                      <CheckoutParcelCard
                        key={parcel.sellerId}
                        parcel={parcel}
                        number={at + 1}
                        count={parcels.length}
                        deliveryBdt={address ? totals.deliveryPerParcelBdt : null}
                        dates={formatDeliveryRange(earliest, latest, bn)}
                        onQuantity={changeQuantity}
                      />
                    ))}
                  </ul>
                  <LeftOutLines lines={leftOut} />
                  <CheckoutCouponBox
                    items={items}
                    codes={codes}
                    onCodesChange={setCodes}
                    onPreview={setPreview}
                  />
                  <DeliveryInstructions value={note} onChange={setNote} />
                </div>
              </CheckoutStep>
            </div>
            <div className="lg:sticky lg:top-6 lg:self-start">
              <CheckoutSummary
                totals={{ ...totals, totalBdt: shownTotalBdt }}
                pieces={pieces}
                hasAddress={address !== null}
                isCod={method === "cod"}
                interrupted={interrupted}
                placing={placing}
                canPlace={canPlace}
                onPlace={placeOrder}
                failure={failure}
                titleOf={titleOf}
              />
            </div>
            <PlaceOrderBar
              totalBdt={shownTotalBdt}
              interrupted={interrupted}
              placing={placing}
              canPlace={canPlace}
              onPlace={placeOrder}
            />
          </div>
        </WhenLoaded>
      )}
    </CheckoutFrame>
  );
}
