/*
 * Sums up an account in four linked tiles: shop orders, proxy requests, auction bids and the
 * wallet. GlanceTiles counts rows by their state, and firstNote reduces the counts to one line per
 * tile. Each tile also gets the live source behind its value, so one can still be loading or have
 * failed while the others show theirs.
 */
import { Gavel, type LucideIcon, PackageSearch, ShoppingBag, Wallet } from "lucide-react";
import { Link } from "react-router";
import { accountPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import type { ShopOrderGroup } from "../../order/order-group";
import type { LiveState } from "../../platform/live";
import { Skeleton } from "../../widgets/ListStates";
import { isWaitingQuote, needsPayment, type Overview, plural, stageOf } from "./overview";
import { OVERVIEW_TONES, type OverviewTone } from "./overview-colors";

/**
 * An alert is set in bold and in the tile's own colour; without isAlert the note is muted.
 */
type Note = { text: string; isAlert?: boolean };

/** The first of these that counts anything, else what the place is for. */
const firstNote = (counts: [count: number, text: string, isAlert?: boolean][], idle: string) => {
  // The order of the counts is their priority. [[0, "0 need payment", true], [2, "2 being
  // confirmed by phone"]] skips the first and gives the second with isAlert false. If all are 0,
  // find returns nothing, and the defaults yield the idle text.
  const [, text = idle, isAlert = false] = counts.find(([count]) => count > 0) ?? [];
  return { text, isAlert };
};

type GlanceTilesProps = { overview: Overview; groups: readonly ShopOrderGroup[]; now: number };

export function GlanceTiles({ overview, groups, now }: GlanceTilesProps) {
  const { orders, proxyRequests, bids, wallet } = overview;
  // A group may count in more than one of these three numbers. The tile shows just the first that
  // isn't 0, so they needn't add up to the total.
  const toPay = groups.filter((group) => needsPayment(group, now)).length;
  const toConfirm = groups.filter(({ cod, unpaid }) => cod && unpaid.length > 0).length;
  // The tone "progress" counts as well, so a group can be "on the way" before its tone is
  // "shipped".
  const onTheWay = groups.filter((group) =>
    ["progress", "shipped"].includes(stageOf(group, now).tone),
  ).length;
  const quotes = proxyRequests.rows.filter(isWaitingQuote).length;
  // The position is a plain string here, so a misspelt one gives 0 and no type error.
  const at = (position: string) => bids.rows.filter((row) => row.position === position).length;
  // Undefined as long as the wallet has no value. The tile then gets a balance of 0 and the
  // invitation text, but shows neither while loading or after a failure.
  const code = wallet.value?.referralCode;
  // The bids tile replaces the isAlert of firstNote with its own. With 0 outbid, 3 leading and 1
  // won, the note reads "3 leading" and is still highlighted because of the win.
  return (
    <div className="grid grid-cols-2 gap-3 xl:grid-cols-4">
      <GlanceTile
        of={orders}
        to={accountPaths.orders}
        tone="shop"
        Icon={ShoppingBag}
        label="Shop orders"
        value={groups.length}
        note={firstNote(
          [
            [toPay, `${toPay} need${toPay === 1 ? "s" : ""} payment`, true],
            [toConfirm, `${toConfirm} being confirmed by phone`],
            [onTheWay, `${onTheWay} on the way`],
          ],
          "Ready stock in Bangladesh",
        )}
      />
      <GlanceTile
        of={proxyRequests}
        to={accountPaths.quotes}
        tone="proxy"
        Icon={PackageSearch}
        label="Proxy requests"
        value={proxyRequests.rows.length}
        note={firstNote(
          [[quotes, `${quotes} quote${plural(quotes)} ready`, true]],
          "Buy from any Japanese store",
        )}
      />
      <GlanceTile
        of={bids}
        to={accountPaths.bids}
        tone="auction"
        Icon={Gavel}
        label="Auction bids"
        value={bids.rows.length}
        note={{
          ...firstNote(
            [
              [at("outbid"), `${at("outbid")} outbid`],
              [at("leading"), `${at("leading")} leading`],
              [at("won"), `${at("won")} won`],
            ],
            "Bid on Japanese lots",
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
        note={{ text: code ? `Referral code ${code}` : "Invite friends, earn credit" }}
      />
    </div>
  );
}

type GlanceTileProps = {
  /** Where the value comes from. */
  of: LiveState;
  to: string;
  tone: OverviewTone;
  Icon: LucideIcon;
  label: string;
  value: string | number;
  note: Note;
};

/**
 * The value and note are computed even when the source has no data, so a count of 0 may mean
 * nothing. That is why a skeleton covers them while loading, and a dash with a message replaces
 * them after a failure.
 */
function GlanceTile({ of: source, to, tone, Icon, label, value, note }: GlanceTileProps) {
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
              {source.failed ? "Could not be loaded" : note.text}
            </span>
          </>
        )}
      </span>
    </Link>
  );
}
