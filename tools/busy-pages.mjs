import { watchWork } from "./busy-search.mjs";

const PAGES = {
  dashboard: "/admin",
  payments: "/admin/marketplace/orders",
  "all orders": "/admin/marketplace/all-orders",
  "cash on delivery": "/admin/marketplace/cod",
  "to buy": "/admin/marketplace/to-buy",
  "proxy requests": "/admin/marketplace/proxy-requests",
  customers: "/admin/marketplace/customers",
  inbox: "/admin/inbox",
  payouts: "/admin/marketplace/payouts",
  ledger: "/admin/finance/tali-khata",
  reports: "/admin/marketplace/reports",
  analytics: "/admin/marketplace/analytics",
  "seller health": "/admin/marketplace/seller-health",
};

/** A page that has received and done nothing for this long has loaded. */
const REST_MS = 1_500;

const DOCUMENT = '"documentChange"';

/** Returns a function that counts the documents that a page has read. */
async function watchDocuments(page) {
  const session = await page.context().newCDPSession(page);
  await session.send("Network.enable");
  const texts = new Map();
  const add = (id, data) =>
    texts.set(id, (texts.get(id) ?? "") + Buffer.from(data, "base64").toString("latin1"));
  session.on("Network.responseReceived", async ({ requestId, response }) => {
    if (!response.url.includes("/Listen/channel")) return;
    texts.set(requestId, "");
    // Fails when the response is complete, or the page closed.
    const streamed = await session
      .send("Network.streamResourceContent", { requestId })
      .catch(() => null);
    const whole =
      streamed ?? (await session.send("Network.getResponseBody", { requestId }).catch(() => null));
    if (streamed) add(requestId, streamed.bufferedData);
    else texts.set(requestId, whole?.body ?? "");
  });
  session.on("Network.dataReceived", ({ requestId, data }) => {
    if (data && texts.has(requestId)) add(requestId, data);
  });
  return () => [...texts.values()].reduce((sum, text) => sum + text.split(DOCUMENT).length - 1, 0);
}

/** The documents that each staff page reads, and its work in ms until it rests. */
export async function measurePages(context) {
  const found = {};
  for (const [name, path] of Object.entries(PAGES)) {
    const page = await context.newPage();
    const work = await watchWork(page);
    const documents = await watchDocuments(page);
    await page.goto(path);
    let before;
    let now = { documents: 0, work: 0 };
    do {
      before = now;
      await page.waitForTimeout(REST_MS);
      now = { documents: documents(), work: await work() };
    } while (
      now.documents === 0 ||
      now.documents > before.documents ||
      now.work > before.work + 50
    );
    found[name] = now;
    await page.close();
  }
  return found;
}
