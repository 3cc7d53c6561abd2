/*
 * Lists posted items with picture, bucket, condition, age and links. It neither sorts nor cuts the
 * rows and reads no clock: the caller decides the order and passes `now`, against which each age
 * is worked out.
 */
import { Camera } from "lucide-react";
import { ownValue } from "../../../../lib/records";
import { CONDITION_LABELS, type DailyItem } from "../../../../picks/daily-item";
import { dailyItemImageSrc } from "../../../../platform/daily-item-image";
import { ExternalLink } from "../../../../widgets/ExternalLink";
import { Table } from "../../../../widgets/Table";
import { postedAgoLabel, socialBucketOf } from "./social-posts";

/**
 * A condition for which the lookup finds no label leaves the cell empty; the raw value isn't
 * shown.
 */
const conditionOf = ({ condition }: DailyItem): string =>
  ownValue(CONDITION_LABELS, condition) ?? "";

/**
 * The cells may use PostedItem and PostLinks, which are declared further down, because they run at
 * render, after the module has loaded.
 */
export const PostTable = ({ posts, now }: { posts: DailyItem[]; now: number }) => (
  <Table
    rows={posts}
    rowKey={({ id }) => id}
    empty="No items posted yet."
    columns={[
      { head: "Item", cell: (item) => <PostedItem item={item} /> },
      { head: "Category", cell: ({ category }) => socialBucketOf(category) },
      { head: "Condition", cell: conditionOf },
      { head: "Posted", cell: ({ postedAt }) => postedAgoLabel(postedAt, now) },
      { head: "Links", cell: (item) => <PostLinks item={item} /> },
    ]}
  />
);

/**
 * `|| undefined` leaves out the src attribute when the address is empty.
 */
const PostedItem = ({ item: { name, images } }: { item: DailyItem }) => (
  <span className="flex min-w-0 items-center gap-3">
    <img
      src={dailyItemImageSrc(images[0]) || undefined}
      alt=""
      loading="lazy"
      className="size-10 shrink-0 rounded-[9px] bg-image-surface object-cover"
    />
    <span className="max-w-80 truncate font-semibold text-console-heading">{name}</span>
  </span>
);

/**
 * The id is encoded so that a slash or question mark in it stays within one path segment.
 */
const PostLinks = ({ item: { facebookPostId, postedToInstagram } }: { item: DailyItem }) => (
  <span className="inline-flex flex-wrap items-center gap-3">
    {facebookPostId && (
      <ExternalLink
        href={`https://www.facebook.com/${encodeURIComponent(facebookPostId)}`}
        className="font-semibold underline hover:no-underline"
      >
        View
      </ExternalLink>
    )}
    {postedToInstagram && (
      <span className="inline-flex items-center gap-1" title="On Instagram">
        <Camera size={14} aria-hidden="true" /> Posted
      </span>
    )}
  </span>
);
