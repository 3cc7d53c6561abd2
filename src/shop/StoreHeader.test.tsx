import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { StoreHeader } from "./StoreHeader";

// Without this, headers from earlier cases would stay in the document and could match later
// queries.
afterEach(cleanup);

test.each([
  [" ", "Your store name", "YS"],
  ["  tokyo   beauty house ", "tokyo beauty house", "TB"],
  ["হানা", "হানা", "হ"],
])("without pictures, a store named %j shows its initials", (name, shown, initials) => {
  render(<StoreHeader name={name} tagline=" " location=" " />);
  expect(screen.getByRole("heading", { level: 1, name: shown })).toBeDefined();
  // Two matches: one on the cover, one in the logo circle.
  expect(screen.getAllByText(initials)).toHaveLength(2);
});

// Only the cover is uploading, so the logo button must stay usable.
test("a picture that is on its way can't be chosen again", () => {
  const edit = { onEditCover: () => {}, onEditLogo: () => {} };
  render(<StoreHeader name="Hana" {...edit} busy={{ cover: true, logo: false }} />);
  const isDisabled = (name: string) => screen.getByRole("button", { name }).matches(":disabled");
  expect(isDisabled("Uploading…")).toBe(true);
  expect(isDisabled("Change profile picture")).toBe(false);
});
