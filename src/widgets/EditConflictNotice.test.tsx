/*
 * Renders `EditConflictNotice` with made-up conflicts and checks the words it shows and the
 * answers it passes to `decide`. `conflict` builds one changed field, and `show` puts the notice
 * into a language context, because its texts depend on the language.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { LanguageContext } from "../base/lang";
import { EditConflictNotice } from "./EditConflictNotice";

// Without this, the second test would also find the first one's rows and buttons.
afterEach(cleanup);

/**
 * "terms.rate" becomes ["terms", "rate"]. Without a value, the field counts as removed and reads
 * "nothing".
 */
const conflict = (path: string, value?: unknown) => ({ path: path.split("."), value });

const show = (
  by: string,
  conflicts: ReturnType<typeof conflict>[],
  decide = vi.fn(),
  lang = "en",
) =>
  render(
    <LanguageContext value={{ lang, setLang: () => {} }}>
      <EditConflictNotice
        form={{ meanwhile: { by, conflicts }, decide }}
        names={{
          title: "Title",
          terms: "Terms",
          "terms.rate": "Rate",
          day: ["Last day", (day) => `until ${day}`],
        }}
      />
    </LanguageContext>,
  );

test("everything that can stand in a record is told in words", () => {
  // "terms.notes" has no name of its own and falls back to that of "terms". Fields such as "isOn"
  // have neither, so their rows show the value alone.
  show("Haruka", [
    conflict("title", "Camera"),
    conflict("terms.rate", 1_250),
    conflict("terms.notes", ""),
    conflict("day", 5),
    conflict("isOn", true),
    conflict("tags", ["VIP", "Risky"]),
    conflict("lines", [{ name: "Pen", qty: 2 }]),
    conflict("gone"),
  ]);
  expect(screen.getByRole("alert").textContent).toContain("Haruka has changed this meanwhile.");
  // The row's first child holds the name and value; the buttons come after it.
  const rows = screen.getAllByRole("listitem").map((row) => row.firstChild?.textContent);
  expect(rows).toEqual([
    "Title: Camera",
    "Rate: 1,250",
    "Terms: nothing",
    "Last day: until 5",
    "yes",
    "VIP, Risky",
    "Pen · 2",
    "nothing",
  ]);
});

test("customers decide in their own language, field by field", async () => {
  const decide = vi.fn();
  const [title, isOn] = [conflict("title", "Camera"), conflict("isOn", false)];
  show("", [title, isOn], decide, "bn");
  expect(screen.getByText(/অন্য জায়গা থেকে বদলানো হয়েছে।/)).toBeDefined();
  expect(screen.getByText("না")).toBeDefined();
  // `decide` is a mock that removes no conflict, so both rows stay. A string must match the whole
  // name, so the second click finds only the button of the nameless "isOn" row.
  await userEvent.click(screen.getByRole("button", { name: "এটি নিন: Title" }));
  await userEvent.click(screen.getByRole("button", { name: "আমারটা রাখুন" }));
  expect(decide.mock.calls).toEqual([
    [title, false],
    [isOn, true],
  ]);
});
