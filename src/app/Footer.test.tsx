/*
 * Tests the footer of the main site and of the seller host: where its links lead, how its columns
 * open on a phone, and how its order lookup navigates. `show` renders it in a router next to
 * `Address`, which prints the current location for the tests to read. The globals that a test
 * replaces are restored after it.
 */
import { cleanup, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { SiteFooter } from "../frame/Footer";
import { OPERATOR_DETAILS } from "../platform/operator";
import { rowOf } from "./routes/rows";
import { mainRoutes } from "./routes/tables";

// Loads the lazy module first, so that the tests needn't wait for it.
await import("../frame/MainFooter");

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

const Address = () => {
  const { pathname, search, state } = useLocation();
  // An `output` element has the role "status", by which the lookup test finds it. The state is
  // printed too, as it isn't part of the address.
  return <output>{JSON.stringify([pathname + search, state])}</output>;
};

async function show() {
  render(
    <MemoryRouter>
      <SiteFooter />
      <Address />
    </MemoryRouter>,
  );
  await screen.findByRole("contentinfo");
}

/**
 * Says yes to every media query. The listeners do nothing, because the answer never changes during
 * a test.
 */
const onWideScreen = () =>
  vi.stubGlobal("matchMedia", () => ({
    matches: true,
    addEventListener() {},
    removeEventListener() {},
  }));

test("every link leads to a page of the site or out of it on purpose", async () => {
  // Closed columns don't render their links, so the check of all links needs the wide layout.
  onWideScreen();
  await show();
  const addresses = screen.getAllByRole("link").map((link) => link.getAttribute("href") ?? "");
  const inside = addresses.filter((address) => address.startsWith("/"));
  const pages = inside.map((address) => {
    // The part after "#" is cut off, since routes are matched by path alone.
    const row = rowOf(mainRoutes(null), address.replace(/#.*/, ""));
    return [address, row && "page" in row ? row.page.name : "none"];
  });
  // Comparing the filtered list with an empty one makes a failure name the broken addresses.
  expect(pages.filter(([, page]) => ["none", "NotFound"].includes(page as string))).toEqual([]);
  // Without a minimum, a footer that rendered no links would pass the check above.
  expect(inside.length).toBeGreaterThan(40);
  // Links that leave the site are listed one by one and in order, so a new one fails until it is
  // added here.
  expect(addresses.filter((address) => !address.startsWith("/"))).toEqual([
    expect.stringMatching(/^https:\/\/www\.facebook\.com\//),
    expect.stringMatching(/^https:\/\/www\.instagram\.com\//),
    "https://wa.me/819000000000",
    "mailto:support@zemora.example",
    "tel:+8801700000000",
    "https://wa.me/819000000000",
  ]);
});

test("on a phone each column opens and closes by itself", async () => {
  const user = userEvent.setup();
  await show();
  expect(screen.queryByRole("link", { name: "FAQ" })).toBeNull();
  const help = screen.getByRole("button", { name: "Help" });
  await user.click(help);
  expect(help.getAttribute("aria-expanded")).toBe("true");
  // Follows `aria-controls` to the content, which also proves that the button names the right
  // element.
  const content = document.getElementById(help.getAttribute("aria-controls") as string);
  within(content as HTMLElement).getByRole("link", { name: "FAQ" });
  // "Blog" stands in another column, which must stay closed.
  expect(screen.queryByRole("link", { name: "Blog" })).toBeNull();
  await user.click(help);
  expect(screen.queryByRole("link", { name: "FAQ" })).toBeNull();
});

test("a phone number is looked up without standing in the address", async () => {
  const user = userEvent.setup();
  await show();
  await user.type(screen.getByLabelText("Phone number or order number"), "01700-000000{Enter}");
  // The path has no query: the number travels in the router's state, as typed.
  expect(screen.getByRole("status").textContent).toBe('["/track-order",{"q":"01700-000000"}]');
});

test("names the year and who runs the site", async () => {
  // Only the date is faked. `findByRole` in `show` waits with timers, which would stand still if
  // they were faked too.
  vi.useFakeTimers({ now: new Date("2031-05-01"), toFake: ["Date"] });
  await show();
  vi.useRealTimers();
  expect(screen.getByText(/^© 2031/).textContent).toContain(OPERATOR_DETAILS.tradeName);
});

test("the seller host has a footer of its own, with links to the main site", async () => {
  // A URL object has the host and port that the code reads from `location`. The expected links
  // keep the port and drop only "seller.".
  vi.stubGlobal("location", new URL("http://seller.localhost:5173/"));
  await show();
  expect(screen.getAllByRole("link").map((link) => link.getAttribute("href"))).toEqual([
    "http://localhost:5173/",
    "http://localhost:5173/help-center",
    "http://localhost:5173/seller-terms",
    "http://localhost:5173/prohibited",
    "http://localhost:5173/contact",
  ]);
  expect(screen.queryByText("Checked in Japan")).toBeNull();
});
