/*
 * Checks in tables how hosts and paths map to the site's services, and which full addresses
 * result. Hosts are passed in explicitly, so the results don't depend on where the tests run.
 * Expected addresses are built from the settings, so a change of domain needs no change here.
 */
import { describe, expect, it } from "vitest";
import {
  MAIN_SITE_ORIGIN,
  PRODUCT_DOMAIN,
  SELLER_SITE_ORIGIN,
  SERVICE_HOSTS,
} from "../platform/settings";
import {
  canonicalUrl,
  isMainHost,
  isPathOnServiceHost,
  isSellerHost,
  mainSiteUrl,
  sellerHostPath,
  sellerSiteUrl,
  serviceHomeUrl,
  serviceHostUrl,
  serviceOfHost,
  serviceOfPath,
} from "./app-links";

describe("hosts", () => {
  it.each([
    // host, seller centre, main site, service
    [PRODUCT_DOMAIN, false, true, null],
    [`WWW.${PRODUCT_DOMAIN}`, false, true, null],
    [`Seller.${PRODUCT_DOMAIN}`, true, false, null],
    ["seller.localhost", true, false, null],
    [`Shop.${PRODUCT_DOMAIN}`, false, false, "shop"],
    ["proxy.localhost", false, false, "proxy"],
    ["auction.localhost", false, false, "auction"],
    ["shop.other.example", false, false, null],
    [`www.shop.${PRODUCT_DOMAIN}`, false, false, null],
    ["localhost", false, false, null],
    ["", false, false, null],
  ])("%s", (host, seller, main, service) => {
    expect([isSellerHost(host), isMainHost(host), serviceOfHost(host)]).toEqual([
      seller,
      main,
      service,
    ]);
  });
});

describe("paths", () => {
  // Paths lose their query, fragment and trailing "/" before the comparison. That is why
  // "/devivor/category/" without a category no longer matches the prefix for categories. Unlike
  // hosts, paths are case-sensitive, as "/svc/Auction" shows.
  it.each([
    ["/devivor/", "shop"],
    ["/devivor/categories?sort=new", "shop"],
    ["/devivor/category/fashion-apparel", "shop"],
    ["/devivor/category/", null],
    ["/devivor/cart", null],
    ["/picks", "proxy"],
    ["/item/12#photos", "proxy"],
    ["/zavovado/request", null],
    ["/rudezizuze/japan/lot/3", "auction"],
    ["/rudezizuze/ratings/u1", null],
    ["/svc/auction", "auction"],
    ["/svc/Auction", null],
    ["/deal-alerts", null],
    ["/", null],
  ])("%s belongs to %s", (path, service) => {
    expect(serviceOfPath(path)).toBe(service);
  });

  it("serves a service's paths, its home and the search on its own host", () => {
    const onShop = (path: string) => isPathOnServiceHost("shop", path);
    expect(["/", "/zem-search?q=cup", "/devivor/products/1", "/svc/shop"].every(onShop)).toBe(true);
    expect(["/account", "/picks", "/svc/proxy"].some(onShop)).toBe(false);
  });
});

describe("addresses", () => {
  it.each([
    ["/picks?page=2#top", `${SERVICE_HOSTS.proxy}/picks?page=2#top`],
    ["account", `${MAIN_SITE_ORIGIN}/account`],
    ["devivor", `${SERVICE_HOSTS.shop}/devivor`],
  ])("hands %s over to its host", (path, address) => {
    expect(serviceHostUrl(path)).toBe(address);
  });

  // Unlike the handover above, this drops query and fragment. Both names of a service's home
  // shrink to "/" on its host, so they share one address.
  it.each([
    ["/devivor", `${SERVICE_HOSTS.shop}/`],
    ["/svc/shop", `${SERVICE_HOSTS.shop}/`],
    ["/devivor/categories/?sort=new", `${SERVICE_HOSTS.shop}/devivor/categories`],
    ["/about#team", `${MAIN_SITE_ORIGIN}/about`],
    ["/", `${MAIN_SITE_ORIGIN}/`],
  ])("names one address for %s", (path, address) => {
    expect(canonicalUrl(path)).toBe(address);
  });

  it("opens a service's home in place on a developer's machine", () => {
    expect(serviceHomeUrl("auction", PRODUCT_DOMAIN)).toBe(`${SERVICE_HOSTS.auction}/`);
    expect(serviceHomeUrl("auction", "localhost")).toBe("/svc/auction");
  });

  // "proxy.localhost" isn't under the product domain but still leads to the seller centre's own
  // site, because it names a service. Plain "localhost" stays in place, and only its "/" is
  // replaced.
  it.each([
    // "/" on a service's host is that service's home, not the seller centre's.
    ["/", `shop.${PRODUCT_DOMAIN}`, `${SELLER_SITE_ORIGIN}/`],
    ["/", "proxy.localhost", `${SELLER_SITE_ORIGIN}/`],
    ["/seller", PRODUCT_DOMAIN, `${SELLER_SITE_ORIGIN}/seller`],
    ["/", `seller.${PRODUCT_DOMAIN}`, "/"],
    ["/seller", "localhost", "/seller"],
    ["/", "localhost", "/seller-welcome"],
  ])("opens the seller centre's %s from %s", (path, host, address) => {
    expect(sellerSiteUrl(path, host)).toBe(address);
  });

  // The second row keeps the protocol and port of the page and only loses "seller.", so local
  // development stays on the same server.
  it.each([
    [`https://seller.${PRODUCT_DOMAIN}/seller`, `${MAIN_SITE_ORIGIN}/faq?a=1`],
    ["http://Seller.localhost:5173/", "http://localhost:5173/faq?a=1"],
    [`https://${PRODUCT_DOMAIN}/`, "/faq?a=1"],
  ])("leads from %s to the main site", (page, address) => {
    expect(mainSiteUrl("/faq?a=1", new URL(page))).toBe(address);
  });

  it("knows what the seller host calls a path", () => {
    // map also passes an index, so sellerHostPath can be used like this only while it takes a
    // single parameter.
    expect(["/devivor/sell", "/seller-welcome", "/seller/orders"].map(sellerHostPath)).toEqual([
      "/",
      "/",
      "/seller/orders",
    ]);
  });
});
