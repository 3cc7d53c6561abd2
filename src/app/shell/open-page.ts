import { localStore } from "../../lib/browser-storage";
import { scrollRowTo } from "../../lib/scroll-row-to";
import { readPreload, showFirstPaint } from "./first-paint";
import type { Preload } from "./preloads";
import type { PageOpening, PathTree, SiteTable } from "./site-table";

/*
 * Runs inside index.html, before the site's own scripts. It shows the frame of the page at this
 * address, requests its first visible data, and then loads the page's files. It is built
 * separately and must stay as small as possible.
 */

/** Finds the page of the current address, and the variable parts of the path. */
function findPage({ pages, homes }: SiteTable): { page: PageOpening; varying: string[] } {
  const home = homes[location.hostname.split(".")[0] ?? ""] ?? "/";
  const path = location.pathname === "/" ? home : location.pathname;
  const varying: string[] = [];
  let place: PathTree | undefined = pages;
  let below = pages["*"];
  for (const part of path.split("/").filter(Boolean)) {
    const named: PathTree | undefined = place?.[part.toLowerCase()];
    if (!named) varying.push(part);
    place = named ?? place?.[":"];
    below = place?.["*"] ?? below;
  }
  return { page: place?.["/"] ?? below?.["/"] ?? [0, [], []], varying };
}

const withParts = (preload: Preload, parts: string[]): Preload =>
  JSON.parse(JSON.stringify(preload).replace(/\{(\d)\}/g, (_, at) => parts[at] ?? ""));

function drawFrame(html: string): Element {
  const root = document.getElementById("root") as HTMLElement;
  // Without a frame, the HTML file already contains the page.
  if (html) root.innerHTML = `<div class="frame contents">${html}</div>`;
  requestAnimationFrame(() => {
    for (const link of root.querySelectorAll<HTMLElement>("nav > * + [aria-current]")) {
      scrollRowTo(link.parentElement as Element, link);
    }
  });
  const frame = root.firstElementChild;
  if (frame) noteInput(frame, root.dataset);
  return frame ?? root;
}

/** Stores input for `useEarlyInput`. */
function noteInput(frame: Element, notes: DOMStringMap) {
  frame.addEventListener("click", ({ target }) => {
    const button = (target as Element).closest("button");
    notes.pressed = button?.ariaLabel ?? button?.textContent ?? "";
  });
  for (const event of ["focusin", "input"]) {
    frame.addEventListener(event, ({ target }) => {
      if (target instanceof HTMLInputElement) notes.typed = target.value;
    });
  }
}

const rest = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Browsers don't render pages in the background, so don't wait there. */
const untilDrawn = () =>
  document.hidden || new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** Waits a few frames, until the content is really on the screen. */
async function untilSeen(frames = 3) {
  for (let drawn = 0; drawn < frames; drawn++) await untilDrawn();
}

/**
 * The maximum time for which scripts wait, so that the first visible content gets the whole
 * connection.
 */
const FIRST_PAINT_MS = 700;

function preloadModule(file: string) {
  const link = document.createElement("link");
  link.rel = "modulepreload";
  link.href = `/${file}`;
  document.head.append(link);
}

/**
 * Replaces texts with copies after the fonts have loaded. Browsers measure the largest text when
 * it first appears, in a fallback font. The site's font is slightly wider, so without this the
 * page's own text would count as the largest, and only after the scripts have run.
 */
function countTexts() {
  for (const text of document.querySelectorAll(".frame main :is(h1,p,li)")) {
    const isInUse = text.querySelector("img,button,input") || text.contains(document.activeElement);
    if (!isInUse) text.replaceWith(text.cloneNode(true));
  }
}

let firstPaint: Promise<unknown>;

let haveStyles = () => {};
const styled = new Promise<void>((resolve) => {
  haveStyles = resolve;
});

export function openPage(site: SiteTable): void {
  const { page, varying } = findPage(site);
  const [frame, files, preloads] = page;
  const asked = preloads.map((at) => {
    const preload = withParts(site.preloads[at] as Preload, varying);
    // After a failure the page loads the data itself.
    return { preload, answer: readPreload(preload).catch(() => []) };
  });

  const isBengali = localStore.get(site.languageKey) === "bn";
  if (isBengali) document.documentElement.lang = "bn";
  const pieces = site.frames[frame + Number(isBengali)] ?? [];
  const html = pieces.map((piece) => site.pieces[piece]).join("");
  const shown = drawFrame(location.hostname.startsWith("seller.") ? site.sellerFrame : html);
  // A department is hidden until its banner is known, but not for long.
  const department = shown.querySelector("[hidden]>[data-early=banner]")?.closest("main");
  Promise.race([asked[0]?.answer, rest(2 * FIRST_PAINT_MS)]).then(() =>
    department?.removeAttribute("style"),
  );
  const showFirst = async () => {
    for (const { preload, answer } of asked) {
      if (
        preload.picture &&
        (await showFirstPaint(shown, site.pictures[preload.picture], preload, answer))
      )
        return;
    }
  };
  const picture = Promise.race([showFirst(), rest(FIRST_PAINT_MS)]);
  // The list would delay the picture above it, and replaces that of a best seller. Browsers only
  // count a picture that stays for some frames.
  const pictureSeen = picture.then(() => untilSeen(6));
  const list = asked.find(({ preload }) => !preload.body);
  const products =
    list &&
    import(/* @vite-ignore */ `/${site.products}`).then((script) =>
      script.drawProducts(shown, list, Promise.all([styled, pictureSeen])),
    );
  // Fonts start loading at the first paint.
  const texts = Promise.resolve(untilDrawn())
    .then(() => document.fonts?.ready)
    .then(countTexts);
  firstPaint = Promise.race([
    Promise.allSettled([picture, products, texts]),
    rest(FIRST_PAINT_MS),
  ]).then(() => untilSeen());
  firstPaint.then(() => {
    for (const file of isBengali ? [...site.start, ...site.names] : site.start) preloadModule(file);
    for (const file of files) preloadModule(site.files[file] as string);
  });
}

/**
 * Called when the style sheet has loaded. It starts the site step by step, and only after the first
 * content is visible, because that keeps a slow phone busy for a while.
 */
export async function startSite(modules: string[]): Promise<void> {
  haveStyles();
  await firstPaint;
  for (const module of modules) {
    await import(/* @vite-ignore */ `/${module}`);
    await rest(0);
  }
}
