/*
 * Checks that an expected banner holds its place only during the first load.
 */
import { cleanup, render, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { ManagedBanner } from "./ManagedBanner";

test("the place is kept until a first visit knows that there are no banners", async () => {
  const banner = <ManagedBanner isExpected placements={["svc:shop"]} label="Zem Shop" />;
  const first = render(banner);
  expect(first.container.firstChild).not.toBeNull();
  await waitFor(() => expect(first.container.firstChild).toBeNull());
  // Unmounts the first banner, so the second starts anew and must be empty at once, without
  // waiting.
  cleanup();
  expect(render(banner).container.firstChild).toBeNull();
});
