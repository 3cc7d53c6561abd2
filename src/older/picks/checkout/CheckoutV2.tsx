/*
 * Orders what is left in the daily cart kept in browser storage. CheckoutV2 reads the cart once,
 * follows its items live, reprices them with today's price and turns those that can still be
 * ordered into order lines. Summary shows the lines with their totals, while PlaceOrderPanel sends
 * the same lines through the shared checkout state. The cart is emptied after the order has been
 * created, so a failed attempt leaves it as it was.
 */
import { ArrowLeft, ShoppingCart } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { shopPaths } from "../../../base/paths";
import { subscribeToNewsletter } from "../../../documents/newsletter";
import { formatTakaRounded } from "../../../lib/money";
import { useLiveDailyItems } from "../../../picks/live-daily-items";
import { usePriceToday } from "../../../picks/use-price-today";
import { BusyButton } from "../../../widgets/BusyButton";
import { Checkbox } from "../../../widgets/Checkbox";
import { FormError } from "../../../widgets/FormError";
import { Notice } from "../../../widgets/Notice";
import { Panel } from "../../../widgets/Panel";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { NothingToBuy, PicksFrame } from "../PicksFrame";
import { PicksLines } from "../PicksLines";
import { PicksSums } from "../PicksSums";
import { deliveryOf, type PicksOrderLine, picksTotals } from "../picks-order";
import { ContactFields, DeliveryChoice } from "./ContactFields";
import { clearDailyCart, itemIdsOf, priceDailyCart, readDailyCart } from "./daily-cart";
import { type PicksCheckout, usePicksCheckout } from "./use-picks-checkout";

/** Orders the items in the older pages' cart, which the browser may still have. */
export function CheckoutV2() {
  // Passing the function itself makes React read the storage on the first render and then keep
  // that snapshot. Emptying the stored cart after an order therefore doesn't flip this page to
  // "Your cart is empty" before the confirmation page opens.
  const [cart] = useState(readDailyCart);
  // Without duplicates and capped at 30, so this list can be shorter than cart.items.
  const ids = itemIdsOf(cart);
  const itemOf = useLiveDailyItems(ids);
  const checkout = usePicksCheckout();
  const { withPriceToday, ready } = usePriceToday();
  // Comes after the hooks, since React needs them to run in the same order on every render.
  if (cart.items.length === 0) {
    return (
      <PicksFrame title="Checkout" description="Zemora checkout.">
        <NothingToBuy
          icon={<ShoppingCart aria-hidden="true" />}
          title="Your cart is empty"
          to="/"
          button="Browse Rudar'u Rovad"
        />
      </PicksFrame>
    );
  }
  // One item that is still loading holds back the whole summary; otherwise it would be counted as
  // excluded until its data arrived.
  const isLooking = !ready || ids.some((id) => itemOf(id).loading);
  // Cart lines, not ids, are priced here: two stored lines for the same item give two order lines,
  // each with its own quantity.
  const lines = priceDailyCart(cart, (id) => {
    // Live data is asked for just those ids that were handed to useLiveDailyItems. Any other id
    // gives null, and its line is dropped.
    const item = ids.includes(id) && itemOf(id).value;
    return item ? withPriceToday(item) : null;
  });
  return (
    <PicksFrame title="Checkout" description="Complete your Zemora order.">
      <header>
        <Link to={shopPaths.cart} className="inline-flex min-h-11 items-center gap-2">
          <ArrowLeft size={18} aria-hidden="true" /> Back to cart
        </Link>
        <h1 className="text-xl">Checkout</h1>
      </header>
      <div className="grid grid-cols-1 items-start gap-5 lg:grid-cols-[minmax(0,1fr)_20rem]">
        <div className="grid min-w-0 grid-cols-1 gap-5">
          <Panel title="Contact & Delivery Address">
            <div className="grid gap-4">
              <ContactFields checkout={checkout} />
              <DeliveryChoice legend="Delivery Method *" checkout={checkout} />
            </div>
          </Panel>
          <Panel title="Order Summary">
            <WhenLoaded of={{ loading: isLooking, failed: false }}>
              <Summary
                lines={lines}
                excluded={cart.items.length - lines.length}
                deliveryMethod={checkout.texts.deliveryMethod}
              />
            </WhenLoaded>
          </Panel>
          <Notice tone="info">
            <b className="block">💳 No payment needed yet</b>
            Place your order now — Zemora will confirm the item's availability and final price, then
            send you a payment link. You only pay after we confirm.
          </Notice>
        </div>
        <PlaceOrderPanel checkout={checkout} lines={isLooking ? [] : lines} />
      </div>
    </PicksFrame>
  );
}

/**
 * The excluded number counts cart lines, not pieces: 3 stored lines of which 2 can be priced give
 * 1, whatever their quantities.
 */
type SummaryProps = { lines: PicksOrderLine[]; excluded: number; deliveryMethod: string };

function Summary({ lines, excluded, deliveryMethod }: SummaryProps) {
  // One line that needs customs or is big is enough to change the closing note to the one about
  // customs charges.
  const isOpen = lines.some(({ needsCustoms, isBig }) => needsCustoms || isBig);
  return (
    <>
      {excluded > 0 && (
        <Notice tone="warning" className="mb-4">
          ⚠️ {excluded} item(s) in your cart are no longer available and were excluded from this
          order.
        </Notice>
      )}
      <PicksLines items={lines} />
      <PicksSums
        delivery={deliveryOf(deliveryMethod)?.label.en}
        total="Estimated Total"
        sums={picksTotals(lines, deliveryMethod)}
      />
      <p className="mt-3 text-muted text-sm">
        Provisional estimate.{" "}
        {isOpen
          ? "Any Bangladesh customs charges are confirmed separately after we check your item(s)."
          : "Zemora confirms the final total after checking stock and availability."}
      </p>
    </>
  );
}

type PlaceOrderPanelProps = { checkout: PicksCheckout; lines: PicksOrderLine[] };

/**
 * Receives an empty list while items are still being looked up, which keeps the button disabled
 * until the real lines are there.
 */
function PlaceOrderPanel({ checkout, lines }: PlaceOrderPanelProps) {
  const [wantsOffers, setWantsOffers] = useState(false);
  // Uses the same function and delivery method as Summary, so both show the same total for the
  // same lines.
  const { grandTotalBDT } = picksTotals(lines, checkout.texts.deliveryMethod);
  // The callback runs after the order has been created and before the page changes. When placing
  // fails it isn't called, so the cart stays and nobody is subscribed.
  const place = () =>
    checkout.place(lines, ({ email }) => {
      // Not awaited, so the newsletter request can't hold up the way to the confirmation page. The
      // email is the trimmed one that went into the order.
      if (wantsOffers) void subscribeToNewsletter(email, "checkout");
      clearDailyCart();
    });
  return (
    <Panel title="Order Total" className="lg:sticky lg:top-4">
      <p className="flex justify-between gap-4">
        Estimated <b className="tabular-nums">{formatTakaRounded(grandTotalBDT)}</b>
      </p>
      <p className="mt-2 text-muted text-sm">
        Nothing to pay now — you'll pay after Zemora confirms your order.
      </p>
      <Checkbox checked={wantsOffers} onChange={setWantsOffers}>
        Email me offers and new arrivals from Zemora
      </Checkbox>
      <FormError text={checkout.problem} />
      <BusyButton
        busy={checkout.busy}
        busyText="Placing Order…"
        disabled={!checkout.isValid || checkout.loading || lines.length === 0}
        onClick={place}
        className="mt-2 w-full"
      >
        Place Order
      </BusyButton>
      <p className="mt-2 text-center text-muted text-sm">
        {checkout.isGuest
          ? "Checking out as guest — you can save your details after ordering."
          : "Checking out with your account."}
      </p>
    </Panel>
  );
}
