/*
 * Prepares the landing page for cameras, consoles and other devices from Japan. A lens serves as
 * the worked example, and FIGURES gives the delivery time for the last step. Both are resolved on
 * loading and set into the text before landingPage is called. Duty is explained in words and kept
 * apart from the example's amounts, as the page says that it is not hidden in the price.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { HOW_IT_WORKS, REQUEST, SEE_PRICING } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * Needed for japanDays in the fourth step. The value opens that sentence, so it has to make sense
 * as its first word, followed by “days after payment”.
 */
const { delivery } = FIGURES;
/**
 * The page prints four parts of this order: yen, total, delivery and fee. The last two are
 * described as shares of the total, which holds because they come from one result. The next
 * sentence says that the fee falls above a certain price and calls this the good lens, compared
 * with a cheaper second one. An example at a low price would sit badly with that, so keep it a
 * costly one.
 */
const lens = exampleOrder({ category: "camera_lens", priceJpy: 58_000 });

/**
 * Two keys look alike here. The canonical path is electronicsFromJapan, while electronics leads to
 * the overview and belongs in relatedLinks; swapping them would give this page the other one's
 * address. The quote link and the button share REQUEST, so both lead to the same place. The steps
 * carry their own numbers, which have to be changed by hand when the order changes. The second
 * step also says that devices to be weighed get their delivery afterwards, so the lens, with its
 * delivery already in the total, stands for the simpler case.
 */
export const ElectronicsJapanV2 = landingPage({
  seoTitle: "Japanese Electronics & Gadgets for Bangladesh | Zemora",
  seoDescription:
    "Get a price in Taka for a camera, lens, console or gadget from Japan: sealed, with its invoice, and with a plain word about duty and batteries.",
  canonical: landingPaths.electronicsFromJapan,
  breadcrumbLabel: "Electronics from Japan",
  kicker: "ELECTRONICS → BANGLADESH",
  heroEmoji: "📱",
  h1: "Japanese Electronics Delivered to Bangladesh",
  intro:
    "Yodobashi and Bic Camera have eight floors of it, sealed and with the factory's own seal number. Their tills accept no card from Bangladesh, and their vans stop at the coast. Send us the link of what you want and you know today what it costs in Taka.",
  steps: [
    {
      n: 1,
      title: "Paste the exact model",
      desc: "From Amazon Japan, Rakuten or Mercari. One letter at the end of a model number can mean another colour, or another country.",
    },
    {
      n: 2,
      title: "Check the price line by line",
      desc: "If a duty is likely, the quote says so. Devices that must be weighed get their delivery afterwards.",
    },
    {
      n: 3,
      title: "We buy and verify",
      desc: "Seal, serial number and accessories are noted and photographed before the box is padded.",
    },
    {
      n: 4,
      title: "At your door",
      desc: `${delivery.japanDays} days after payment, with the Japanese receipt in the parcel.`,
    },
  ],
  shows: ["TV, Audio & Electronics Accessories", "Cameras & Photography", "Home Appliances"],
  sections: [
    {
      heading: "What is asked for most",
      body: `Mirrorless cameras and their lenses, Switch and PlayStation, noise-cancelling headphones, drawing tablets, e-readers, label printers. A lens at ${lens.yen} comes to ${lens.total}, ${lens.delivery} of it for the way and ${lens.fee} for us. Above a certain price the fee falls, so a second, cheaper lens costs you more in percent than the good one.`,
    },
    {
      heading: "Why not from a shop here?",
      body: "Often you should: with a local warranty, a small difference in price isn't worth a month. Japan is the better answer when the model isn't imported, when the “new” one here has been open, or when you want a used body from somebody who kept the box, the strap and the silica gel. Then the difference is not a small one.",
    },
    {
      heading: "Customs and papers",
      body: "Electronics are what customs knows best. One camera for yourself may pass or may cost a duty, depending on value and officer. We keep the invoices and hand in what is asked for. The amount is theirs to set, and you learn it before the courier leaves. Phones have to be registered with the authorities as well, for which you need the purchase papers and your identity card.",
    },
  ],
  faqs: [
    {
      q: "Is it new and original?",
      a: "If you choose a new one, it is sealed and comes from a Japanese retailer. We write the serial number into your order, where you can compare it.",
    },
    {
      q: "Do I have to pay import duty on electronics?",
      a: "Possibly. Headphones seldom, cameras and consoles sometimes, phones nearly always. It is never hidden in our price and never guessed.",
    },
    {
      q: "Can you send batteries and power banks?",
      a: "Batteries that sit in their device, yes. Power banks and loose spare batteries, no: airlines refuse them as cargo.",
    },
    {
      q: "Can I order used electronics?",
      a: "Yes, and Japan is the right place for it. Ask for the shutter count of a camera and the battery health of a tablet; we put both questions to the seller.",
    },
    {
      q: "How do I get a quote for a gadget?",
      a: "With its link. For phones, tablets and laptops one of us works it out and writes to you.",
    },
  ],
  internalLinks: [{ label: "Get an electronics quote", href: REQUEST }, SEE_PRICING, HOW_IT_WORKS],
  relatedLinks: [
    { label: "Japanese electronics (overview)", href: landingPaths.electronics },
    { label: "Japanese watches", href: landingPaths.watches },
    { label: "Buy from Amazon Japan", href: landingPaths.amazonJapan },
    { label: "Buy anything from Japan", href: landingPaths.buyFromJapan },
  ],
  ctaLabel: "Get an electronics quote →",
  ctaHref: REQUEST,
});
