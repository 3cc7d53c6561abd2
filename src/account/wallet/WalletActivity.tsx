/*
 * Lists the wallet's ledger entries with a filter by pocket and a button for older ones. One query
 * covers both pockets, and the filter works in the browser on what has been read. The query asks
 * for one step more than the list shows, so the next step is usually at hand when the button is
 * pressed. A copy of the last finished read is kept in state, so the list doesn't empty while a
 * longer query runs.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { formatDhakaDate } from "../../lib/dhaka-dates";
import { formatTakaRounded } from "../../lib/money";
import { storedSentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { Panel } from "../../widgets/Panel";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useV4WalletLedger } from "../live-wallet";
import { ledgerTypeLabel, type WalletLedgerEntry } from "../wallet-ledger";

/**
 * The keys "money" and "lite" are compared with each entry's pocket, so they must match the stored
 * values. PocketChoice is derived from this list.
 */
const POCKETS = [
  { key: "all", en: "All", bn: "সব" },
  { key: "money", en: "Zem Money", bn: "Zem Money" },
  { key: "lite", en: "Zem Lite", bn: "Zem Lite" },
] as const;

type PocketChoice = (typeof POCKETS)[number]["key"];

/** How many entries each "Show more" adds. */
const STEP = 60;

/** All entries of the wallet, newest first. */
export function WalletActivity({ uid }: { uid: string }) {
  const { t } = useLang();
  const [pocket, setPocket] = useState<PocketChoice>("all");
  // Stays as it is when the pocket changes, so going back to "All" shows as many entries as
  // before.
  const [shown, setShown] = useState(STEP);
  // The first read asks for 120 entries and shows 60; after one press it is 180 and 120.
  const read = shown + STEP;
  const ledger = useV4WalletLedger(uid, read);
  // Keeps the current entries visible while more are loading.
  const [entries, setEntries] = useState(ledger.rows);
  // Setting state during render makes React render again at once, before anything is painted. The
  // comparison ends the loop, which requires the hook to return the same array while its data is
  // unchanged.
  if (!ledger.loading && entries !== ledger.rows) setEntries(ledger.rows);

  const kept = entries.filter((entry) => pocket === "all" || entry.pocket === pocket);
  // A longer query first returns the entries that the browser has cached.
  const hasOlder = kept.length > shown || entries.length >= read - STEP;
  // The skeleton appears just while there is nothing to list. Later reads show as a busy button
  // below the entries.
  return (
    <Panel
      title={t("Activity", "লেনদেন")}
      aside={entries.length > 0 && <PocketTabs value={pocket} onChange={setPocket} />}
    >
      <WhenLoaded
        of={{ ...ledger, loading: ledger.loading && entries.length === 0 }}
        skeleton={<EntriesSkeleton />}
      >
        {kept.length === 0 ? (
          <p className="py-6 text-center text-muted text-sm">
            {t(
              "Nothing here yet. Points, refunds and earnings show up here.",
              "এখনো কিছু নেই। পয়েন্ট, রিফান্ড আর আয় এখানে দেখাবে।",
            )}
          </p>
        ) : (
          <ul className="divide-y divide-line">
            {kept.slice(0, shown).map((entry) => (
              <EntryRow key={entry.id} entry={entry} />
            ))}
          </ul>
        )}
        {hasOlder && (
          <BusyButton
            busy={ledger.loading}
            onClick={() => setShown(shown + STEP)}
            look={buttonClass("plain", "small")}
            className="mt-3"
          >
            {t("Show older", "আগেরগুলো দেখুন")}
          </BusyButton>
        )}
      </WhenLoaded>
    </Panel>
  );
}

type PocketTabsProps = { value: PocketChoice; onChange: (pocket: PocketChoice) => void };

function PocketTabs({ value, onChange }: PocketTabsProps) {
  const { t } = useLang();
  return (
    <fieldset aria-label={t("Show", "দেখান")} className="flex flex-wrap gap-1">
      {POCKETS.map(({ key, en, bn }) => (
        <button
          key={key}
          type="button"
          aria-pressed={key === value}
          onClick={() => onChange(key)}
          className="min-h-11 whitespace-nowrap rounded-full border border-line-strong px-3 font-medium text-sm sm:px-4 hover:bg-alt aria-pressed:border-action aria-pressed:bg-action aria-pressed:text-action-on"
        >
          {t(en, bn)}
        </button>
      ))}
    </fieldset>
  );
}

function EntryRow({ entry }: { entry: WalletLedgerEntry }) {
  const { bn, t, say } = useLang();
  const { type, amountBdt, pocket, note, noteBn, createdAt } = entry;
  const isLite = pocket === "lite";
  // Amounts carry their sign, and zero counts as a credit. The sign is printed separately from the
  // absolute value, so -120 becomes "−" followed by ৳120.
  const isCredit = amountBdt >= 0;
  // The line under the type joins the note and the date with a dot, as in "Day 190 · 9 Jul 2026".
  // A missing note or a createdAt of 0 is filtered out, so no stray dot is left.
  return (
    <li className="flex items-start gap-3 py-3">
      <span
        aria-hidden="true"
        className={`mt-2 size-2.5 shrink-0 rounded-full ${isLite ? "bg-wallet" : "bg-wallet-ink"}`}
      />
      <div className="min-w-0 grow">
        <p className="font-medium">
          {say(ledgerTypeLabel(type))}{" "}
          <span className="text-muted text-xs">
            {isLite ? t("Lite", "Zem Lite") : t("Money", "Zem Money")}
          </span>
        </p>
        <p className="text-muted text-sm">
          {[say(storedSentence(note, noteBn)), createdAt > 0 && formatDhakaDate(createdAt, bn)]
            .filter(Boolean)
            .join(" · ")}
        </p>
      </div>
      <p
        className={`shrink-0 font-semibold tabular-nums ${isCredit ? "text-wallet-green" : "text-wallet-ink"}`}
      >
        {isCredit ? "+" : "−"}
        {formatTakaRounded(Math.abs(amountBdt))}
      </p>
    </li>
  );
}

const EntriesSkeleton = () => (
  <div className="grid gap-3">
    {["a", "b", "c", "d"].map((row) => (
      <Skeleton key={row} className="h-12" />
    ))}
  </div>
);
