/*
 * Checks what others get to see of a review: the reviewer's name, the mean rating, the photos and
 * the choice for the home page. The photo addresses are built to look like stored files, so that
 * each wrong one differs from a right one in a single respect.
 */
import { expect, it } from "vitest";
import {
  averageRating,
  pickHomepageReviews,
  reviewerName,
  reviewPhotosToShow,
  toOrderReview,
} from "./order-review";

// A leading "Md." or "মোঃ" is skipped unless it is the whole name. The placeholder must come back
// whole, not cut to its first word.
it.each([
  ["Nusrat Jahan", "Nusrat"],
  ["  Md. Rafiqul Islam", "Rafiqul"],
  ["মোঃ রফিকুল ইসলাম", "রফিকুল"],
  ["Md", "Md"],
  ["", "Zemora customer"],
  ["Zemora customer", "Zemora customer"],
])("others know %j as %s", (fullName, name) => {
  expect(reviewerName(fullName)).toBe(name);
  expect(toOrderReview("o1", { buyerName: fullName }).buyerName).toBe(name);
});

it("averages ratings without rounding", () => {
  expect(averageRating([])).toBeNull();
  expect(averageRating([{ rating: 5 }, { rating: 4 }, { rating: 4 }])).toBeCloseTo(4.3333, 4);
});

/**
 * Encoding turns the slashes of the file's path into %2F, so the path is one segment of the
 * address.
 */
const photo = (folder: string, origin = "http://localhost:5173") =>
  `${origin}/v0/b/zemora-local/o/${encodeURIComponent(`${folder}/o1-x.jpg`)}?alt=media&token=1`;

it("shows three photos at most, and only those that the buyer has uploaded", () => {
  const own = photo("v4-review-photos/mina");
  // "mina2" begins with the buyer's id, so only the slash that ends the folder's name keeps it
  // out. The last address merely carries a right one in its query.
  const others = [
    photo("v4-review-photos/rafi"),
    photo("v4-review-photos/mina2"),
    photo("v4-listings/mina"),
    photo("v4-review-photos/mina", "https://example.com"),
    `https://example.com/?${own}`,
    7,
  ];
  // Four right addresses for three places. The wrong ones stand in between, so cutting the list
  // before filtering it would leave one.
  const photos = [own, ...others, own, own, own];
  expect(reviewPhotosToShow({ buyerId: "mina", photos })).toEqual([own, own, own]);
  expect(reviewPhotosToShow({ buyerId: "", photos })).toEqual([]);
  expect(reviewPhotosToShow({ buyerId: "mina", photos: own })).toEqual([]);
});

it("takes to the home page what staff have chosen, then praise", () => {
  const photos = [photo("v4-review-photos/mina")];
  const review = (orderId: string, fields: object) =>
    toOrderReview(orderId, { buyerId: "mina", rating: 5, comment: "", photos, ...fields });
  // "Great" has 17 characters with its spaces but 5 once trimmed, below the minimum of 12. The
  // chosen review gets in despite 2 stars and no comment.
  const picked = pickHomepageReviews([
    review("short", { comment: "            Great" }),
    review("praise", { comment: "Great camera!" }),
    review("grumble", { comment: "Not what I wanted", rating: 3 }),
    review("hidden", { featured: true, hidden: true }),
    review("chosen", { featured: true, rating: 2 }),
  ]);
  // Both reviews have the photo, but it is shown only for the one that staff chose.
  expect(picked.map(({ orderId, shownPhotos }) => [orderId, shownPhotos])).toEqual([
    ["chosen", photos],
    ["praise", []],
  ]);
});
