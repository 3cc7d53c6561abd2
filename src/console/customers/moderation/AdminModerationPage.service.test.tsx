/*
 * Runs the moderation page against the test backend, whose documents are written anew before each
 * test. The tests cover the three tabs in turn, reading both what staff see and what ends up in
 * the stored documents. Sign-in happens once, and the rights come from the staff document, so a
 * test changes them by overwriting it before opening the page. Because data arrives after the
 * first render, the tests wait for a text or button before they look at anything else.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { HOUR_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminModerationPage } from "./AdminModerationPage";

await signInSadia();

/**
 * A time relative to the moment of the call, so the ages hold whenever the tests run: `ago(25)`
 * lies just past the 24-hour mark, `ago(2)` well within it.
 */
const ago = (hours: number) => new Time(Date.now() - hours * HOUR_MS);

/**
 * An open question with the fields both kinds share. `data` is spread last, so it adds the product
 * or listing and could also replace a default.
 */
const asked = (question: string, hours: number, data: Plain): Plain => ({
  askerId: "mina",
  sellerId: "tanvir",
  answer: "",
  answered: false,
  question,
  createdAt: ago(hours),
  ...data,
});
/**
 * A path and document pair, as `setAll` takes them. The title repeats the order id, so a test can
 * find the review on screen by it.
 */
const review = (orderId: string, rating: number, data: Plain = {}): [string, Plain] => [
  `v4Reviews/${orderId}`,
  { orderId, rating, itemTitle: orderId, comment: "", createdAt: ago(1), ...data },
];
const stored = (path: string) => backend.store.get(path);

beforeEach(() => {
  // Keeps expected error output from cluttering the test results.
  vi.spyOn(console, "error").mockImplementation(() => {});
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    ["v4SellerProducts/kettle", { title: "Kettle", status: "active" }],
    ["v4ProductQuestions/size", asked("How big?", 2, { productId: "kettle" })],
    ["v4AuctionQuestions/age", asked("How old?", 25, { listingId: "a/../gone" })],
    review("Lens", 5),
    review("Lamp", 2, { hidden: true, hiddenReason: "Rude" }),
    ["v4DealAlerts/pen", { uid: "mina", keyword: "pen", maxPriceJpy: 900, sources: ["yahoo"] }],
  ]);
});
afterEach(cleanup);

const open = (tab = "") => openDesk("marketplace", <AdminModerationPage />, `/?tab=${tab}`);
/**
 * Waits for the button to appear and fails if two match, so the name must be unique on the screen
 * at that moment.
 */
const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole("button", { name }));
/**
 * Limits queries to one question's card, since each open card has the same field and button names.
 */
const cardOf = (question: string) =>
  within(screen.getByText(question).closest("section") as HTMLElement);

test("staff answer one question and delete the other", async () => {
  open();
  await screen.findByText("How old?");
  // The question that has waited longest comes first: 25 hours before 2 hours.
  expect(screen.getAllByText(/^How/).map((text) => text.textContent)).toEqual([
    "How old?",
    "How big?",
  ]);
  // Only the 25-hour-old question is beyond a day, so one badge is expected for two cards.
  expect(screen.getAllByText("Waiting over 24h")).toHaveLength(1);
  // The id was written by the person who asked, so it can contain anything.
  expect(cardOf("How old?").getByRole("link").getAttribute("href")).toContain("a%2F..%2Fgone");
  const kettle = cardOf("How big?");
  // The product's title is awaited separately, because names are loaded apart from the questions.
  expect(await kettle.findByRole("link", { name: "Kettle" })).toBeDefined();

  // The spaces around the answer are typed on purpose: the stored text below must be "20 cm"
  // without them.
  await userEvent.type(kettle.getByLabelText("Answer"), " 20 cm ");
  await userEvent.click(kettle.getByRole("button", { name: "Answer" }));
  expect(await screen.findByText("Answered — the customer has been told.")).toBeDefined();
  await waitFor(() => expect(screen.queryByText("How big?")).toBeNull());
  expect(stored("v4ProductQuestions/size")).toMatchObject({ answer: "20 cm", answered: true });
  // The name is unique by now, because the answered question has left the list and one card
  // remains.
  await press("Delete (spam)");
  expect(await screen.findByText("No questions waiting. 🎉")).toBeDefined();
  await press("Answered");
  expect(await screen.findByText("↳ 20 cm")).toBeDefined();
});

test("a review is hidden with a reason, unless staff think better of it", async () => {
  open("reviews");
  // The average of the two reviews, (5 + 2) / 2, with two decimals. The hidden one counts as well.
  expect(await screen.findByText("3.50 ★")).toBeDefined();
  expect(screen.getByText(": Rude")).toBeDefined();
  // `null` is what a browser returns when the prompt is cancelled, so the first press must leave
  // the review untouched.
  const prompt = vi.spyOn(window, "prompt").mockReturnValue(null);
  // Matches one button only: the other review is hidden already and offers "Show" instead.
  await press("Hide");
  expect(stored("v4Reviews/Lens")?.hidden).toBeUndefined();
  prompt.mockReturnValue("Spam");
  await press("Hide");
  expect(await screen.findByText("Hidden from shoppers.")).toBeDefined();
  expect(await screen.findByText(": Spam")).toBeDefined();
  // Permission to manage is not enough for deleting, which also needs `isMaster`.
  expect(screen.queryByRole("button", { name: "Delete review" })).toBeNull();
  // The pattern leaves room for the count that this filter carries after its label.
  await userEvent.click(screen.getByRole("tab", { name: /^On homepage/ }));
  expect(screen.getByText("No reviews here.")).toBeDefined();
});

test("a customer's alert is paused", async () => {
  open("alerts");
  await press("Pause");
  expect(await screen.findByRole("button", { name: "Resume" })).toBeDefined();
  // The alert was stored without an `active` field and still offered "Pause", so a missing value
  // counts as active. Pausing writes an explicit `false`.
  expect(stored("v4DealAlerts/pen")?.active).toBe(false);
  expect(screen.getByText("¥900")).toBeDefined();
});

test("who may only look changes nothing", async () => {
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  // Overwrites the staff document from `beforeEach`; the questions and reviews stay as they were.
  backend.documents.setAll([["adminUsers/sadia", { status: "active", permissions }]]);
  open();
  await screen.findByText("How old?");
  // Waits for the form to go, because the questions can show before the rights have settled.
  await waitFor(() => expect(screen.queryByLabelText("Answer")).toBeNull());
  await userEvent.click(screen.getByRole("tab", { name: "Reviews" }));
  expect(await screen.findByText("Lens")).toBeDefined();
  // Expands the introduction, and a review.
  const buttons = screen.getAllByRole("button").map(({ textContent }) => textContent);
  // Several buttons may share a label, so the set reduces them to the distinct ones. Any
  // moderating button would add another label and fail the test.
  expect([...new Set(buttons)]).toEqual(["More"]);
});
