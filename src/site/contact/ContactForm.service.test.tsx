/*
 * Walks the contact form through a lost answer and then a successful retry, from typed fields to
 * the mail that leaves the backend. The steps share one rendered form and one outbox, so their
 * order matters: the last checks count the mail of both sends together.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { ContactForm } from "./ContactForm";

const field = (name: RegExp) => screen.getByLabelText<HTMLInputElement>(name);
/**
 * Replaces the whole value in one change event instead of typing key by key.
 */
const type = (name: RegExp, value: string) => fireEvent.change(field(name), { target: { value } });
/**
 * Finds the button by its idle text, so it can't be used while the button reads "Sending…".
 */
const send = () => screen.getByRole<HTMLButtonElement>("button", { name: "Send Message" });

test("a message reaches the team, or stays in the form", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  render(<ContactForm />);
  expect(send().disabled).toBe(true);
  type(/Full Name/, "Karim");
  type(/Email/, "karim@example.com");
  type(/Subject/, "Refund Request");
  type(/Message/, "Where is it?\nhttps://example.com/a");

  // Keeps the real function before the spy replaces it; calling globalThis.fetch inside the mock
  // would call the mock again without end.
  const { fetch } = globalThis;
  // The request does reach the backend and just the answer is lost, so the form reports a failure
  // although the message went through.
  const offline = vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    await fetch(...request);
    throw new TypeError("The answer was lost.");
  });
  fireEvent.click(send());
  expect(screen.getByRole("button").textContent).toBe("Sending…");
  expect((await screen.findByRole("alert")).textContent).toMatch(/^Couldn't send.*\+880 1700/);
  expect(field(/Message/).value).toContain("Where is it?");

  // The retry goes through the real fetch with the text that stayed in the fields.
  offline.mockRestore();
  fireEvent.click(send());
  expect((await screen.findByRole("status")).textContent).toContain("Message sent!");
  expect(field(/Message/).value + field(/Full Name/).value).toBe("");
  expect(field(/Subject/).value).toBe("General Inquiry");
  expect(send().disabled).toBe(true);

  // Two sends with the same content must leave one letter: others is empty, so the repeat made no
  // second mail.
  const [letter, ...others] = backend.outbox.list();
  expect(others).toEqual([]);
  expect(letter).toMatchObject({ to: "support@zemora.example", subject: "New message from Karim" });
  expect(letter?.html).toContain("Refund Request");
  expect(letter?.html).not.toContain("Phone");
});
