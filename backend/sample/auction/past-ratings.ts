/*
 * Turns a table of old ratings into review records, each paired with its document path. It runs
 * once on import: every row becomes one entry, with ids made from its texts and stars looked up
 * from its level. All of them rate the same seller.
 */
import { DAY_MS } from "../../../src/lib/time";
import { RATING_LEVEL_STARS, type RatingLevel } from "../../../src/order/rating-levels";
import { type Plain, Time } from "../../platform/values";
import { sampleId } from "../order-progress";
import { PEOPLE } from "../people";

/**
 * Elements are matched by position, so the order here must agree with the destructuring in the map
 * below. An empty comment is allowed and is stored as it is.
 */
type Rating = [daysAgo: number, buyer: string, item: string, level: RatingLevel, comment: string];

/** Ratings by winners of lots that are no longer listed. */
const OF_TANVIR: Rating[] = [
  [18, "Shahed", "Half-Frame Camera from 1964", "good", "Works as he says. He even sent a film."],
  [33, "Tasnim", "Desk Lamp, Green Glass", "good", "ঠিক যেমন ছবিতে ছিল।"],
  [47, "Arif", "Mechanical Keyboard, Kana Keys", "neutral", "Good, but it came four days late."],
  [71, "Mithila", "Record Player with Speakers", "good", ""],
  [96, "Kamrul", "Diver's Watch, Orange Dial", "good", "Honest about the scratch, fair price."],
  [128, "Rumana", "Set of Sake Cups", "good", "Packed in so much paper that I laughed."],
  [160, "Fahim", "Portable Radio, 1980s", "bad", "One band was dead. He took it back, though."],
  [215, "Lamia", "Wooden Slide Viewer", "good", "দ্রুত ডেলিভারি, ধন্যবাদ!"],
  [290, "Nafis", "Light Meter with Case", "good", "Exact to a third of a stop."],
];

/**
 * Ages are counted back from the moment of import, so a row with 18 is dated 18 days before the
 * server started.
 */
export const pastRatings: [string, Plain][] = OF_TANVIR.map(
  ([daysAgo, buyerName, itemTitle, level, comment]) => {
    // Made from the title alone, so each row needs a title of its own to get its own path.
    const orderId = sampleId(`won ${itemTitle}`);
    return [
      `v4Reviews/${orderId}`,
      {
        orderId,
        kind: "auction",
        sellerId: PEOPLE.seller.uid,
        buyerId: sampleId(buyerName),
        itemId: sampleId(itemTitle),
        itemTitle,
        buyerName,
        comment,
        photos: [],
        rating: RATING_LEVEL_STARS[level],
        createdAt: new Time(Date.now() - daysAgo * DAY_MS),
      },
    ];
  },
);
