/*
 * Holds the returns and refund policy as an array of sections, which `LegalPage` renders with a
 * contents list and then the operator's contact details. Deadlines and limits in the sections come
 * from `FIGURES.returns`, which the seller terms and the shipping policy read too, so a change
 * there can alter all three pages. The sections are built once at import, not on each render.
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
 * `askDays` appears in the first heading, the return rule, the proxy claim and the list of
 * exclusions. With 7, the heading ends in "7-day returns" and the exclusion reads "more than 7
 * days after delivery", so day 7 itself still counts.
 */
const { returns } = FIGURES;
/**
 * If `email` is empty, the link target is empty as well, so `LegalLink` returns plain text and the
 * sentence reads "Write to us with your order number". An empty phone number drops its entry from
 * the WhatsApp line; a number with an empty href stays as plain text.
 */
const { email, bdPhone, bdWhatsAppHref, jpWhatsApp, jpWhatsAppHref } = CONTACT_INFO;
/**
 * `info` gives the WhatsApp line the same style as the operator block.
 */
const { h3, list, olist, info } = LEGAL_STYLES;

/**
 * Array order is page order, but the numbers are typed into the titles, so inserting or moving a
 * section means renumbering those after it. The ids carry no number and stay put, which keeps
 * existing links to a section working. `title` must be a string, hence the template literal for
 * the day count, while `body` can hold markup. `LegalPage` adds the section with the id
 * `operator`, so these six become seven.
 */
const SECTIONS: LegalText[] = [
  {
    id: "returns",
    title: `1. Zem Shop and Zem Auction: ${returns.askDays}-day returns`,
    body: (
      <>
        <p>
          You can ask for a return within <strong>{returns.askDays} days of delivery</strong> if the
          item:
        </p>
        <ul className={list}>
          <li>arrived damaged</li>
          <li>is the wrong item, or not as described</li>
          <li>is missing parts or accessories</li>
          <li>does not work</li>
          <li>is not genuine</li>
        </ul>
        <h3 className={h3}>How it works</h3>
        <ol className={olist}>
          <li>
            Open the order in <LegalLink to={accountPaths.orders}>My Orders</LegalLink> and tap{" "}
            <strong>Ask for a return</strong>. Choose a reason and add up to {returns.photos}{" "}
            photos.
          </li>
          <li>
            The seller has <strong>{returns.sellerDays} days</strong> to accept. If the seller
            doesn't, we look at your photos and decide.
          </li>
          <li>Once the return is approved, we collect the item and send your refund.</li>
        </ol>
        <p>
          A change of mind is not a reason for a return, unless the seller's listing says otherwise.
        </p>
      </>
    ),
  },
  {
    id: "proxy",
    title: "2. Zem Proxy: money-back guarantee",
    body: (
      <>
        <p>
          We buy a Zem Proxy item for you alone, so it can't be returned for a change of mind once
          it has been bought. But you never pay for something that doesn't reach you as it should:
        </p>
        <ul className={list}>
          <li>
            <strong>Lost or damaged in delivery:</strong> a full refund of the order, once the case
            is confirmed.
          </li>
          <li>
            <strong>Japanese shop cancels or the item is sold out:</strong> a refund for that item.
          </li>
          <li>
            <strong>Wrong item from the Japanese shop:</strong> we settle it with the shop, or
            refund you.
          </li>
        </ul>
        <p>
          Tell us within {returns.askDays} days of delivery, with photos of the item and its
          packaging. We compare them with the photos that we took in Japan before shipping, so
          please keep the packaging until then.
        </p>
      </>
    ),
  },
  {
    id: "not-covered",
    title: "3. What is not covered",
    body: (
      <ul className={list}>
        <li>Items that Bangladesh customs holds or confiscates</li>
        <li>
          Damage that happened after delivery, and wear on a used item that its description and
          condition grade had told you of
        </li>
        <li>An auction item that you won and no longer want</li>
        <li>Requests made more than {returns.askDays} days after delivery</li>
      </ul>
    ),
  },
  {
    id: "payment",
    title: "4. How refunds are paid",
    body: (
      <p>
        We pay an approved refund within <strong>{returns.refundBusinessDays} business days</strong>
        , by bKash or bank transfer, usually to the account that you paid from. When the money is on
        its way, we tell you by email or on WhatsApp.
      </p>
    ),
  },
  {
    id: "second-look",
    title: "5. Disagree with a decision?",
    body: (
      <>
        <p>
          Write to <LegalLink to={email && `mailto:${email}`}>{email || "us"}</LegalLink> with your
          order number and tell us why. Another member of the team looks at the case afresh and
          answers within {returns.reviewBusinessDays} business days.
        </p>
        <div className={info}>
          <DetailLine
            details={[
              ["WhatsApp (Dhaka)", bdPhone, bdWhatsAppHref],
              ["WhatsApp (Japan)", jpWhatsApp, jpWhatsAppHref],
            ]}
          />
        </div>
      </>
    ),
  },
  {
    id: "bangladesh-bank",
    title: "6. Bangladesh Bank compliance",
    body: (
      <p>
        Every refund goes through payment channels that Bangladesh Bank has approved, in line with
        its rules on digital payments.
      </p>
    ),
  },
];

/**
 * Without `seoTitle` the tab gets the visible title. The 7 days and 7 business days in
 * `description` are literal text and do not follow `FIGURES`.
 */
export const RefundPolicyV2 = () => (
  <LegalPage
    title="Returns & Refund Policy"
    description="Zemora returns and refunds: 7-day returns on Zem Shop and Zem Auction orders, money-back guarantee on lost or damaged Zem Proxy items, and refunds paid by Zemora within 7 business days."
    canonical={sitePaths.refundPolicy}
    updated="October 2026 · Version 2.0"
    intro={
      <>
        Every refund comes from Zemora, never from the seller. To cancel an order before it is
        delivered, see the{" "}
        <LegalLink to={sitePaths.cancellationPolicy}>Cancellation Policy</LegalLink>.
      </>
    }
    sections={SECTIONS}
  />
);
