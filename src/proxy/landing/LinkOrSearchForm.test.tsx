/*
 * Types into the form as a visitor would and checks where each text leads. A link changes the
 * address, while anything else stays on the page and opens links to the shops. The router keeps
 * its address in memory, so no browser navigation is involved.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, expect, test } from "vitest";
import { LinkOrSearchForm } from "./LinkOrSearchForm";

const LINK = "https://jp.mercari.com/item/m38412075561";

/**
 * An output element has the role "status", by which the test finds the query part of the address.
 */
const Address = () => <output>{useLocation().search}</output>;

afterEach(cleanup);

test.each([
  ["a link", ` ${LINK} `, `?url=${encodeURIComponent(LINK)}`],
  [
    "one that an app shares with its name",
    `レトロカメラ ${LINK}`,
    `?url=${encodeURIComponent(LINK)}`,
  ],
  ["an address without its beginning", "jp.mercari.com/item/m1", ""],
  ["a beginning without an address", "https://camera", ""],
])("goes on with %s, and looks for anything else", async (_what, text, search) => {
  render(
    <MemoryRouter>
      <LinkOrSearchForm />
      <Address />
    </MemoryRouter>,
  );
  await userEvent.type(screen.getByRole("textbox"), text);
  // An empty expected query marks the texts that stay on the page, so it also decides the button's
  // name and whether the panel appears.
  const name = search ? "Get my quote" : "Find it in Japan";
  await userEvent.click(screen.getByRole("button", { name }));
  expect(screen.getByRole("status").textContent).toBe(search);
  expect(screen.queryByText(`Search “${text}” in Japan:`) === null).toBe(search !== "");
});

test.each([
  ["ফিল্ম ক্যামেরা", "camera"],
  ["Seiko ঘড়ি", "seiko watch"],
  ["শাড়ি", "শাড়ি"],
])("looks for “%s” as “%s” in Japan", async (typed, searched) => {
  render(<LinkOrSearchForm />, { wrapper: MemoryRouter });
  await userEvent.type(screen.getByRole("textbox"), `${typed}{Enter}`);
  const { href } = screen.getByRole<HTMLAnchorElement>("link", { name: /Mercari/ });
  expect(new URL(href).searchParams.get("keyword")).toBe(searched);
});
