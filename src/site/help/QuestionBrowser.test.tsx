/*
 * Tests QuestionBrowser in a rendered page with the real FAQ, so the expected counts and texts
 * change when the FAQ does. The helpers tell the buttons apart by their ARIA state: questions
 * carry aria-expanded, categories carry aria-pressed. A test renders with open, acts through press
 * and search, and then reads the result with questions or opened.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { ALL_FAQS, FAQ_CATEGORIES } from "./faq";
import { QuestionBrowser } from "./QuestionBrowser";

// Passed to Vitest by hand, so that it does not depend on global test functions. Without a cleanup
// the list of an earlier test would stay in the document, and getByRole would fail on several
// matches.
afterEach(cleanup);

/**
 * QuestionBrowser calls useLocation and therefore needs a router around it. The address may carry
 * a hash, which is how a test starts from a link to an answer.
 */
const open = (address = "/faq") =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <QuestionBrowser entries={ALL_FAQS} categories={FAQ_CATEGORIES} />
    </MemoryRouter>,
  );

/**
 * Finds closed questions only. Category buttons have no aria-expanded and are left out, and an
 * opened question moves from this list to opened.
 */
const questions = () => screen.queryAllByRole("button", { expanded: false });
/**
 * textContent joins the category, the question and the "+" without spaces, and includes the "+"
 * although it is aria-hidden. That explains expected texts such as "DeliveryWhere is the Dhaka
 * office?+".
 */
const opened = () =>
  screen.queryAllByRole("button", { expanded: true }).map(({ textContent }) => textContent);
const press = (name: RegExp) => fireEvent.click(screen.getByRole("button", { name }));
const search = (value: string) =>
  fireEvent.change(screen.getByRole("searchbox"), { target: { value } });

test("one answer is open at a time, also behind a search that hides it", () => {
  open();
  expect(questions()).toHaveLength(100);
  press(/Where is the Dhaka office/);
  press(/What items are prohibited/);
  // Opening the second question has closed the first, because the browser remembers a single id.
  expect(opened()).toEqual(["CustomsWhat items are prohibited?+"]);
  search("no such words");
  expect(screen.getByText("No questions match your search.")).toBeDefined();
  // Clearing the search brings the list back. The answer is still open, since the search hides
  // items without touching the remembered id.
  search("");
  expect(opened()).toHaveLength(1);
  press(/What items are prohibited/);
  expect(opened()).toEqual([]);
});

test("a search stays within the chosen category, whose count does not change", () => {
  open();
  // The pattern includes the count and is anchored at both ends, because the names of the
  // questions in this category start with the same word.
  press(/^Mercari \(10\)$/);
  expect(questions()).toHaveLength(10);
  search("camera");
  const found = questions().map(({ textContent }) => textContent);
  expect(found).toEqual([expect.stringMatching(/^MercariWhat is worth buying/)]);
  // The button still says 10 although the search leaves one question. Pressing a chosen category
  // again keeps it chosen, so the result stays at one.
  press(/^Mercari \(10\)$/);
  expect(questions()).toHaveLength(1);
  // Returning to "All" keeps the search text, so the same word now finds questions in other
  // categories too.
  press(/^All \(100\)$/);
  expect(questions().length).toBeGreaterThan(1);
});

test("a link to an answer opens it", () => {
  open("/faq#where-is-the-dhaka-office");
  expect(opened()).toEqual(["DeliveryWhere is the Dhaka office?+"]);
});
