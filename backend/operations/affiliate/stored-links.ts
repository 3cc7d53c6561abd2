/*
 * Reads affiliates' short links and shapes them for display. Stored rows become typed links that
 * carry their id, either one by id or the whole list of an affiliate. The view then leaves out the
 * owner's uid, builds the public address from the site's origin and adds up the clicks that name
 * this link, so clicks on other links may be in the list passed in.
 */
import type { AffiliateShortLink, LinkTargetKind } from "../../../src/affiliate/operations";
import { sumOf } from "../../../src/lib/numbers";
import { type ReadBy, record, text, time, word } from "../../../src/lib/record-table";
import { newestFirst } from "../../../src/lib/time";
import { siteOrigin } from "../../site-origin";
import type { Store, StoredRow } from "../../store";
import type { StoredClicks } from "./stored-clicks";

const LINKS = "affiliateLinks";

/** Path of all short links, followed by their id. */
export const SHORT_LINKS = "/r/";

/** A short link, `affiliateLinks/{id}`. */
const LINK = record({
  affiliateUid: text(),
  path: text(),
  kind: word<LinkTargetKind>(),
  title: text(),
  tag: text(),
  createdAt: time,
});

/**
 * The id comes from the row's path and isn't a field of the stored record.
 */
export type StoredLink = ReadBy<typeof LINK> & { id: string };

export const linkPath = (id: string): string => `${LINKS}/${id}`;

const toLink = ({ id, data }: Pick<StoredRow, "id" | "data">): StoredLink => ({
  ...LINK(data),
  id,
});

export function storedLink({ get }: Pick<Store, "get">, id: string): StoredLink | null {
  // An empty id gives null without a read.
  const data = id ? get(linkPath(id)) : null;
  return data && toLink({ id, data });
}

/** Newest first. */
export const linksOf = ({ find }: Pick<Store, "find">, affiliateUid: string): StoredLink[] =>
  find({ collection: LINKS, where: [{ field: "affiliateUid", op: "==", value: affiliateUid }] })
    .map(toLink)
    .sort(newestFirst);

/** The link as its affiliate sees it. */
export const shortLinkView = (
  { affiliateUid: _uid, createdAt, ...link }: StoredLink,
  clicks: readonly StoredClicks[],
): AffiliateShortLink => ({
  ...link,
  shortUrl: `${siteOrigin()}${SHORT_LINKS}${link.id}`,
  clicks: sumOf(clicks, (counted) => (counted.link === link.id ? counted.clicks : 0)),
  createdAtMs: createdAt,
});
