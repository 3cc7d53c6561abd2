/*
 * Renders the banner area against the test backend and checks what a visitor sees before, during
 * and after loading. Banners are written straight to the store, so the page has to pick up each
 * change while it is mounted. Both tests then unmount and render the same placements again: what
 * the earlier visit learned must be on screen in the first render, without waiting.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import type { Plain } from "../../backend/platform/values";
import { ManagedBanner } from "./ManagedBanner";
import { categoryPlacements } from "./placements";

/**
 * The headline equals the id, so a test can find a banner by its heading. `fields` is spread last
 * and can therefore override `active`.
 */
const set = (id: string, fields: Plain) =>
  backend.store.write((batch) =>
    batch.set(`heroBanners/${id}`, {
      active: true,
      mediaUrl: "/a.webp",
      headlineEn: id,
      ...fields,
    }),
  );

const show = (placements: string[]) =>
  render(
    <MemoryRouter>
      <ManagedBanner placements={placements} label="Zem Shop" />
    </MemoryRouter>,
  ).container;

// `screen` searches the whole document, so headings left over from another test would be found
// too.
afterEach(cleanup);

test("the place is kept until a first visit knows that there are no banners", async () => {
  const first = show(["svc:shop"]);
  expect(first.firstChild).not.toBeNull();
  await waitFor(() => expect(first.firstChild).toBeNull());
  cleanup();
  // There is no `waitFor` here on purpose: an empty result must be remembered as well, or the
  // placeholder would flash on each visit.
  expect(show(["svc:shop"]).firstChild).toBeNull();
});

test("a page shows what staff have put there last, and at once what the last visit saw", async () => {
  const placements = categoryPlacements("cameras", "lenses");
  set("Cameras", { placement: "cat:cameras" });
  show(placements);
  expect(await screen.findByRole("heading", { name: "Cameras" })).toBeDefined();
  set("Lenses", { placement: "sub:cameras/lenses" });
  expect(await screen.findByRole("heading", { name: "Lenses" })).toBeDefined();
  // Only the preferred placement is shown; the banners of the two placements are not mixed.
  expect(screen.queryByRole("heading", { name: "Cameras" })).toBeNull();
  cleanup();

  show(placements);
  // `getByRole` doesn't wait, unlike `findByRole`, so this fails if the heading appears only after
  // loading.
  expect(screen.getByRole("heading", { name: "Lenses" })).toBeDefined();
  set("Lenses", { placement: "sub:cameras/lenses", active: false });
  // With the preferred banner inactive, the category's banner, still stored, takes its place
  // again.
  expect(await screen.findByRole("heading", { name: "Cameras" })).toBeDefined();
});
