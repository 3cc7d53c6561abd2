/*
 * Builds the store pages of the sample sellers as a map from document path to document. Two
 * helpers do the work: one makes a page from a seller, a partial story and the remaining fields,
 * and the other calls it for pages that are already public. Together the entries show a published
 * page, one that waits for review, an unfinished draft and a draft that was sent back with a note.
 * The user id is both the document's name and its sellerId, so a seller can have one page here.
 */
import type { ReadBy } from "../../src/lib/record-table";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import { STORE_PROFILE } from "../../src/shop/seller-store";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

/**
 * A fixed date, six days after the spring applications were submitted, so a public page isn't
 * older than its seller's application. The drafts use relative dates instead and stay recent
 * whenever the data is loaded.
 */
const opened = new Time("2026-03-20T04:30:00Z");

/**
 * Counts back from the moment when the module loads. In each entry below, createdAt has to get the
 * larger span, as with 2 days against 5 hours, or the page would be changed before it was created.
 */
const ago = (ms: number) => new Time(Date.now() - ms);

/**
 * Derived from the table that also builds the stored profile, so a field that is added there can
 * be used in the entries below without a second declaration.
 */
type Story = ReadBy<typeof STORE_PROFILE>;

/**
 * The story passes through STORE_PROFILE, so an entry needs to name only the fields that it fills.
 * The remaining fields are spread last, which lets a draft replace the empty rejection note with
 * its own.
 */
const store = ({ uid }: { uid: string }, story: Partial<Story>, more: Plain): [string, Plain] => [
  `v4SellerStores/${uid}`,
  { sellerId: uid, ...STORE_PROFILE(story), rejectionNote: "", ...more },
];

/**
 * Finds both pictures by one short name: "machiya" gives "/images/stores/machiya-logo.webp" and
 * "/images/stores/machiya.webp". They are set after the spread, so a story can't replace them. The
 * creation and update times are the same, as for a page that hasn't changed since it opened.
 */
const published = (
  seller: { uid: string },
  picture: string,
  story: Partial<Story>,
): [string, Plain] =>
  store(
    seller,
    {
      ...story,
      logoUrl: `/images/stores/${picture}-logo.webp`,
      bannerUrl: `/images/stores/${picture}.webp`,
    },
    { status: "published", createdAt: opened, updatedAt: opened },
  );

/** Store pages of the sample sellers. */
export const storeDocuments: Record<string, Plain> = Object.fromEntries([
  published(PEOPLE.seller, "akiba-point", {
    displayName: "Akiba Point",
    tagline: "Electronics from Akihabara, tested before they fly",
    description:
      "I studied in Tokyo for six years and spent my weekends in the small shops of Akihabara. Today my brother buys there and I test everything again in Dhaka: battery, buttons, sound. What is used says so, with every scratch in the photos.",
    operatingLocation: "Elephant Road, Dhaka",
    deliveryNote: "Orders before 3 pm leave the same day, Friday excepted.",
    storeNote: "Seven days to try it. Used cameras and laptops have three months of shop warranty.",
    highlights: ["Tested in Dhaka", "3-month warranty", "Same-day dispatch"],
  }),
  published(PEOPLE.beautySeller, "hana-house", {
    displayName: "Hana House",
    tagline: "জাপানের রূপচর্চা ও ফ্যাশন, আসল পণ্য",
    description:
      "ত্বকের সমস্যার কারণেই জাপানি প্রসাধনীর সঙ্গে আমার পরিচয়। এখন চট্টগ্রাম থেকে সারা দেশে পাঠাই, ব্যাচ নম্বর ও মেয়াদ দেখে।\nCosmetics with batch number and date, and bags that I carry myself.",
    operatingLocation: "GEC Circle, Chittagong",
    deliveryNote: "Bottles travel in bubble wrap, in summer in the evening.",
    storeNote: "Sealed cosmetics can go back within seven days, opened ones can't.",
    highlights: ["Always sealed", "Fresh stock each month", "Answers within an hour"],
  }),
  published(PEOPLE.homeSeller, "machiya", {
    displayName: "Machiya Home",
    tagline: "Things for the house that grow better with use",
    description:
      "A machiya is an old wooden town house in Kyoto: a shop in front, a family behind. Ours is in Mohammadpur. We bring knives from Seki, iron from Iwate, tea from Uji, and toys that survive two sons.",
    operatingLocation: "Mohammadpur, Dhaka",
    deliveryNote: "Glass and clay go by our own courier inside Dhaka.",
    storeNote: "What arrives broken is replaced: send us a photo on the day of delivery.",
    highlights: ["Made by small workshops", "Broken? Replaced", "Gift wrapping"],
  }),

  store(
    PEOPLE.bookSeller,
    {
      displayName: "Kagaz",
      tagline: "Stationery and books from Tokyo",
      description:
        "Notebooks, brush pens and Japanese readers for students. I studied in Kyoto and choose every piece myself.",
      operatingLocation: "Nilkhet, Dhaka",
      logoUrl: "/images/products/notebook.webp",
      bannerUrl: "/images/products/brush-pens.webp",
      highlights: ["Student prices"],
    },
    { status: "pending_review", createdAt: ago(2 * DAY_MS), updatedAt: ago(5 * HOUR_MS) },
  ),
  store(
    PEOPLE.bagSeller,
    {
      displayName: "Kaban",
      tagline: "Bags that have flown with me",
      operatingLocation: "Banani, Dhaka",
      bannerUrl: "/images/products/suitcase-sage-near.webp",
      highlights: ["Direct from Japan"],
    },
    { status: "draft", createdAt: ago(DAY_MS), updatedAt: ago(40 * MINUTE_MS) },
  ),
  store(
    PEOPLE.gardenSeller,
    { displayName: "Niwa", description: "Call me!", operatingLocation: "Uttara, Dhaka" },
    {
      status: "draft",
      rejectionNote: "Please say what you sell, and leave phone numbers out of the text.",
      createdAt: ago(4 * DAY_MS),
      updatedAt: ago(DAY_MS),
    },
  ),
]);
