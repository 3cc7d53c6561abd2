/*
 * Checks which banners selectLiveBanners picks and in what order, using stored records read by
 * normalizeBanner.
 */
import { expect, test } from "vitest";
import { categoryPlacements, normalizeBanner, selectLiveBanners } from "./hero-banner";

/**
 * A complete live banner by default, so each test names only the fields that matter.
 */
const banner = (id: string, fields: Record<string, unknown> = {}) =>
  normalizeBanner(id, { placement: "cat:a", active: true, mediaUrl: "https://a.jp/1", ...fields });

const placements = categoryPlacements("a", "b");
const shown = (banners: ReturnType<typeof banner>[], now = 100) =>
  selectLiveBanners(banners, placements, now).map(({ id }) => id);

// x and z share order 1, so the id decides. At 101 the subcategory's banner starts and replaces
// the whole department list.
test("the first placement that has live banners is shown, in their order", () => {
  const department = [
    banner("z", { order: 1 }),
    banner("y", { order: 2 }),
    banner("x", { order: 1 }),
  ];
  const later = banner("own", { placement: "sub:a/b", startAt: 101 });
  expect(shown([...department, later])).toEqual(["x", "z", "y"]);
  expect(shown([...department, later], 101)).toEqual(["own"]);
});

// The end is exclusive: at 100, endAt 100 is over and 101 is still live.
test("a banner that is off, over, empty or unsafe is not shown", () => {
  expect(
    shown([
      banner("off", { active: "true" }),
      banner("over", { endAt: 100 }),
      banner("empty", { mediaUrl: "" }),
      banner("unsafe", { mediaUrl: "javascript:alert(1)" }),
      banner("own picture", { mediaUrl: "/images/a.webp", endAt: 101 }),
    ]),
  ).toEqual(["own picture"]);
});
