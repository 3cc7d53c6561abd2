/*
 * Taps each button of every page twice, as impatient people do, and tells when the second tap changed
 * a record once more or pressed another button. Uses the last build.
 * For some pages only: `npm run taps -- selling returns`
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { PEOPLE, SAMPLE_PASSWORD } from "../backend/sample/people.ts";
import { CONSOLE_PAGES, CUSTOMER_PAGES, SELLER_PAGES } from "../journeys/pages.ts";
import * as paths from "../src/base/paths.ts";
import { launchChromium } from "./chromium.mjs";
import { needBuild } from "./last-build.mjs";
import { giveUp, root } from "./prepare.mjs";
import { watchTaps } from "./taps-in-page.mjs";
import { openUndoableSite } from "./taps-site.mjs";

/** The tap itself takes up to 100 ms more. */
const GAPS_MS = [100, 300, 600, 900];
const PAGES_AT_ONCE = Number(process.env.TAPS_AT_ONCE) || 4;
const PHONE = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true };

/** How many buttons in a row are tapped to reach one, such as "Edit" and then "Save". */
const MOST_STEPS = 2;

/** Header and footer are the same on many pages, and tried on these. */
const HOMES = [paths.sitePaths.home, paths.sellerPaths.home, paths.consolePaths.home];

/** Lies in the cart for items from Japan. */
const JAPAN_ITEM = {
  key: "pen",
  url: "https://www.amazon.co.jp/dp/B0C7KX2M4T",
  title: "Fountain Pen",
  image: "",
  marketplace: "Amazon",
  category: "stationery",
  priceJpy: 3_000,
  used: false,
  quantity: 1,
  addedAt: 1,
};

/** Ends the session, prints, or is meant to be tapped again and again. */
const SKIPPED = /sign out|^print|^[+−-]$|^(more|fewer|less|increase|decrease)\b/i;

const fixed = (group) => Object.values(group).filter((path) => typeof path === "string");

const PAGES = [
  ...[
    ...CUSTOMER_PAGES,
    ...fixed(paths.shopPaths),
    ...fixed(paths.proxyPaths),
    ...fixed(paths.auctionPaths),
    ...fixed(paths.accountPaths),
    ...fixed(paths.affiliatePaths),
    ...fixed(paths.sitePaths),
  ].map((path) => ({ person: PEOPLE.customer, path })),
  ...[...SELLER_PAGES, ...fixed(paths.sellerPaths), paths.accountPaths.selling].map((path) => ({
    person: PEOPLE.seller,
    path,
  })),
  ...[...CONSOLE_PAGES, ...fixed(paths.consolePaths)].map((path) => ({
    person: PEOPLE.owner,
    path,
  })),
];

const words = process.argv.slice(2);
const known = new Set();
const pages = PAGES.filter(({ person, path }) => {
  const name = `${person.role} ${path}`;
  const isNew = !known.has(name);
  known.add(name);
  return isNew && (words.length === 0 || words.some((word) => name.includes(word)));
});

const isFrame = (key) => key.startsWith("frame ");

const sleep = (ms) => new Promise((resolve) => setTimeout(resolve, ms));

/** What stands in `all` besides the entries of `some`. */
function without(all, some) {
  const rest = [...some];
  return all.filter((entry) => {
    const at = rest.indexOf(entry);
    if (at < 0) return true;
    rest.splice(at, 1);
    return false;
  });
}

/** A phone on which a person is signed in. */
async function openPhone(browser, site, person) {
  const context = await browser.newContext({ ...PHONE, baseURL: site.origin });
  let pressed = [];
  await context.exposeBinding("noteTap", (_source, other) => pressed.push(other));
  await context.addInitScript(watchTaps);
  const page = await context.newPage();
  // A second tap doesn't agree to a second question.
  let hasAgreed = false;
  page.on("dialog", (dialog) => {
    const isAgain = hasAgreed && dialog.type() === "confirm";
    hasAgreed = true;
    return isAgain ? dialog.dismiss() : dialog.accept();
  });
  context.on("page", (other) => other !== page && other.close());
  await page.goto("/sign-in");
  await page.getByLabel("Email address").fill(person.email);
  await page.getByLabel("Password", { exact: true }).fill(SAMPLE_PASSWORD);
  await page.getByRole("button", { name: "Sign In" }).click();
  await page.waitForURL("**/");

  /** Asks again when the tap has opened another page meanwhile. */
  async function ask(question, about) {
    try {
      return await page.evaluate(question, about);
    } catch {
      await page.waitForLoadState();
      return page.evaluate(question, about);
    }
  }

  const stored = await page.evaluate(() => ({ ...localStorage }));
  stored.zemora_japan_cart_v1 = JSON.stringify([JAPAN_ITEM]);

  let opened = { path: "", keys: [] };
  let atFirst = [];
  /** Header, footer and chat may still be loading. */
  const ownKeys = (all) => all.filter((key) => !isFrame(key)).join();
  const keys = () => ask(() => window.taps.keys());
  const isAt = (path) => page.url() === new URL(path, site.origin).href;

  async function loadSite(path) {
    await page.goto(path, { waitUntil: "commit" });
    // Before that, the page is plain HTML without any work behind its buttons.
    await page.waitForFunction(() =>
      Object.keys(document.querySelector("#root > *") ?? {}).some((key) =>
        key.startsWith("__react"),
      ),
    );
  }

  async function openAfresh(path) {
    await ask((entries) => {
      sessionStorage.clear();
      localStorage.clear();
      Object.assign(localStorage, entries);
    }, stored);
    if (opened.path === path) {
      // Who comes from another page finds this one without what was done in it.
      await ask((other) => window.taps.goTo(other), `/${path.split("/")[1]}/no-page`);
      await ask((back) => window.taps.goTo(back), path);
    } else await loadSite(path);
    // On a busy machine the page's own content can take a while.
    for (let tries = 0; tries < 5; tries++) {
      await ask(() => window.taps.rest(500));
      opened = { path, keys: await keys() };
      if (ownKeys(opened.keys)) break;
    }
  }

  /** Open pages follow their records, so most are as before once these are. */
  async function open(path) {
    site.undo();
    if (opened.path === path && isAt(path)) {
      await page.keyboard.press("Escape");
      await ask(() => window.taps.rest());
      if (ownKeys(await keys()) === ownKeys(opened.keys)) return;
    }
    await openAfresh(path);
    if (without(atFirst, opened.keys).length === 0) return;
    // Something that this browser keeps is gone, such as an item in the cart.
    opened.path = "";
    await openAfresh(path);
  }

  /**
   * Taps through `way`, and taps its last button again after `gap`. Without one, it finds out when a
   * second tap would press something.
   */
  async function tap(path, way, gap) {
    await open(path);
    if (way.some(isFrame)) opened.path = "";
    for (const key of way) {
      const isLast = key === way.at(-1);
      const toProbe = isLast && !gap ? GAPS_MS : [];
      const point = await ask((aim) => window.taps.aim(aim), { key, isLast, toProbe });
      if (!point) return null;
      site.watch();
      pressed = [];
      hasAgreed = false;
      await page.touchscreen.tap(point.x, point.y);
      if (isLast && gap) {
        await sleep(gap);
        await page.touchscreen.tap(point.x, point.y);
      }
      await sleep(100);
      await Promise.all([ask(() => window.taps.rest()), site.rest()]);
    }
    return {
      changes: site.changes(),
      others: pressed.slice(1).filter(Boolean),
      pathname: new URL(page.url()).pathname,
      ...(await ask(() => window.taps.result())),
    };
  }

  /** When a second tap would have pressed something, after the tap that was last tried. */
  const openGaps = () => ask((all) => window.taps.openGaps(all), GAPS_MS);

  async function keysOf(path) {
    await openAfresh(path);
    atFirst = opened.keys.filter((key) => !isFrame(key));
    return opened.keys;
  }

  const reload = () => {
    opened.path = "";
  };

  return { tap, openGaps, keysOf, reload, close: () => context.close() };
}

/** Whether the longest part of a text stands in the site's code. Others are names of things. */
function isOwnText(key) {
  const parts = key.replace("frame ", "").match(/\p{L}[\p{L} ]*(?<! )/gu) ?? [""];
  const longest = parts.reduce((one, other) => (other.length > one.length ? other : one));
  return scripts.some((script) => script.includes(longest));
}

/** What a second tap does besides what one tap does. To open or close something is harmless. */
async function effectsOf(phone, path, way, gap, once) {
  const twice = await phone.tap(path, way, gap);
  if (!twice) return [];
  const effects = [
    ...without(twice.changes, once.changes).map((change) => `changed ${change}`),
    ...without(twice.chosen, once.chosen).map((choice) => `chose "${choice}"`),
  ];
  if (effects.length === 0) return [];
  return [...twice.others.map((other) => `pressed "${other}"`), ...effects];
}

/** Taps all buttons of a page, also those that appear after a tap. Tells at once what goes wrong. */
async function tryPage(phone, path) {
  let faults = 0;
  const tried = new Set();
  const ways = (await phone.keysOf(path)).map((key) => [key]);
  for (const way of ways) {
    const key = way.at(-1);
    const label = isOwnText(key) ? key : "a name";
    if (tried.has(label) || SKIPPED.test(key) || (isFrame(key) && !HOMES.includes(path))) continue;
    tried.add(label);
    const once = await phone.tap(path, way);
    if (!once) continue;
    if (way.length < MOST_STEPS && once.pathname === path.split("?")[0]) {
      ways.push(...once.keys.filter((next) => !tried.has(next)).map((next) => [...way, next]));
    }
    if (once.changes.length === 0 && !once.hasChanged) continue;
    for (const gap of await phone.openGaps()) {
      const effects = await effectsOf(phone, path, way, gap, once);
      if (effects.length === 0) continue;
      // The last taps may have left something in the page: try again from the beginning.
      phone.reload();
      const afresh = await phone.tap(path, way);
      phone.reload();
      const sure = afresh ? await effectsOf(phone, path, way, gap, afresh) : effects;
      if (sure.length > 0) {
        faults++;
        console.log(
          `✗ ${path}: ${way.join(" → ")}, again after ${gap / 1_000} s: ${sure.join("; ")}`,
        );
      }
    }
  }
  return { faults, count: tried.size };
}

/** Takes one page after the other, on a site of its own. */
async function work(browser, waiting) {
  const site = await openUndoableSite();
  let phone;
  let owner;
  let faults = 0;
  for (let next = waiting.shift(); next; next = waiting.shift()) {
    if (owner !== next.person) {
      await phone?.close();
      phone = await openPhone(browser, site, next.person);
      owner = next.person;
    }
    const begin = Date.now();
    try {
      const tried = await tryPage(phone, next.path);
      const seconds = Math.round((Date.now() - begin) / 1_000);
      faults += tried.faults;
      console.log(`${next.path} (${next.person.role}): ${tried.count} buttons in ${seconds} s`);
    } catch (error) {
      faults++;
      console.log(`✗ ${next.path} could not be tried: ${error.message.split("\n")[0]}`);
    }
  }
  return faults;
}

if (pages.length === 0) giveUp(`No page has "${words.join('" or "')}" in its address.`);
needBuild();
const assets = join(root, "dist", "assets");
const scripts = readdirSync(assets)
  .filter((name) => name.endsWith(".js"))
  .map((name) => readFileSync(join(assets, name), "utf8"));
const browser = await launchChromium("--blink-settings=imagesEnabled=false");
const waiting = [...pages];
const workers = Array.from({ length: Math.min(PAGES_AT_ONCE, pages.length) }, () =>
  work(browser, waiting),
);
const faults = (await Promise.all(workers)).reduce((sum, count) => sum + count, 0);
await browser.close();
process.exit(faults > 0 ? 1 : 0);
