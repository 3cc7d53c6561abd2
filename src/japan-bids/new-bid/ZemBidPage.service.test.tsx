/*
 * Runs the whole bid page against a pretend backend and pretend Japanese auctions, from pasting a
 * link to the stored request. Each test opens the page in a memory router, acts as a visitor or a
 * signed-in customer and checks what appears on the screen. One account is created up front and
 * shared. After each test the page, the session storage, the sign-in and the bid requests are
 * cleared, so that the next one starts without them.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Time } from "../../../backend/platform/values";
import { runningLots } from "../../../backend/pretend-japan/lots/lot";
import { HOUR_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { parseBidRequest } from "../bid-request";
import { ZemBidPage } from "./ZemBidPage";

// Replaces the frame with its bare children, so queries by role or label find only what the page
// itself renders.
vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });

const onYahoo = runningLots(Date.now()).filter(({ series }) => series.source === "yahoo-auctions");
/**
 * The default also applies to an undefined argument, so a missing lot quietly becomes the first
 * Yahoo lot instead of failing here.
 */
const urlOf = (lot = onYahoo[0]) => `https://auctions.yahoo.co.jp/jp/auction/${lot?.id}`;
/**
 * Takes the first two lots with more than two hours left, so that neither ends during the run. The
 * list isn't sorted here; the names fit the order in which the first test pastes them.
 */
const [later, latest] = onYahoo.filter(({ endsAtMs }) => endsAtMs - Date.now() > 2 * HOUR_MS);

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
});
afterEach(async () => {
  // Unmounts first, so no mounted page reacts to the sign-out and the deletions below.
  cleanup();
  // Holds the link kept for after signing in. Left in place, it would load a lot in the next test
  // that opens the page without a link.
  sessionStorage.clear();
  await signOut(auth);
  for (const { id } of backend.store.find({ collection: "v4BidRequests" })) {
    backend.store.write((batch) => batch.delete(`v4BidRequests/${id}`));
  }
});

/**
 * The catch-all route shows "Elsewhere" for any other address, which makes leaving the page
 * visible. The router is returned so that a test can read where it went.
 */
function open(address = "/rudezizuze/japan") {
  const routes = [
    { path: "/rudezizuze/japan", element: <ZemBidPage /> },
    { path: "*", element: "Elsewhere" },
  ];
  const router = createMemoryRouter(routes, { initialEntries: [address] });
  render(<RouterProvider router={router} />);
  return router;
}

/**
 * Pasting a link starts the reading at once, so no test has to press the button. The fake
 * clipboard returns the text for whatever format is asked.
 */
const paste = (text: string) =>
  fireEvent.paste(screen.getByLabelText("Auction link"), {
    clipboardData: { getData: () => text },
  });

/**
 * Waits, since the field appears only after the lot has been read.
 */
const maximum = () => screen.findByLabelText(/^Your max/);

test("the lot pasted last is shown, whichever answer comes first", async () => {
  open();
  paste(urlOf(later));
  // Pasted without waiting for the first answer, so two readings overlap and only the second may
  // show.
  paste(urlOf(latest));
  expect(await screen.findByText(latest?.series.title ?? "")).toBeDefined();
  expect(screen.queryByText(later?.series.title ?? "")).toBeNull();
  // A link that can't be read must also remove the lot shown before, not just add a message.
  paste("https://auctions.yahoo.co.jp/jp/auction/x9999999999");
  expect((await screen.findByRole("alert")).textContent).toContain("couldn’t read this page");
  expect(screen.queryByText(latest?.series.title ?? "")).toBeNull();
});

test("what is sold at a fixed price goes along to the page that buys it", async () => {
  open();
  const link = "https://jp.mercari.com/item/m38412075561";
  paste(link);
  expect((await screen.findByRole("alert")).textContent).toContain("Buy it with Zem Proxy");
  const href = screen.getByRole("link", { name: "Zem Proxy" }).getAttribute("href");
  // The link has to be encoded, or its own slashes and colon would stand bare in the query.
  expect(href).toBe(`/zavovado/request?url=${encodeURIComponent(link)}`);
});

test("a visitor sees the whole price, and finds the lot again after signing in", async () => {
  open(`/rudezizuze/japan?url=${encodeURIComponent(urlOf(later))}`);
  await maximum();
  expect(screen.getByText("Total, at most")).toBeDefined();
  expect(screen.queryByRole("button", { name: /^Ask Zemora/ })).toBeNull();
  // The effect of this prompt stores the link that the second visit below relies on.
  await screen.findByRole("link", { name: "Sign in or create an account" });

  // Unmounts the page but leaves session storage alone, as a trip to the sign-in page would. The
  // second visit has no link in its address, so the lot can only come from storage.
  cleanup();
  open();
  expect(await maximum()).toBeDefined();
  expect(screen.getByLabelText("Auction link")).toHaveProperty("value", urlOf(later));
});

test("a customer is told what is missing, and then asks for the bid", async () => {
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  const router = open(`/rudezizuze/japan?url=${encodeURIComponent(urlOf(later))}`);
  const max = await maximum();
  const send = async () =>
    userEvent.click(await screen.findByRole("button", { name: /^Ask Zemora to bid up to/ }));
  await userEvent.clear(max);
  // A dot before three digits isn't taken as a thousands separator: the page asks for whole yen
  // and shows no total, rather than reading 90 or 90,000.
  await userEvent.type(max, "90.000");
  expect(screen.getByText(/in whole yen/)).toBeDefined();
  expect(screen.queryByText("Total, at most")).toBeNull();
  await userEvent.clear(max);
  // Bengali digits, a comma and empty decimals are accepted; the stored request below has 90000.
  await userEvent.type(max, "৯০,০০০.00");
  // SendBid calls this when contact fields are missing, and a DOM without layout may not have it.
  Element.prototype.scrollIntoView = vi.fn();
  await send();
  expect(screen.getByText("Write your full name.")).toBeDefined();

  await userEvent.type(screen.getByLabelText(/^Full name/), "Mina Rahman");
  await userEvent.type(screen.getByLabelText(/^WhatsApp number/), "01711000001");
  await userEvent.type(screen.getByLabelText(/^Home delivery address/), "House 1, Road 5, Dhaka");
  // With the contact complete, the next obstacle is the agreement, which shows that one problem is
  // named at a time.
  await send();
  expect(screen.getByText("Please tick the box to agree to the deposit rules.")).toBeDefined();
  await userEvent.click(screen.getByRole("checkbox"));
  await send();
  expect(await screen.findByText("Elsewhere")).toBeDefined();
  // After sending, the address ends with the id of the new request.
  const id = router.state.location.pathname.split("/").at(-1) ?? "";
  const stored = parseBidRequest(id, backend.store.get(`v4BidRequests/${id}`));
  expect(stored).toMatchObject({ buyerId: "mina", maxBidJpy: 90_000, lotId: later?.id });
});

test("who has a bid on the lot already is led to it", async () => {
  const earlier = { buyerId: "mina", url: urlOf(latest), maxBidJpy: 70_000, status: "active" };
  // Dated an hour back because the page counts only requests made before it was opened.
  const stored = { ...earlier, depositPaid: true, createdAt: new Time(Date.now() - HOUR_MS) };
  backend.store.write((batch) => batch.set("v4BidRequests/earlier", stored));
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  open(`/rudezizuze/japan?url=${encodeURIComponent(urlOf(latest))}`);
  const link = await screen.findByRole("link", { name: "Open your bid" });
  expect(link.getAttribute("href")).toBe("/rudezizuze/japan/earlier");
  // The customer's own bid takes the place of the fields, so a second request can't be started.
  expect(screen.queryByLabelText(/^Your max/)).toBeNull();
  expect(screen.queryByText(/^Not leading/)).toBeNull();
});

test("who has saved an address doesn't type it again", async () => {
  // This address stays in the store, as the cleanup deletes only bid requests. A test that needs
  // empty contact fields has to come before this one.
  const home = { recipientName: "Mina Rahman", phone: "01711000001", street: "Road 5" };
  backend.store.write((batch) =>
    batch.set("v4Addresses/home", { userId: "mina", district: "Dhaka", ...home }),
  );
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  open(`/rudezizuze/japan?url=${encodeURIComponent(urlOf(later))}`);
  // The street and the district are joined into the single address field.
  expect(await screen.findByDisplayValue("Road 5, Dhaka")).toBeDefined();
  expect(screen.getByLabelText(/^WhatsApp number/)).toHaveProperty("value", "01711000001");
});
