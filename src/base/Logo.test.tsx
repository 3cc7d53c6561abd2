/*
 * Mounts several logos together to check that they share one intro per page load.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { LogoMark, Wordmark } from "./Logo";

afterEach(cleanup);

const playing = () => document.querySelectorAll(".zm-logo--intro").length;

test("only the first logo of a page load plays the intro, and only while it stays", () => {
  const logos = (
    <>
      <LogoMark title="No intro" />
      <Wordmark intro />
      <LogoMark intro title="Second" />
    </>
  );
  const { rerender } = render(logos);
  expect(playing()).toBe(1);
  expect(screen.getByRole("img", { name: "Zemora" }).classList).toContain("zm-logo--intro");
  // Rerendering keeps each logo's state, so the intro class stays.
  rerender(logos);
  expect(playing()).toBe(1);

  // Unmounting leaves the module's flag set, so the new logos find the intro used.
  cleanup();
  render(logos);
  expect(playing()).toBe(0);
});
