/** Some find many orders, some few and the last one nothing. */
const KEYS = ["k", "e", "Backspace", "Backspace", "0", "1", "7", "1", "x"];

const ROUNDS = 4;

const REST_MS = 200;

const PAGES = {
  listKey: {
    path: "/admin/marketplace/all-orders",
    showAll: (page) => page.getByLabel("Date range").selectOption("All time"),
  },
  boardKey: {
    path: "/admin/marketplace/orders",
    showAll: (page) => page.getByRole("tab", { name: /^All orders/ }).click(),
  },
};

/** Answers what tells how much the page's main thread has worked so far, in ms. */
async function watchWork(page) {
  const session = await page.context().newCDPSession(page);
  await session.send("Performance.enable", { timeDomain: "threadTicks" });
  return async () => {
    const { metrics } = await session.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "TaskDuration").value * 1_000;
  };
}

async function slowestKey(page, work, search) {
  const times = KEYS.map(() => Number.POSITIVE_INFINITY);
  // The best of several rounds, since a busy machine works more slowly.
  for (let round = 0; round < ROUNDS; round++) {
    await page.getByRole("searchbox", { name: search }).fill("");
    await page.waitForTimeout(REST_MS);
    for (const [at, key] of KEYS.entries()) {
      const before = await work();
      await page.keyboard.press(key);
      await page.waitForTimeout(REST_MS);
      times[at] = Math.min(times[at], (await work()) - before);
    }
  }
  return Math.max(...times);
}

/** How much work a key is that staff type to find some of `count` orders, on each page that lists them. */
export async function measureSearch(page, count) {
  const work = await watchWork(page);
  const found = {};
  for (const [key, { path, showAll }] of Object.entries(PAGES)) {
    await page.goto(path);
    await showAll(page);
    await page.waitForFunction(
      (least) =>
        [...document.querySelectorAll("button")].some(
          ({ textContent }) => Number(/^Export.*\((\d+)\)/.exec(textContent)?.[1]) >= least,
        ),
      count / 2,
    );
    await page.waitForTimeout(10 * REST_MS);
    found[key] = await slowestKey(page, work, "Search orders");
  }
  return found;
}

/** The same over the inbox's list, and how much work it is to open a long conversation there. */
export async function measureInbox(page) {
  const work = await watchWork(page);
  await page.goto("/admin/inbox");
  const conversations = page.getByRole("list", { name: "Conversations" }).getByRole("button");
  await conversations.first().waitFor();
  await page.waitForTimeout(10 * REST_MS);
  const inboxKey = await slowestKey(page, work, "Search conversations");
  await page.getByRole("searchbox", { name: "Search conversations" }).fill("");

  let conversation = Number.POSITIVE_INFINITY;
  for (let at = 0; at < ROUNDS; at++) {
    await page.waitForTimeout(5 * REST_MS);
    const before = await work();
    await conversations.nth(at).click();
    await page.getByRole("log", { name: "Messages" }).getByRole("listitem").last().waitFor();
    conversation = Math.min(conversation, (await work()) - before);
  }
  return { inboxKey, conversation };
}

/** How much work it is until these words stand on a page. */
export async function measureUntil(page, address, words) {
  const work = await watchWork(page);
  let least = Number.POSITIVE_INFINITY;
  for (let round = 0; round < ROUNDS; round++) {
    await page.goto("about:blank");
    const before = await work();
    await page.goto(address);
    await page.getByText(words, { exact: true }).first().waitFor();
    least = Math.min(least, (await work()) - before);
  }
  return least;
}
