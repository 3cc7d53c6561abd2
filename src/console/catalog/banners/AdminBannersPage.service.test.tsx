/*
 * Exercises the banner page against the test backend, signed in with an owner's address. Before
 * each test the stored banners are replaced by the same three and the page is rendered anew. The
 * tests then work through visible labels and roles, and compare the result with the stored
 * documents. They cover adding, ordering, switching off, deleting and editing while someone else
 * saves.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import type { Plain } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { auth } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { AdminBannersPage } from "./AdminBannersPage";

const [email = ""] = OWNER_EMAILS;
// The account must exist before the sign-in below, and both must finish before the page is
// rendered.
await backend.accounts.create({ uid: "owner", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");

const path = "hero-banners/1.webp";
/**
 * Writes a complete banner whose headline is its id, so rows can be found by that name. `fields`
 * comes last and can override any default.
 */
const set = (id: string, fields: Plain) =>
  backend.store.write((batch) =>
    batch.set(`heroBanners/${id}`, {
      placement: "home",
      active: true,
      mediaUrl: "/1.webp",
      mediaPath: path,
      mediaW: 9,
      mediaH: 3,
      edgeL: ["#111111"],
      edgeR: ["#111111"],
      headlineEn: id,
      ...fields,
    }),
  );
const all = () => [...backend.documents].filter(({ collection }) => collection === "heroBanners");
const stored = (id: string) => backend.store.get(`heroBanners/${id}`);

beforeEach(() => {
  // jsdom has the element, but not its methods.
  HTMLDialogElement.prototype.showModal = function () {
    // The `open` attribute makes the dialog visible to queries by role, which skip hidden
    // elements.
    this.open = true;
  };
  HTMLDialogElement.prototype.close = () => {};
  backend.store.write((batch) => {
    // Banners written by the previous test would otherwise change the counts and positions
    // expected here.
    for (const { path } of all()) batch.delete(path);
  });
  // An `endAt` of 1 is one millisecond into 1970, so this banner has long ended. Summer has no end
  // and is the only live one on the homepage.
  set("Spring", { order: 0, endAt: 1 });
  set("Summer", { order: 4 });
  // Belongs to the parent category, not to the subcategory page that is also called Bedding.
  set("Bedding", { placement: "cat:home-living" });
  render(
    <MemoryRouter>
      <AdminBannersPage />
    </MemoryRouter>,
  );
});
afterEach(cleanup);

const pages = () => within(screen.getByRole("navigation", { name: "Banner pages" }));
/**
 * The selector limits the match to paragraphs in list items, as the same words may appear
 * elsewhere. The queries then cover just that banner's row.
 */
const row = async (name: string) =>
  within((await screen.findByText(name, { selector: "li p" })).closest("li") as HTMLElement);
/**
 * Searches the whole screen unless given a narrower scope, which is needed where several rows or
 * panels have a button of the same name.
 */
const press = (name: string | RegExp, within = screen as Pick<typeof screen, "getByRole">) =>
  userEvent.click(within.getByRole("button", { name }));

test("a new banner is published when it is saved, and says what it lacks until then", async () => {
  await row("Summer");
  await press(/Add banner/);
  // A function, so that each use looks the dialog up again instead of holding an element from an
  // earlier render.
  const editor = () => within(screen.getByRole("dialog", { name: "New banner · Homepage" }));
  await press("Save banner", editor());
  expect(editor().getByRole("alert").textContent).toBe("Upload an image.");

  await press(/YouTube/, editor());
  const link = editor().getByLabelText("YouTube link");
  await userEvent.type(link, "https://youtu.be/x");
  expect(editor().getByText("That isn’t a YouTube video link.")).toBeDefined();
  await userEvent.clear(link);
  await userEvent.type(link, "https://youtu.be/a1B2c3D4_-e");
  const seconds = editor().getByLabelText("Seconds on screen");
  // Typing adds to what a field already holds, so it is emptied first.
  await userEvent.clear(seconds);
  await userEvent.type(seconds, "12");
  expect(seconds).toHaveProperty("value", "12");
  // Still the three banners from the setup: neither the refused save nor filling in the form has
  // stored anything.
  expect(all()).toHaveLength(3);

  await press("Save banner", editor());
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  // The new banner goes to the end of the homepage: Summer has the highest order there, 4, so it
  // gets 5.
  expect(all().find(({ fields }) => fields.youtubeId)?.fields).toMatchObject({
    order: 5,
    durationSec: 12,
    active: true,
    kind: "youtube",
  });
});

test("staff see what each page shows, and put its banners in order", async () => {
  // One live banner out of two: Summer is showing and Spring has ended.
  expect(await pages().findByRole("button", { name: "Homepage 1/2" })).toBeDefined();
  expect((await row("Spring")).getByText("Ended")).toBeDefined();
  expect(screen.getByText("1 banner showing now.")).toBeDefined();

  await press("Move up", await row("Summer"));
  // Moving renumbers the page's banners from zero, so the former orders 4 and 0 become 0 and 1.
  await waitFor(() => expect([stored("Summer")?.order, stored("Spring")?.order]).toEqual([0, 1]));
  await pressReady((await row("Summer")).getByRole("button", { name: "Turn off" }));
  // With Summer off and Spring ended, the homepage has no live banner left.
  expect(await screen.findByText(/the page shows its built-in design/)).toBeDefined();

  await press("Show Home & Living subcategories");
  // The subcategory has no banner of its own, although its parent category has one.
  await press("Bedding", pages());
  expect(screen.getByText(/^No banner of its own/)).toBeDefined();
  expect(screen.getByText(/^No banners here yet/)).toBeDefined();

  // The button's name carries the new count: two banners, none live.
  await press("Homepage 0/2", pages());
  await press("Delete banner", await row("Spring"));
  // Deleting takes a second press to confirm, and the document is gone only after that.
  await press("Delete for good", await row("Spring"));
  await waitFor(() => expect(stored("Spring")).toBeNull());
});

test("a correction of the words brings no ended banner back", async () => {
  await press(/^Edit/, await row("Summer"));
  const editor = () => within(screen.getByRole("dialog", { name: "Edit banner · Homepage" }));
  const headline = editor().getByLabelText("Headline (English)");
  await userEvent.type(headline, " sale");
  // Stands in for a colleague who ends the banner while the editor is open with the earlier
  // values.
  set("Summer", { order: 4, endAt: 1, updatedBy: "Sadia" });
  await press("Save banner", editor());
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  // The save must change the headline yet keep the `endAt` that arrived in the meantime. Writing
  // back everything the editor had loaded would make the banner live again.
  expect(stored("Summer")).toMatchObject({ headlineEn: "Summer sale", endAt: 1 });
});
