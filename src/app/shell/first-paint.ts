/*
 * Puts a title and a picture into a page's frame from data that is read ahead of the page.
 * `readPreload` gets the rows from browser storage or the network. `showFirstPaint` waits for such
 * rows, lets the function in `FIRST_PAINTS` that `preload.picture` names choose what to show, and
 * writes it into the elements marked `data-early`. The rows are untyped, so their fields are read
 * through the helpers of `records`.
 */
import { bannersFromCache } from "../../banners/banner-cache";
import { bannerPicture, selectLiveBanners } from "../../banners/hero-banner";
import { localStore, readJson, sessionStore, writeJson } from "../../lib/browser-storage";
import { asList, asNumber, asRecord, asText, asTexts } from "../../lib/records";
import { photoFrom } from "../../platform/photo-hosts";
import { catalogueViewAddress } from "../../shop/catalogue-address";
import { productTitle } from "../../shop/product-texts";
import type { Preload } from "./preloads";
import { plainDocument, type WireDocument } from "./wire-document";

/** Returns the rows stored at the last visit, or loads them. */
export async function readPreload({ key, url, body, isForOnce }: Preload): Promise<unknown[]> {
  const storage = isForOnce ? sessionStore : localStore;
  // A request without a body also depends on the query of the page: `/view/toys` on a page with
  // `?sort=new` becomes `/view/toys?sort=new`.
  const address = body ? url : catalogueViewAddress(url, location.search);
  // With an empty key the address serves as the key, which keeps differently sorted or filtered
  // lists apart.
  const kept = readJson(storage, key || address);
  // An empty array counts as kept too and saves the request.
  if (Array.isArray(kept)) return kept;
  const response = await fetch(address, body && { method: "POST", body: JSON.stringify(body) });
  // A refused request isn't stored, so the next visit asks again. A network failure rejects
  // instead and is left to the caller.
  if (!response.ok) return [];
  const answer = await response.json();
  // A single answer is wrapped in an array, so that callers get rows in both cases.
  const rows = body ? documentsIn(answer) : [answer];
  writeJson(storage, key || address, rows);
  return rows;
}

/**
 * An entry with neither field adds no row: `[{ found: a }, {}]` gives one document.
 */
const documentsIn = (answers: { document?: WireDocument; found?: WireDocument }[]) =>
  answers.flatMap(({ document, found }) => document ?? found ?? []).map(plainDocument);

type FirstPaint = {
  title?: string;
  picture?: string | undefined;
  /** Phones show dots below several banners. */
  hasDots?: boolean;
};

function paintOfProduct(product: unknown): FirstPaint {
  const { title, images } = asRecord(product);
  return { title: productTitle({ title: asText(title) }), picture: asTexts(images)[0] };
}

function paintOfItem(item: unknown, { photos }: Preload): FirstPaint {
  const { name, images } = asRecord(item);
  // Without `photos` there is no picture, but the title can still be shown.
  return { title: asText(name), picture: photos && photoFrom(photos, asTexts(images)[0]) };
}

/** Picks the title and picture that the page shows first. */
const FIRST_PAINTS = {
  banner(rows: unknown[], { placements = [] }: Preload): FirstPaint {
    const isPhone = innerWidth < 768;
    const live = selectLiveBanners(bannersFromCache(rows) ?? [], placements, Date.now());
    const [banner] = live;
    return {
      picture: banner && bannerPicture(banner, isPhone),
      hasDots: isPhone && live.length > 1 && banner?.fit === "whole",
    };
  },
  product: ([product]: unknown[]): FirstPaint => paintOfProduct(product),
  bestSeller: ([view]: unknown[]): FirstPaint =>
    paintOfProduct(asList(asRecord(view).bestSellers)[0]),
  /** The newest available item; nothing when the address filters the list. */
  pick(rows: unknown[], preload: Preload): FirstPaint {
    if (/[?&](q|category|condition)=/.test(location.search)) return {};
    // Filtering makes a new array, so sorting it leaves the order of the stored rows alone.
    const [newest] = rows
      .map(asRecord)
      .filter(({ status }) => status === "available")
      .sort((a, b) => asNumber(b.addedAt) - asNumber(a.addedAt));
    return paintOfItem(newest, preload);
  },
  item: ([item]: unknown[], preload: Preload): FirstPaint => paintOfItem(item, preload),
};

/**
 * Inserts the title and picture into the frame and waits for the picture. Returns whether there
 * is one.
 */
export async function showFirstPaint(
  frame: Element,
  html: string,
  preload: Preload,
  answer: Promise<unknown[]>,
): Promise<boolean> {
  const rows = await answer;
  if (!preload.picture || rows.length === 0) return false;
  const { title, picture, hasDots } = FIRST_PAINTS[preload.picture](rows, preload);
  const place = (name: string) => frame.querySelector<HTMLElement>(`[data-early=${name}]`);
  // Banners have a place of their own; the other kinds share `picture`.
  const [titlePlace, picturePlace] = [
    place("title"),
    place(preload.picture === "banner" ? "banner" : "picture"),
  ];
  // The title appears before the picture has loaded, and also when there is none. As
  // `textContent`, any markup in it stays plain text.
  if (title && titlePlace) titlePlace.textContent = title;
  if (!picture || !picturePlace) return false;
  // The space for the banner opens before its picture has loaded, so the content below doesn't
  // move again when the picture arrives.
  if (preload.picture === "banner") {
    // A department shows its best sellers only without a banner.
    (picturePlace.parentElement as HTMLElement).hidden = false;
    if (hasDots) picturePlace.style.marginBottom = "2.75rem";
    place("best-sellers")?.remove();
  }
  const holder = document.createElement("div");
  holder.innerHTML = html;
  const image = holder.firstChild as HTMLImageElement;
  // Set before `src`, because setting `src` starts the request.
  image.fetchPriority = "high";
  image.src = picture;
  // What is there stays until the picture has loaded, or if it is missing.
  await image.decode().then(
    () => picturePlace.replaceChildren(image),
    () => {},
  );
  // Also true when the picture failed to load, since that error is swallowed above.
  return true;
}
