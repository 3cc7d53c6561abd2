/*
 * Sums up orders, proxy requests, bids and the wallet in four linked tiles. GlanceTiles counts
 * rows by state, and firstNote picks the most pressing of those counts as the line under the
 * number. GlanceTile then draws the result, or a placeholder or error text, depending on the one
 * read it was given. A failed read therefore spoils only its own tile.
 */
import { Gavel, type LucideIcon, PackageSearch, ShoppingBag, Wallet } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { counted } from "../../lib/words";
import type { ShopOrderGroup } from "../../order/order-group";
import type { LiveState } from "../../platform/live";
import { Skeleton } from "../../widgets/ListStates";
import { groupStage, isWaitingQuote, type Overview, overviewNeedsPayment } from "./overview";
import { OVERVIEW_TONES, type OverviewTone } from "./overview-colors";

/**
 * The text is already in the user's language. An alert is drawn bold and in the tile's ink color
 * instead of muted.
 */
type Note = { text: string; isAlert?: boolean };

/** Returns the first note with a count above 0, else the idle text. */
const firstNote = (counts: [count: number, text: string, isAlert?: boolean][], idle: string) => {
  // The order of the array is the priority. Counts of 0, 2 and 5 give the second text, and the 5
  // is not mentioned. When nothing is above 0, the empty array leaves both values undefined, so
  // the defaults give the idle text without an alert.
  const [, text = idle, isAlert = false] = counts.find(([count]) => count > 0) ?? [];
  return { text, isAlert };
};

/**
 * The caller passes in groups and now, so the tiles count the same groups at the same moment as
 * the other parts of the page.
 */
type GlanceTilesProps = { overview: Overview; groups: readonly ShopOrderGroup[]; now: number };

export function GlanceTiles({ overview, groups, now }: GlanceTilesProps) {
  const { t } = useLang();
  const { orders, proxyRequests, bids, wallet } = overview;
  const toPay = groups.filter((group) => overviewNeedsPayment(group, now)).length;
  // Cash on delivery groups with unpaid orders are reported as awaiting a phone call, not as a
  // payment to make. A group counts once, however many of its orders are unpaid.
  const toConfirm = groups.filter(({ cod, unpaid }) => cod && unpaid.length > 0).length;
  // Both tones count as on the way: one group in progress and two shipped give 3.
  const onTheWay = groups.filter((group) =>
    ["progress", "shipped"].includes(groupStage(group, now).tone),
  ).length;
  const quotes = proxyRequests.rows.filter(isWaitingQuote).length;
  // The parameter is a plain string, so the compiler won't catch a misspelled position; it would
  // just count 0.
  const at = (position: string) => bids.rows.filter((row) => row.position === position).length;
  // Undefined until the wallet has a value, in which case the tile invites the user to refer
  // friends.
  const code = wallet.value?.referralCode;
  // The bids tile replaces the alert flag from firstNote with its own test, so being outbid or
  // having won marks the note whichever text is picked. With 0 outbid, 2 leading and 1 won, the
  // text is about the 2 leading and is shown as an alert.
  return (
    <div className="grid grid-cols-2 gap-3 xl:grid-cols-4">
      <GlanceTile
        of={orders}
        to={accountPaths.orders}
        tone="shop"
        Icon={ShoppingBag}
        label={t("Shop orders", "শপ অর্ডার")}
        value={groups.length}
        note={firstNote(
          [
            [
              toPay,
              t(`${toPay} need${toPay === 1 ? "s" : ""} payment`, `${toPay}টির পেমেন্ট বাকি`),
              true,
            ],
            [
              toConfirm,
              t(`${toConfirm} being confirmed by phone`, `${toConfirm}টি ফোনে কনফার্ম হবে`),
            ],
            [onTheWay, t(`${onTheWay} on the way`, `${onTheWay}টি আসছে`)],
          ],
          t("Ready stock in Bangladesh", "বাংলাদেশের রেডি স্টক"),
        )}
      />
      <GlanceTile
        of={proxyRequests}
        to={accountPaths.quotes}
        tone="proxy"
        Icon={PackageSearch}
        label={t("Proxy requests", "প্রক্সি রিকোয়েস্ট")}
        value={proxyRequests.rows.length}
        note={firstNote(
          [[quotes, t(`${counted(quotes, "quote")} ready`, `${quotes}টি কোটেশন এসেছে`), true]],
          t("Buy from any Japanese store", "যেকোনো জাপানি শপ থেকে কিনুন"),
        )}
      />
      <GlanceTile
        of={bids}
        to={accountPaths.bids}
        tone="auction"
        Icon={Gavel}
        label={t("Auction bids", "নিলামের বিড")}
        value={bids.rows.length}
        note={{
          ...firstNote(
            [
              [at("outbid"), t(`${at("outbid")} outbid`, `${at("outbid")}টিতে পিছিয়ে`)],
              [at("leading"), t(`${at("leading")} leading`, `${at("leading")}টিতে এগিয়ে`)],
              [at("won"), t(`${at("won")} won`, `${at("won")}টি জিতেছেন`)],
            ],
            t("Bid on Japanese lots", "জাপানি লটে বিড করুন"),
          ),
          isAlert: at("outbid") + at("won") > 0,
        }}
      />
      <GlanceTile
        of={wallet}
        to={accountPaths.wallet}
        tone="wallet"
        Icon={Wallet}
        label="Zem Wallet"
        value={formatTaka(wallet.value?.balanceBdt ?? 0)}
        note={{
          text: code
            ? t(`Referral code ${code}`, `রেফারেল কোড ${code}`)
            : t("Invite friends, earn credit", "বন্ধুকে আনুন, ক্রেডিট পান"),
        }}
      />
    </div>
  );
}

type GlanceTileProps = {
  /** The read that provides the value. */
  of: LiveState;
  to: string;
  tone: OverviewTone;
  Icon: LucideIcon;
  label: string;
  /**
   * Worked out even while the read is loading or has failed, when it may be a meaningless 0.
   * GlanceTile must check the read before showing it.
   */
  value: string | number;
  note: Note;
};

/**
 * Loading is checked first and hides both value and note. After a failure a dash stands in for the
 * value, so that a 0 from missing rows isn't taken for a real count.
 */
function GlanceTile({ of: source, to, tone, Icon, label, value, note }: GlanceTileProps) {
  const { t } = useLang();
  const colors = OVERVIEW_TONES[tone];
  return (
    <Link
      to={to}
      className="flex min-w-0 flex-col overflow-hidden rounded-card border border-line hover:border-line-strong"
    >
      <span aria-hidden="true" className="h-1" style={{ background: colors.solid }} />
      <span className="flex flex-col gap-1 p-3 sm:p-4">
        <span className="flex items-center gap-2 font-medium text-sm">
          <Icon size={18} color={colors.ink} aria-hidden="true" className="shrink-0" />
          {label}
        </span>
        {source.loading ? (
          <Skeleton className="h-13 w-full" />
        ) : (
          <>
            <span className="font-bold font-display text-lg tabular-nums">
              {source.failed ? "–" : value}
            </span>
            <span
              className={`text-sm ${note.isAlert ? "font-bold" : "text-muted"}`}
              style={note.isAlert ? { color: colors.ink } : undefined}
            >
              {source.failed ? t("Could not be loaded", "লোড করা যায়নি") : note.text}
            </span>
          </>
        )}
      </span>
    </Link>
  );
}
