import { cleanup, render, screen } from "@testing-library/react";
import type { ReactElement } from "react";
import { MemoryRouter } from "react-router";
import { afterEach, describe, expect, it, vi } from "vitest";
import { addToJapanCart, japanCartLines, removeJapanCartItems } from "../picks/japan-cart";
import { MAIN_SITE_ORIGIN, SELLER_SITE_ORIGIN, SERVICE_HOSTS } from "../platform/settings";
import { MainSiteRedirect, SellerHostRedirect, ServiceHostGuard } from "./host-redirects";
import { receiveCartLines } from "./japan-cart-hand-over";

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
  removeJapanCartItems(japanCartLines().map(({ key }) => key));
});

/** Opens `path` on a host; answers where the browser was sent, if anywhere. */
function open(host: string, path: string, element: ReactElement): string | undefined {
  const replace = vi.fn();
  const { protocol, hostname, port } = new URL(`http://${host}`);
  vi.stubGlobal("location", { protocol, host, hostname, port, replace });
  render(<MemoryRouter initialEntries={[path]}>{element}</MemoryRouter>);
  return replace.mock.lastCall?.[0];
}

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
    expect(japanCartLines()).toEqual([]);

    vi.unstubAllGlobals();
    const { pathname, search, hash } = new URL(sent ?? "");
    history.replaceState(null, "", pathname + search + hash);
    receiveCartLines();
    receiveCartLines();
    expect(japanCartLines()).toMatchObject([teapot, { key, quantity: 1 }]);
    expect(location.search + location.hash).toBe(`?buy=${key}#japan`);
  });

  it("keeps the Japan cart when another service opens", () => {
    addToJapanCart(teapot);
    expect(open("proxy.localhost:5173", "/devivor", guarded)).toBe(`${SERVICE_HOSTS.shop}/devivor`);
    expect(japanCartLines()).toHaveLength(1);
  });

  it.each(["{", "%E0%A4%A", '[1,null,{"url":"javascript:alert(1)"}]', '{"url":"https://a.jp"}'])(
    "takes no lines from a damaged address: %s",
    (part) => {
      history.replaceState(null, "", `/devivor/cart#japan-lines=${part}`);
      receiveCartLines();
      expect(japanCartLines()).toEqual([]);
      expect(location.hash).toBe("");
    },
  );
});

describe("the seller centre", () => {
  const page = <SellerHostRedirect>the page</SellerHostRedirect>;

  it("opens on its own host from the main domain, without the fragment", () => {
    expect(open("zemora.example", "/seller/orders?new=1#a", page)).toBe(
      `${SELLER_SITE_ORIGIN}/seller/orders?new=1`,
    );
    expect(screen.getByText("Opening Zemora Seller Center…")).toBeDefined();
  });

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
