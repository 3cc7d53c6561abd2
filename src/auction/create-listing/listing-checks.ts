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
export type ListingErrors = Partial<Record<keyof ListingFormValues, string>>;

/** Null for an empty or unclear amount. */
export const parseWholeTaka = (typed: string): number | null => parseTypedTaka(typed) || null;

const problemsIn = (
  found: Partial<Record<keyof ListingFormValues, string | false>>,
): ListingErrors => Object.fromEntries(Object.entries(found).filter(([, problem]) => problem));

function titleProblem(title: string): string | false {
  if (!title.trim()) return "Enter an item title.";
  return (
    title.trim().length > LISTING_TITLE_MAX &&
    `Keep the title to ${LISTING_TITLE_MAX} characters or fewer.`
  );
}

function buyNowProblem(typed: string, startBdt: number | null): string | false {
  if (!typed.trim()) return false;
  const buyNowBdt = parseWholeTaka(typed);
  if (buyNowBdt === null) {
    return "Enter the buy-it-now price as a whole number of Taka, or leave it blank.";
  }
  return (
    startBdt !== null &&
    buyNowBdt <= startBdt &&
    "The buy-it-now price must be higher than the starting bid."
  );
}

function reserveProblem(
  typed: string,
  startBdt: number | null,
  buyNowBdt: number | null,
): string | false {
  if (!typed.trim()) return false;
  const reserveBdt = parseWholeTaka(typed);
  if (reserveBdt === null) {
    return "Enter the reserve price as a whole number of Taka, or leave it blank.";
  }
  if (startBdt !== null && reserveBdt <= startBdt) {
    return "The reserve price must be higher than the starting bid.";
  }
  return (
    buyNowBdt !== null &&
    reserveBdt >= buyNowBdt &&
    "The reserve price must be lower than the buy-it-now price."
  );
}

/** The checks of each step. */
export const validateListingStep = {
  details: ({ title, category, location, description }: ListingFormValues): ListingErrors =>
    problemsIn({
      title: titleProblem(title),
      category: !category && "Choose a category from the preview options.",
      location: !location && "Choose where the item is located.",
      description: !description.trim() && "Enter an item description.",
    }),

  condition: ({ condition, conditionNotes }: ListingFormValues): ListingErrors =>
    problemsIn({
      condition: !condition && "Choose the item condition.",
      conditionNotes:
        needsConditionNotes(condition) &&
        !conditionNotes.trim() &&
        "Describe the scratches, dirt or damage in the condition notes.",
    }),

  setup(values: ListingFormValues): ListingErrors {
    const startBdt = parseWholeTaka(values.startingBidBdt);
    const buyNowBdt = parseWholeTaka(values.buyNowPriceBdt);
    return problemsIn({
      startingBidBdt:
        startBdt === null && "Enter a starting bid as a whole number of Taka above zero.",
      buyNowPriceBdt: buyNowProblem(values.buyNowPriceBdt, startBdt),
      reservePriceBdt: reserveProblem(values.reservePriceBdt, startBdt, buyNowBdt),
      shipDays:
        !SHIP_DAYS_OPTIONS.some(([days]) => days === values.shipDays) &&
        "Choose how soon you will ship after payment.",
      autoRelistTimes:
        !AUTO_RELIST_CHOICES.includes(values.autoRelistTimes) &&
        "Choose how many times to relist automatically.",
      durationDays:
        !isValidAuctionDuration(values.durationDays) &&
        "Choose how many days the auction runs (1 to 7).",
      endHourBst: !isValidAuctionEndHour(values.endHourBst) && "Choose the hour the auction ends.",
    });
  },
};

export const shippingErrors = ({ location, shipping }: ListingFormValues): string[] =>
  location === "Bangladesh" ? validateLotShipping(shipping).errors : [];

export const japanErrors = ({ location, japan }: ListingFormValues): string[] =>
  location === "Japan" ? validateJapanLot(toJapanLotInput(japan)).errors : [];

/** All checks that a listing must pass before it is submitted. */
export function checkWholeListing(values: ListingFormValues): ListingErrors {
  const { category, subcategory, accuracyDeclared } = values;
  return {
    ...validateListingStep.details(values),
    ...validateListingStep.condition(values),
    ...validateListingStep.setup(values),
    ...problemsIn({
      category:
        !subcategory && auctionSubcategories(category).length > 0 && "Choose a subcategory too.",
      shipping: shippingErrors(values)[0] ?? false,
      japan: japanErrors(values)[0] ?? false,
      accuracyDeclared:
        !accuracyDeclared &&
        "Confirm that the information is accurate and the item is allowed on Zem Auction.",
    }),
  };
}
