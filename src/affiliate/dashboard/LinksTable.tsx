/*
 * Lists the affiliate's short links together with the clicks, orders and earnings of each, or a
 * hint when there are none. Clicks come with the link itself, while orders and earnings are summed
 * from the commissions and joined to the rows by link id. The cells handle copying, opening the
 * target and deleting. The list is not edited locally: after a delete the row disappears only once
 * reload brings fresh props.
 */
import { Check, Copy, Trash2 } from "lucide-react";
import { Link } from "react-router";
import { announce } from "../../base/announce";
import { useLang } from "../../base/lang";
import { formatDayMonth } from "../../lib/dhaka-dates";
import { useBusy } from "../../lib/hooks";
import { formatTakaRounded } from "../../lib/money";
import { formatNumber } from "../../lib/numbers";
import { useCopied } from "../../lib/use-copied";
import { BusyButton } from "../../widgets/BusyButton";
import { Table } from "../../widgets/Table";
import { deleteShortLink } from "../call-affiliate";
import { sumEarningsBy } from "../earnings";
import { LINK_TARGET_KIND_LABELS, linkTitle, withoutScheme } from "../links";
import type { AffiliateMeResult, AffiliateShortLink } from "../operations";

type LinksTableProps = {
  /**
   * Both lists have to come from the same member data, because the rows of one are matched with
   * the sums of the other.
   */
  me: Pick<AffiliateMeResult, "links" | "commissions">;
  /**
   * Must return a promise that settles when loading is over, since the delete action waits for it.
   */
  reload: () => Promise<void>;
};

/** The affiliate's short links with their results. */
export function LinksTable({ me: { links, commissions }, reload }: LinksTableProps) {
  const { t } = useLang();
  // This early return sits after the useLang call, as React needs the same hooks in the same order
  // on every render.
  if (links.length === 0) {
    return (
      <p className="text-muted text-sm">
        {t(
          "No short links yet. Make one above — each link shows its own clicks, orders and earnings here.",
          "এখনো কোনো ছোট লিংক নেই। উপরে একটি তৈরি করুন, প্রতিটি লিংকের ক্লিক, অর্ডার আর আয় এখানে দেখবেন।",
        )}
      </p>
    );
  }
  // Summed once per render and then looked up per row, instead of going through the commissions
  // again for every link. A link without commissions has no entry, so its cells fall back to 0:
  // with two commissions for link A and none for B, B still gets a row with 0 orders and 0 earned.
  const sums = sumEarningsBy(commissions, "linkId");
  return (
    <>
      <Table
        rows={links}
        rowKey={({ id }) => id}
        columns={[
          { head: t("Link", "লিংক"), cell: (link) => <ShortLink link={link} />, wide: true },
          { head: t("Goes to", "যা খুলবে"), cell: (link) => <LinkTarget link={link} />, wide: true },
          { head: t("Tag", "ট্যাগ"), cell: ({ tag }) => tag || "—" },
          { head: t("Clicks", "ক্লিক"), cell: ({ clicks }) => formatNumber(clicks), number: true },
          { head: t("Orders", "অর্ডার"), cell: ({ id }) => sums.get(id)?.orders ?? 0, number: true },
          {
            head: t("Earned", "আয়"),
            cell: ({ id }) => formatTakaRounded(sums.get(id)?.earnedBdt ?? 0),
            number: true,
          },
          { head: "", cell: (link) => <DeleteButton link={link} reload={reload} />, number: true },
        ]}
      />
      <p className="mt-3 text-muted text-xs">
        {t(
          "A deleted link stops working; orders it already brought keep counting.",
          "মুছে ফেলা লিংক আর কাজ করে না, তবে তা থেকে আসা অর্ডারের আয় থাকে।",
        )}
      </p>
    </>
  );
}

function ShortLink({ link: { shortUrl, createdAtMs } }: { link: AffiliateShortLink }) {
  const { bn, t } = useLang();
  // The copied state belongs to this row alone, so the check mark appears on the link that was
  // pressed and not on its neighbours.
  const { copied, copy } = useCopied(1_800);
  const Icon = copied ? Check : Copy;
  // The button shows the address without its scheme to save width, but copies the full shortUrl,
  // which still works when pasted elsewhere.
  return (
    <>
      <button
        type="button"
        title={t("Copy", "কপি করুন")}
        onClick={() => copy(shortUrl)}
        className="inline-flex min-h-9 items-center gap-2 whitespace-nowrap font-mono text-sm hover:underline pointer-coarse:min-h-11"
      >
        {withoutScheme(shortUrl)}
        <Icon size={14} aria-hidden="true" className="shrink-0 text-muted" />
      </button>
      <span className="block text-muted text-xs">{formatDayMonth(createdAtMs, bn)}</span>
    </>
  );
}

function LinkTarget({ link }: { link: AffiliateShortLink }) {
  // The whole language object is kept, not just its parts, because linkTitle takes it as an
  // argument.
  const lang = useLang();
  // A link for which linkTitle gives an empty text shows its path instead, so there is always
  // something to click. The path is opened by the app's own router, without going through the
  // short link.
  return (
    <>
      <span className="block text-muted text-xs uppercase">
        {lang.say(LINK_TARGET_KIND_LABELS[link.kind])}
      </span>
      <Link to={link.path} className="underline hover:no-underline">
        {linkTitle(link, lang) || link.path}
      </Link>
    </>
  );
}

function DeleteButton({
  link,
  reload,
}: { link: AffiliateShortLink } & Pick<LinksTableProps, "reload">) {
  const { t } = useLang();
  const { busy, run } = useBusy();
  const remove = async () => {
    // Only a confirmed delete is announced.
    const { ok } = await deleteShortLink(link.id);
    if (ok) announce(t("Link deleted.", "লিংক মোছা হয়েছে।"));
    // Reloads even after an error, because the answer may have been lost.
    await reload();
  };
  // The whole of remove, reload included, runs inside run, so the busy state covers the refresh
  // too. The button holds just an icon, so its label names the address, which tells the delete
  // buttons apart for a screen reader.
  return (
    <BusyButton
      busy={busy}
      busyText=""
      name="delete"
      aria-label={t(
        `Delete ${withoutScheme(link.shortUrl)}`,
        `মুছুন: ${withoutScheme(link.shortUrl)}`,
      )}
      onClick={() => run(remove)}
      look="inline-flex size-11 items-center justify-center rounded-card text-muted hover:bg-alt hover:text-live"
    >
      <Trash2 size={18} aria-hidden="true" />
    </BusyButton>
  );
}
