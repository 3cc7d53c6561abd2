/*
 * Checks where the keyboard focus lands after rows, boxes and forms leave the page. Each test
 * starts from a fresh list of three rows, or replaces the body with its own markup, then focuses a
 * control, removes elements and reads `document.activeElement`. Some moves happen at once; others
 * wait for a MutationObserver or an animation frame, so those tests wait before they look.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { focusForm, giveFocusBack, keepFocusInRows, rememberFocus } from "./focus";

const rowOf = (name: string) => document.getElementById(name) as HTMLElement;
const buttonOf = (name: string) => rowOf(name).querySelector("button") as HTMLElement;
const focused = () => document.activeElement?.textContent;

/** Waits until a MutationObserver has been called. */
const told = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  const rows = ["a", "b", "c"].map(
    (name) => `<li id="${name}"><i></i><button>${name}</button></li>`,
  );
  document.body.innerHTML = `<main><h1>Orders</h1><ul>${rows.join("")}</ul></main><input>`;
});

// The following rows are tried first, then the earlier ones from the nearest backwards: without
// "c" the order is "b", "a". With no row left, the heading takes over.
test.each([
  ["b", [], "b"],
  ["b", ["b"], "c"],
  ["c", ["c"], "b"],
  ["a", ["a", "b"], "c"],
  ["a", ["a", "b", "c"], "Orders"],
])("the focus of row %s, when %s are gone, goes to %s", (held, gone, next) => {
  buttonOf(held).focus();
  const giveBack = rememberFocus();
  // Without this blur, the case in which no row is gone would pass even if `giveBack` did nothing.
  buttonOf(held).blur();
  for (const name of gone) rowOf(name).remove();
  giveBack();
  expect(focused()).toBe(next);
});

test("whoever has scrolled down to the last row sees the page's heading once it has gone", () => {
  const heading = document.querySelector("h1") as HTMLElement;
  heading.scrollIntoView = vi.fn();
  const leaveAll = (bottom: number) => {
    // A bottom edge of 80 is still on the screen, so nothing scrolls; -400 lies above it, so the
    // heading is scrolled into view.
    heading.getBoundingClientRect = () => ({ bottom }) as DOMRect;
    buttonOf("a").focus();
    const giveBack = rememberFocus();
    const list = document.querySelector("ul") as HTMLElement;
    const rows = [...list.children];
    list.replaceChildren();
    giveBack();
    // The second call needs the button of row "a" again.
    list.replaceChildren(...rows);
  };
  leaveAll(80);
  expect(heading.scrollIntoView).not.toHaveBeenCalled();
  leaveAll(-400);
  expect(heading.scrollIntoView).toHaveBeenCalledOnce();
});

test.each([
  ["what opened it", "<button>Edit</button>", "Edit"],
  ["what stands in its place", "", "New discount"],
])("a form that opens in place takes the focus, and gives it to %s", async (_to, opener, last) => {
  const form = "<form><input><button>Cancel</button></form>";
  document.body.innerHTML = `<section>${opener}${form}<a href="/">More</a></section>`;
  // The child selector keeps the form's own "Cancel" from counting as the opener. In the second
  // case `edit` is null, and the focus goes to the element at the form's old index, 0.
  const [edit, place] = ["section > button", "form"].map((found) => document.querySelector(found));
  if (edit instanceof HTMLElement) edit.focus();
  const close = focusForm(place as HTMLElement);
  expect(document.activeElement).toBe(document.querySelector("input"));
  (place as HTMLElement).outerHTML = edit ? "" : "<p><button>New discount</button></p>";
  close?.();
  await vi.waitFor(() => expect(focused()).toBe(last));
});

test.each([
  ["the record around it", "<article>Order <div><button>Pay</button></div></article>", "Order "],
  ["the page's heading", "<div><button>Pay</button></div>", "Orders"],
])("a box that disappears gives the focus to %s", async (_to, content, next) => {
  document.body.innerHTML = `<main><h1>Orders</h1>${content}</main>`;
  const box = document.querySelector("div") as HTMLElement;
  box.querySelector("button")?.focus();
  // This must come before the removal: it checks that the box holds the focus and looks up the
  // article around it.
  giveFocusBack(box);
  box.remove();
  await vi.waitFor(() => expect(focused()).toBe(next));
});

// Restoring the focus also starts watching the list for a while, which is how the later removal is
// noticed.
test("a row that leaves only after the focus came back passes it on", async () => {
  buttonOf("a").focus();
  rememberFocus()();
  rowOf("a").remove();
  await told();
  expect(focused()).toBe("b");
});

test("whoever goes through a list comes to the same button of the next row", async () => {
  const list = document.querySelector("ul") as HTMLElement;
  for (const row of list.children) {
    // The inner list makes "Photo" sit in a nested `li`. The row must therefore be found among the
    // list's own children, not as the closest `li`.
    row.innerHTML = `<ul><li><button>Photo</button></li></ul><button name="yes">${row.id}</button>`;
  }
  keepFocusInRows(list);
  rowOf("a").querySelector<HTMLElement>("button[name]")?.focus();
  rowOf("a").remove();
  await told();
  expect(focused()).toBe("b");
  // This is the unnamed "Photo" button, so the next row offers its first control instead of one
  // with the same name.
  buttonOf("b").focus();
  rowOf("b").remove();
  await told();
  expect(focused()).toBe("Photo");
});

test("in a list of work the keyboard goes on at the next row, and nothing is taken from a field", async () => {
  const forget = keepFocusInRows(document.querySelector("ul"));
  buttonOf("a").focus();
  rowOf("a").remove();
  await told();
  expect(focused()).toBe("b");

  // Row "b" is still the remembered one, but its removal may not move the focus while the field
  // has it.
  const field = document.querySelector("input") as HTMLElement;
  field.focus();
  rowOf("b").remove();
  await told();
  expect(document.activeElement).toBe(field);
  forget?.();
});
