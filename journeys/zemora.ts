import {
  type APIRequestContext,
  type BrowserContext,
  test as base,
  expect,
  type Locator,
  type Page,
} from "@playwright/test";
import { SAMPLE_PASSWORD } from "../backend/sample/people";
import { HOUR_MS } from "../src/lib/time";
import type { Operations } from "../src/operations";
import type { SentValue } from "../src/platform/write-operation";
import { type Site, startSite, startWithCopiedData } from "./site";

/** The address that `npm run emulators` prints: journeys run there if it is set. */
const EMULATORS = process.env.ZEMORA_EMULATORS;

/** For journeys that need something which the emulators lack. */
export const skipOnEmulators = (reason: string) => test.skip(Boolean(EMULATORS), reason);

async function startAfresh(origin: string, isEmpty: boolean): Promise<Site> {
  const answer = await fetch(`${origin}/start-afresh${isEmpty ? "?empty" : ""}`, {
    method: "POST",
  });
  if (!answer.ok) throw new Error(await answer.text());
  return { origin, stop: async () => {} };
}

/**
 * Lets journeys wait, as people would, for buttons that ignore taps where somebody has just pressed.
 */
const waitForRestingButtons = (context: BrowserContext) =>
  context.addInitScript(() => {
    const style = new CSSStyleSheet();
    style.replaceSync("[data-resting=here], [data-resting=here] * { pointer-events: none }");
    document.adoptedStyleSheets = [style];
    // People scroll with a wheel or finger, and then tap something else. Playwright just scrolls, and
    // often presses before the browser has sent the scroll event.
    const tellOfScroll = () => window.dispatchEvent(new Event("wheel"));
    window.addEventListener("scroll", tellOfScroll, true);
    const offsets = new WeakMap<Element, number>();
    const compareOffsets = ({ target }: Event) => {
      for (let box = target as Element | null; box; box = box.parentElement) {
        if (box.scrollTop !== (offsets.get(box) ?? 0)) tellOfScroll();
        offsets.set(box, box.scrollTop);
      }
    };
    window.addEventListener("pointerdown", compareOffsets, true);
  });

/**
 * Each journey has its own site with fresh sample data. `newPerson` opens a second browser, for another
 * person.
 */
export const test = base.extend<{
  site: Site;
  newPerson: () => Promise<Page>;
  /** The time at which the server's clock stands; by default it runs normally. */
  beginsAt: number | null;
  /**
   * A site with "new" data has the auctions that end within minutes. One with none is like a new
   * project.
   */
  sample: "copied" | "new" | "none";
}>({
  beginsAt: [null, { option: true }],
  sample: ["copied", { option: true }],
  site: async ({ beginsAt, sample }, use, testInfo) => {
    if (beginsAt) skipOnEmulators("The emulators' clock can't be set.");
    const isEmpty = sample === "none";
    const start = () => {
      if (EMULATORS) return startAfresh(EMULATORS, isEmpty);
      const isCopied = sample === "copied" && !beginsAt;
      return isCopied
        ? startWithCopiedData(testInfo.outputPath("data"))
        : startSite({ data: "memory", time: beginsAt, isEmpty });
    };
    const site = await start();
    await use(site);
    await site.stop();
  },
  baseURL: async ({ site }, use) => use(site.origin),
  context: async ({ context }, use) => {
    await waitForRestingButtons(context);
    await use(context);
  },
  newPerson: async ({ browser, baseURL }, use) => {
    const contexts: { close: () => Promise<void> }[] = [];
    await use(async () => {
      const context = await browser.newContext({ baseURL });
      await waitForRestingButtons(context);
      contexts.push(context);
      return context.newPage();
    });
    await Promise.all(contexts.map((context) => context.close()));
  },
});

export { expect };

/**
 * Waits until closed panels have left the browser's history, before the journey opens another page.
 * People need longer for that than the browser.
 */
export const panelsLeaveHistory = (page: Page) =>
  page.waitForFunction(() => !history.state?.panels);

/** Signs in on the sign-in page that is open. */
export async function signInHere(page: Page, email: string) {
  await page.getByLabel("Email address").fill(email);
  await page.getByLabel("Password", { exact: true }).fill(SAMPLE_PASSWORD);
  await page.getByRole("button", { name: "Sign In" }).click();
}

/** Registers on the registration page that is open. */
export async function registerHere(page: Page, fullName: string, email: string) {
  await page.getByLabel("Full name").fill(fullName);
  await page.getByLabel("Email address").fill(email);
  await page.getByLabel("Password", { exact: true }).fill(SAMPLE_PASSWORD);
  await page.getByLabel("Confirm password").fill(SAMPLE_PASSWORD);
  await page.getByRole("checkbox", { name: /I agree/ }).check();
  await page.getByRole("button", { name: "Create Account" }).click();
}

/** Opens a session for a sample person. */
async function sessionOf(
  request: APIRequestContext,
  email: string,
): Promise<{ localId: string; idToken: string; refreshToken: string }> {
  const session = await request.post(
    "/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword?key=local",
    { data: { email, password: SAMPLE_PASSWORD, returnSecureToken: true } },
  );
  return session.json();
}

/**
 * Signs in without a page of the site, which would take seconds. The journey opens its first page
 * afterwards.
 */
export async function signIn(page: Page, email: string) {
  const { localId: uid, idToken: accessToken, refreshToken } = await sessionOf(page.request, email);
  const expirationTime = Date.now() + HOUR_MS;
  const stsTokenManager = { accessToken, refreshToken, expirationTime };
  const user = { uid, stsTokenManager, emailVerified: true, isAnonymous: false };
  await page.goto("/icon.svg");
  await page.evaluate((stored) => {
    localStorage.setItem("firebase:authUser:local:[DEFAULT]", stored);
  }, JSON.stringify(user));
}

const tokenOf = async (request: APIRequestContext, email: string): Promise<string> =>
  (await sessionOf(request, email)).idToken;

export const uidOf = async (request: APIRequestContext, email: string): Promise<string> =>
  (await sessionOf(request, email)).localId;

/** Calls an operation as a sample person. */
export async function callAs<Name extends keyof Operations>(
  request: APIRequestContext,
  email: string,
  name: Name,
  payload: Parameters<Operations[Name]>[0],
): Promise<ReturnType<Operations[Name]>> {
  const answer = await request.post(`/demo-zemora/asia-northeast1/${name}`, {
    headers: { Authorization: `Bearer ${await tokenOf(request, email)}` },
    data: { data: payload },
  });
  const { result, error } = await answer.json();
  if (error) throw new Error(error.message);
  return result;
}

/** A payment arrives on Zemora's bKash account. */
export async function pay(request: APIRequestContext, trxId: string, amountBdt: number) {
  const sent = await request.post("/local/payments", {
    data: { channel: "bkash", trxId, amountBdt },
  });
  if (!sent.ok()) throw new Error(await sent.text());
}

/** Changes fields of a record as a sample person. */
export async function changeAs(
  request: APIRequestContext,
  email: string,
  path: string,
  changes: Record<string, string | boolean | Date>,
): Promise<void> {
  const typedValue = (value: string | boolean | Date): SentValue => {
    if (value instanceof Date) return { timestampValue: value.toISOString() };
    return typeof value === "string" ? { stringValue: value } : { booleanValue: value };
  };
  const fields = Object.fromEntries(
    Object.entries(changes).map(([name, value]) => [name, typedValue(value)]),
  );
  const write = { path, kind: "change", fields, mayBeNew: false } as const;
  await callAs(request, email, "write", { writes: [write], seen: [] });
}

/**
 * Waits until `place` shows this text. Returning to a page makes it refresh at once; otherwise it would
 * refresh every 20 seconds.
 */
export async function expectNews(page: Page, place: Locator, text: string) {
  await expect(async () => {
    await page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
    await expect(place).toContainText(text, { timeout: 1_000 });
  }).toPass({ timeout: 60_000 });
}

/** Ticks all boxes of a page, such as those beside a parcel. */
export async function tickAll(page: Page) {
  const boxes = page.getByRole("checkbox");
  await boxes.first().waitFor();
  // A box that has just moved to where somebody pressed ignores taps for a moment.
  for (const box of await boxes.all()) await expect(() => box.check()).toPass();
}
