/*
 * Checks that typed questions and answers survive a reload, which is played by unmounting the
 * section and opening it again. `open` renders the section with one waiting question and fresh
 * mocks for asking and answering, so recorded calls belong to a single rendering.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { refuse } from "../../lib/result";
import { SELLER_QUESTION } from "../product-question";
import { QuestionsSection } from "./QuestionsSection";

afterEach(() => {
  cleanup();
  // Without this, text kept there by one test could appear in the next.
  sessionStorage.clear();
});

const waiting = { id: "strap", ...SELLER_QUESTION({ question: "How wide is the strap?" }) };

function open(isSeller = false) {
  const props = {
    id: "questions",
    title: "Questions",
    path: "/watch",
    example: "is it new?",
    thing: { id: "watch", sellerId: "tanvir" },
    userId: "mina",
    isSeller,
    isOpen: true,
    questions: {
      answered: [],
      pending: [waiting],
      loading: false,
      failed: false,
      retry() {},
    },
    ask: vi.fn().mockResolvedValue({ ok: true }),
    answer: vi.fn().mockResolvedValue({ ok: true }),
  };
  return { ...props, ...render(<QuestionsSection {...props} />, { wrapper: MemoryRouter }) };
}

const box = () => screen.getByRole<HTMLTextAreaElement>("textbox");
const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));

test("a question stays through a reload and a refusal, until it is sent", async () => {
  const { unmount } = open();
  await userEvent.type(box(), " it ");
  // Without its spaces the text has two characters, too few to send. The finished " it runs?" has
  // eight.
  expect(screen.getByRole("button", { name: "Send question" })).toHaveProperty("disabled", true);
  await userEvent.type(box(), "runs?");
  unmount();

  const { ask, ...again } = open();
  expect(box().value).toBe(" it runs?");
  // Applies to one call; the next press gets the mock's standing answer, `{ ok: true }`.
  ask.mockResolvedValueOnce(refuse("Please try again."));
  await press("Send question");
  expect(screen.getByText("Please try again.")).toBeDefined();
  await press("Send question");
  expect(screen.getByText(/^Question sent\./)).toBeDefined();
  // Both tries pass the text as typed, with its leading space, so the refusal changed nothing in
  // the box.
  expect(ask.mock.calls.map(([, , text]) => text)).toEqual([" it runs?", " it runs?"]);
  again.unmount();

  // A fresh rendering shows that the kept draft is gone too, not just the text in the old box.
  open();
  expect(box().value).toBe("");
});

test("a seller's answer stays through a reload", async () => {
  const { unmount } = open(true);
  await userEvent.type(box(), "20 mm");
  unmount();
  // The text was typed in the first rendering, so this new mock can receive it only if the draft
  // was restored.
  const { answer } = open(true);
  await press("Publish answer");
  expect(answer).toHaveBeenCalledWith("strap", "20 mm");
});
