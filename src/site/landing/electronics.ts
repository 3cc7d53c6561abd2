/*
 * Builds the electronics landing page out of fixed prose with a few computed sums set into it.
 * When the module loads, one sample order is priced, its figures are written into the second
 * section, and the finished data goes to landingPage, whose result is the export. The address, the
 * sums and the shared links come from other modules, so a change there reaches this page without
 * an edit to its text.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * Worked out once, at module load, and then fixed in the page's text. The second section quotes
 * yen, total and delivery from this one object, so the three figures agree with each other. The
 * prose puts no currency sign beside them, so the fields have to bring their own.
 */
const headphones = exampleOrder({ category: "headphones", priceJpy: 35_000 });

/**
 * Neither steps nor relatedLinks is given. The landing page test still expects a HowTo block at
 * the end of the structured data of each landing route, so that block can't depend on steps listed
 * here. The same test wants between 81 and 174 characters in seoDescription; this one has 146.
 * QUOTE_AND_PRICING is one array shared with the Khulna and Rajshahi pages, so it must not be
 * altered in place.
 */
export const JapaneseElectronicsV2 = landingPage({
  seoTitle: "Buy Japanese Electronics in Bangladesh - Zemora",
  seoDescription:
    "Headphones, lenses and gadgets from Japanese stores. What runs on 220 V, what needs a converter, and what a domestic model means for the warranty.",
  canonical: landingPaths.electronics,
  breadcrumbLabel: "Japanese Electronics",
  kicker: "ELECTRONICS → BANGLADESH",
  heroEmoji: "🎧",
  h1: "Buy Japanese electronics in Bangladesh",
  intro:
    "Sony, Panasonic and Audio-Technica sell at home what they never send abroad, often for less, and nobody has swapped the battery before you open the box. One question comes before all others: can it live with 220 volts? Look at the small print on the power supply before you fall in love.",
  shows: ["TV, Audio & Electronics Accessories", "Cameras & Photography", "Home Appliances"],
  sections: [
    {
      heading: "100 volts there, 220 here",
      body: "Turn the device or its charger over. “INPUT 100–240V” means that a plug adapter for a few Taka will do; nearly everything with a USB cable or a laptop-like power supply says so. “100V” alone means a step-down converter, and one that can bear the watts. For a radio that is a small box. For a rice cooker or hair dryer it weighs several kilos and costs as much as the appliance.",
    },
    {
      heading: "What travels well",
      body: `Headphones, lenses, game controllers, electronic dictionaries, hi-fi parts, retro consoles. Headphones for ${headphones.yen} come to ${headphones.total}, with ${headphones.delivery} for the way. Large speakers and kitchen machines are weighed first, and their delivery can surprise you. Phones, tablets and laptops are quoted by a person, because customs looks at each of them.`,
    },
    {
      heading: "Domestic models and their warranty",
      body: "A model for Japan may speak Japanese only. Cameras by Sony are the known case: the menu has no English at all. Radios receive other frequencies, and televisions another standard. The warranty card is stamped by the shop and good in Japan. If something fails in the first weeks we help with the maker, but the device would have to travel back.",
    },
  ],
  faqs: [
    {
      q: "Will a Japanese device work in Bangladesh?",
      a: "If its label allows up to 240 volts, yes. Send us the link when you can't find the label; we ask the shop before you pay.",
    },
    {
      q: "What is different about export models?",
      a: "Language, plug and warranty, rarely the device itself. Export versions cost more and are sold in duty-free shops to visitors, who have to carry them out themselves.",
    },
    {
      q: "Is there a warranty in Bangladesh?",
      a: "Usually none from the maker. A defect that was there on arrival is a matter for us: report it with a video in the first days.",
    },
    {
      q: "Which electronics are cheapest to bring over?",
      a: "Small and costly ones. A memory card or a pair of earphones hardly feels the delivery, while a cheap fan heater doubles in price.",
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Order Japanese electronics →",
  ctaHref: REQUEST,
});
