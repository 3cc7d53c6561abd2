/*
 * Serves the three things an affiliate can do with short links: create one, delete one and search
 * for products to link to. `handleShortLinks` picks the step by the request's action. Creating and
 * searching first look up the caller's active affiliate account, while deleting compares the
 * link's owner with the caller. Links are kept in the store under their id.
 */
import { randomInt } from "node:crypto";
import { resolveAffiliateLinkInput } from "../../../src/affiliate/japan-links";
import { type LinkTarget, parseSiteLinkTarget, WRONG_TAG } from "../../../src/affiliate/links";
import type {
  AffiliateShortLink,
  LinkProductHit,
  LinkRequest,
} from "../../../src/affiliate/operations";
import { LINK_ID_LETTERS, normalizeTag } from "../../../src/affiliate/referral-click";
import { asText } from "../../../src/lib/records";
import { cutText } from "../../../src/lib/words";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { searchAffiliateProducts } from "./products";
import { findRatedProduct } from "./rates";
import { activeAffiliate } from "./stored-affiliates";
import { clicksOf } from "./stored-clicks";
import { linkPath, linksOf, shortLinkView, storedLink } from "./stored-links";

/**
 * Limits for input and output. The title's limit also cuts the search words.
 */
const MOST_FOUND = 30;
const MOST_TITLE = 120;
const MOST_ADDRESS = 2_000;

/**
 * Draws six random letters and tries again when a link with that id exists, so that a new link
 * cannot overwrite another one.
 */
function newLinkId(store: Pick<Store, "get">): string {
  const letters = Array.from(
    { length: 6 },
    () => LINK_ID_LETTERS[randomInt(LINK_ID_LETTERS.length)],
  );
  const id = letters.join("");
  return storedLink(store, id) ? newLinkId(store) : id;
}

function readTarget(url: string): LinkTarget {
  // Shop addresses from Japan are first turned into an address on the site, then read like any
  // other page. Either step may find nothing, and both cases get the same answer.
  const address = resolveAffiliateLinkInput(url);
  return (
    (address && parseSiteLinkTarget(address)) ||
    reject("invalid-argument", {
      en: "Paste a page of Zemora, or an item on a Japanese shop.",
      bn: "Zemora-র কোনো পেজ বা জাপানি শপের কোনো পণ্যের লিংক দিন।",
    })
  );
}

type Wanted = Extract<LinkRequest, { action: "create" }>;

/** Creates a short link, or returns the existing one for the same page and label. */
function createLink(sent: Wanted, { caller, store, now }: OperationContext): AffiliateShortLink {
  const { uid: affiliateUid, code } = activeAffiliate(store, caller);
  const { kind, path, productKey } = readTarget(asText(sent.url).slice(0, MOST_ADDRESS));
  // A label that is empty is fine, but one that loses all its characters when normalised is
  // refused. Otherwise the link would silently get no label.
  const typedTag = asText(sent.tag).trim();
  const tag = normalizeTag(typedTag);
  if (typedTag && !tag) {
    reject("invalid-argument", WRONG_TAG);
  }
  // Compares the normalised label, so "My Page" and "my-page" find the same link. The existing
  // link keeps its title, even if another one was sent.
  const same = linksOf(store, affiliateUid).find((link) => link.path === path && link.tag === tag);
  if (same) return shortLinkView(same, clicksOf(store, code));
  const id = newLinkId(store);
  // Pasted links have no title.
  const named = asText(sent.title).trim() || findRatedProduct(store, productKey ?? "")?.title || "";
  const title = cutText(named, MOST_TITLE);
  const link = { affiliateUid, path, kind, title, tag };
  store.write((batch) => batch.set(linkPath(id), { ...link, createdAt: new Time(now) }));
  // A new link has no clicks, so none are looked up.
  return shortLinkView({ ...link, id, createdAt: now }, []);
}

/** Deletes a short link. Its past clicks and orders still count. */
function deleteLink(id: string, { caller, store }: OperationContext): void {
  const link = storedLink(store, id);
  // Deleting a link that is gone already succeeds, so a repeated request does no harm.
  if (!link) return;
  if (link.affiliateUid !== caller.uid)
    reject("permission-denied", { en: "This is not your link.", bn: "এই লিংকটি আপনার নয়।" });
  store.write((batch) => batch.delete(linkPath(id)));
}

function searchProducts(
  { q, type }: Extract<LinkRequest, { action: "search" }>,
  { caller, store, now }: OperationContext,
): LinkProductHit[] {
  const { uid } = activeAffiliate(store, caller);
  const wanted = { q: asText(q).slice(0, MOST_TITLE), type };
  // The fields removed here help the search itself and are not part of the result for the member.
  return searchAffiliateProducts(store, uid, wanted, now)
    .slice(0, MOST_FOUND)
    .map(({ category: _category, priceNote: _note, text: _text, ...hit }) => hit);
}

/** Creates and deletes an affiliate's short links, and finds products for them. */
export function handleShortLinks(request: LinkRequest, context: OperationContext) {
  switch (request.action) {
    case "create":
      return { link: createLink(request, context) };
    case "delete":
      deleteLink(asText(request.id), context);
      return { deleted: true as const };
    case "search":
      return { items: searchProducts(request, context) };
    // Requests come from outside, where the types do not hold, so an unknown action must still get
    // an answer.
    default:
      return reject("invalid-argument", "Choose what to do with your links.");
  }
}
