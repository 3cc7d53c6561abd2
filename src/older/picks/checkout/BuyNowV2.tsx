/*
 * Orders a single item straight from the page address, without a cart. BuyNowV2 takes the item id
 * from the route and the quantity from the qty query, then waits for the live item, today's price
 * and the checkout state before it picks a screen: not found, no longer available, or the form.
 * BuyNowForm turns item and quantity into one order line, which feeds the photo, the totals and
 * the order that is sent. Contact texts, validity and the placing itself come from
 * usePicksCheckout, so the form's own state is just whether the address is being edited.
 */
import { ArrowLeft, CircleX, Search } from "lucide-react";
import { useState } from "react";
import { Link, useParams, useSearchParams } from "react-router";
import { proxyPaths } from "../../../base/paths";
import { formatTakaRounded } from "../../../lib/money";
import type { DailyItem } from "../../../picks/daily-item";
import { useLiveDailyItem } from "../../../picks/live-daily-items";
import { usePriceToday } from "../../../picks/use-price-today";
import { BusyButton } from "../../../widgets/BusyButton";
import { buttonClass } from "../../../widgets/button-class";
import { FormError } from "../../../widgets/FormError";
import { Panel } from "../../../widgets/Panel";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { NothingToBuy, PicksFrame } from "../PicksFrame";
import { PicksPhoto } from "../PicksLines";
import { PicksSums } from "../PicksSums";
import { picksTotals, toPicksLine, unconfirmedCosts } from "../picks-order";
import { ContactFields, DeliveryChoice } from "./ContactFields";
import { canBeOrdered } from "./daily-cart";
import { type PicksCheckout, usePicksCheckout } from "./use-picks-checkout";

/**
 * Turns the qty text into a whole number of at least 1. A missing or unreadable text parses to NaN
 * and 0 is falsy, so both fall back to 1; "-3" is raised to 1 by Math.max, and "2.9" becomes 2
 * because parseInt stops at the point.
 */
const readQuantity = (text: string | null): number =>
  Math.max(1, Number.parseInt(text ?? "", 10) || 1);

/** Orders one item from Japan. The customer pays after staff have confirmed the order. */
export function BuyNowV2() {
  const { itemId } = useParams();
  const [query] = useSearchParams();
  const item = useLiveDailyItem(itemId);
  const checkout = usePicksCheckout();
  const { withPriceToday, ready } = usePriceToday();
  // Stays empty while the item has no value, so the checks below must rule out loading before they
  // read emptiness as "not found".
  const found = item.value && withPriceToday(item.value);

  // The checkout has to be loaded too, because the form chooses between the saved address and
  // empty fields from the customer's profile.
  if (item.loading || checkout.loading || !ready) {
    return (
      <PicksFrame title="Buy Now — Zemora" description="Complete your Zemora order.">
        <WhenLoaded of={{ loading: true, failed: false }}>{null}</WhenLoaded>
      </PicksFrame>
    );
  }
  if (!found) {
    return (
      <PicksFrame title="Item not found" description="This item is no longer available on Zemora.">
        <NothingToBuy
          icon={<Search aria-hidden="true" />}
          title="Item not found"
          to="/"
          button="Back to Rudar'u Rovad"
        />
      </PicksFrame>
    );
  }
  // The item is live and can become unavailable while the order is being placed. The busy check
  // keeps the form mounted until that attempt ends, instead of swapping it for this screen
  // halfway.
  if (!canBeOrdered(found) && !checkout.busy) {
    return (
      <PicksFrame title="No longer available" description="This item is no longer available.">
        <NothingToBuy
          icon={<CircleX aria-hidden="true" />}
          title="This item is no longer available"
          to={proxyPaths.pick(found.id)}
          button="View item"
        />
      </PicksFrame>
    );
  }
  return <BuyNowForm item={found} quantity={readQuantity(query.get("qty"))} checkout={checkout} />;
}

type BuyNowFormProps = { item: DailyItem; quantity: number; checkout: PicksCheckout };

function BuyNowForm({ item, quantity, checkout }: BuyNowFormProps) {
  // Set by the Edit button and not reset by this component, so the fields stay open until the form
  // is unmounted.
  const [isEditing, setIsEditing] = useState(false);
  const { texts, isValid, busy, problem, isGuest } = checkout;
  // The saved address is shown when the profile is complete and no contact text was typed. A draft
  // with typed contact texts makes isKnown false, so the fields then open without a click on Edit.
  const usesSaved = checkout.isKnown && !isEditing;
  // Built again on each render from the live item, so the amount on screen and the line passed to
  // checkout.place come from the same price.
  const line = toPicksLine(item, quantity);
  return (
    <PicksFrame title={`Buy ${item.name}`} description="Complete your Zemora order.">
      <header>
        <Link to={proxyPaths.pick(item.id)} className="inline-flex min-h-11 items-center gap-2">
          <ArrowLeft size={18} aria-hidden="true" /> Back to item
        </Link>
        <h1 className="text-xl">Buy Now</h1>
        <p className="mt-1 text-muted">
          {usesSaved
            ? "Confirm and place your order — no payment needed yet."
            : "One quick step, then you're done."}
        </p>
      </header>
      <div className="flex gap-3 rounded-card border border-line p-4">
        <PicksPhoto {...line} />
        <div className="min-w-0 grow text-sm">
          <p className="font-semibold">{item.name}</p>
          <p className="text-muted">{["Qty ", quantity, " · ", item.marketplace].join("")}</p>
          <p className="text-muted">{unconfirmedCosts(line)}</p>
        </div>
        <b className="shrink-0 tabular-nums">{formatTakaRounded(line.lineBDT)}</b>
      </div>
      <Panel
        title="Delivery Address"
        aside={
          usesSaved && (
            <button
              type="button"
              onClick={() => setIsEditing(true)}
              className={buttonClass("plain", "small")}
            >
              Edit
            </button>
          )
        }
      >
        {usesSaved ? (
          <address className="text-sm not-italic">
            <b className="block">{texts.name}</b>
            {texts.mobile}
            <br />
            {texts.address}, {texts.city}
          </address>
        ) : (
          <ContactFields checkout={checkout} />
        )}
      </Panel>
      <DeliveryChoice legend="Delivery Method" checkout={checkout} />
      <PicksSums
        first="Item"
        total="Estimated Total"
        sums={picksTotals([line], texts.deliveryMethod)}
      />
      <p className="text-muted text-sm">
        Nothing to pay now — Zemora confirms availability and final price first, you pay after.
      </p>
      <FormError text={problem} />
      <BusyButton
        busy={busy}
        busyText="Placing Order…"
        disabled={!isValid}
        onClick={() => checkout.place([line])}
      >
        Place Order
      </BusyButton>
      {isGuest && (
        <p className="text-center text-muted text-sm">
          Checking out as guest — you'll be able to save your details after ordering.
        </p>
      )}
    </PicksFrame>
  );
}
