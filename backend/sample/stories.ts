/*
 * Builds two kinds of customer feedback: stories for the site, each in its own document, and one
 * reading with the reviews from the Facebook page. The lists hold the texts, and the mapping adds
 * ids, dates and consent. Ages are counted back from the moment of loading, so the feedback looks
 * recent at each start. Story dates are stored as Time values, while those in the reading are ISO
 * strings.
 */
import { DAY_MS } from "../../src/lib/time";
import type { PublicStory } from "../../src/site/stories/story";
import { type Plain, Time } from "../platform/values";
import { FACEBOOK_READING } from "../services/facebook-reviews";

/**
 * Takes the bare name of a product picture: "teapot" gives "/images/products/teapot.webp". The
 * file has to exist under the public folder, which the sample data test checks.
 */
const photo = (name: string): string => `/images/products/${name}.webp`;
/**
 * Gives milliseconds rather than a Time, because the two kinds of documents wrap the moment
 * differently.
 */
const daysAgo = (days: number): number => Date.now() - days * DAY_MS;

/**
 * Leaves out what the mapping supplies: the id comes from the position, and a missing video
 * address becomes an empty string.
 */
type SampleStory = Omit<PublicStory, "id" | "videoUrl"> & {
  videoUrl?: string;
  /**
   * Only a draft is marked. Without a status the story is published and counts as agreed to.
   */
  status?: "draft";
};

/**
 * The order matters, since the position gives a story both its id and its age. Adding one at the
 * top renames the others and makes them older.
 */
const STORIES: SampleStory[] = [
  {
    kind: "delivered",
    title: "A film camera that had waited for thirty years",
    firstName: "Anika",
    city: "Dhaka",
    itemTitle: "35 mm film camera, serviced",
    service: "proxy",
    quote:
      "I had looked for this model for two years. Zemora sent me photos from their office before it left Japan, so I knew what was coming.",
    rating: 5,
    photos: [photo("film-camera"), photo("film-camera-near"), photo("film-camera-side")],
  },
  {
    kind: "video",
    title: "Opening the box with my daughter",
    firstName: "Rumana",
    city: "Chattogram",
    itemTitle: "Teddy bear, 40 cm",
    service: "shop",
    quote: "She has not put it down since. Thank you for packing it so carefully.",
    rating: 5,
    photos: [photo("teddy-bear")],
    videoUrl: "https://www.facebook.com/zemora.example/videos/1001",
  },
  {
    kind: "delivered",
    title: "Won at an auction, on my wrist three weeks later",
    firstName: "Ashraf",
    city: "Sylhet",
    itemTitle: "Automatic watch, blue dial",
    service: "auction",
    quote: "ঠিক যেমন ছবি, তেমন ঘড়ি। কাগজপত্র সব সঙ্গে ছিল।",
    rating: 5,
    photos: [photo("watch-blue")],
  },
  {
    kind: "video",
    title: "How the headphones sound on a Dhaka bus",
    firstName: "Fahim",
    city: "Dhaka",
    itemTitle: "Noise-cancelling headphones",
    service: "shop",
    quote:
      "You press the button and the horns are gone. I filmed it so that my friends believe me.",
    rating: 4,
    photos: [photo("headphones-silver"), photo("headphones-silver-near")],
    videoUrl: "https://www.instagram.com/reel/zemora-example-2/",
  },
  {
    kind: "delivered",
    title: "A tea set for my mother’s birthday",
    firstName: "Yasmin",
    city: "",
    itemTitle: "Cast-iron teapot",
    service: "proxy",
    quote: "It came two days before the date they told me, with not a scratch on it.",
    rating: null,
    photos: [photo("teapot")],
  },
  {
    kind: "delivered",
    title: "Not agreed yet",
    firstName: "Nobody",
    city: "",
    itemTitle: "Scarf",
    service: "shop",
    quote: "This one waits until its customer has agreed.",
    rating: null,
    photos: [photo("scarf")],
    status: "draft",
  },
];

/**
 * Stories are nine days apart, beginning four days ago: the first is 4 days old, the second 13 and
 * the sixth 49. Consent follows from the status, so a published story has it together with the way
 * it was given, while a draft has neither. The order fields stay empty because no sample story is
 * tied to an order.
 */
const stories = STORIES.map(({ status = "published", videoUrl = "", ...story }, at) => [
  `customerStories/sample-story-${at + 1}`,
  {
    ...story,
    videoUrl,
    status,
    orderId: "",
    orderRef: "",
    consent: status === "published",
    consentHow: status === "published" ? "WhatsApp message" : "",
    createdAt: new Time(daysAgo(at * 9 + 4)),
  },
]);

/**
 * Newest first, with the age in days. The totals in the reading below are written by hand and not
 * counted from these five entries: 22 who recommend and 1 who doesn't make the 23 ratings, so
 * these three numbers have to change together.
 */
const RECOMMENDATIONS: [name: string, days: number, text: string][] = [
  [
    "Mahmuda K.",
    12,
    "Ordered a rice cooker from Amazon Japan. They told me the customs before I paid, and that was exactly what I paid.",
  ],
  ["Tareq H.", 33, "মার্কারি থেকে জুতা কিনেছি। প্রতিটা ধাপে মেসেজ পেয়েছি, কোনো লুকানো খরচ নেই।"],
  ["Sharmin A.", 58, "My first order came late because of a storm, and they called me themselves."],
  ["Rezaul I.", 90, "Good prices for fishing reels. Everything was genuine."],
  ["Nadia R.", 131, "ছোট একটা ব্রাশ থেকে শুরু করে এখন সব কিছুই এখান থেকে নিই।"],
];

/** Stories that customers agreed to share, and the latest reviews from the Facebook page. */
export const storyDocuments: Record<string, Plain> = {
  ...Object.fromEntries(stories),
  [FACEBOOK_READING]: {
    rating: 4.8,
    ratingCount: 23,
    recommend: 22,
    notRecommend: 1,
    reviews: RECOMMENDATIONS.map(([name, days, text]) => ({
      name,
      text,
      at: new Date(daysAgo(days)).toISOString(),
    })),
    updatedAt: new Date(daysAgo(0)).toISOString(),
  },
};
