import { useEffect } from "react";

/** The setter that React doesn't watch, so that it takes the change for the visitor's. */
const setValue = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")?.set;

/**
 * On a slow phone people use the page shell's frame before the site has started. What was typed into
 * its search, and which button was pressed, is noted on "root" and goes on in the page.
 */
export function useEarlyInput(): void {
  useEffect(() => {
    const root = document.getElementById("root");
    if (!root) return;
    const { typed, pressed } = root.dataset;
    delete root.dataset.typed;
    delete root.dataset.pressed;

    const box = root.querySelector<HTMLInputElement>("[role=combobox]");
    if (typed !== undefined && box) {
      setValue?.call(box, typed);
      box.dispatchEvent(new Event("input", { bubbles: true }));
      box.focus();
    }
    const buttons = [...root.querySelectorAll("button")];
    if (pressed) buttons.find(({ textContent }) => textContent === pressed)?.click();
  }, []);
}
