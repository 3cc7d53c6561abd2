/*
 * Builds the toys landing page around a comparison: what one train set costs in Bangladesh, and
 * what two cost when they share an order. Both results are computed as the module loads and meet
 * in the first section's text. The page description that contains them then goes to landingPage,
 * and its result is the export.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * This result fills three places in one sentence: the yen price, the total and the delivery share.
 * The text says that the share is part of "that sum", so total and delivery must come from the
 * same example and not from the order for two.
 */
const train = exampleOrder({ category: "toys", priceJpy: 6_500 });
/**
 * The price must stay equal to the one above, since the text speaks of "a second set": 6,500 yen
 * each, first one and then two. The total comes from a call of its own and not from doubling
 * train.total, so whatever exampleOrder does differently for a larger quantity shows up in the
 * figure.
 */
const twoSets = exampleOrder({ category: "toys", priceJpy: 6_500, quantity: 2 });

/**
 * The first section prints twoSets.total as the sum for both sets, not as the surcharge for the
 * second; the words "brings both to" depend on that. The explanation around it, that a light
 * carton takes up room, is fixed text. If the example is moved to another category, that reasoning
 * has to be rewritten along with the prices.
 */
export const JapaneseToysV2 = landingPage({
  seoTitle: "Buy Japanese Toys in Bangladesh - Zemora",
  seoDescription:
    "Plarail, Tomica, Gundam kits and capsule toys from Japan: for children who play and adults who collect, with honest prices for Bangladesh.",
  canonical: landingPaths.toys,
  breadcrumbLabel: "Japanese Toys",
  kicker: "TOYS → BANGLADESH",
  heroEmoji: "🧸",
  h1: "Buy Japanese toys in Bangladesh",
  intro:
    "A Plarail track from 1980 still fits the train of this year. That says more about Japanese toys than any certificate. Parents buy them because the corners are round and the paint stays on, collectors because somebody has thought about the inside of a door that nobody opens.",
  shows: ["Toys, Kids & Baby", "Books, Stationery & Hobbies"],
  sections: [
    {
      heading: "Takara Tomy and Bandai",
      body: `Takara Tomy makes Tomica cars, Plarail trains, Licca the doll and the Transformers of the first hour. Bandai has Gundam, Tamagotchi, Kamen Rider and everything that glows when a hero changes. A train set at ${train.yen} comes to ${train.total}. The carton is the reason: toys are light and take room, and ${train.delivery} of that sum is the way. A second set in the same order brings both to ${twoSets.total}.`,
    },
    {
      heading: "Capsules, lotteries and small editions",
      body: "Gashapon come blind, one of six or eight. Shops that sell complete sets, コンプリートセット, save you the duplicates. Ichiban Kuji is a lottery in convenience stores, whose prizes appear online the same afternoon. Both are made once. When a series is over it is over, and its price goes the way of all things that children have stopped playing with and adults haven't.",
    },
    {
      heading: "For playing or for keeping",
      body: "For a child, look at the age on the box and the ST mark, which stands for Japan's own safety test. Toys that speak will speak Japanese; under the age of four nobody minds. For the shelf, the word to look for is 美品, a fine specimen, and the question to ask is whether all the small parts are there. Batteries stay in Japan unless they are built in.",
    },
  ],
  faqs: [
    {
      q: "Can you get limited toys and whole capsule sets?",
      a: "Yes, as long as somebody in Japan is selling them. Send a picture of the leaflet if the name is too much to type.",
    },
    {
      q: "Are Japanese toys genuine and safe for small children?",
      a: "We buy from toy shops and department stores, where the safety mark is on the box. For under-threes avoid capsule toys altogether: they are small enough to swallow.",
    },
    {
      q: "What condition are used collectible toys in?",
      a: "Better than you expect, and described in detail. Yellowed plastic and a tired rubber band are normal for old ones. We hold each against its photos before it flies.",
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Order Japanese toys →",
  ctaHref: REQUEST,
});
