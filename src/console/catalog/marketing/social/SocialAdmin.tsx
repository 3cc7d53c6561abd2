/*
 * Gives staff a read-only view of the automatic posts: account tiles, the latest posts and the
 * list of buckets. One live list feeds the last-post tile, the total and the table, and nothing
 * here writes to it.
 */
import { useNow } from "../../../../lib/hooks";
import { usePostedDailyItems } from "../../../../picks/live-daily-items";
import { SOCIAL_ACCOUNTS } from "../../../../platform/team-accounts";
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../../staff/kit/AdminPageHeader";
import { StatTile } from "../../../../staff/kit/StatTile";
import { Notice } from "../../../../widgets/Notice";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import { PostTable } from "./PostTable";
import { postedAgoLabel, SOCIAL_BUCKETS } from "./social-posts";

/**
 * Limits the table alone: with 250 posted items it gets the first 100, while the tile still counts
 * 250.
 */
const MOST_SHOWN = 100;

/** Shows the automatic posts. Staff can't post from here. */
export function SocialAdmin() {
  // Must come newest first. The tile takes rows[0] as the last post and the table takes the first
  // rows as the recent ones, and neither sorts.
  const posts = usePostedDailyItems();
  // The tile and the table share this value, so the same post can't show two different ages.
  const now = useNow();
  const { facebookPage, facebookId, instagramHandle, instagramId } = SOCIAL_ACCOUNTS;
  // While loading, the tile shows "…" and no note, since empty rows would read as nothing posted.
  // Once loaded with no rows, the fallback 0 makes postedAgoLabel return "—".
  const { rows, loading } = posts;
  // The tiles, the notice and the bucket card stand outside WhenLoaded, so they don't depend on
  // the posts having loaded.
  return (
    <AdminFrame title="Social Media">
      <AdminPageHeader
        title="Social Media"
        subtitle="Posting to Facebook & Instagram is fully automated by n8n — this page is read-only visibility into what it has posted, not a separate posting tool."
      />
      <div className="grid grid-cols-1 gap-2 sm:grid-cols-3">
        <StatTile label="Facebook Page" value={facebookPage} note={`ID ${facebookId}`} />
        <StatTile label="Instagram" value={instagramHandle} note={`ID ${instagramId}`} />
        <StatTile
          label="Last auto-post"
          value={loading ? "…" : postedAgoLabel(rows[0]?.postedAt ?? 0, now)}
          note={!loading && `${rows.length} item(s) posted total`}
        />
      </div>
      <Notice tone="info">
        A new product posts automatically within ~10 minutes of being published in <b>Products</b>{" "}
        (status Available + Show on Website + Active). To stop an item from posting, or pull it back
        out of the feed, turn off <b>Show on Website</b> or <b>Active</b> for it there — the
        automation checks both before every post.
      </Notice>
      <section className="grid grid-cols-1 gap-3">
        <h2 className="text-base text-console-heading">Recent Auto-Posts</h2>
        <WhenLoaded of={posts}>
          <PostTable posts={rows.slice(0, MOST_SHOWN)} now={now} />
        </WhenLoaded>
      </section>
      <AdminCard title="Category → Social Bucket">
        <p className="mb-4 text-console-muted">
          Which product categories post under which social header/hashtag set. Edited in the n8n
          workflow, shown here for reference only.
        </p>
        <dl className="grid grid-cols-1 gap-x-6 gap-y-3 md:grid-cols-2">
          {SOCIAL_BUCKETS.map(({ label, categories }) => (
            <div key={label}>
              <dt className="font-semibold text-console-heading">{label}</dt>
              <dd className="text-console-muted">{categories.join(", ")}</dd>
            </div>
          ))}
        </dl>
      </AdminCard>
    </AdminFrame>
  );
}
