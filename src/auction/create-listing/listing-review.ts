/*
 * Turns the form's values into the rows of text that the seller reads before confirming. Each row
 * pairs a label with a value, and a blank or invalid value becomes a phrase such as NOT_ENTERED,
 * so an incomplete form can be shown too. Prices go through parseWholeTaka, and those in closed
 * sections are left out, as toNewLot does when saving. The seller therefore sees the amounts that
 * will be stored.
 */
import type { Lang } from "../../base/lang";
import { formatTaka, formatYen } from "../../lib/money";
import { type Bilingual, inBoth, type Sentence, untranslated } from "../../lib/sentence";
import { parseTypedYen } from "../../lib/typed-numbers";
import { counted } from "../../lib/words";
import {
  auctionScheduleText,
  formatHourBst,
  isValidAuctionDuration,
  isValidAuctionEndHour,
} from "../auction-schedule";
import { shippingText } from "../lot/lot-information";
import { shipDaysLabel } from "../lot-delivery";
import { validateLotShipping } from "../lot-shipping";
import { parseWholeTaka } from "./listing-checks";
import type { ListingFormValues } from "./listing-form";
import { NOT_ENTERED } from "./listing-texts";

/**
 * Text made only of spaces counts as blank; other text is shown trimmed.
 */
const entered = (text: string): Sentence => text.trim() || NOT_ENTERED;

const NO_NOTE: Bilingual = untranslated("");

/**
 * The note is joined on without a separator, so it must bring its own leading space. It is dropped
 * when there is no sum.
 */
function sumOr(bdt: number | null, none: Bilingual, note = NO_NOTE): Bilingual {
  if (bdt === null) return none;
  return { en: formatTaka(bdt) + note.en, bn: formatTaka(bdt) + note.bn };
}

/** What the seller in Japan has typed, beside the sum in Taka. */
function inYen({ location }: ListingFormValues, typed: string): Bilingual {
  // False outside Japan, so yen left over from an earlier choice of location aren't shown. Blank
  // or unreadable yen add nothing either.
  const jpy = location === "Japan" && parseTypedYen(typed);
  return untranslated(jpy ? ` (${formatYen(jpy)})` : "");
}

/**
 * Both parts must be valid, because the sentence needs the two together; one bad value makes the
 * whole row read as not entered.
 */
const scheduleOf = ({ durationDays, endHourBst }: ListingFormValues): Bilingual =>
  isValidAuctionDuration(durationDays) && isValidAuctionEndHour(endHourBst)
    ? {
        en: auctionScheduleText(durationDays, endHourBst),
        bn: `${durationDays} দিন, শেষ হবে বাংলাদেশ সময় ${formatHourBst(endHourBst)}-এ — Zemora অনুমোদন দেওয়ার সময় থেকে গোনা হয়`,
      }
    : NOT_ENTERED;

/** The listing as labels and values, for the confirmation step. */
export function listingReviewRows(
  values: ListingFormValues,
  lang: Pick<Lang, "named" | "place">,
): [label: Bilingual, value: Sentence][] {
  // These two are called without their object, so they must work without `this`, as the plain
  // functions in the test do.
  const { named, place } = lang;
  const { photos, autoRelistTimes: times } = values;
  // Null if the section is closed, even when a price is still typed in it: 900 in a closed section
  // is shown as "None".
  const buyNowBdt = values.hasBuyNow ? parseWholeTaka(values.buyNowPriceBdt) : null;
  const reserveBdt = values.hasReserve ? parseWholeTaka(values.reservePriceBdt) : null;
  // Blank names are removed before joining, so a brand "A" without a model gives "A" and no
  // trailing dot.
  const brandAndModel = [values.brand, values.model].map((name) => name.trim()).filter(Boolean);
  // Used in both languages: the Bengali sentence takes " days" out of the English label, because
  // it has its own word for it. A label worded otherwise would stay partly English there.
  const shipDays = shipDaysLabel(values.shipDays);
  // The same choice as in toNewLot, so courier details typed before a switch to Japan are neither
  // shown nor saved.
  const shipping =
    values.location === "Bangladesh" ? validateLotShipping(values.shipping).value : null;
  // The labels are flat pairs of strings to keep the table short, and the order here is the order
  // of the result.
  const rows: [en: string, bn: string, value: Sentence][] = [
    ["Item title", "পণ্যের নাম", entered(values.title)],
    ["Category", "ক্যাটাগরি", entered(named(values.category))],
    ["Item location", "পণ্য কোথায় আছে", entered(place(values.location))],
    ["Brand / model", "ব্র্যান্ড / মডেল", entered(brandAndModel.join(" · "))],
    ["Description", "বর্ণনা", entered(values.description)],
    ["Condition", "পণ্যের অবস্থা", entered(named(values.condition))],
    ["Condition notes", "অবস্থা নিয়ে নোট", entered(values.conditionNotes)],
    ["Included items", "সাথে যা আছে", entered(values.includedItems)],
    ["Quantity", "পরিমাণ", "1"],
    [
      "Photos",
      "ছবি",
      photos.length > 0
        ? {
            en: `${counted(photos.length, "photo")} — uploaded when you save or submit`,
            bn: `${photos.length}টি — সেভ করলে বা জমা দিলে আপলোড হবে`,
          }
        : { en: "None added", bn: "দেওয়া হয়নি" },
    ],
    [
      "Starting bid",
      "শুরুর দাম",
      sumOr(
        parseWholeTaka(values.startingBidBdt),
        NOT_ENTERED,
        inYen(values, values.japan.startingBidJpy),
      ),
    ],
    [
      "Buy-it-now price",
      "এখনই কেনার দাম",
      sumOr(
        buyNowBdt,
        { en: "None", bn: "নেই" },
        inBoth(
          (say) =>
            say(inYen(values, values.japan.buyNowJpy)) +
            say({
              en: " — anyone can win instantly at this price",
              bn: " — এই দামে যে কেউ সাথে সাথে জিততে পারবেন",
            }),
        ),
      ),
    ],
    [
      "Reserve price",
      "রিজার্ভ দাম",
      sumOr(
        reserveBdt,
        { en: "None — the highest bid wins", bn: "নেই — সবচেয়ে বেশি বিড জিতবে" },
        {
          en: " — hidden from bidders; below it the lot does not sell",
          bn: " — বিডাররা দেখবেন না; দাম এর নিচে থাকলে লট বিক্রি হবে না",
        },
      ),
    ],
    ["Auction duration", "নিলামের সময়", scheduleOf(values)],
    [
      "Auto-extension",
      "শেষ মুহূর্তের বিডে সময় বাড়ে",
      values.autoExtend
        ? {
            en: "On — a bid in the last 5 minutes adds 5 minutes",
            bn: "হ্যাঁ — শেষ ৫ মিনিটে বিড হলে আরও ৫ মিনিট",
          }
        : { en: "Off", bn: "না" },
    ],
    ["Shipping method", "ডেলিভারি", shippingText({ shipping }, lang)],
    [
      "Ships within",
      "কবে পাঠাবেন",
      {
        en: `${shipDays} after the winner pays`,
        bn: `বিজয়ীর পেমেন্টের ${shipDays.replace(" days", "")} দিনের মধ্যে`,
      },
    ],
    [
      "Automatic relisting",
      "নিজে থেকে আবার দেওয়া",
      times > 0
        ? {
            en: `Up to ${counted(times, "time")} if it does not sell`,
            bn: `বিক্রি না হলে সর্বোচ্চ ${times} বার`,
          }
        : { en: "Off", bn: "না" },
    ],
    ["Delivery notes", "ডেলিভারি নিয়ে নোট", entered(values.deliveryNotes)],
  ];
  // Joins the two label strings into the bilingual object that the return type asks for.
  return rows.map(([en, bn, value]) => [{ en, bn }, value]);
}
