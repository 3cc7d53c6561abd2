/*
 * Carries out the staff commands that start a price watch, change its target or end it.
 * priceWatchAction checks the caller's permission, picks the handler from ACTIONS and runs it.
 * Adding reads the item's page, while the other two commands load the existing watch through
 * `watched`, which rejects if it is inactive. Every item has one document, and removal only clears
 * its `active` field, so code that reads watches must check that field.
 */
import { asNumber, asText, ownValue } from "../../../src/lib/records";
import type { WatchAction } from "../../../src/proxy/operations";
import {
  PRICE_WATCH,
  type PriceWatchItem,
  toPriceWatchItem,
} from "../../../src/proxy/price-watch-item";
import { reject } from "../../errors";
import type { JapanItem } from "../../japan/item";
import { readItem } from "../../japan/pages";
import { toProduct } from "../../japan/to-product";
import { type Plain, Time } from "../../platform/values";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { requireManager } from "../staff-call";

export const watchPath = (id: string): string => `${PRICE_WATCH}/${id}`;

/** The same id for all links to an item, so that it is watched only once. */
export const watchIdOf = ({ shop, id }: Pick<JapanItem, "shop" | "id">): string =>
  `${shop}-${id.replaceAll("/", "-")}`;

/** The stored fields of a newly watched item. */
export function newWatch(item: JapanItem, targetJpy: number | null, now: number): Plain {
  // The current price goes into priceJpy, comparedJpy and the first history entry alike, so a new
  // watch starts without any difference to report.
  const { url, title, images, sourceLabel, priceJpy, available } = toProduct(item);
  const at = new Time(now);
  return {
    url,
    title,
    imageUrl: images[0] ?? "",
    marketplace: sourceLabel,
    priceJpy,
    available,
    targetJpy,
    note: "",
    history: [{ priceJpy, at }],
    comparedJpy: priceJpy,
    lastError: "",
    active: true,
    checkedAt: at,
    createdAt: at,
  };
}

function targetOf({ targetJpy }: { targetJpy: number | null }): number | null {
  const target = asNumber(targetJpy);
  if (target < 0 || !Number.isSafeInteger(target)) {
    reject("invalid-argument", "The target is a price in whole yen.");
  }
  // A target of 0 is stored as null, so that "no target" has a single form.
  return target || null;
}

type Act<Name extends WatchAction["action"]> = (
  request: Extract<WatchAction, { action: Name }>,
  store: Store,
  now: number,
) => void;

/**
 * The target is checked before the page is read. Repeating the command with the same target
 * succeeds without a write, so a double click does no harm, but a different target is rejected
 * instead of silently replacing a colleague's.
 */
const add: Act<"add"> = (request, store, now) => {
  const targetJpy = targetOf(request);
  const item = readItem(asText(request.url), now);
  const path = watchPath(watchIdOf(item));
  const known = store.get(path);
  if (!known?.active) {
    // This also runs for a watch that was removed: it gets a new history, target and creation
    // time.
    store.write((batch) => batch.set(path, newWatch(item, targetJpy, now)));
  } else if (targetJpy !== (known.targetJpy ?? null)) {
    reject("already-exists", "This is watched already. Change its target in the list.");
  }
};

/**
 * The id becomes part of a document path, so only letters, digits, underscores and hyphens are let
 * through. With a slash it could name a document in another place.
 */
function watched(store: Store, id: unknown): PriceWatchItem {
  const name = asText(id);
  const data = /^[\w-]+$/.test(name) ? store.get(watchPath(name)) : null;
  if (!data?.active) reject("not-found", "This link is not watched any more.");
  return toPriceWatchItem({ id: name, data: () => data });
}

const setTarget: Act<"target"> = (request, store) => {
  const { id } = watched(store, request.id);
  const targetJpy = targetOf(request);
  store.write((batch) => batch.update(watchPath(id), { targetJpy }));
};

/** A colleague may have removed it already. */
const remove: Act<"remove"> = ({ id }, store) => {
  const path = watchPath(watched(store, id).id);
  store.write((batch) => batch.update(path, { active: false }));
};

/**
 * The mapped type requires a handler for each action name, so a new action in WatchAction doesn't
 * compile until it has one here.
 */
const ACTIONS: { [Name in WatchAction["action"]]: Act<Name> } = { add, target: setTarget, remove };

/**
 * Handlers take different request types. With `never` as the parameter, all of them fit this type,
 * which is why the call below needs a cast.
 */
type AnyAct = (request: never, store: Store, now: number) => void;

/** Lets staff watch the prices of items in Japan. */
export function priceWatchAction(
  request: WatchAction,
  { caller, store, now }: OperationContext,
): { ok: true } {
  requireManager(caller, "marketplace", "watch prices");
  const act = ownValue<AnyAct>(ACTIONS, asText(request.action));
  if (!act) reject("invalid-argument", "Choose what to do with the link.");
  act(request as never, store, now);
  return { ok: true };
}
