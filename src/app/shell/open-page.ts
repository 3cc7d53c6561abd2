import { localStore } from "../../lib/browser-storage";
import { showInRow } from "../../lib/show-in-row";
import { readPreload, showFirstPaint } from "./first-paint";
import type { Preload } from "./preloads";
import type { PageOpening, PathTree, SiteTable } from "./site-table";

/*
 * Runs inside index.html, before the site's own scripts: it shows the frame of the page at this
 * address, asks for what people see first, and then for the page's files. Built by itself, it should
 * stay as small as it can.
 */

/** The page of an address, and the parts of it that vary. */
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

const withParts = (read: Preload, parts: string[]): Preload =>
  JSON.parse(JSON.stringify(read).replace(/\{(\d)\}/g, (_, at) => parts[at] ?? ""));

function drawFrame(html: string): Element {
  const root = document.getElementById("root") as HTMLElement;
  // A page that has a file of its own stands there already.
  if (html) root.innerHTML = `<div class="frame contents">${html}</div>`;
  requestAnimationFrame(() => {
    for (const link of root.querySelectorAll<HTMLElement>("nav > * + [aria-current]")) {
      showInRow(link.parentElement as Element, link);
    }
  });
  const frame = root.firstElementChild;
  if (frame) noteInput(frame, root.dataset);
  return frame ?? root;
}

/** For `useEarlyInput`. */
function noteInput(frame: Element, notes: DOMStringMap) {
  frame.addEventListener("click", ({ target }) => {
    notes.pressed = (target as Element).closest("button")?.textContent ?? "";
  });
  for (const event of ["focusin", "input"]) {
    frame.addEventListener(event, ({ target }) => {
      if (target instanceof HTMLInputElement) notes.typed = target.value;
    });
  }
}

const rest = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Browsers don't draw a page in the background. */
const untilDrawn = () =>
  document.hidden || new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** So long do the scripts leave the connection to what is seen first. */
const FIRST_SIGHT_MS = 700;

function preload(file: string) {
  const link = document.createElement("link");
  link.rel = "modulepreload";
  link.href = `/${file}`;
  document.head.append(link);
}

/**
 * A browser measures a text when it is first drawn, with a font of its own. The page's own text, a
 * little wider in the site's font, would count as shown only once the scripts have run.
 */
function countTexts() {
  for (const text of document.querySelectorAll(".frame main :is(h1,p,li)")) {
    const isInUse = text.querySelector("img,button,input") || text.contains(document.activeElement);
    if (!isInUse) text.replaceWith(text.cloneNode(true));
  }
}

let firstSight: Promise<unknown>;

export function openPage(site: SiteTable): void {
  const { page, varying } = findPage(site);
  const [frame, files, reads] = page;
  const asked = reads.map((at) => {
    const read = withParts(site.reads[at] as Preload, varying);
    // Without an answer the page asks again by itself.
    return { read, answer: readPreload(read).catch(() => []) };
  });

  const isBengali = localStore.get(site.languageKey) === "bn";
  if (isBengali) document.documentElement.lang = "bn";
  const pieces = site.frames[frame + Number(isBengali)] ?? [];
  const html = pieces.map((piece) => site.pieces[piece]).join("");
  const shown = drawFrame(location.hostname.startsWith("seller.") ? site.sellerFrame : html);
  const showFirst = async () => {
    for (const { read, answer } of asked) {
      if (read.picture && (await showFirstPaint(shown, site.pictures[read.picture], read, answer)))
        return;
    }
  };
  // Its fonts are asked for once the page is drawn.
  const texts = Promise.resolve(untilDrawn())
    .then(() => document.fonts?.ready)
    .then(countTexts);
  firstSight = Promise.race([Promise.allSettled([showFirst(), texts]), rest(FIRST_SIGHT_MS)])
    // What is drawn in one frame is on the screen by the next.
    .then(untilDrawn)
    .then(untilDrawn)
    .then(untilDrawn);
  firstSight.then(() => {
    for (const file of isBengali ? [...site.start, ...site.names] : site.start) preload(file);
    for (const file of files) preload(site.files[file] as string);
  });
}

/** Runs once the style sheet is there. Starting the site keeps a slow phone busy for a while. */
export function startSite(module: string): void {
  firstSight.then(() => import(/* @vite-ignore */ module));
}
