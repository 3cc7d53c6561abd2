import { Check, Copy, Trash2 } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { speak } from "../../base/spoken";
import { formatDayMonth } from "../../lib/dhaka-dates";
import { formatTakaRounded } from "../../lib/money";
import { formatNumber } from "../../lib/numbers";
import { useCopied } from "../../lib/use-copied";
import { BusyButton } from "../../widgets/BusyButton";
import { FoldingTable } from "../../widgets/FoldingTable";
import { deleteShortLink } from "../call-affiliate";
import { sumEarningsBy } from "../earnings";
import { LINK_TARGET_KIND_LABELS } from "../links";
import type { AffiliateMeResult, AffiliateShortLink } from "../operations";
import { withoutScheme } from "./MadeLink";

type LinksTableProps = {
  me: Pick<AffiliateMeResult, "links" | "commissions">;
  reload: () => Promise<void>;
};

/** An affiliate's short links, and what each has brought. */
export function LinksTable({ me: { links, commissions }, reload }: LinksTableProps) {
  if (links.length === 0) {
    return (
      <p className="text-muted text-sm">
        No short links yet. Make one above — each link shows its own clicks, orders and earnings
        here.
      </p>
    );
  }
  const sums = sumEarningsBy(commissions, "linkId");
  return (
    <>
      <FoldingTable
        rows={links}
        rowKey={({ id }) => id}
        columns={[
          { head: "Link", cell: (link) => <ShortLink link={link} />, wide: true },
          { head: "Goes to", cell: (link) => <LinkTarget link={link} />, wide: true },
          { head: "Tag", cell: ({ tag }) => tag || "—" },
          { head: "Clicks", cell: ({ clicks }) => formatNumber(clicks), number: true },
          { head: "Orders", cell: ({ id }) => sums.get(id)?.orders ?? 0, number: true },
          {
            head: "Earned",
            cell: ({ id }) => formatTakaRounded(sums.get(id)?.earnedBdt ?? 0),
            number: true,
          },
          { head: "", cell: (link) => <DeleteButton link={link} reload={reload} />, number: true },
        ]}
      />
      <p className="mt-3 text-muted text-xs">
        A deleted link stops working; orders it already brought keep counting.
      </p>
    </>
  );
}

function ShortLink({ link: { shortUrl, createdAtMs } }: { link: AffiliateShortLink }) {
  const { copied, copy } = useCopied(1_800);
  const Icon = copied ? Check : Copy;
  return (
    <>
      <button
        type="button"
        title="Copy"
        onClick={() => copy(shortUrl)}
        className="inline-flex min-h-9 items-center gap-2 whitespace-nowrap font-mono text-sm hover:underline pointer-coarse:min-h-11"
      >
        {withoutScheme(shortUrl)}
        <Icon size={14} aria-hidden="true" className="shrink-0 text-muted" />
      </button>
      <span className="block text-muted text-xs">{formatDayMonth(createdAtMs)}</span>
    </>
  );
}

const LinkTarget = ({ link: { kind, path, title } }: { link: AffiliateShortLink }) => (
  <>
    <span className="block text-muted text-xs uppercase">{LINK_TARGET_KIND_LABELS[kind]}</span>
    <Link to={path} className="underline hover:no-underline">
      {title || path}
    </Link>
  </>
);

function DeleteButton({
  link,
  reload,
}: { link: AffiliateShortLink } & Pick<LinksTableProps, "reload">) {
  const [busy, setBusy] = useState(false);
  const remove = async () => {
    setBusy(true);
    const { ok } = await deleteShortLink(link.id);
    if (ok) speak("Link deleted.");
    // What the page then shows is true, whatever the answer was.
    await reload();
    setBusy(false);
  };
  return (
    <BusyButton
      busy={busy}
      busyText=""
      name="delete"
      aria-label={`Delete ${withoutScheme(link.shortUrl)}`}
      onClick={remove}
      look="inline-flex size-11 items-center justify-center rounded-card text-muted hover:bg-alt hover:text-live"
    >
      <Trash2 size={18} aria-hidden="true" />
    </BusyButton>
  );
}
