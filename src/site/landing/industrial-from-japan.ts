/*
 * Builds the landing page for machines and spare parts, which are quoted one by one and not by the
 * ordinary price list. For that reason its main button doesn't lead to the quote request, as on
 * the other pages here, but to a WhatsApp chat or, failing that, the contact page. One small part
 * is still priced as a normal order, to show where the ordinary way is enough. The links are
 * shared ones with new labels, plus one entry used in two lists.
 */
import { CONTACT_INFO } from "../../base/contact-info";
import { landingPaths, sitePaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { HOW_IT_WORKS, SEE_PRICING } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * The exception in the text: a part small enough to be priced like any parcel. Its total belongs
 * to that one sentence and says nothing about machines, for which the page names no sum at all.
 */
const sparePart = exampleOrder({ category: "tools_diy", priceJpy: 9_600 });

/**
 * Held in a constant because it stands in both internalLinks and relatedLinks, so label and
 * address can't differ between the two. Both lists hold the same object, so a change to it would
 * show in both.
 */
const AUTO_PARTS = { label: "Japanese auto parts (JDM)", href: landingPaths.autoParts };

/**
 * In the first two internalLinks the label comes after the spread, and that order matters: the
 * later key wins, so "How it works" becomes "See how Zemora works" while href stays. The spread
 * makes a new object, which leaves the constants in links.ts as the other pages use them. Freight
 * times such as six to ten weeks are typed into the prose and don't follow FIGURES, which holds
 * the times for parcels. The || in ctaHref passes over an empty href as well as an undefined one.
 */
export const IndustrialJapanV2 = landingPage({
  seoTitle: "Japanese Industrial Machinery & Equipment | Zemora",
  seoDescription:
    "Machines, tools and spare parts from Japan for factories and workshops in Bangladesh. We find them, arrange sea or air freight and prepare the papers.",
  canonical: landingPaths.industrialFromJapan,
  breadcrumbLabel: "Industrial from Japan",
  kicker: "B2B · INDUSTRIAL → BANGLADESH",
  heroEmoji: "🏭",
  h1: "Source Industrial Equipment from Japan for Bangladesh",
  intro:
    "A sewing line in Gazipur stands still for a cam that the agent no longer lists. In Osaka it lies in a drawer. Between the two are a supplier who answers faxes, a freight booking and an HS code. We look for the part or the machine, speak with whoever has it, and quote the whole road for you.",
  steps: [
    {
      n: 1,
      title: "Tell us what you need",
      desc: "Machine, maker, part number, quantity. A photo of the type plate beats any description.",
    },
    {
      n: 2,
      title: "We source and verify",
      desc: "Offers from dealers, makers and auctions of closed workshops. For used machines we ask for running hours and a video.",
    },
    {
      n: 3,
      title: "Freight and documents",
      desc: "Packing, booking, invoice, packing list and bill of lading, arranged with cargo partners.",
    },
    {
      n: 4,
      title: "Guidance through customs",
      desc: "Your clearing agent gets everything in time, and we stay on the line until the crate is in your hall.",
    },
  ],
  sections: [
    {
      heading: "What we coordinate, and what we don't",
      body: `We own no ships and no trucks. Cargo partners carry, we see to it that the right thing is in the crate and that the papers agree with it. Every such order is quoted on its own: goods, inland transport in Japan, export packing, freight and our commission. Small spare parts needn't wait for that. A precision tool at ${sparePart.yen} goes the ordinary way and comes to ${sparePart.total}.`,
    },
    {
      heading: "HS codes, duty and time",
      body: "The HS code decides about duty, permits and whether your bank opens a letter of credit without questions. We propose one; your clearing agent has the last word, since he answers for it. By sea, a machine needs six to ten weeks from a confirmed order, of which the ship is the smaller part. Air freight takes about two and costs several times as much. For a line that stands still that can be cheap.",
    },
  ],
  faqs: [
    {
      q: "How does a machine travel from Japan to Bangladesh?",
      a: "As cargo, by sea to Chattogram or by air to Dhaka. It has nothing to do with ordinary proxy parcels, and is neither priced nor timed like them.",
    },
    {
      q: "Who clears it through customs?",
      a: "Your own clearing agent, in your company's name. If you have none, we can recommend some that our customers work with.",
    },
    {
      q: "How high are import duties on machinery?",
      a: "Capital machinery often enters at a low rate, spare parts and consumables at a higher one. Ask for the rate of the exact code before you sign, because it changes with each budget.",
    },
    {
      q: "How long until a machine is in my factory?",
      a: "Reckon in months rather than days, and add the time for your letter of credit. You get a dated plan with the quotation.",
    },
    {
      q: "Can you find one particular used machine or an old part?",
      a: "That is the work that we like best. Tell us maker, model and year. If it can't be found we say so, and what would fit instead.",
    },
  ],
  internalLinks: [
    { ...HOW_IT_WORKS, label: "See how Zemora works" },
    { ...SEE_PRICING, label: "Pricing overview" },
    AUTO_PARTS,
  ],
  relatedLinks: [
    AUTO_PARTS,
    { label: "Electronics from Japan", href: landingPaths.electronicsFromJapan },
    { label: "Buy anything from Japan", href: landingPaths.buyFromJapan },
  ],
  ctaLabel: "Request a custom quote on WhatsApp →",
  // The deployment may have no WhatsApp number.
  ctaHref: CONTACT_INFO.bdWhatsAppHref || sitePaths.contact,
});
