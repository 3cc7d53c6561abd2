/*
 * Measures staff pages with 10,000 orders and 200 long conversations: the browser's work until the
 * newest orders are shown, for each changed order and each typed key, to open a conversation, and until
 * profit and payouts are shown. Also what each page reads. Counts processor time, so a busy machine
 * changes little. Uses the last build.
 */
import { startBuiltSite } from "./built-site.mjs";
import { measurePages } from "./busy-pages.mjs";
import { measureInbox, measureSearch, measureUntil } from "./busy-search.mjs";
import { launchChromium } from "./chromium.mjs";
import { giveUp } from "./prepare.mjs";

const ORDERS = 10_000;
const CHATS = 200;
const CHANGES = 10;

/** In ms of work. People notice when a page doesn't react for 100 ms. */
const LIMITS = {
  drawn: 800,
  longest: 200,
  change: 70,
  listKey: 50,
  boardKey: 50,
  inboxKey: 50,
  conversation: 200,
  ledger: 1_000,
  payouts: 1_000,
};

/**
 * For a whole page, until it rests. It reads what waits and what it shows, not what is finished:
 * each document costs money on the hosted platform.
 */
const PAGE_LIMITS = { documents: 1_000, work: 1_800 };

const OWNER = { email: "owner@zemora.example", password: "zemora" };

const REST_MS = 700;

/** Runs in the page. */
function markFirstOrder() {
  const look = () => {
    const isThere = [...document.querySelectorAll("td a")].some((link) =>
      link.textContent.includes("#"),
    );
    if (isThere) performance.mark("drawn");
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

async function signIn(page) {
  await page.goto("/sign-in");
  await page.getByLabel("Email address").fill(OWNER.email);
  await page.getByLabel("Password", { exact: true }).fill(OWNER.password);
  await page.getByRole("button", { name: "Sign In" }).click();
  await page.waitForURL("**/");
}

/** Calls an operation as the owner. */
async function callAsOwner({ request }, name, data) {
  // The server closes connections that rest, sometimes just when the next request comes.
  const post = async (path, data, headers) =>
    (await request.post(path, { data, headers, maxRetries: 3 })).json();
  const session = "/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword";
  const { idToken } = await post(session, OWNER);
  return post(
    `/demo-zemora/asia-northeast1/${name}`,
    { data },
    { Authorization: `Bearer ${idToken}` },
  );
}

const isTask = ({ name, tdur }) => name.endsWith("RunTask") && tdur > 0;

/** The main thread's tasks between two performance marks, each in ms. */
function tasksBetween(trace, from, to) {
  const [start, end] = [from, to].map((wanted) => trace.findLast(({ name }) => name === wanted));
  return trace
    .filter((event) => isTask(event) && event.pid === end.pid && event.tid === end.tid)
    .filter(({ ts }) => ts >= start.ts && ts <= end.ts)
    .map(({ tdur }) => tdur / 1_000);
}

const sum = (times) => times.reduce((total, time) => total + time, 0);

async function measure(browser, origin) {
  const context = await browser.newContext({
    baseURL: origin,
    viewport: { width: 1280, height: 900 },
  });
  const page = await context.newPage();
  await signIn(page);
  await page.addInitScript(markFirstOrder);
  await browser.startTracing(page, {
    categories: ["toplevel", "devtools.timeline", "blink.user_timing"],
  });
  await page.goto("/admin", { waitUntil: "commit" });
  const unpaid = page.getByRole("row", { name: "Payment required" }).getByRole("link").first();
  const address = new URL(await unpaid.getAttribute("href"), origin);
  // By then all older orders are loaded.
  await page.waitForTimeout(8 * REST_MS);

  await page.evaluate(() => performance.mark("changes"));
  for (let at = 0; at < CHANGES; at++) {
    const payment = { amountBdt: 1, method: "cash", ref: `CASH-${1_000 + at}`, note: "" };
    const order = { orderId: address.searchParams.get("order"), action: "record_payment" };
    const { error } = await callAsOwner(context, "adminOrderAction", { ...order, ...payment });
    if (error) giveUp(`An order could not be changed: ${error.message}`);
    await page.waitForTimeout(REST_MS);
  }
  await page.evaluate(() => performance.mark("changed"));

  const { traceEvents: trace } = JSON.parse((await browser.stopTracing()).toString());
  const loading = tasksBetween(trace, "navigationStart", "changes");
  return {
    drawn: sum(tasksBetween(trace, "navigationStart", "drawn")),
    longest: Math.max(...loading),
    change: sum(tasksBetween(trace, "changes", "changed")) / CHANGES,
    ...(await measureSearch(page, ORDERS)),
    ...(await measureInbox(page)),
    ledger: await measureUntil(page, "/admin/finance/tali-khata", "Gross profit"),
    payouts: await measureUntil(page, "/admin/marketplace/payouts", "Record payout"),
    pages: await measurePages(context),
  };
}

const browser = await launchChromium();
const site = await startBuiltSite({
  ZEMORA_ORDERS: String(ORDERS),
  ZEMORA_CHATS: String(CHATS),
});

const NAMES = {
  drawn: "until the newest orders are drawn",
  longest: "the longest stretch without a pause",
  change: "for each order that changes",
  listKey: "for a key typed over the list of all orders",
  boardKey: "for a key typed over the board",
  inboxKey: "for a key typed over the inbox",
  conversation: "for a conversation with 150 messages",
  ledger: "until the ledger shows this month's profit",
  payouts: "until the payouts desk shows what sellers are owed",
};
const { pages, ...found } = await measure(browser, site.origin);
let isWithin = true;
const report = (isGood, text) => {
  console.log(`${isGood ? "✓" : "✗"} ${text}`);
  isWithin &&= isGood;
};
for (const [key, limit] of Object.entries(LIMITS)) {
  const ms = found[key].toFixed(0);
  report(found[key] <= limit, `${NAMES[key]}: ${ms} ms of work (at most ${limit})`);
}
for (const [name, { documents, work }] of Object.entries(pages)) {
  report(
    documents <= PAGE_LIMITS.documents && work <= PAGE_LIMITS.work,
    `the page "${name}": ${documents} documents (at most ${PAGE_LIMITS.documents}), ${work.toFixed(0)} ms of work (at most ${PAGE_LIMITS.work})`,
  );
}

await browser.close();
site.stop();
process.exit(isWithin ? 0 : 1);
