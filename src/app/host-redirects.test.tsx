/*
 * Checks where each host sends the paths it doesn't serve, and what travels along in the address.
 * `open` renders a guard on a stubbed host and returns the address it redirects to. `arrive` then
 * plays the receiving side: it puts that address into the real location and runs
 * `receiveHostTransfer`. The two sides share one localStorage here, unlike real hosts, so tests
 * clear or overwrite it in between where that matters.
 */
import { cleanup, render, screen } from "@testing-library/react";
import type { ReactElement } from "react";
import { type InitialEntry, MemoryRouter } from "react-router";
import { afterEach, describe, expect, it, vi } from "vitest";
import { readStoredChat, storeChat } from "../chat/support/stored-chat";
import { addToJapanCart, japanCartLines, removeJapanCartItems } from "../picks/japan-cart";
import { MAIN_SITE_ORIGIN, SELLER_SITE_ORIGIN, SERVICE_HOSTS } from "../platform/settings";
import { MainSiteRedirect, SellerHostRedirect, ServiceHostGuard } from "./host-redirects";
import { receiveHostTransfer } from "./host-transfer";

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
  localStorage.clear();
  removeJapanCartItems(japanCartLines().map(({ key }) => key));
});

/** Opens `path` on a host. Returns the address to which the browser was redirected, if any. */
function open(host: string, path: InitialEntry, element: ReactElement): string | undefined {
  const replace = vi.fn();
  const { protocol, hostname, port } = new URL(`http://${host}`);
  // The port is needed, too: the seller host's redirect on a developer's machine keeps 5173.
  vi.stubGlobal("location", { protocol, host, hostname, port, replace });
  render(<MemoryRouter initialEntries={[path]}>{element}</MemoryRouter>);
  return replace.mock.lastCall?.[0];
}

/**
 * The "&", "#", "%" and Japanese characters would damage the address if the transfer didn't encode
 * them.
 */
const teapot = {
  url: "https://shop.example/1?a=1&b=2#x",
  title: "急須 100%",
  image: "https://shop.example/1.jpg",
  marketplace: "Rakuten",
  category: "home",
  priceJpy: 4800,
  used: false,
  quantity: 2,
  note: "色: 赤",
};

describe("a service's sub-host", () => {
  const guarded = <ServiceHostGuard>the page</ServiceHostGuard>;

  it("serves its own paths", () => {
    expect(open("shop.localhost:5173", "/devivor/products/7", guarded)).toBeUndefined();
    expect(screen.getByText("the page")).toBeDefined();
  });

  it.each([
    ["/picks?page=2#top", `${SERVICE_HOSTS.proxy}/picks?page=2#top`],
    ["/account?tab=1", `${MAIN_SITE_ORIGIN}/account?tab=1`],
  ])("hands %s over", (path, address) => {
    expect(open("shop.localhost:5173", path, guarded)).toBe(address);
    expect(screen.getByText("Opening Zemora…")).toBeDefined();
    expect(screen.getByRole("link", { name: "Continue" }).getAttribute("href")).toBe(address);
  });

  it("takes the Japan cart along to the main site, where its lines arrive once", () => {
    addToJapanCart(teapot);
    const { key } = addToJapanCart({ ...teapot, pickId: "p2", used: true, note: undefined });
    const sent = open("proxy.localhost:5173", `/devivor/cart?buy=${key}#japan`, guarded);
    // The lines now travel in the address, so the sending host no longer keeps them.
    expect(japanCartLines()).toEqual([]);

    vi.unstubAllGlobals();
    const { pathname, search, hash } = new URL(sent ?? "");
    // The page can't change its origin this way, so only the part after the host is taken over.
    history.replaceState(null, "", pathname + search + hash);
    receiveHostTransfer();
    // The second call must find nothing left to take; otherwise the lines could be added again.
    receiveHostTransfer();
    // The used item was added with a quantity of 2 but is expected with 1.
    expect(japanCartLines()).toMatchObject([teapot, { key, quantity: 1 }]);
    // The page's own query and fragment are back, without the transferred data.
    expect(location.search + location.hash).toBe(`?buy=${key}#japan`);
  });

  // Only a move to the main site takes the cart along, so here the address carries nothing and the
  // line stays.
  it("keeps the Japan cart when another service opens", () => {
    addToJapanCart(teapot);
    expect(open("proxy.localhost:5173", "/devivor", guarded)).toBe(`${SERVICE_HOSTS.shop}/devivor`);
    expect(japanCartLines()).toHaveLength(1);
  });

  /** Opens an address with transferred data, with `from` as the referrer. */
  function arrive(address: string | undefined, from: string) {
    vi.unstubAllGlobals();
    vi.spyOn(document, "referrer", "get").mockReturnValue(from);
    const { pathname, search, hash } = new URL(address ?? "");
    history.replaceState(null, "", pathname + search + hash);
    receiveHostTransfer();
    // The data must leave the address once it is read.
    expect(location.hash).toBe("");
    // React Router keeps a location's state under `usr` in the browser's history state.
    return history.state.usr;
  }

  const returnTarget = {
    to: "/devivor/products/7",
    state: { pendingAction: { action: "add to cart", productId: "7", quantity: 2 } },
  };
  const signIn = () =>
    open("shop.localhost:5173", { pathname: "/sign-in", state: { returnTarget } }, guarded);

  it("takes along what was pressed, to be done after signing in", () => {
    expect(arrive(signIn(), `${SERVICE_HOSTS.shop}/`)).toEqual({ returnTarget });
  });

  // No referrer, a foreign one, and one that begins with the shop's origin, which a check of the
  // start alone would accept.
  it.each(["", "https://evil.example/", `${SERVICE_HOSTS.shop}.evil.example/`])(
    "presses nothing for a visitor whom %j sends",
    (from) => {
      expect(arrive(signIn(), from)).toBeUndefined();
    },
  );

  it("takes a guest's chat along, and none that another site sends", () => {
    const chat = { id: "c1", token: "secret" };
    storeChat(chat);
    const address = open("shop.localhost:5173", "/devivor/cart", guarded);
    const none = { id: null, token: null };
    const known = { id: "c2", token: "mine" };
    // A chat is taken over only if it comes from one of the site's hosts and the visitor has none
    // yet: "c2" is not replaced by "c1".
    for (const [before, from, after] of [
      [none, "https://evil.example/", none],
      [none, `${SERVICE_HOSTS.shop}/`, chat],
      [known, `${SERVICE_HOSTS.shop}/`, known],
    ] as const) {
      storeChat(before);
      arrive(address, from);
      expect(readStoredChat()).toEqual(after);
    }
  });

  it("takes along the language and the click on an affiliate's link, unless a later one is known", () => {
    const click = { code: "ABCD", tag: "eid", atMs: Date.now() - 1_000 };
    const stored = () => JSON.parse(localStorage.getItem("zmx_aff") ?? "null");
    localStorage.setItem("zemora_lang", "bn");
    localStorage.setItem("zmx_aff", JSON.stringify(click));
    const address = open("shop.localhost:5173", "/account", guarded);

    localStorage.clear();
    // Unlike the chat and the pressed button, the language and the click arrive even without a
    // referrer.
    arrive(address, "");
    expect(localStorage.getItem("zemora_lang")).toBe("bn");
    expect(stored()).toEqual(click);

    // Its time is a second after the transferred click's, so the transfer must not overwrite it.
    const later = { code: "WXYZ", atMs: Date.now() };
    localStorage.setItem("zmx_aff", JSON.stringify(later));
    arrive(address, "");
    expect(stored()).toEqual(later);
  });

  // In order: broken JSON, a broken percent sequence, valid JSON with unusable values, a cart that
  // isn't a list, and a list instead of an object.
  it.each([
    "{",
    "%E0%A4%A",
    '{"japanCart":[1,null,{"url":"javascript:alert(1)"}],"language":"xx","referral":{"code":"a b"}}',
    '{"japanCart":{"url":"https://a.jp"}}',
    "[]",
  ])("takes nothing from a damaged address: %s", (part) => {
    // The referrer is the shop's own host, so it is the content alone that gets refused.
    arrive(`${MAIN_SITE_ORIGIN}/devivor/cart#hand-over=${part}`, `${SERVICE_HOSTS.shop}/`);
    expect(japanCartLines()).toEqual([]);
    expect(localStorage.getItem("zemora_lang")).toBeNull();
    expect(localStorage.getItem("zmx_aff")).toBeNull();
  });
});

describe("the seller centre", () => {
  const page = <SellerHostRedirect>the page</SellerHostRedirect>;

  it("opens on its own host from the main domain, without the fragment", () => {
    expect(open("zemora.example", "/seller/orders?new=1#a", page)).toBe(
      `${SELLER_SITE_ORIGIN}/seller/orders?new=1`,
    );
    expect(screen.getByText("Opening Zemora Seller Center…")).toBeDefined();
  });

  // "localhost" doesn't count as the main domain, so the page needs no seller host during
  // development.
  it("is served in place on a developer's machine", () => {
    expect(open("localhost:5173", "/seller/orders", page)).toBeUndefined();
    expect(screen.getByText("the page")).toBeDefined();
  });

  it("sends what it doesn't know to the main site", () => {
    expect(open("seller.localhost:5173", "/deal-alerts?a=1#b", <MainSiteRedirect />)).toBe(
      "http://localhost:5173/deal-alerts?a=1#b",
    );
  });
});
