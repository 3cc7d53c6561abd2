/*
 * Checks the affiliate programme from both sides, and the page that talks to the browser
 * extension. A member makes a short link and sees a visitor's click counted, while people outside
 * the programme must not download its code before they press "Share". For that, the programme's
 * file names are read from the build manifest as the tests load, so the site has to be built
 * first, and are compared with the files that a page requests.
 */
import { readFileSync } from "node:fs";
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { expect, expectNews, signIn, test } from "./zemora";

const PRODUCT = "/devivor/products/sample-headphones";
const phone = { viewport: { width: 390, height: 800 }, hasTouch: true };

/** The built files that only the affiliate programme uses. */
const PROGRAMME = Object.entries<{ file: string; isDynamicEntry?: boolean }>(
  JSON.parse(readFileSync("dist/.vite/manifest.json", "utf8")),
)
  .filter(([source, { isDynamicEntry }]) => isDynamicEntry && source.startsWith("src/affiliate/"))
  .map(([, { file }]) => file);

/**
 * Returns a list that keeps growing while the page works, so it has to be called before the page
 * is opened. The leading slash is cut off to match the manifest: "/assets/a.js" becomes
 * "assets/a.js".
 */
function followFiles(page: Page): string[] {
  const files: string[] = [];
  page.on("request", (request) => files.push(new URL(request.url()).pathname.slice(1)));
  return files;
}

test.describe("on a phone", () => {
  test.use(phone);

  test("a creator makes a link in seconds, and sees who has opened it", async ({
    page,
    newPerson,
    baseURL,
  }) => {
    await signIn(page, PEOPLE.customer.email);
    await page.goto(PRODUCT);
    const bar = page.getByRole("region", { name: "Zem Affiliate SiteStripe" });
    await bar.getByRole("button", { name: "Get link" }).click();
    await bar.getByRole("button", { name: "tiktok" }).click();
    const field = bar.getByLabel("Short link");
    // Waits for a finished link before the next line reads it, since reading does not wait for a
    // value. The code has six characters, without the digits 0 and 1.
    await expect(field).toHaveValue(/\/r\/[A-Z2-9]{6}$/);
    const link = await field.inputValue();

    const visitor = await newPerson();
    await visitor.goto(link);
    // The short link has to end at the product with the creator's code and the chosen channel. The
    // value after "al=" is left open.
    await expect(visitor).toHaveURL(
      new RegExp(`^${baseURL}${PRODUCT}\\?aff=NUSRAT&tag=tiktok&al=`),
    );
    await expect(visitor.getByRole("heading", { level: 1 })).toContainText("Headphones");

    await bar.getByRole("link", { name: "Earnings" }).click();
    const row = page.getByRole("row").filter({ hasText: link.replace(/^https?:\/\//, "") });
    await expect(row).toContainText("tiktok");
    // The neighbouring labels pin the number down: with 10 clicks, this text would not match.
    await expectNews(page, row, "Clicks1Orders");
  });
});

test("nobody else loads anything of the programme", async ({ page, newPerson }) => {
  const visitor = await newPerson();
  await signIn(page, PEOPLE.seller.email);
  for (const person of [visitor, page]) {
    const files = followFiles(person);
    const own = () => files.filter((file) => PROGRAMME.includes(file));
    await person.goto(PRODUCT);
    const share = person.getByRole("button", { name: "Share", exact: true });
    await expect(share).toBeVisible();
    // By now the page knows that this customer is no affiliate.
    if (person === page) {
      await person.waitForFunction(() => sessionStorage.getItem("zmx_aff_not"));
    }
    // Visiting the product has not fetched any of the programme's files, neither for a stranger
    // nor for a signed-in customer outside it.
    expect(own()).toEqual([]);
    await share.click();
    await expect(person.getByRole("link", { name: "Join Zem Affiliate" })).toBeVisible();
    // This counts just once, without waiting, so the invitation to join has to be visible first.
    expect(own()).toHaveLength(1);
  }
});

test("an extension is found, connected and disconnected", async ({ page }) => {
  await signIn(page, PEOPLE.seller.email);
  // Plays the part of the browser extension.
  await page.addInitScript(() => {
    const answers: Record<string, object> = {
      PING: { type: "READY", version: "1.4" },
      CONNECT: { type: "CONNECTED" },
      DISCONNECT: { type: "DISCONNECTED" },
    };
    // Replies carry another source than requests, so the listener does not answer its own
    // messages. Unknown types find no answer and are ignored.
    window.addEventListener("message", ({ data }) => {
      const answer = data?.source === "zemora-web" && answers[data.type];
      if (answer) window.postMessage({ source: "zemora-ext", ...answer }, location.origin);
    });
  });
  await page.goto("/extension");
  // The version comes from the READY answer above. The init script has to be added before the page
  // opens, since it runs ahead of the page's own scripts.
  await expect(page.getByText("✓ Installed in this browser (v1.4).")).toBeVisible();
  await page.getByRole("link", { name: "Connect account" }).click();
  await page.getByRole("button", { name: "Connect this account" }).click();
  await expect(page.getByText(`The extension now works as ${PEOPLE.seller.email}`)).toBeVisible();
  await page.getByRole("button", { name: "Disconnect instead" }).click();
  await expect(
    page.getByText("Disconnected. The extension no longer uses any account."),
  ).toBeVisible();
});
