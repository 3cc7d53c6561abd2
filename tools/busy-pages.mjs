import { watchWork } from "./busy-search.mjs";

const PAGES = {
  dashboard: "/admin",
  payments: "/admin/marketplace/orders",
  "all orders": "/admin/marketplace/all-orders",
  "cash on delivery": "/admin/marketplace/cod",
  "to buy": "/admin/marketplace/to-buy",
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
    try {
      const answer = await session.send("Network.streamResourceContent", { requestId });
      add(requestId, answer.bufferedData);
    } catch {
      // It is complete already.
      const { body } = await session.send("Network.getResponseBody", { requestId });
      texts.set(requestId, body);
    }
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
    let now = await work();
    do {
      before = now;
      await page.waitForTimeout(REST_MS);
      now = await work();
    } while (now - before > REST_MS / 20);
    found[name] = { documents: documents(), work: now };
    await page.close();
  }
  return found;
}
