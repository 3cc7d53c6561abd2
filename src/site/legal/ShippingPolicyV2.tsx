/*
 * Holds the shipping policy as an array of sections that `LegalPage` renders between its heading
 * and the operator's details. Delivery times come from `FIGURES.delivery`, the claim deadline from
 * `FIGURES.returns`, and one statement on Zem Proxy charges from `WEIGHT_PROMISE`, so these are
 * edited at their source and not in the text. Orders, pricing, prohibited items and refunds are
 * linked for their details.
 */
import { accountPaths, sitePaths } from "../../base/paths";
import { WEIGHT_PROMISE } from "../../order/weight-promise";
import { FIGURES } from "../pages/figures";
import { LegalPage } from "./LegalFrame";
import { LegalLink } from "./LegalLink";
import type { LegalText } from "./LegalSections";
import { LEGAL_STYLES } from "./legal-look";

/**
 * The times cover different stretches and are not meant to be added up: `shopDays` runs from
 * confirmed payment, `japanDays` from order to door with customs included, and `insideDhakaDays`
 * from the parcel's arrival in Dhaka. With `japanDays` at 25–30, a Zem Proxy order is expected at
 * the door by about day 30, the last leg included. `newTimeHours` is in hours, `keptDays` in days.
 * `returns.askDays` is the same limit as in the refund policy, so the two pages state one deadline
 * for claims.
 */
const { delivery, returns } = FIGURES;
const { list } = LEGAL_STYLES;

/**
 * The prose supplies the units, so a figure must hold just the number or range: `shopDays` as 2–3
 * reads "usually 2–3 days after your payment is confirmed". `WEIGHT_PROMISE.en` stands between two
 * sentences and has to be a full sentence itself, with its own full stop. The hand-typed numbers
 * in the titles follow the array order, while the ids do not depend on them. The nine sections
 * here become ten once `LegalPage` adds the operator's.
 */
const SECTIONS: LegalText[] = [
  {
    id: "how",
    title: "1. How Zemora delivers",
    body: (
      <>
        <p>We deliver to addresses everywhere in Bangladesh.</p>
        <ul className={list}>
          <li>
            <strong>Zem Shop:</strong> the item is already in Bangladesh. Once we have confirmed
            your payment, the seller packs it and hands it to a courier.
          </li>
          <li>
            <strong>Zem Proxy:</strong> we buy from the Japanese shop, check the item at our address
            in Japan, pack it and ship it to you.
          </li>
          <li>
            <strong>Zem Auction:</strong> Zem Logistics carries the item, so seller and buyer never
            share their addresses.
          </li>
        </ul>
      </>
    ),
  },
  {
    id: "times",
    title: "2. Delivery times",
    body: (
      <>
        <ul className={list}>
          <li>
            <strong>Zem Shop:</strong> usually {delivery.shopDays} days after your payment is
            confirmed. The product page and the checkout show the estimate for your item.
          </li>
          <li>
            <strong>Zem Proxy:</strong> usually {delivery.japanDays} days from order to door. That
            includes buying, delivery inside Japan, our check, the journey and customs.
          </li>
          <li>
            <strong>Zem Auction:</strong> depends on where the lot is. Its page shows the seller's
            shipping time.
          </li>
        </ul>
        <p>
          These are estimates, not guarantees. If something takes longer, we tell you by email and
          on your order's page.
        </p>
      </>
    ),
  },
  {
    id: "charges",
    title: "3. Delivery charges",
    body: (
      <ul className={list}>
        <li>
          <strong>Zem Shop:</strong> shown at checkout, before you pay.
        </li>
        <li>
          <strong>Zem Proxy:</strong> your quote already includes delivery from Japan.{" "}
          {WEIGHT_PROMISE.en} See <LegalLink to={sitePaths.pricing}>Pricing</LegalLink>.
        </li>
        <li>
          <strong>Zem Auction:</strong> shown on the order of the lot that you won, before you pay.
        </li>
      </ul>
    ),
  },
  {
    id: "bangladesh",
    title: "4. Delivery inside Bangladesh",
    body: (
      <ul className={list}>
        <li>
          <strong>Inside Dhaka:</strong> a courier brings it to your door, usually{" "}
          {delivery.insideDhakaDays} days after the parcel has come to Dhaka.
        </li>
        <li>
          <strong>Outside Dhaka:</strong> by nationwide courier, usually {delivery.outsideDhakaDays}{" "}
          days.
        </li>
      </ul>
    ),
  },
  {
    id: "items",
    title: "5. What we can ship",
    body: (
      <p>
        An item must be legal to export from Japan and to import into Bangladesh, and must not be on
        the <LegalLink to={sitePaths.prohibited}>prohibited items list</LegalLink>. We check every
        Zem Proxy request before you pay, and may refuse what can't be shipped safely.
      </p>
    ),
  },
  {
    id: "customs",
    title: "6. Customs",
    body: (
      <>
        <p>
          We do the customs paperwork for everything that we ship from Japan. If customs asks for a
          duty that was not in your quote, we tell you before delivery.
        </p>
        <p>
          The decision is always the authorities'. Items that they hold or confiscate are outside
          our money-back guarantee.
        </p>
      </>
    ),
  },
  {
    id: "tracking",
    title: "7. Tracking",
    body: (
      <p>
        Every order has a status page under{" "}
        <LegalLink to={accountPaths.orders}>My Orders</LegalLink>. We also email you when your
        payment is confirmed, when the item has been bought (Zem Proxy), shipped, has reached
        Bangladesh, is out for delivery, and is delivered.
      </p>
    ),
  },
  {
    id: "failed-delivery",
    title: "8. Failed delivery",
    body: (
      <p>
        If nobody can take the parcel, the courier tries once more. Please contact us within{" "}
        {delivery.newTimeHours} hours to arrange a new time. If we don't hear from you for{" "}
        {delivery.keptDays} days, the parcel goes back to our Dhaka office, where you can collect
        it.
      </p>
    ),
  },
  {
    id: "lost-or-damaged",
    title: "9. Lost or damaged parcels",
    body: (
      <p>
        Check your parcel when it arrives. If something is damaged, missing or wrong, report it from
        your order's page within <strong>{returns.askDays} days of delivery</strong>, with photos.
        We refund approved claims as the{" "}
        <LegalLink to={sitePaths.refundPolicy}>Refund Policy</LegalLink> says.
      </p>
    ),
  },
];

/**
 * No `seoTitle` is given, so the tab gets "Shipping Policy", and without `intro` the opening holds
 * only the line "Last updated: October 2026 · Version 2.0". The day ranges in `description` are
 * literal text and do not follow `FIGURES.delivery`.
 */
export const ShippingPolicyV2 = () => (
  <LegalPage
    title="Shipping Policy"
    description="How Zemora delivers in Bangladesh: Zem Shop ready-stock delivery in 2–3 days, Zem Proxy and Zem Auction items from Japan in about 25–30 days, delivery charges, customs, tracking and failed delivery."
    canonical={sitePaths.shippingPolicy}
    updated="October 2026 · Version 2.0"
    sections={SECTIONS}
  />
);
