import { useEffect } from "react";

/** The native setter. React doesn't track it, so it treats the change as typed by the visitor. */
const setValue = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")?.set;

/**
 * On a slow phone, people use the page shell before the site has started. This repeats what they
 * typed into the search and the button that they pressed, both of which the shell stores on
 * "root".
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
    if (!pressed) return;
    const [button, another] = [...root.querySelectorAll("button")].filter(
      ({ ariaLabel, textContent }) => (ariaLabel ?? textContent) === pressed,
    );
    // Two products may have the same name. Nobody gets the wrong one into the cart.
    if (!another || !button?.closest("article")) button?.click();
  }, []);
}
