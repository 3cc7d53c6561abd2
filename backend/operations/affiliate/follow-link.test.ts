/*
 * Runs the short link service behind a real local server and fetches "/r/" addresses from it. Each
 * test gets its own shop and server, and `open` sends the request with the user agent that decides
 * between a redirect and a preview page.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { serve } from "../../testing/serve";
import { openShop, type TestShop } from "../../testing/shop";
import { createShortLinkService } from "./follow-link";

let shop: TestShop;
let served: Awaited<ReturnType<typeof serve>>;

beforeEach(async () => {
  // The link has no title of its own, so the preview must take its name from the product.
  shop = openShop({
    "affiliates/rafi": { code: "RAFI", status: "approved" },
    "affiliateLinks/K7Q2MX": {
      affiliateUid: "rafi",
      path: "/devivor/products/pot?colour=red",
      tag: "blog",
    },
    "v4SellerProducts/pot": { title: 'Tea pot "Aki"', images: ["/pot.jpg"] },
  });
  served = await serve(createShortLinkService(shop.store));
});
afterEach(() => {
  served.stop();
  shop.close();
});

/**
 * Without "manual", fetch would follow the redirect and hide the 302 and its target.
 */
const open = (id: string, app = "Mozilla/5.0") =>
  fetch(`http://127.0.0.1:${served.port}/r/${id}`, {
    redirect: "manual",
    headers: { "user-agent": app },
  });

// Ids match in small letters and with a slash at the end. The stored path has a query already, so
// the code, tag and link id are added after "colour=red". Unknown and empty ids lead home.
it.each([
  ["K7Q2MX", "/devivor/products/pot?colour=red&aff=RAFI&tag=blog&al=K7Q2MX"],
  ["k7q2mx/", "/devivor/products/pot?colour=red&aff=RAFI&tag=blog&al=K7Q2MX"],
  ["AAAAAA", "/"],
  ["", "/"],
])("redirects /r/%s to %s", async (id, target) => {
  const { status, headers } = await open(id);
  expect([status, headers.get("location")]).toEqual([302, target]);
});

it("sends chat apps the product's name and picture", async () => {
  const page = await (await open("K7Q2MX", "WhatsApp/2.23")).text();
  expect(page).toContain('property="og:title" content="Tea pot &#34;Aki&#34; — Zemora"');
  expect(page).toMatch(/og:image" content="https?:\/\/[^"]+\/pot\.jpg"/);
});
