/*
 * Turns the values of the listing form into error sentences in English and Bengali, keyed by
 * field. The helpers return a sentence or false, problemsIn drops the false ones, and
 * validateListingStep groups the rest by step. checkWholeListing merges the steps and adds what
 * they leave out: the subcategory, the first shipping or Japan problem and the declaration. An
 * empty object means that no check failed.
 */
import type { Bilingual } from "../../lib/sentence";
import { parseTypedTaka } from "../../lib/typed-numbers";
import { isValidAuctionDuration, isValidAuctionEndHour } from "../auction-schedule";
import { auctionSubcategories } from "../categories";
import { validateJapanLot } from "../japan-lot";
import { validateLotShipping } from "../lot-shipping";
import { toJapanLotInput } from "./japan-fields";
import {
  AUTO_RELIST_CHOICES,
  LISTING_TITLE_MAX,
  type ListingFormValues,
  needsConditionNotes,
  SHIP_DAYS_OPTIONS,
} from "./listing-form";

/** One sentence for each invalid field, in the page's sequence. */
export type ListingErrors = Partial<Record<keyof ListingFormValues, Bilingual>>;

/** Null for an empty or unclear amount. */
export const parseWholeTaka = (typed: string): number | null => parseTypedTaka(typed) || null;

/**
 * Removes fields without a problem as whole keys. checkWholeListing spreads these results over
 * each other, so a leftover category: false would erase the earlier message about a missing
 * category.
 */
const problemsIn = (
  found: Partial<Record<keyof ListingFormValues, Bilingual | false>>,
): ListingErrors => Object.fromEntries(Object.entries(found).filter(([, problem]) => problem));

/**
 * Measures the trimmed title, which is also what toNewLot stores: 65 letters between spaces pass,
 * 66 fail. The length is in UTF-16 units, so one emoji can count as two or more.
 */
function titleProblem(title: string): Bilingual | false {
  if (!title.trim())
    return {
      en: "Enter an item title.",
      bn: "পণ্যের নাম লিখুন।",
    };
  return (
    title.trim().length > LISTING_TITLE_MAX && {
      en: `Keep the title to ${LISTING_TITLE_MAX} characters or fewer.`,
      bn: `নাম ${LISTING_TITLE_MAX} অক্ষরের মধ্যে লিখুন।`,
    }
  );
}

/**
 * A null starting bid has its own error in setup, so the comparison is skipped and one mistake
 * isn't reported twice.
 */
function buyNowProblem(typed: string, startBdt: number | null): Bilingual | false {
  // Blank is allowed, and must be caught before parsing, because parseWholeTaka gives null for
  // blank and unreadable text alike.
  if (!typed.trim()) return false;
  const buyNowBdt = parseWholeTaka(typed);
  if (buyNowBdt === null) {
    return {
      en: "Enter the buy-it-now price as a whole number of Taka, or leave it blank.",
      bn: "এখনই কেনার দাম টাকার পূর্ণ সংখ্যায় লিখুন, না চাইলে খালি রাখুন।",
    };
  }
  // An equal price is refused too: with a start of 1000, 1000 fails and 1001 passes.
  return (
    startBdt !== null &&
    buyNowBdt <= startBdt && {
      en: "The buy-it-now price must be higher than the starting bid.",
      bn: "এখনই কেনার দাম শুরুর দামের চেয়ে বেশি হতে হবে।",
    }
  );
}

/**
 * The reserve must lie strictly between the other two prices: with a start of 1000 and a
 * buy-it-now price of 2000, 1001 to 1999 pass. A bound that is null is left out, and the first
 * failed test decides the sentence.
 */
function reserveProblem(
  typed: string,
  startBdt: number | null,
  buyNowBdt: number | null,
): Bilingual | false {
  if (!typed.trim()) return false;
  const reserveBdt = parseWholeTaka(typed);
  if (reserveBdt === null) {
    return {
      en: "Enter the reserve price as a whole number of Taka, or leave it blank.",
      bn: "রিজার্ভ দাম টাকার পূর্ণ সংখ্যায় লিখুন, না চাইলে খালি রাখুন।",
    };
  }
  if (startBdt !== null && reserveBdt <= startBdt) {
    return {
      en: "The reserve price must be higher than the starting bid.",
      bn: "রিজার্ভ দাম শুরুর দামের চেয়ে বেশি হতে হবে।",
    };
  }
  return (
    buyNowBdt !== null &&
    reserveBdt >= buyNowBdt && {
      en: "The reserve price must be lower than the buy-it-now price.",
      bn: "রিজার্ভ দাম এখনই কেনার দামের চেয়ে কম হতে হবে।",
    }
  );
}

/** The checks of each step. */
export const validateListingStep = {
  details: ({ title, category, location, description }: ListingFormValues): ListingErrors =>
    problemsIn({
      title: titleProblem(title),
      category: !category && {
        en: "Choose a category from the preview options.",
        bn: "ক্যাটাগরি বেছে নিন।",
      },
      location: !location && {
        en: "Choose where the item is located.",
        bn: "পণ্যটি কোথায় আছে বেছে নিন।",
      },
      description: !description.trim() && {
        en: "Enter an item description.",
        bn: "পণ্যের বর্ণনা লিখুন।",
      },
    }),

  // Notes made of spaces count as missing. An empty condition needs no notes, so it causes one
  // error and not two.
  condition: ({ condition, conditionNotes }: ListingFormValues): ListingErrors =>
    problemsIn({
      condition: !condition && {
        en: "Choose the item condition.",
        bn: "পণ্যের অবস্থা বেছে নিন।",
      },
      conditionNotes: needsConditionNotes(condition) &&
        !conditionNotes.trim() && {
          en: "Describe the scratches, dirt or damage in the condition notes.",
          bn: "দাগ, ময়লা বা ক্ষতির কথা অবস্থার নোটে লিখুন।",
        },
    }),

  setup(values: ListingFormValues): ListingErrors {
    const startBdt = parseWholeTaka(values.startingBidBdt);
    // Null both for a blank price and for one that buyNowProblem refuses as unreadable; the
    // reserve isn't compared with it in either case.
    const buyNowBdt = parseWholeTaka(values.buyNowPriceBdt);
    return problemsIn({
      startingBidBdt: startBdt === null && {
        en: "Enter a starting bid as a whole number of Taka above zero.",
        bn: "শুরুর দাম টাকার পূর্ণ সংখ্যায় লিখুন।",
      },
      buyNowPriceBdt: buyNowProblem(values.buyNowPriceBdt, startBdt),
      reservePriceBdt: reserveProblem(values.reservePriceBdt, startBdt, buyNowBdt),
      shipDays: !SHIP_DAYS_OPTIONS.some(([days]) => days === values.shipDays) && {
        en: "Choose how soon you will ship after payment.",
        bn: "পেমেন্টের পর কত দিনে পাঠাবেন, বেছে নিন।",
      },
      autoRelistTimes: !AUTO_RELIST_CHOICES.includes(values.autoRelistTimes) && {
        en: "Choose how many times to relist automatically.",
        bn: "নিজে থেকে কতবার আবার দেওয়া হবে, বেছে নিন।",
      },
      durationDays: !isValidAuctionDuration(values.durationDays) && {
        en: "Choose how many days the auction runs (1 to 7).",
        bn: "নিলাম কত দিন চলবে, বেছে নিন (১ থেকে ৭)।",
      },
      endHourBst: !isValidAuctionEndHour(values.endHourBst) && {
        en: "Choose the hour the auction ends.",
        bn: "নিলাম কয়টায় শেষ হবে, বেছে নিন।",
      },
    });
  },
};

/**
 * Gives the full list, of which checkWholeListing reports the first. This list and the one for
 * Japan are never both filled, and both are empty until a location is chosen.
 */
export const shippingErrors = ({ location, shipping }: ListingFormValues): Bilingual[] =>
  location === "Bangladesh" ? validateLotShipping(shipping).errors : [];

export const japanErrors = ({ location, japan }: ListingFormValues): Bilingual[] =>
  location === "Japan" ? validateJapanLot(toJapanLotInput(japan)).errors : [];

/** All checks that a listing must pass before it is submitted. */
export function checkWholeListing(values: ListingFormValues): ListingErrors {
  const { category, subcategory, accuracyDeclared } = values;
  // The order of the spreads gives the keys the order of the page. A later category message
  // replaces an earlier one, but the key keeps its first place.
  return {
    ...validateListingStep.details(values),
    ...validateListingStep.condition(values),
    ...validateListingStep.setup(values),
    ...problemsIn({
      category: !subcategory &&
        auctionSubcategories(category).length > 0 && {
          en: "Choose a subcategory too.",
          bn: "সাব-ক্যাটাগরিও বেছে নিন।",
        },
      shipping: shippingErrors(values)[0] ?? false,
      japan: japanErrors(values)[0] ?? false,
      accuracyDeclared: !accuracyDeclared && {
        en: "Confirm that the information is accurate and the item is allowed on Zem Auction.",
        bn: "তথ্য ঠিক আছে ও পণ্যটি Zem Auction-এ বিক্রি করা যায়, এই বক্সে টিক দিন।",
      },
    }),
  };
}
