/*
 * Tests the review of products by writing to the store and then reading the product's status and
 * the seller's notices. Nothing calls the review directly: it reacts to the writes, so the tests
 * also cover the chain from a submission to its notice. Each test starts with a fresh shop, and
 * most use the product "fan" of the seller tanvir.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { DOWNLOAD_ORIGIN } from "../../../src/platform/settings";
import { type Plain, Time } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";

const PATH = "v4SellerProducts/fan";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

/**
 * Gives each submission a new updatedAt. With an unchanged time, sending a product that is already
 * pending would pass for the review's own write and be ignored.
 */
let sent = 0;
const send = (fields: Plain) =>
  shop.store.write((batch) =>
    batch.set(PATH, {
      sellerId: "tanvir",
      title: "Fan",
      stock: 2,
      images: ["/fan.webp"],
      ...fields,
      status: "pending_review",
      updatedAt: new Time(++sent),
    }),
  );
const fan = () => shop.store.get(PATH);
const noticesToSeller = () =>
  shop.store
    .find({
      collection: "v4Notifications",
      where: [{ field: "userId", op: "==", value: "tanvir" }],
    })
    .map(({ data }) => data);
const notices = () => noticesToSeller().map(({ type }) => type);
const lastNotice = (type: string) =>
  noticesToSeller().findLast((notice) => notice.type === type)?.body;

it("puts a product on sale at once, or as sold out without stock", () => {
  send({});
  expect(fan()).toMatchObject({ status: "active", moderation: { flags: [] } });
  send({ stock: 0 });
  expect(fan()).toMatchObject({ status: "sold_out" });
  expect(notices()).toEqual(["product_approved", "product_approved"]);
});

it("leaves doubtful products to staff, and tells the seller why and how the review ended", () => {
  send({ description: "Call ০১৭১১-০০০০১১", images: [] });
  // The flags are expected in the order of the checks: the photo first, then the texts. The phone
  // number is written in Bengali digits and must be found all the same.
  const flags = ["Add at least one photo.", "Take the phone number out of the text."];
  expect(fan()).toMatchObject({ status: "pending_review", moderation: { flags } });
  // Staff turn it down here without a note, so the notice has to fall back on the flags as its
  // reason.
  shop.store.write((batch) => batch.update(PATH, { status: "delisted" }));
  expect(notices().sort()).toEqual(["product_checked", "product_rejected"]);
  expect(lastNotice("product_rejected")).toContain(flags.join(" "));
  send({});
  expect(fan()).toMatchObject({ status: "active" });
});

it("leaves rejected products to staff until they approve them", () => {
  const review = (changes: Plain) => shop.store.write((batch) => batch.update(PATH, changes));
  const resend = () => review({ status: "pending_review", updatedAt: new Time(++sent) });
  send({});
  review({ status: "delisted", rejectionNote: "Show the label." });
  expect(lastNotice("product_rejected")).toContain("Show the label.");
  resend();
  expect(fan()).toMatchObject({
    status: "pending_review",
    moderation: { flags: ["The team turned it down before. “Show the label.”"] },
  });
  // Approval clears the note. The product is then delisted without a new one, so the next
  // submission counts as never rejected and goes on sale at once.
  review({ status: "active", rejectionNote: null });
  review({ status: "delisted" });
  resend();
  expect(fan()).toMatchObject({ status: "active" });
});

it("leaves new products to staff after a recent rejection", () => {
  const list = (id: string) =>
    shop.writeAs("tanvir", `v4SellerProducts/${id}`, {
      sellerId: "tanvir",
      title: "Fan",
      priceBdt: 900,
      stock: 2,
      images: [photo],
      status: "pending_review",
      createdAt: now(),
      updatedAt: now(),
    });
  const now = () => new Time(Date.now());
  const photo = `${DOWNLOAD_ORIGIN}/v0/b/zemora-local/o/v4-listings%2Ftanvir%2F1.jpg?alt=media`;
  const statusOf = (id: string) => shop.store.get(`v4SellerProducts/${id}`)?.status;
  list("fan");
  // An empty note still counts as a rejection, because only null means that there was none.
  shop.writeAs("owner", PATH, {
    status: "delisted",
    rejectionNote: "",
    reviewedBy: "owner",
    reviewedAt: now(),
    updatedAt: now(),
  });
  list("breeze");
  // The new product has no flaw of its own and waits only because of the rejected fan.
  expect(["fan", "breeze"].map(statusOf)).toEqual(["delisted", "pending_review"]);
  // A product that was already on sale stays there when its price changes.
  shop.writeAs("tanvir", "v4SellerProducts/kettle", {
    priceBdt: 990,
    images: [photo],
    status: "pending_review",
    updatedAt: now(),
  });
  expect(statusOf("kettle")).toBe("active");
});

it("warns a seller about low stock after orders, but not after their own changes", () => {
  const count = (stock: number, soldCount: number) =>
    shop.store.write((batch) => batch.update("v4SellerProducts/kettle", { stock, soldCount }));
  // The stock falls while soldCount stays the same, so this is the seller's own change.
  count(2, 0);
  expect(notices()).toEqual([]);
  count(9, 0);
  // From here on, the stock falls by as much as soldCount rises: from 9 to 3 with 6 sold. The
  // three steps together must give just one low_stock and one sold_out notice.
  count(3, 6);
  count(2, 7);
  count(0, 9);
  expect(notices().sort()).toEqual(["low_stock", "sold_out"]);
});
