/*
 * Replays what a page translator does between two React renders: a text node is swapped for a
 * `font` element, then React has to remove that text and later add it again.
 */
import { render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { surviveTranslation } from "./translated-pages";

const Prices = ({ isOpen }: { isOpen: boolean }) => (
  <p>
    {isOpen && "Starts at "}
    {isOpen && <b>৳100</b>}
    <i>per day</i>
  </p>
);

/** Does what the browser's translator does with a text. */
function translate(text: Node, translated: string) {
  const font = document.createElement("font");
  font.textContent = translated;
  text.parentNode?.replaceChild(font, text);
}

test("a translated page goes on changing", () => {
  surviveTranslation();
  const { container, rerender } = render(<Prices isOpen />);
  translate(container.querySelector("p")?.firstChild as Node, "শুরু ");
  // React still holds the detached text. The native `removeChild` would throw here, as the
  // paragraph is no longer its parent.
  rerender(<Prices isOpen={false} />);
  expect(screen.queryByText("৳100")).toBeNull();
  rerender(<Prices isOpen />);
  expect(screen.getByText("৳100")).toBeDefined();
});
