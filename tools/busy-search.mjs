/** Search texts: many results, few results, none. */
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

/** Returns a function that reads how long the main thread has worked so far, in ms. */
export async function watchWork(page) {
  const session = await page.context().newCDPSession(page);
  await session.send("Performance.enable", { timeDomain: "threadTicks" });
  return async () => {
    const { metrics } = await session.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "TaskDuration").value * 1_000;
  };
}

async function slowestKey(page, work, search) {
  const times = KEYS.map(() => Number.POSITIVE_INFINITY);
  // Take the best of several rounds: a busy machine is slower.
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

/** Measures the work for each key that staff type into an order search. */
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

/** Measures typing in the inbox search, and opening a long conversation. */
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

/** Measures the work until a page shows these words. */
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
