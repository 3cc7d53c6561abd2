import { startBuiltSite } from "./built-site.mjs";

const PAGES = ["/devivor", "/devivor/category/home-living", "/zem-search?q=camera"];

/** In seconds: until the first products are there, and until their number is final. */
const LIMITS = [
  { products: 1_000, first: 3, counted: 6 },
  { products: 10_000, first: 4, counted: 10 },
];

/** The hosted platform charges for each document. */
const MOST_DOCUMENTS = 200;

/** Until then, the browser has loaded the whole list. */
const REST_MS = 25_000;

/** Runs in the page. */
function watch() {
  window.documentsRead = 0;
  const { fetch } = window;
  window.fetch = async (...request) => {
    const response = await fetch(...request);
    if (/\/Listen\/|\/v1\//.test(response.url)) countDocuments(response.clone());
    return response;
  };
  async function countDocuments({ body }) {
    const reader = body.pipeThrough(new TextDecoderStream()).getReader();
    for (let read = await reader.read(); !read.done; read = await reader.read()) {
      window.documentsRead += read.value.split(/"documentChange"|"found"|"document":/).length - 1;
    }
  }

  let shown = "";
  const look = () => {
    const list = document.querySelector('section[aria-label="Products"]');
    const count = list?.querySelector("article") && list.querySelector("[role=status]").textContent;
    if (count && count !== shown) {
      if (!shown) performance.mark("first");
      performance.mark("counted");
      shown = count;
    }
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

/**
 * Returns the seconds from the start of the page to its last mark of this name, without the time in
 * which other programs had the processor.
 */
function secondsUntil(trace, name) {
  const start = trace.findLast((event) => event.name === "navigationStart");
  const end = trace.findLast((event) => event.name === name && event.pid === start.pid);
  if (!end) return Number.POSITIVE_INFINITY;
  const lost = trace
    .filter((event) => event.name.endsWith("RunTask") && event.tdur !== undefined)
    .filter(({ pid, tid }) => pid === end.pid && tid === end.tid)
    .filter(({ ts }) => ts >= start.ts && ts < end.ts)
    .reduce((sum, { dur, tdur }) => sum + dur - tdur, 0);
  return (end.ts - start.ts - lost) / 1e6;
}

async function visit(browser, context, url, slowDown) {
  const page = await context.newPage();
  await slowDown(page);
  await page.addInitScript(watch);
  await browser.startTracing(page, {
    categories: ["toplevel", "devtools.timeline", "blink.user_timing"],
  });
  await page.goto(url, { waitUntil: "commit" });
  await page.waitForTimeout(REST_MS);
  const documents = await page.evaluate(() => window.documentsRead);
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString());
  await page.close();
  return {
    first: secondsUntil(traceEvents, "first"),
    counted: secondsUntil(traceEvents, "counted"),
    documents,
  };
}

/**
 * Measures the product lists of a large shop, at the first and the second visit. Returns whether all
 * of them are fast enough.
 */
export async function measureProducts(browser, { phone, slowDown }) {
  let isFast = true;
  for (const { products, ...limits } of LIMITS) {
    const site = await startBuiltSite({ ZEMORA_PRODUCTS: String(products) });
    const most = { ...limits, documents: MOST_DOCUMENTS };
    console.log(
      `With ${products} products more, at most ${limits.first} s until the first ones are there, ${limits.counted} s until they are counted, and ${MOST_DOCUMENTS} documents read:`,
    );
    for (const path of PAGES) {
      const context = await browser.newContext(phone);
      for (const time of ["first", "second"]) {
        const seen = await visit(browser, context, site.origin + path, slowDown);
        const exceeded = Object.keys(most).filter((name) => seen[name] > most[name]);
        const verdict = exceeded.length > 0 ? `  too much: ${exceeded.join(", ")}` : "";
        console.log(
          `  ${seen.first.toFixed(1)} s  ${seen.counted.toFixed(1)} s  ${String(seen.documents).padStart(3)}  ${path}, ${time} visit${verdict}`,
        );
        isFast &&= exceeded.length === 0;
      }
      await context.close();
    }
    site.stop();
  }
  return isFast;
}
