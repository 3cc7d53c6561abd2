/*
 * Lists a member's withdrawals with their status, and lets a requested one be cancelled. The list
 * holds a single failure message, and the rows report to it through `onReply`. A row doesn't
 * change its own status after a cancellation: what it shows comes from the `withdrawals` prop.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { formatDhakaDate } from "../../lib/dhaka-dates";
import { useBusy } from "../../lib/hooks";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { formatTakaRounded } from "../../lib/money";
import { ownValue } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { formatDateTime } from "../../lib/time-text";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Panel } from "../../widgets/Panel";
import { walletWithdrawCancel } from "../change-wallet";
import { withdrawMethodLabel } from "../payout-account";
import { type WalletWithdrawal, WITHDRAW_STATUS_LABELS } from "../wallet";
import { ReplyLine, type WalletReply } from "./ReplyLine";

/**
 * The list takes this many from the start and doesn't sort, so the caller's order decides which
 * ones are seen.
 */
const SHOWN = 10;

/**
 * Colours by status. A status that isn't a key here, such as "rejected", gets `OTHER_PILL`.
 */
const PILLS: Record<string, string> = {
  paid: "bg-[#E8F5EC] text-wallet-green",
  requested: "bg-wallet-soft text-[#7A5A00]",
};

const OTHER_PILL = "bg-[#F3F4F6] text-[#4B5563]";

export function WithdrawalsList({ withdrawals }: { withdrawals: readonly WalletWithdrawal[] }) {
  const { t } = useLang();
  // Shared by the rows, so a new attempt in one row also removes the message left by another.
  const [failure, setFailure] = useState<WalletReply | null>(null);
  return (
    <Panel title={t("Withdrawals", "উত্তোলন")}>
      <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
        {withdrawals.slice(0, SHOWN).map((withdrawal) => (
          <WithdrawalRow key={withdrawal.id} withdrawal={withdrawal} onReply={setFailure} />
        ))}
      </ul>
      <ReplyLine reply={failure} />
    </Panel>
  );
}

type WithdrawalRowProps = {
  withdrawal: WalletWithdrawal;
  onReply: (failure: WalletReply | null) => void;
};

function WithdrawalRow({ withdrawal, onReply }: WithdrawalRowProps) {
  const { bn, t, say } = useLang();
  const { busy, run } = useBusy();
  const { id, amountBdt, method, accountMasked, status, refTrx, reason, createdAt } = withdrawal;
  // Parts that don't apply are falsy and are filtered out before joining, so no stray separators
  // appear. A paid withdrawal with a reference reads "date · TrxID …"; a reason shows only for a
  // rejected one, even if another status carries it.
  const details = [
    bn && createdAt ? formatDhakaDate(createdAt, bn) : formatDateTime(createdAt),
    refTrx && `TrxID ${refTrx}`,
    status === "rejected" && reason,
  ];
  // Runs inside `run`, whose `busy` drives the button.
  const cancel = () =>
    run(async () => {
      // Clears the last failure first, so that an old message doesn't seem to be about this
      // attempt.
      onReply(null);
      const result = await walletWithdrawCancel(id);
      if (!result.ok) onReply({ ok: false, text: result.reason });
    });
  return (
    <li className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2 py-3">
      <div className="min-w-0">
        <p>
          <b className="tabular-nums">{formatTakaRounded(amountBdt)}</b> →{" "}
          {say(withdrawMethodLabel(method))} {accountMasked}
        </p>
        <p className="text-muted text-sm">{details.filter(Boolean).join(" · ")}</p>
      </div>
      <div className="flex flex-wrap items-center gap-2">
        <span
          className={`rounded-full px-3 py-1 font-semibold text-xs ${ownValue(PILLS, status) ?? OTHER_PILL}`}
        >
          {say(ownValue<Sentence>(WITHDRAW_STATUS_LABELS, status) ?? status)}
        </span>
        {status === "requested" && (
          <BusyButton busy={busy} onClick={cancel} look={buttonClass("plain", "small")}>
            {t("Cancel", "বাতিল")}
          </BusyButton>
        )}
      </div>
    </li>
  );
}
