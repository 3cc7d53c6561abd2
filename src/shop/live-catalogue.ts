import { doc, onSnapshot } from "firebase/firestore";
import { useStore } from "../lib/hooks";
import { createStore } from "../lib/store";
import { newestFirst, SECOND_MS } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, listenWithRetry } from "../platform/live";
import { OWN_ORIGIN } from "../platform/settings";
import { CATALOGUE_LIST, CATALOGUE_NEWS, type CatalogueHead } from "./catalogue-address";
import { traitsOf } from "./product-traits";
import { type ShopProduct, toShopProduct } from "./shop-product";

/** On a visitor's first page, everything else loads before the list. */
const FIRST_PAGE_MS = 6 * SECOND_MS;

const rest = (ms = 0) => new Promise((resolve) => setTimeout(resolve, ms));

async function* linesOf(response: Response): AsyncGenerator<string> {
  const reader = response.body?.pipeThrough(new TextDecoderStream()).getReader();
  let line = "";
  for (let read = await reader?.read(); read?.value; read = await reader?.read()) {
    const [end = "", ...next] = read.value.split("\n");
    line += end;
    for (const begun of next) {
      yield line;
      line = begun;
    }
  }
  yield line;
}

/**
 * All products on sale, newest first. The browser loads them as one file, which it may keep for a
 * day, and then only what has changed since. No page may change the list.
 */
export function liveCatalogue() {
  const known = new Map<string, ShopProduct>();
  /** `known` is complete up to this time; empty before the first answer. */
  let knownUntil = "";
  let readers = 0;
  let stop = () => {};
  const unread: LiveList<ShopProduct> = { rows: [], loading: true, failed: false, retry: start };
  const state = createStore(unread);

  async function load(query: string, options?: RequestInit): Promise<void> {
    const response = await fetch(OWN_ORIGIN + CATALOGUE_LIST + query, options);
    if (!response.ok) throw new Error(`The products were answered with ${response.status}.`);
    let head: CatalogueHead | undefined;
    for await (const line of linesOf(response)) {
      if (!head) {
        head = JSON.parse(line) as CatalogueHead;
        for (const id of head.gone) known.delete(id);
        continue;
      }
      for (const row of JSON.parse(line)) {
        const product = toShopProduct(row.id, row);
        known.set(product.id, product);
        // Prepared here, so that the first search isn't slow.
        traitsOf(product);
      }
      // Keeps a phone responsive. Browsers slow this down in the background, where nobody minds.
      if (!document.hidden) await rest();
    }
    knownUntil = known.size === head?.count ? head.time : "";
  }

  /** Updates the list up to the last change. */
  async function catchUp(changedAt: string): Promise<void> {
    if (!knownUntil) {
      await rest(FIRST_PAGE_MS - performance.now());
      if (readers === 0) return;
      await load("", { priority: "low" });
    }
    if (knownUntil && changedAt > knownUntil) {
      await load(`?${new URLSearchParams({ since: knownUntil, until: changedAt })}`);
    }
    if (!knownUntil) {
      // The browser's copy doesn't fit, for example because the local data was deleted.
      known.clear();
      await load("", { cache: "reload" });
    }
    state.set({ ...unread, rows: [...known.values()].sort(newestFirst), loading: false });
  }

  function follow(onError: (error: Error) => void): () => void {
    let work = Promise.resolve();
    const end = onSnapshot(
      doc(db, CATALOGUE_NEWS),
      (news) => {
        // One after the other, because each continues where the last one ended.
        work = work
          .then(() => catchUp(String(news.get("changedAt") ?? "")))
          .catch((error) => {
            end();
            onError(error);
          });
      },
      onError,
    );
    return end;
  }

  function start(): void {
    stop();
    if (state.get().failed) state.set(unread);
    stop = listenWithRetry("[v4 shop] useActiveV4ShopProducts failed:", follow, () => {
      if (state.get().loading) state.set({ ...unread, loading: false, failed: true });
    });
  }

  function subscribe(listener: () => void): () => void {
    const forget = state.subscribe(listener);
    if (readers++ === 0) start();
    return () => {
      forget();
      if (--readers === 0) stop();
    };
  }

  const shared = { get: state.get, subscribe };
  return Object.assign((): LiveList<ShopProduct> => useStore(shared), {
    find: (id: string): ShopProduct | undefined => known.get(id),
  });
}

export const useActiveV4ShopProducts = liveCatalogue();
