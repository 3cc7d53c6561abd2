/*
 * Measures first and largest contentful paint on a slow phone, compared with a page of plain HTML. Both
 * grow alike on a busy machine, so only their ratio counts. Then measures product lists with 1,000 and
 * 10,000 products more. Uses the last build.
 * For other pages: `npm run paint -- /faq /devivor/cart`. For the lists alone: `npm run paint -- products`
 */
import { createServer } from "node:http";
import { startBuiltSite } from "./built-site.mjs";
import { launchChromium } from "./chromium.mjs";
import { measureProducts } from "./paint-products.mjs";

const PAGES = [
  "/",
  "/devivor",
  "/devivor/category/home-living",
  "/devivor/products/sample-umbrella",
  "/track-order",
];

/** Multiples of the first paint of plain HTML. `shift` is the cumulative layout shift. */
const LIMITS = { first: 2.5, largest: 14, shift: 0.02 };

const PHONE = { viewport: { width: 390, height: 800 }, isMobile: true, hasTouch: true };
const CONNECTION = {
  offline: false,
  latency: 150,
  downloadThroughput: 1.6e6 / 8,
  uploadThroughput: 0.75e6 / 8,
};
const TIMES_SLOWER = 4;

const RUNS = 3;

/** How long a page needs until nothing changes any more. */
const REST_MS = 6_000;

const PLAIN = `<!doctype html><title>Plain</title><h1>Zem Shop</h1>
<p>${"Ready-stock items from Zemora sellers. ".repeat(20)}</p>`;

async function startPlainPage() {
  const server = createServer((_request, response) => {
    response.setHeader("Content-Type", "text/html; charset=utf-8");
    response.end(PLAIN);
  });
  await new Promise((resolve) => server.listen(0, "127.0.0.1", resolve));
  return { url: `http://localhost:${server.address().port}/`, stop: () => server.close() };
}

/** Runs in the page. */
function watch() {
  const seen = { first: 0, largest: 0, shift: 0 };
  window.paintSeen = seen;
  const follow = (type, note) =>
    new PerformanceObserver((list) => list.getEntries().forEach(note)).observe({
      type,
      buffered: true,
    });
  follow("paint", ({ name, startTime }) => {
    if (name === "first-contentful-paint") seen.first = startTime;
  });
  follow("largest-contentful-paint", ({ startTime }) => {
    seen.largest = startTime;
  });
  follow("layout-shift", ({ hadRecentInput, value }) => {
    if (!hadRecentInput) seen.shift += value;
  });
}

async function slowDown(page) {
  const session = await page.context().newCDPSession(page);
  await session.send("Network.emulateNetworkConditions", CONNECTION);
  await session.send("Emulation.setCPUThrottlingRate", { rate: TIMES_SLOWER });
}

/** Visits a page with an empty cache. */
async function visit(browser, url) {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  await slowDown(page);
  await page.addInitScript(watch);
  await page.goto(url, { timeout: 90_000 });
  await page.waitForTimeout(REST_MS);
  const seen = await page.evaluate(() => window.paintSeen);
  await context.close();
  return seen;
}

const median = (values) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

async function measure(browser, url) {
  const visits = [];
  for (let run = 0; run < RUNS; run++) visits.push(await visit(browser, url));
  const middle = (name) => median(visits.map((seen) => seen[name]));
  return { first: middle("first"), largest: middle("largest"), shift: middle("shift") };
}

async function measurePaint(browser, paths) {
  const site = await startBuiltSite();
  const plainPage = await startPlainPage();
  const plain = await measure(browser, plainPage.url);
  console.log(`Plain HTML is there after ${Math.round(plain.first)} ms.`);
  console.log(
    `At most ${LIMITS.first} × that for the first paint, ${LIMITS.largest} × for the largest:`,
  );
  let isFast = true;
  for (const path of paths) {
    const { first, largest, shift } = await measure(browser, site.origin + path);
    const seen = { first: first / plain.first, largest: largest / plain.first, shift };
    const exceeded = Object.keys(LIMITS).filter((name) => seen[name] > LIMITS[name]);
    const times = `${seen.first.toFixed(1)} × ${seen.largest.toFixed(1).padStart(5)} ×`;
    const verdict = exceeded.length > 0 ? `  too much: ${exceeded.join(", ")}` : "";
    console.log(`  ${times}  shift ${shift.toFixed(3)}  ${path}${verdict}`);
    isFast &&= exceeded.length === 0;
  }
  plainPage.stop();
  site.stop();
  return isFast;
}

const browser = await launchChromium();

const asked = process.argv.slice(2);
const paths = asked.filter((path) => path !== "products");
const results = [];
if (asked.length === 0 || paths.length > 0) {
  results.push(await measurePaint(browser, paths.length > 0 ? paths : PAGES));
}
if (paths.length === 0) results.push(await measureProducts(browser, { phone: PHONE, slowDown }));

await browser.close();
process.exit(results.every(Boolean) ? 0 : 1);
