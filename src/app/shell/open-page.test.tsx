/*
 * Runs `openPage` on a small site table and checks what a visitor gets from it: the frame, the
 * first title and picture, and the links that preload files. `open` sets the address before the
 * call, and `shown` and `preloaded` read the result. The network is the mock `answer`; browser
 * storage holds the language and the kept rows and is cleared after each test. Frames appear at
 * once, but pictures and links come later, so those checks poll.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { localStore, readJson, sessionStore } from "../../lib/browser-storage";
import { openPage } from "./open-page";
import type { Preload } from "./preloads";
import type { SiteTable } from "./site-table";

/**
 * A preload with a picture is kept in session storage, one without in local storage. The tests
 * below fill and read the matching store.
 */
const preload = (key: string, picture?: Preload["picture"]): Preload => ({
  key,
  url: "/data",
  body: { document: key },
  ...(picture && { picture, isForOnce: true }),
});

/**
 * `pages` is a tree of path segments, where `:` takes any one segment, `*` takes the rest and `/`
 * ends the path. An end holds the number of a frame, then lists of numbers in `files` and
 * `preloads`. The English frame has that number and the Bengali one the next: `/` has 0, so
 * English joins pieces 0 and 1 to show "Welcome", and Bengali joins pieces 0 and 2. `{0}` in a key
 * or URL stands for the segment that `:` took.
 */
const site = {
  homes: { shop: "/svc/shop" },
  pages: {
    "/": [0, [], []],
    department: { ":": { "/": [2, [], [2, 3]] } },
    goods: { ":": { "/": [2, [0], [0]] }, list: { "/": [0, [1], [1]] } },
    desk: { "*": { "/": [4, [], []] } },
    "*": { "/": [0, [], []] },
  },
  start: ["start.js"],
  names: ["names.js"],
  files: ["product.js", "list.js"],
  preloads: [
    preload("product {0}", "product"),
    preload("list"),
    { ...preload("banners", "banner"), placements: ["cat:toys"] },
    { key: "", url: "/view/{0}", isForOnce: true, picture: "bestSeller" },
  ],
  frames: [[0, 1], [0, 2], [0, 3], [0, 3], [4], [5]],
  pieces: [
    '<main style="visibility:hidden">',
    "Welcome",
    "স্বাগতম",
    '<div hidden><p data-early="banner"></p></div><section data-early="best-sellers"><h1 data-early="title"></h1><i data-early="picture"></i></section>',
    "Work",
    "কাজ",
  ],
  sellerFrame: "",
  pictures: { banner: '<img alt="Banner">', product: '<img alt="">', bestSeller: '<img alt="">' },
  languageKey: "language",
} as unknown as SiteTable;

const answer = vi.fn();

beforeEach(() => {
  document.body.innerHTML = '<div id="root"></div>';
  document.head.innerHTML = "";
  vi.stubGlobal("fetch", answer);
  // Resolves at once, so a picture takes its place without being loaded.
  HTMLImageElement.prototype.decode = async () => {};
  // Clears the recorded calls along with the answers, so that each test counts its requests from
  // zero.
  answer.mockReset();
});
afterEach(() => {
  vi.unstubAllGlobals();
  localStorage.clear();
  sessionStorage.clear();
});

const open = (path: string) => {
  history.replaceState(null, "", path);
  openPage(site);
};
const shown = () => document.getElementById("root")?.textContent;
const preloaded = () =>
  [...document.querySelectorAll("link")].map((link) => link.getAttribute("href"));

it.each([
  ["/", "Welcome"],
  ["/no/such/page", "Welcome"],
])("%s has its frame at once, in the visitor's language", async (path, text) => {
  open(path);
  expect(shown()).toBe(text);
  await expect.poll(preloaded).toEqual(["/start.js"]);
  localStore.set("language", "bn");
  open(path);
  expect(shown()).toBe("স্বাগতম");
  expect(document.documentElement.lang).toBe("bn");
  // The head isn't emptied between the two openings, so the first link is left from the English
  // one. The Bengali one adds the start file again and the file of names.
  await expect.poll(preloaded).toEqual(["/start.js", "/start.js", "/names.js"]);
});

it.each(["/desk", "/desk/orders/7"])("%s has the frame of all that lies there", async (path) => {
  open(path);
  expect(shown()).toBe("Work");
  await expect.poll(preloaded).toEqual(["/start.js"]);
});

it("shows title and photo of the product in the address, then fetches its files", async () => {
  // The typed values of the wire format. The number comes as text and the time as an ISO string;
  // the stored row below has a number and milliseconds instead, and its id is the last part of
  // `name`.
  const fields = {
    title: { stringValue: "Kettle" },
    images: { arrayValue: { values: [{ stringValue: "/kettle.webp" }] } },
    stock: { integerValue: "3" },
    createdAt: { timestampValue: "2027-01-01T00:00:00Z" },
  };
  answer.mockResolvedValue(Response.json([{ found: { name: "a/b/Kettle-1", fields } }]));
  open("/Goods/Kettle-1");
  await expect.poll(shown).toBe("Kettle");
  expect(document.querySelector("img")?.getAttribute("src")).toBe("/kettle.webp");
  // `/Goods/` matches `goods` in the table regardless of case, but the id keeps its capital in the
  // key.
  expect(JSON.parse(answer.mock.calls[0]?.[1].body)).toEqual({ document: "product Kettle-1" });
  expect(readJson(sessionStore, "product Kettle-1")).toEqual([
    {
      id: "Kettle-1",
      title: "Kettle",
      images: ["/kettle.webp"],
      stock: 3,
      createdAt: Date.UTC(2027, 0),
    },
  ]);
  await expect.poll(preloaded).toEqual(["/start.js", "/product.js"]);
});

it.each([
  [true, "Banner", "/toys.webp", "p"],
  [false, "", "/kettle.webp", "section"],
])("shows a department's banner, or else its best seller", async (active, alt, src, place) => {
  // The banners count as kept from the start, so the single answer of the network is for the best
  // sellers. An inactive banner is passed over, which leaves the place to the best seller.
  const banner = { id: "toys", placement: "cat:toys", active, mediaUrl: "/toys.webp" };
  sessionStore.set("banners", JSON.stringify([banner]));
  const bestSellers = [{ title: "Kettle", images: ["/kettle.webp"] }];
  answer.mockResolvedValue(Response.json({ bestSellers }));
  open("/department/toys?utm_source=letter&sort=new");
  const main = document.querySelector("main");
  // Stays hidden until it is known whether there is a banner, since one would move everything
  // below it.
  expect(main?.style.visibility).toBe("hidden");
  await expect.poll(() => document.images).toHaveLength(1);
  await expect.poll(() => main?.style.visibility).toBe("");
  // With a banner, the section of best sellers is removed. Without one, the banner's paragraph is
  // still there but inside a hidden parent, so the filter drops it.
  expect(
    [...document.querySelectorAll("p,section")].filter((part) => !part.closest("[hidden]")),
  ).toMatchObject([{ localName: place }]);
  expect(document.images[0]).toMatchObject({ alt, src: new URL(src, location.href).href });
  // The key keeps `sort`, which changes the list, but not `utm_source`, which doesn't.
  await expect.poll(() => readJson(sessionStore, "/view/toys?sort=new")).toEqual([{ bestSellers }]);
  await expect.poll(preloaded).toEqual(["/start.js"]);
});

it("asks nothing that the last visit has kept, and goes on when nobody answers", async () => {
  // The request fails, yet the files of the page must still be preloaded.
  answer.mockRejectedValue(new TypeError("offline"));
  open("/goods/list");
  await expect.poll(preloaded).toEqual(["/start.js", "/list.js"]);
  expect(answer).toHaveBeenCalledTimes(1);
  // Even an empty list counts as kept, so the second opening sends no request and the count stays
  // at one.
  localStore.set("list", "[]");
  open("/goods/list");
  // Two links from each of the two openings.
  await expect.poll(preloaded).toHaveLength(4);
  expect(answer).toHaveBeenCalledTimes(1);
});

it("draws texts anew once their font has come, but for what is in use or can be pressed", async () => {
  let finishFonts = () => {};
  const ready = new Promise<void>((resolve) => {
    finishFonts = resolve;
  });
  // Replaces the document's fonts with a promise that the test resolves itself, so it can look at
  // the page before and after.
  Object.assign(document, { fonts: { ready } });
  const pieces = ['<main><p>Text</p><p><button>Press</button></p><p><a href="/">Link</a></p>'];
  history.replaceState(null, "", "/");
  openPage({ ...site, pieces, frames: [[0], [0], [0], [0]] });
  const [text, button, link] = document.querySelectorAll("p");
  // Focus puts this paragraph in use. Replacing it would lose the focus, just as replacing a
  // button could lose a press.
  link?.querySelector("a")?.focus();
  await expect.poll(preloaded).toEqual(["/start.js"]);
  expect(text?.isConnected).toBe(true);
  finishFonts();
  // A paragraph that is drawn anew is a new element, so the old one leaves the document while the
  // text of the page stays the same.
  await expect.poll(() => text?.isConnected).toBe(false);
  expect(button?.isConnected).toBe(true);
  expect(document.activeElement?.textContent).toBe("Link");
  expect(shown()).toBe("TextPressLink");
});
