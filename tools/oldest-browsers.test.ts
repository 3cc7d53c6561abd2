/*
 * Runs a small style sheet through `forOldBrowsers` and compares the whole result, so it also
 * shows that filled layers and rules without `dvh` stay unchanged.
 */
import { expect, it } from "vitest";
import { forOldBrowsers } from "./oldest-browsers.mjs";

it("styles name no empty layer, and every height has one that old browsers know", () => {
  expect(
    forOldBrowsers(
      "@layer base{a{color:red}}@layer components;@layer utilities{.a{max-height:calc(100dvh - 2rem)}.h-dvh{height:100dvh;color:red}.b:hover{width:1px}}",
    ),
  ).toBe(
    "@layer base{a{color:red}}@layer utilities{.a{max-height:calc(100vh - 2rem);max-height:calc(100dvh - 2rem)}.h-dvh{height:100vh;height:100dvh;color:red}.b:hover{width:1px}}",
  );
});
