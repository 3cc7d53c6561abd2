import { lotText } from "../../../src/auction/auction-listing";
import { subcategoryBySlug } from "../../../src/base/category-tree";
import { findByWords } from "../../../src/lib/find-by-words";
import { HOUR_MS, newestFirst, SECOND_MS } from "../../../src/lib/time";
import { isDailyItemVisible, toDailyItem } from "../../../src/picks/daily-item";
import { pickText } from "../../../src/picks/pick-text";
import { openPages, parseBrowseFilters } from "../../../src/shop/browse/browse-filters";
import { type CountsBeside, viewShop } from "../../../src/shop/browse/shop-view";
import {
  CATALOGUE,
  CATALOGUE_LIST,
  CATALOGUE_NEWS,
  CATALOGUE_VIEW,
  type CatalogueHead,
} from "../../../src/shop/catalogue-address";
import { departmentLabel } from "../../../src/shop/category-counts";
import { LISTED_STATUSES, type ShopProduct, toShopProduct } from "../../../src/shop/shop-product";
import { cacheRule } from "../../cache-rules";
import { compress, type Encoding, encodingFor } from "../../compression";
import { type Exchange, type Service, sendJson } from "../../http";
import type { Documents } from "../../platform/documents";
import type { FieldFilter } from "../../platform/query";
import type { StoredDocument } from "../../platform/stored-document";
import { idOf, type Store } from "../../store";
import { findLots } from "../auction/stored-lots";

const PRODUCTS = "v4SellerProducts";

const isTrue = (field: string): FieldFilter => ({ field, op: "==", value: true });

/** The shortest pause between two notices to open pages. */
const NEWS_PAUSE_MS = 5 * SECOND_MS;

/** Pages read the list line by line, so that a phone can respond in between. */
const PRODUCTS_PER_LINE = 50;

/** Only the seller and staff need these. */
const INTERNAL = ["sellerReference", "moderationFlags", "moderationFlagsBn", "rejectionNote"];

/** The values that `toShopProduct` restores, as JSON. */
const RESTORED = new Map(
  Object.entries(toShopProduct("", {})).map(([name, value]) => [name, JSON.stringify(value)]),
);

const packed = (product: ShopProduct): Partial<ShopProduct> =>
  Object.fromEntries(
    Object.entries(product).filter(
      ([name, value]) => !INTERNAL.includes(name) && JSON.stringify(value) !== RESTORED.get(name),
    ),
  );

/** `product` is null when it isn't on sale. */
type Version = { updated: string; product: ShopProduct | null; json: string };

function versionOf(id: string, { fields, updated }: StoredDocument): Version {
  const product = toShopProduct(id, fields);
  return LISTED_STATUSES.includes(product.status)
    ? { updated, product, json: JSON.stringify(packed(product)) }
    : { updated, product: null, json: "" };
}

/** The products on sale, prepared for all visitors. */
class Catalogue {
  private readonly versions = new Map<string, Version>();
  private newest: ShopProduct[] | null = null;
  private readonly documents: Documents;

  constructor(documents: Documents) {
    this.documents = documents;
    for (const document of documents.query({ collection: PRODUCTS })) this.note(document);
  }

  note(document: StoredDocument): void {
    const id = idOf(document.path);
    // Visitors have never seen a draft.
    if (document.fields.status === "draft") return;
    this.versions.set(id, versionOf(id, document));
    this.newest = null;
  }

  /** All products on sale, newest first. */
  products(): ShopProduct[] {
    this.newest ??= [...this.versions.values()]
      .flatMap(({ product }) => product ?? [])
      .sort(newestFirst);
    return this.newest;
  }

  /** What has changed since a time, or everything, as lines of JSON. */
  linesSince(since: string): string {
    const time = this.documents.readTime();
    const changed = [...this.versions].filter(([, { updated }]) => updated > since);
    const rows = changed.flatMap(([, { json }]) => json || []);
    const head: CatalogueHead = {
      time,
      count: this.products().length,
      gone: since ? changed.flatMap(([id, { product }]) => (product ? [] : id)) : [],
    };
    const lines = [JSON.stringify(head)];
    for (let at = 0; at < rows.length; at += PRODUCTS_PER_LINE) {
      lines.push(`[${rows.slice(at, at + PRODUCTS_PER_LINE).join()}]`);
    }
    return lines.join("\n");
  }
}

/** A text that is compressed only once. */
const sendable = (text: string) => ({
  text,
  compressed: {} as Partial<Record<Encoding, Promise<Buffer>>>,
  madeAt: Date.now(),
});

type Sendable = ReturnType<typeof sendable>;

/**
 * Gives visitors the products on sale without a read of each from the database: what a page shows
 * first, the whole list, and what has changed since. Open pages follow one document, which says when
 * something has changed.
 */
export function createCatalogueService(
  documents: Documents,
  store: Store,
): { service: Service; stop: () => void } {
  const catalogue = new Catalogue(documents);
  /** Renewed once an hour, because pages also ask for what has changed since. */
  let whole = sendable("");
  let news: ReturnType<typeof setTimeout> | undefined;
  let toldAt = 0;

  function tell() {
    news = undefined;
    toldAt = Date.now();
    store.write((batch) => batch.set(CATALOGUE_NEWS, { changedAt: documents.readTime() }));
  }

  const stopFollowing = documents.onCommit((changes) => {
    const products = changes.filter(({ path }) => path.startsWith(`${PRODUCTS}/`));
    if (products.length === 0) return;
    for (const { after } of products) if (after) catalogue.note(after);
    news ??= setTimeout(tell, Math.max(0, toldAt + NEWS_PAUSE_MS - Date.now())).unref();
  });

  function listSince(since: string | null): Sendable {
    if (since) return sendable(catalogue.linesSince(since));
    if (!whole.text || whole.madeAt < Date.now() - HOUR_MS) {
      whole = sendable(catalogue.linesSince(""));
    }
    return whole;
  }

  async function sendList({ request, response, url }: Exchange) {
    const { text, compressed } = listSince(url.searchParams.get("since"));
    const encoding = encodingFor(request);
    if (encoding) compressed[encoding] ??= compress[encoding](text);
    const bytes = encoding ? await compressed[encoding] : text;
    if (encoding) response.setHeader("Content-Encoding", encoding);
    response.setHeader("Content-Type", "text/plain; charset=utf-8");
    response.end(bytes);
  }

  /** A search shows these above the products, so it must know how much room they take. */
  function countBeside(q: string): CountsBeside {
    const lots = findLots(store, { field: "status", op: "==", value: "open" });
    const picks = store
      .find({ collection: "dailyItems", where: ["active", "showOnWebsite"].map(isTrue) })
      .map(({ id, data }) => toDailyItem(id, data))
      .filter((pick) => isDailyItemVisible(pick));
    return {
      lots: findByWords(lots, lotText, q).length,
      picks: findByWords(picks, pickText, q).length,
    };
  }

  function sendView({ response, url }: Exchange) {
    const [slug = "", subSlug = ""] = url.pathname.slice(CATALOGUE_VIEW.length + 1).split("/");
    const sub = subcategoryBySlug(departmentLabel(slug), subSlug) ?? "";
    const filters = parseBrowseFilters(url.searchParams);
    const choice = {
      filters: slug ? { ...filters, cat: slug, sub } : filters,
      pages: openPages(url.search),
      isLocked: slug !== "",
    };
    const view = viewShop(catalogue.products(), choice, Date.now());
    sendJson(response, {
      ...view,
      results: view.results.map(packed),
      bestSellers: view.bestSellers.map(packed),
      ...(filters.q && !slug && { beside: countBeside(filters.q) }),
    });
  }

  return {
    service: {
      matches: (path) => path.startsWith(CATALOGUE),
      handle(exchange) {
        const { response, url } = exchange;
        response.setHeader("Cache-Control", cacheRule(url.pathname));
        response.setHeader("Vary", "Accept-Encoding");
        return url.pathname === CATALOGUE_LIST ? sendList(exchange) : sendView(exchange);
      },
    },
    stop() {
      stopFollowing();
      clearTimeout(news);
    },
  };
}
