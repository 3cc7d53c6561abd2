/*
 * Checks who may read, add, replace or delete stored files, and which sizes, types and pixel
 * counts are accepted. One `fileAccess` over fixed records answers all questions. `peopleWho` puts
 * a question to sample people and returns those allowed as one string, so expectations such as
 * "manager owner" are compared as a whole, order included. The table covers folders, and the later
 * tests cover staff folders, order slips and limits.
 */
import { expect, test } from "vitest";
import type { Plain } from "../platform/values";
import { PEOPLE, PEOPLE_RECORDS, peopleWho } from "../testing/access";
import { FILE_RULES, fileAccess } from "./files";

/**
 * The two orders differ just in `paymentStatus`, so a different answer for their slips can come
 * from nothing else.
 */
const RECORDS: Record<string, Plain> = {
  ...PEOPLE_RECORDS,
  "orders/unpaid": { orderStatus: "confirmed", paymentStatus: "payment_pending" },
  "orders/paid": { orderStatus: "confirmed", paymentStatus: "paid" },
};
/**
 * A missing record has to be null: the slip rule compares with `!== null`, so undefined would be
 * treated as an order.
 */
const { mayRead, mayWrite } = fileAccess((path) => RECORDS[path] ?? null);
const EVERYBODY = peopleWho(() => true);
/**
 * Small enough and of a type that the writable folders take, so a refusal in the table depends on
 * the person or on `replaces`. Without `pixels`, the count is 0.
 */
const jpeg = { size: 1_000, contentType: "image/jpeg", replaces: false };

type Folder = [
  folder: string,
  readers: string,
  writers: string,
  replacers: string,
  removers: string,
];

/**
 * Who may read, add, replace and delete a file in each folder. Mostly nobody may replace or
 * delete files that others rely on. Every folder needs a line here.
 */
const FOLDERS: Folder[] = [
  ["public/", EVERYBODY, "", "", ""],
  ["v4-listings/mina/", "self", "self", "", ""],
  ["v4-listing-videos/mina/", "self", "", "", ""],
  ["v4-review-photos/mina/", "self", "self", "", ""],
  ["profiles/mina/", "self", "", "", ""],
  ["attendance/mina/", "self", "", "", ""],
  ["v4-seller-kyc/mina/", "self manager owner", "self", "", ""],
  ["v4-seller-kyc/", "manager owner", "", "", ""],
  ["paymentProofs/", "manager owner", "", "", ""],
  ["reviews/", EVERYBODY, EVERYBODY, "", ""],
  ["orders/", "manager owner", "", "", ""],
  ["dailyItems/", EVERYBODY, "manager owner", "manager owner", "manager owner"],
  ["hero-banners/", EVERYBODY, "owner", "", "manager owner"],
];

// No rule covers "elsewhere/", so everything there is refused. It stays out of `FOLDERS` because
// the last table test compares that list with `FILE_RULES`.
test.each([...FOLDERS, ["elsewhere/", "", "", "", ""]])("%s", (...line) => {
  const [folder, readers, writers, replacers, removers] = line;
  // Under "orders/" this gives the order id "1.jpg", which has no record, hence no writers in that
  // line.
  const path = `${folder}1.jpg`;
  expect(peopleWho((caller) => mayRead(caller, path))).toBe(readers);
  expect(peopleWho((caller) => mayWrite(caller, path, jpeg))).toBe(writers);
  const replacement = { ...jpeg, replaces: true };
  expect(peopleWho((caller) => mayWrite(caller, path, replacement))).toBe(replacers);
  // Null instead of a file asks for deletion, which can have its own rules: the owner alone adds
  // banners, but managers may delete them too.
  expect(peopleWho((caller) => mayWrite(caller, path, null))).toBe(removers);
});

test("staff can add photos of themselves but replace none", () => {
  for (const folder of ["profiles", "attendance"]) {
    const mayAdd = (replaces: boolean) =>
      peopleWho((caller) => mayWrite(caller, `${folder}/member/1.jpg`, { ...jpeg, replaces }));
    // The folder belongs to "member", so that person may add; `stays` then refuses the
    // replacement.
    expect([mayAdd(false), mayAdd(true)]).toEqual(["member", ""]);
  }
});

test("anyone paying for an order can upload a slip, but not replace it after reporting the payment", () => {
  for (const replaces of [false, true]) {
    const writersOf = (order: string) =>
      peopleWho((caller) => mayWrite(caller, `orders/${order}/slip.jpg`, { ...jpeg, replaces }));
    expect(["unpaid", "paid", "unknown"].map(writersOf)).toEqual([EVERYBODY, "", ""]);
  }
});

test("every folder has a line in the table", () => {
  // Order counts too, because the first matching rule wins: "v4-seller-kyc/{uid}/" must come
  // before "v4-seller-kyc/", or people would lose access to their own folder.
  const folders = FILE_RULES.map(({ under }) => under.replace("{uid}", "mina"));
  expect(folders).toEqual(FOLDERS.map(([folder]) => folder));
});

// Several pairs sit one byte apart: 5 * 1024 * 1024 = 5,242,880 passes and 5,242,881 fails. For
// pixels, 8,160 * 6,120 = 49,939,200 is just below the general limit of 50,000,000.
test.each([
  ["v4-listing-videos/mina/1.mov", { contentType: "video/quicktime", size: 52_428_800 }, true],
  ["v4-listing-videos/mina/1.mov", { contentType: "video/quicktime", size: 52_428_801 }, false],
  ["v4-listing-videos/mina/1.mkv", { contentType: "video/x-matroska" }, false],
  ["v4-listing-videos/rana/1.mp4", { contentType: "video/mp4" }, false],
  ["v4-listings/mina/1.jpg", { size: 5_242_880 }, true],
  ["v4-listings/mina/1.jpg", { size: 5_242_881 }, false],
  ["v4-listings/mina/1.jpg", { pixels: 1_600 * 1_600 }, true],
  ["v4-listings/mina/1.jpg", { pixels: 17_000 * 17_000 }, false],
  ["reviews/cup/1.jpg", { pixels: 8_160 * 6_120 }, true],
  ["reviews/cup/1.jpg", { pixels: 17_000 * 17_000 }, false],
  ["v4-review-photos/mina/1.jpg", { contentType: "image/webp" }, false],
  ["v4-review-photos/mina/1.jpg", { size: 3_000_000 }, false],
  ["v4-seller-kyc/mina/1.pdf", { contentType: "application/pdf", size: 8_388_608 }, true],
  ["v4-seller-kyc/mina/1.pdf", { contentType: "application/pdf", size: 8_388_609 }, false],
  ["v4-seller-kyc/mina/1.png", { contentType: "image/png" }, false],
  ["reviews/cup/1.webp", { contentType: "image/webp", size: 3_000_000 }, true],
  // SVG images may contain scripts.
  ["reviews/cup/1.svg", { contentType: "image/svg+xml" }, false],
  ["reviews/cup/1.svg", { contentType: "image/SVG+xml" }, false],
  ["reviews/cup/1.html", { contentType: "text/html" }, false],
  ["hero-banners/1.mp4", { contentType: "video/mp4", size: 80_000_000 }, true],
  ["hero-banners/1.mp4", { contentType: "video/mp4", size: 84_000_000 }, false],
  ["hero-banners/1.svg", { contentType: "image/svg+xml" }, false],
])("%s with %o: %s", (path, file, allowed) => {
  // Banners can be written by the owner alone; asking as anyone else would fail before the file's
  // type or size is looked at.
  const caller = path.startsWith("hero-banners/") ? PEOPLE.owner : PEOPLE.self;
  expect(mayWrite(caller ?? null, path, { ...jpeg, ...file })).toBe(allowed);
});
