/*
 * Holds the English terms of use as an ordered list of sections, each with an id, a numbered
 * heading and a JSX body. Links to the pricing, policy and seller pages are built from the shared
 * path tables, and the periods for paying and returning come from the shared figures, so neither
 * is typed into the prose. The list closes with the operator section, which is imported
 * ready-made. Section 9 gives the Japanese version precedence where translations differ, so a
 * change of meaning here needs the same change there.
 */
import { sellerPaths, sitePaths } from "../../base/paths";
import { FIGURES } from "../pages/figures";
import { OPERATOR_SECTION } from "./LegalFrame";
import { LegalLink } from "./LegalLink";
import type { LegalText } from "./LegalSections";
import { LEGAL_STYLES } from "./legal-look";

/**
 * Two of the numbers that the terms promise: the days a winning bidder has to pay, and the days
 * after delivery in which a return can be asked for. The disclosure rows read the same two fields,
 * and the Japanese terms read the return period, so changing a figure changes these texts
 * together. If payDays were 3, section 4 would say "within 3 days after the auction ends".
 */
const { auction, returns } = FIGURES;

/**
 * Section numbers differ between the languages: returns are section 5 here but section 3 in the
 * Japanese terms. Links therefore go by id, and "returns" leads to the matching section in both.
 * The sections "account", "auctions", "liability" and "changes" have no counterpart of that id in
 * Japanese. Numbers in the titles are typed by hand and need adjusting when a section is added.
 * The operator section must stay last, directly after "11. Changes", because the tests check the
 * final two headings. The explicit spaces before some links are needed, since JSX drops a space at
 * a line end.
 */
export const TERMS_ENGLISH: LegalText[] = [
  {
    id: "service",
    title: "1. The service",
    body: (
      <>
        <p>
          Zemora (“we”) lets customers in Bangladesh buy Japanese products. By using it you agree to
          these terms. It consists of three services:
        </p>
        <ul className={LEGAL_STYLES.list}>
          <li>
            <strong>Zem Shop</strong> — a marketplace where approved sellers offer products that are
            in Bangladesh.
          </li>
          <li>
            <strong>Zem Proxy</strong> — we buy items from Japanese shops for you and deliver them
            to Bangladesh.
          </li>
          <li>
            <strong>Zem Auction</strong> — auctions between sellers and buyers.
          </li>
        </ul>
        <p>
          Sellers on Zem Shop and Zem Auction are independent businesses or individuals. We run the
          marketplace, collect the payment and handle returns.
        </p>
      </>
    ),
  },
  {
    id: "account",
    title: "2. Your account",
    body: (
      <p>
        You must be at least 18 years old and give accurate information. Keep your sign-in details
        safe: you answer for what is done with your account. A seller account is separate from your
        customer account.
      </p>
    ),
  },
  {
    id: "payment",
    title: "3. Prices and payment",
    body: (
      <>
        <p>
          You pay Zemora, and we pay the seller after the order is complete. Only with cash on
          delivery do you pay the courier instead.
        </p>
        <p>
          Prices are in Bangladeshi Taka. A Zem Proxy quote includes the item, our fee and delivery;{" "}
          <LegalLink to={sitePaths.pricing}>Pricing</LegalLink> explains each of them.
        </p>
        <p>
          You can pay by bKash, Nagad or bank transfer, from your Zem Wallet, and by card through
          ShurjoPay where available. Some Zem Shop orders can be paid in cash on delivery. All other
          orders are shipped only after we have confirmed your payment.
        </p>
      </>
    ),
  },
  {
    id: "auctions",
    title: "4. Auctions",
    body: (
      <p>
        Every bid is a binding promise to buy and can't be withdrawn. If you win, you pay within{" "}
        {auction.payDays} days after the auction ends. Repeatedly not paying may limit your bidding
        or lead to the suspension of your account.
      </p>
    ),
  },
  {
    id: "returns",
    title: "5. Cancellations, returns and refunds",
    body: (
      <p>
        The <LegalLink to={sitePaths.cancellationPolicy}>Cancellation Policy</LegalLink> and the{" "}
        <LegalLink to={sitePaths.refundPolicy}>Returns & Refund Policy</LegalLink> are part of these
        terms. In short: Zem Shop and Zem Auction items can be returned within {returns.askDays}{" "}
        days of delivery if something is wrong with them, and Zem Proxy items that are lost or
        damaged in delivery are refunded.
      </p>
    ),
  },
  {
    id: "prohibited",
    title: "6. Prohibited items and conduct",
    body: (
      <>
        <p>
          You may not list, request or sell weapons, controlled substances, counterfeit goods,
          currency, or anything that Japanese export law or Bangladeshi import law restricts. See{" "}
          <LegalLink to={sitePaths.prohibited}>Prohibited Items</LegalLink>.
        </p>
        <p>
          Fraud, fake reviews, taking payments outside Zemora, or sharing contact details to avoid
          it may lead to immediate suspension.
        </p>
      </>
    ),
  },
  {
    id: "sellers",
    title: "7. Sellers",
    body: (
      <p>
        Sellers answer for accurate listings, genuine products and shipping on time. The{" "}
        <LegalLink to={sellerPaths.terms}>Seller Terms</LegalLink> apply to everyone who sells on
        Zem Shop or Zem Auction.
      </p>
    ),
  },
  {
    id: "liability",
    title: "8. Limitation of liability",
    body: (
      <p>
        As far as the law allows, our total liability for a claim about an order is limited to the
        amount that you paid for that order. We are not liable for customs decisions, duties or
        seizures.
      </p>
    ),
  },
  {
    id: "law",
    title: "9. Governing law",
    body: (
      <p>
        These terms are governed by the laws of Japan. A dispute goes through our internal
        complaints process first, and then to the competent courts of Japan. Where translations
        differ, the Japanese version applies.
      </p>
    ),
  },
  {
    id: "money-laundering",
    title: "10. Anti-money laundering (AML)",
    body: (
      <p>
        We follow Bangladesh Bank's rules against money laundering and the financing of terrorism
        (AML and CFT). We check identities, refuse and report suspicious transactions, and freeze
        accounts when regulators require it. Money for goods from Japan is sent and exchanged only
        through legal, approved channels.
      </p>
    ),
  },
  {
    id: "changes",
    title: "11. Changes",
    body: (
      <p>
        We may change these terms. The date of the latest version stands at the top of this page,
        and we announce important changes by email or on the site.
      </p>
    ),
  },
  OPERATOR_SECTION,
];
