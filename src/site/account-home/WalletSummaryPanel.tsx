/*
 * Shows the wallet's two balances, the invite code and the latest ledger entries. Both reads must
 * be ready before anything appears, so the balances never stand next to a ledger that is still
 * loading. WalletSummaryPanel fills in defaults for missing wallet fields, Pocket draws one
 * balance and LedgerRow one signed entry.
 */
import { Wallet as WalletIcon } from "lucide-react";
import type { Wallet } from "../../account/wallet";
import {
  type LedgerType,
  ledgerTypeLabel,
  type WalletLedgerEntry,
} from "../../account/wallet-ledger";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { formatDayMonth } from "../../lib/dhaka-dates";
import { formatTaka } from "../../lib/money";
import { ownValue } from "../../lib/records";
import type { LiveDocument, LiveList } from "../../platform/live";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { OverviewPanel, PanelSkeleton } from "./OverviewPanel";

/**
 * The page asks for its ledger with the same number, so raising the limit here alone may not bring
 * more rows.
 */
const SHOWN = 3;

/** Shorter than the labels on the wallet page. */
const OVERVIEW_LEDGER_LABELS: Record<LedgerType, string> = {
  referral_welcome_bonus: "Welcome bonus",
  referral_completed_bonus: "Referral bonus",
  checkout_redeemed: "Used at checkout",
  bid_deposit_refund: "Zem Bid deposit returned",
  bid_deposit_paid: "Zem Bid deposit",
  admin_adjustment: "Adjustment by Zemora",
  order_refund: "Order refund",
  weigh_in_credit: "Lighter than estimated",
  affiliate_payout: "Zem Affiliate earnings",
  withdraw_requested: "Withdrawal",
  withdraw_returned: "Withdrawal back",
  lite_sent: "Zem Lite sent",
  lite_received: "Zem Lite received",
  order_paid: "Paid for an order",
  order_cancel_return: "Order cancelled — back",
  purchase_points: "Points",
  points_taken_back: "Points taken back",
};

type WalletSummaryPanelProps = {
  wallet: LiveDocument<Wallet>;
  ledger: LiveList<WalletLedgerEntry>;
};

export function WalletSummaryPanel({ wallet, ledger }: WalletSummaryPanelProps) {
  const { t } = useLang();
  // Without a wallet value the empty object makes the defaults apply: both balances become 0 and
  // the invite code is left out. The defaults cover only undefined fields, not null ones.
  const { balanceBdt = 0, liteBdt = 0, referralCode = "" } = wallet.value ?? {};
  // WhenLoaded gets no empty view here. An empty ledger is handled further down, so a new customer
  // still sees the balances above the invitation text.
  return (
    <OverviewPanel
      tone="wallet"
      Icon={WalletIcon}
      title="Zem Wallet"
      all={{ to: accountPaths.wallet, text: t("Open wallet", "Wallet দেখুন") }}
    >
      <WhenLoaded of={[wallet, ledger]} skeleton={<PanelSkeleton />}>
        <div className="p-4">
          <dl className="grid grid-cols-2 gap-3">
            <Pocket name="Zem Money" amountBdt={balanceBdt} />
            <Pocket name="Zem Lite" amountBdt={liteBdt} />
          </dl>
          <p className="mt-3 text-muted text-sm">
            {t(
              "Withdraw Zem Money to bKash; Zem Lite is for Zemora orders.",
              "Zem Money বিকাশে তুলতে পারবেন; Zem Lite Zemora-র অর্ডারের জন্য।",
            )}
            {referralCode && (
              <>
                {" "}
                {t("Your invite code:", "আপনার রেফারেল কোড:")}{" "}
                <span className="font-mono text-ink">{referralCode}</span>
              </>
            )}
          </p>
        </div>
        {ledger.rows.length > 0 ? (
          <ul className="divide-y divide-line border-line border-t">
            {ledger.rows.slice(0, SHOWN).map((entry) => (
              <LedgerRow key={entry.id} entry={entry} />
            ))}
          </ul>
        ) : (
          <p className="border-line border-t p-4 text-muted text-sm">
            {t(
              "No wallet activity yet. Invite a friend and you both get credit.",
              "এখনো কোনো লেনদেন নেই। বন্ধুকে আনলে দুজনেই ক্রেডিট পাবেন।",
            )}
          </p>
        )}
      </WhenLoaded>
    </OverviewPanel>
  );
}

/**
 * Renders a dt and dd pair, so it has to stay inside the dl of the panel. The amount must be a
 * number, which is why the defaults are applied before this point.
 */
const Pocket = ({ name, amountBdt }: { name: string; amountBdt: number }) => (
  <div className="rounded-card bg-alt px-3 py-2">
    <dt className="text-muted text-xs">{name}</dt>
    <dd className="font-bold font-display text-lg tabular-nums">{formatTaka(amountBdt)}</dd>
  </div>
);

/**
 * Bengali takes its label from ledgerTypeLabel, and English from the shorter table above. If the
 * table has no text for the type, the entry's note is used, and after that a general "Wallet
 * update", so an English row is never left without a label.
 */
function LedgerRow({ entry }: { entry: WalletLedgerEntry }) {
  const { type, note, amountBdt, createdAt } = entry;
  const { bn, say } = useLang();
  // Zero counts as paid in and gets a plus sign.
  const isPaidIn = amountBdt >= 0;
  // The sign is printed separately and the amount is made positive first, otherwise a negative
  // entry would carry two signs: -250 becomes a minus followed by the formatted 250. Only incoming
  // amounts are colored. A createdAt of 0 hides the date, which would otherwise show as a day in
  // 1970.
  return (
    <li className="flex items-center justify-between gap-3 px-4 py-2.5 text-sm">
      <span className="min-w-0">
        <span className="block truncate font-medium">
          {bn
            ? say(ledgerTypeLabel(type))
            : ownValue(OVERVIEW_LEDGER_LABELS, type) || note || "Wallet update"}
        </span>
        {createdAt > 0 && (
          <span className="block text-muted text-xs">{formatDayMonth(createdAt, bn)}</span>
        )}
      </span>
      <span className={`shrink-0 font-semibold tabular-nums ${isPaidIn ? "text-success" : ""}`}>
        {isPaidIn ? "+" : "−"}
        {formatTaka(Math.abs(amountBdt))}
      </span>
    </li>
  );
}
