/*
 * Drives the reviews page as a signed-in member of staff and checks both the screen and the stored
 * documents. Sign-in happens once, while the documents are set again before each test and the page
 * is unmounted after it. Between presses the tests wait for text or a stored status, since changes
 * reach the page asynchronously.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { ReviewsAdmin } from "./ReviewsAdmin";

await signInSadia();

/**
 * Leaves out the status, so a question built without one tests that it counts as pending. Fields
 * in more override the defaults.
 */
const asked = (questionText: string, more: Plain = {}): Plain => ({
  itemId: "pen",
  askerName: "Mina",
  questionText,
  createdAt: new Time(1),
  ...more,
});

// The review also has no status and is expected to appear as shown, with a Hide button.
beforeEach(() =>
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { reviews: "manage" } }],
    [
      "reviews/r",
      {
        itemId: "pen",
        customerName: "Rafi",
        rating: 4,
        text: "Good",
        orderNumber: "•••A7K",
        photoUrls: ["javascript:alert(1)", "/images/pen.webp"],
        createdAt: new Time(1),
      },
    ],
    ["questions/open", asked("How long?")],
    ["questions/hidden", asked("How heavy?", { status: "hidden" })],
    ["questions/done", asked("How wide?", { status: "hidden", answerText: "Two cm." })],
  ]),
);
afterEach(cleanup);

const press = (name: string, near: HTMLElement) =>
  pressReady(within(near).getByRole("button", { name }));
/**
 * Several cards have buttons with the same name, so a press is limited to the list item around a
 * known text.
 */
const cardOf = (text: string) => screen.getByText(text).closest("li") as HTMLElement;
const statusOf = (path: string) => backend.store.get(path)?.status;

test("a review is hidden and shown again, with links to pictures alone", async () => {
  openDesk("reviews", <ReviewsAdmin />);
  await screen.findByText("Reviews (1)");
  expect(screen.getByRole("img", { name: "4 out of 5 stars" })).toBeDefined();
  // Two photo addresses are stored but one link is expected: the script address must be dropped
  // and the relative one completed.
  expect(screen.getAllByRole("link").map((link) => link.getAttribute("href"))).toEqual([
    `${location.origin}/images/pen.webp`,
  ]);
  await press("Hide", cardOf("Good"));
  await screen.findByText("Hidden");
  await press("Unhide", cardOf("Good"));
  await waitFor(() => expect(statusOf("reviews/r")).toBe("published"));
});

test("a question that is shown again waits for its answer, unless it has one", async () => {
  openDesk("reviews", <ReviewsAdmin />, "/?tab=questions");
  await screen.findByText("Questions (1 pending)");
  // The count starts at 1. "How heavy?" has no answer and raises it to 2, while "How wide?" has
  // one and must not raise it further.
  await press("Unhide", cardOf("How heavy?"));
  await press("Unhide", cardOf("How wide?"));
  await screen.findByText("Questions (2 pending)");
  // The pending count says nothing about the answered question, so its stored status is awaited
  // separately.
  await waitFor(() => expect(statusOf("questions/done")).toBe("answered"));
  const open = within(cardOf("How long?"));
  // Typed with spaces around it to check that the stored answer is trimmed.
  await userEvent.type(open.getByLabelText("Answer"), " 14 cm. ");
  await press("Publish Answer", cardOf("How long?"));
  await screen.findByText("Questions (1 pending)");
  expect(backend.store.get("questions/open")).toMatchObject({
    status: "answered",
    answerText: "14 cm.",
    answeredBy: "Zemora",
  });
});
