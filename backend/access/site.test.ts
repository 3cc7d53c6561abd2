/*
 * Checks what the public may see and write outside the shop's products: banners, auction lots and
 * the log of searches. Each test builds its own small set of records with `accessTo` and asks
 * about single reads, lists or writes.
 */
import { expect, test } from "vitest";
import { NO_PERMISSIONS } from "../../src/staff/rules";
import { Time } from "../platform/values";
import { accessTo, person } from "../testing/access";

const mina = person("mina", "mina@example.com");
const hero = { ...NO_PERMISSIONS, hero: "manage" };

test("visitors see live banners and open lots, but nothing unpublished", () => {
  const { mayList, mayRead } = accessTo({
    "heroBanners/draft": { active: false },
    "v4AuctionListings/draft": { status: "pending_review", sellerId: "seller" },
  });
  // The placement filter alone could also find inactive banners, so the list is refused until a
  // second filter demands active ones.
  const placement: [string, string, unknown] = ["placement", "in", ["svc:shop"]];
  expect(mayList(null, "heroBanners", placement, ["active", "==", true])).toBe(true);
  expect(mayList(null, "heroBanners", placement)).toBe(false);
  expect(mayRead(mina, "heroBanners/draft")).toBe(false);
  expect(mayList(null, "v4AuctionListings", ["status", "==", "open"])).toBe(true);
  expect(mayList(null, "v4AuctionListings")).toBe(false);
  expect(mayRead(mina, "v4AuctionListings/draft")).toBe(false);
  // The empty address shows that a seller is recognised by account id, not by email.
  expect(mayRead(person("seller", ""), "v4AuctionListings/draft")).toBe(true);
});

test("a banner must not contain its author's email address", () => {
  const { mayWrite } = accessTo({ "adminUsers/sadia": { status: "active", permissions: hero } });
  const sign = (updatedBy: string) =>
    mayWrite(person("sadia", "sadia@example.com"), { "heroBanners/new": { updatedBy } });
  expect([sign("Sadia"), sign("sadia@example.com")]).toEqual([true, false]);
});

test("anyone can log a search under their own name, but read none", () => {
  const { mayWrite, mayList } = accessTo({ "searchLogs/old": { query: "tea", userId: "mina" } });
  const timestamp = new Time(Date.now());
  // A complete entry for a signed-out visitor. The cases below replace one field each, so a
  // refusal points to that field.
  const search = { query: "tea", sessionId: "no-storage", userId: null, timestamp };
  const write = (caller: typeof mina | null, fields: object, id = "new") =>
    mayWrite(caller, { [`searchLogs/${id}`]: { ...search, ...fields } });
  expect(write(null, {})).toBe(true);
  expect(write(mina, { userId: "mina" })).toBe(true);
  expect(write(mina, { userId: "rafi" })).toBe(false);
  expect(write(null, { query: "x".repeat(501) })).toBe(false);
  expect(write(null, { extra: 1 })).toBe(false);
  expect(write(null, { timestamp: new Time(9e12) })).toBe(false);
  // "old" is already stored, which makes this an update, and search logs have no rule for updates.
  expect(write(mina, { userId: "mina" }, "old")).toBe(false);
  expect(mayList(mina, "searchLogs")).toBe(false);
});
