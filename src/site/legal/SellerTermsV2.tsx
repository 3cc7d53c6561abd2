/*
 * Holds the terms for sellers as an array of sections and hands them to `LegalPage`, which adds
 * the page frame, contents list and operator details. The return deadlines come from
 * `FIGURES.returns`, shared with the refund and shipping policies, and the commission-free period
 * and payout time from `FIGURES.selling`. The sections are fixed at import; the intro, with its
 * call to `sellerSiteUrl`, is built whenever the page component renders. A link whose target is
 * empty leaves its words in place as plain text, through `LegalLink`.
 */
import { sellerSiteUrl } from "../../base/app-links";
import { sellerPaths, sitePaths } from "../../base/paths";
import { FIGURES } from "../pages/figures";
import { LegalPage } from "./LegalFrame";
import { LegalLink } from "./LegalLink";
import type { LegalText } from "./LegalSections";
import { LEGAL_STYLES } from "./legal-look";

/**
 * `askDays` does double duty: it limits the buyer's return request and also sets when a payout can
 * start. For example, with `askDays` at 7 and `payoutWorkingDays` at 3, an order delivered on the
 * 1st becomes payable after the 8th and is paid within 3 working days of that. Raising `askDays`
 * therefore delays payouts in these terms too. `freeMonths` runs from the approval of the seller,
 * not from the first sale.
 */
const { returns, selling } = FIGURES;
/**
 * Used for the sections that are lists of rules; returns, payouts and suspension are single
 * paragraphs.
 */
const { list } = LEGAL_STYLES;

/**
 * The numbers in the titles are typed by hand, so they have to follow the array order; the ids are
 * free of them. The id `returns` also occurs in the refund policy: ids need to be unique only
 * within one page. Where a line of text ends before a link or a figure, the `{" "}` keeps the
 * space that JSX would otherwise drop at the line break. The `description` below states the 6 free
 * months as literal text, apart from `selling.freeMonths`.
 */
const SECTIONS: LegalText[] = [
  {
    id: "account",
    title: "1. Seller account",
    body: (
      <ul className={list}>
        <li>
          Your seller account is separate from your customer account. You can still buy as a
          customer.
        </li>
        <li>
          Zemora reviews every seller application, and may ask for identity and business documents
          before approving it.
        </li>
        <li>
          Keep your shop name and contact details up to date. If your mobile number changes, tell
          Zemora: your payouts go there.
        </li>
      </ul>
    ),
  },
  {
    id: "fees",
    title: "2. Fees",
    body: (
      <ul className={list}>
        <li>Listing products and opening a shop are free.</li>
        <li>
          <strong>0% commission for your first {selling.freeMonths} months</strong> after approval.
        </li>
        <li>
          After that, Zemora deducts a commission only when an item sells. It depends on the
          category: see the <LegalLink to={sellerPaths.welcome}>list of rates</LegalLink>.
        </li>
        <li>
          You fund the coupons that you create. Zem Wallet credit that buyers use is funded by
          Zemora and never reduces your payout.
        </li>
      </ul>
    ),
  },
  {
    id: "listing",
    title: "3. Listing rules",
    body: (
      <ul className={list}>
        <li>Sell only genuine products that you have in stock (Zem Shop) or own (Zem Auction).</li>
        <li>
          Use your own photos where you can. Describe the condition honestly, with any marks or
          missing parts.
        </li>
        <li>Pick the correct category and show the full price, without hidden charges.</li>
        <li>
          Do not list anything from{" "}
          <LegalLink to={sitePaths.prohibited}>Prohibited Items</LegalLink>, counterfeit goods or
          copied listings.
        </li>
        <li>
          Do not share phone numbers, links or payment details with buyers to move a sale off
          Zemora.
        </li>
      </ul>
    ),
  },
  {
    id: "orders",
    title: "4. Orders and shipping",
    body: (
      <ul className={list}>
        <li>
          Ship only after Zemora confirms the buyer’s payment. The Seller Center shows this on every
          order.
        </li>
        <li>Ship by the ship-by date and add the tracking details.</li>
        <li>
          If you can’t fulfil a paid order, tell Zemora at once: we cancel it and refund the buyer.
          Repeated cancellations make your shop less visible and may lead to its removal.
        </li>
      </ul>
    ),
  },
  {
    id: "auctions",
    title: "5. Auctions",
    body: (
      <ul className={list}>
        <li>Zemora reviews each lot before it goes live. The auction clock starts on approval.</li>
        <li>
          You can cancel a lot only before the first bid. After that, the top bid wins when the
          auction ends.
        </li>
        <li>Zem Logistics handles delivery, so you never need the buyer’s home address.</li>
      </ul>
    ),
  },
  {
    id: "returns",
    title: "6. Returns",
    body: (
      <p>
        A buyer may ask for a return within {returns.askDays} days of delivery when an item is
        damaged, wrong, not as described, incomplete, not working or not genuine. You have{" "}
        {returns.sellerDays} days to accept. If you don’t, Zemora reviews the evidence and makes the
        final decision. The refund for an approved return is deducted from your payout. More in the{" "}
        <LegalLink to={sitePaths.refundPolicy}>Returns & Refund Policy</LegalLink>.
      </p>
    ),
  },
  {
    id: "payouts",
    title: "7. Payouts",
    body: (
      <p>
        Buyers pay Zemora. When a buyer can’t return an order any more, {returns.askDays} days after
        delivery, Zemora pays your earnings, minus any commission, within{" "}
        {selling.payoutWorkingDays} working days: by bKash to the mobile number of your application,
        or to a bank account that you have agreed on with Zemora. Lots sold from Japan are paid in
        yen to your bank account there. With cash on delivery, the courier hands you the cash, and
        Zemora takes its commission from your next payout. The Seller Center’s Finance page shows
        the number, and the amount and status of each order.
      </p>
    ),
  },
  {
    id: "suspension",
    title: "8. Suspension",
    body: (
      <p>
        Zemora may hide listings or suspend a seller account for fake or counterfeit products,
        misleading listings, repeated late shipping or cancellations, taking payments off Zemora, or
        abuse of buyers. Serious cases may be reported to the authorities.
      </p>
    ),
  },
];

/** The terms for sellers. */
export const SellerTermsV2 = () => (
  <LegalPage
    title="Seller Terms"
    seoTitle="Seller Terms | Zemora Seller Center"
    description="Terms for selling on Zem Shop and Zem Auction: seller approval, 0% commission for your first 6 months, listing rules, shipping on time, returns and payouts from Zemora."
    canonical={sellerPaths.terms}
    updated="October 2026 · Version 1.0"
    intro={
      <>
        These terms apply to everyone who sells on Zem Shop or Zem Auction through the{" "}
        <LegalLink to={sellerSiteUrl()}>Zemora Seller Center</LegalLink>, in addition to the general{" "}
        <LegalLink to={sitePaths.termsInEnglish}>Terms of Use</LegalLink>.
      </>
    }
    sections={SECTIONS}
  />
);
