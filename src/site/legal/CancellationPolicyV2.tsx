/*
 * Holds the cancellation policy as a list of sections and hands it to LegalPage together with the
 * title, the intro and the canonical path. Deadlines come from FIGURES and contact details from
 * CONTACT_INFO, so the policy repeats neither by hand. The sections are built once when the module
 * loads, and the component adds no state or logic of its own. The terms follow the kind of order:
 * what ends the right to cancel is shipping for the shop, the purchase in Japan for a proxy
 * request, and the bid itself for an auction.
 */
import { CONTACT_INFO } from "../../base/contact-info";
import { accountPaths, sitePaths } from "../../base/paths";
import { FIGURES } from "../pages/figures";
import { DetailLine } from "./DetailLine";
import { LegalPage } from "./LegalFrame";
import { LegalLink } from "./LegalLink";
import type { LegalText } from "./LegalSections";
import { LEGAL_STYLES } from "./legal-look";

/**
 * These values are terms that customers are held to: payDays is the time to pay for a win, askDays
 * the time after delivery to ask for a return, and refundBusinessDays the time for a refund to
 * arrive. A change in FIGURES rewrites the policy's text but not the version line below, which is
 * typed by hand.
 */
const { auction, returns } = FIGURES;
/**
 * The email address is used twice in the last section, once as the visible text and once behind
 * mailto:, so both stay the same. The WhatsApp number and its link are separate values and have to
 * be changed together in CONTACT_INFO.
 */
const { email, bdPhone, bdWhatsAppHref } = CONTACT_INFO;
/**
 * These are class names. The constant h3 doesn't get in the way of the h3 tags below, because JSX
 * treats a lowercase tag as an HTML element and not as a variable.
 */
const { h3, list, olist, info } = LEGAL_STYLES;

/**
 * The bodies are elements made outside any component, so they can't use hooks or props; the links
 * in them find the router when the page renders. The numbers in the titles are typed by hand, so a
 * new section means renumbering the later ones. The ids carry no number and can stay as they are
 * when the order changes. The summary restates the sections after it, so a changed term has to be
 * changed there too. Where a line ends before a link or strong text, the explicit space is needed
 * because JSX drops the line break.
 */
const SECTIONS: LegalText[] = [
  {
    id: "summary",
    title: "1. The short version",
    body: (
      <ul className={list}>
        <li>
          You can cancel any order <strong>for free before you pay</strong>.
        </li>
        <li>A paid Zem Shop order can be cancelled until the seller ships it.</li>
        <li>A paid Zem Proxy order can be cancelled until we buy the item in Japan.</li>
        <li>
          A Zem Auction bid is a promise to buy. It can't be withdrawn, and a win can't be
          cancelled.
        </li>
        <li>Every refund comes from Zemora. You never have to ask a seller for money.</li>
      </ul>
    ),
  },
  {
    id: "shop",
    title: "2. Zem Shop orders",
    body: (
      <>
        <h3 className={h3}>Before payment</h3>
        <p>
          An unpaid order holds none of your money. Ask us to cancel it whenever you like. We also
          cancel orders that stay unpaid, so that the item is free for somebody else.
        </p>
        <h3 className={h3}>After payment, before shipping</h3>
        <p>
          Send us your order number. If the courier doesn't have the parcel yet, we cancel the order
          and refund the full amount.
        </p>
        <h3 className={h3}>After shipping</h3>
        <p>
          The order can't be cancelled any more. If something is wrong with the item, ask for a
          return within {returns.askDays} days of delivery, as the{" "}
          <LegalLink to={sitePaths.refundPolicy}>Refund Policy</LegalLink> explains.
        </p>
      </>
    ),
  },
  {
    id: "proxy",
    title: "3. Zem Proxy requests",
    body: (
      <>
        <ul className={list}>
          <li>
            <strong>Before you accept the quote:</strong> decline it or simply let it lapse. You are
            charged nothing.
          </li>
          <li>
            <strong>After payment, before Zemora buys the item:</strong> you can cancel and get a
            full refund. Tell us as soon as you can.
          </li>
          <li>
            <strong>After Zemora has bought the item in Japan:</strong> no cancellation. We bought
            it for you alone, so it can't be returned for a change of mind either.
          </li>
        </ul>
        <p>
          If the Japanese shop cancels or the item turns out to be sold out, we refund that item.
          The rest of your order goes on.
        </p>
      </>
    ),
  },
  {
    id: "auction",
    title: "4. Zem Auction",
    body: (
      <>
        <p>
          Every bid is binding. If you win, you pay within <strong>{auction.payDays} days</strong>{" "}
          after the auction ends. Otherwise we may cancel your win and offer the lot to the
          next-highest bidder, at the highest amount that this bidder had bid.
        </p>
        <p>
          Not paying for a win can limit your bidding or lead to the suspension of your account.
        </p>
        <p>
          A seller can cancel a lot only before anyone has bid. After that only Zemora can, and we
          tell every bidder.
        </p>
      </>
    ),
  },
  {
    id: "sellers",
    title: "5. When a seller cancels",
    body: (
      <>
        <p>
          If a Zem Shop or Zem Auction seller can't complete an order that you have paid for, we
          cancel it and refund the full amount.
        </p>
        <p>
          Sellers who cancel paid orders without a good reason are shown less on Zemora and may be
          removed.
        </p>
      </>
    ),
  },
  {
    id: "how-to-cancel",
    title: "6. How to cancel",
    body: (
      <>
        <ol className={olist}>
          <li>
            Open <LegalLink to={accountPaths.orders}>My Orders</LegalLink> and note your order
            number.
          </li>
          <li>Send us the number and your reason on WhatsApp or by email.</li>
          <li>
            We confirm the cancellation. If you have paid, your refund comes by bKash or bank
            transfer within {returns.refundBusinessDays} business days.
          </li>
        </ol>
        <div className={info}>
          <DetailLine
            details={[
              ["WhatsApp", bdPhone, bdWhatsAppHref],
              ["Email", email, `mailto:${email}`],
            ]}
          />
        </div>
      </>
    ),
  },
];

/**
 * The intro is JSX and not a string because it contains a link to the Refund Policy, which this
 * policy is to be read with. The updated text is a fixed string: change it whenever the terms
 * change, including when a deadline changes through FIGURES.
 */
export const CancellationPolicyV2 = () => (
  <LegalPage
    title="Cancellation Policy"
    description="When and how you can cancel a Zemora order: Zem Shop orders, Zem Proxy requests and Zem Auction bids and wins, plus what happens when a seller cancels."
    canonical={sitePaths.cancellationPolicy}
    updated="October 2026 · Version 2.0"
    intro={
      <>
        This policy covers cancellations on Zem Shop, Zem Proxy and Zem Auction. Please read it
        together with the <LegalLink to={sitePaths.refundPolicy}>Refund Policy</LegalLink>.
      </>
    }
    sections={SECTIONS}
  />
);
