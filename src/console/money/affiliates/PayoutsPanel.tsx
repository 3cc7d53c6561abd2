/*
 * Shows payout requests that still have to be sent and, below them, those already closed. The
 * master admin sends the money outside this page, then records the outcome in Closing, which
 * reports it through act. Other staff see the same requests and can copy the number, but get no
 * fields to close them. A payout moves from the first list to the second when the overview brings
 * it with a new status.
 */
import type { AffiliateOverview } from "../../../affiliate/operations";
import { maskPhone } from "../../../affiliate/payouts";
import { useDraftTexts } from "../../../base/use-draft-state";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatDateTime } from "../../../lib/time-text";
import { useAdminContext } from "../../../staff/context";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { FoldedRow } from "../../../staff/kit/FoldedRow";
import { Pill } from "../../../staff/kit/Pill";
import { GREEN, RED } from "../../../staff/kit/pill-colors";
import { useFirstOpen } from "../../../staff/kit/use-first-open";
import { TextField } from "../../../widgets/TextField";
import { SingleSellerWarning } from "../SingleSellerWarning";
import type { AffiliateDesk } from "./use-affiliate-desk";

type Payout = AffiliateOverview["payouts"][number];

/** Payout requests, unpaid ones first. */
export function PayoutsPanel(desk: AffiliateDesk) {
  const { isMaster } = useAdminContext();
  const { payouts } = desk.overview;
  // The two filters are exact opposites, so each payout lands in one list, whatever other statuses
  // exist.
  const toSend = payouts.filter(({ status }) => status === "requested");
  const done = payouts.filter(({ status }) => status !== "requested");
  // Called before the empty check because hooks must run on every render, even with no payouts.
  const first = useFirstOpen(toSend.map(({ id }) => id));
  if (payouts.length === 0) return <EmptyCard text="No payouts yet." />;
  // A row starts unfolded only for the master admin, and only when its id is the one picked by
  // useFirstOpen. Each section is left out when its list is empty.
  return (
    <>
      {toSend.length > 0 && (
        <AdminCard>
          <h2 className="font-body text-base text-console-heading">To send by bKash</h2>
          {!isMaster && <p>Only the master admin can mark payouts.</p>}
          <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
            {toSend.map((payout) => (
              <li key={payout.id} className="py-3 lg:py-1">
                <FoldedRow
                  title={`${taka(payout.amountBdt)} to ${payout.name}`}
                  facts={[
                    `bKash ${maskPhone(payout.bkash)}`,
                    `asked ${formatDateTime(payout.createdAtMs)}`,
                  ]}
                  actions={() => <CopyButton text={payout.bkash}>Copy number</CopyButton>}
                  next="I sent it…"
                  isOpenAtFirst={isMaster && payout.id === first}
                >
                  <div className="grid grid-cols-1 gap-3">
                    <ToSend payout={payout} />
                    {payout.newCustomersShop && (
                      <SingleSellerWarning
                        found={payout.newCustomersShop}
                        reason="New customers have earned them a bonus."
                      />
                    )}
                    {isMaster && <Closing payout={payout} {...desk} />}
                  </div>
                </FoldedRow>
              </li>
            ))}
          </ul>
        </AdminCard>
      )}
      {done.length > 0 && (
        <AdminCard>
          <h2 className="font-body text-base text-console-heading">Done</h2>
          <ul className="divide-y divide-line">
            {done.map((payout) => (
              <li key={payout.id} className="py-3 lg:py-1.5">
                <Done payout={payout} />
              </li>
            ))}
          </ul>
        </AdminCard>
      )}
    </>
  );
}

/**
 * The number is masked on screen, while the copy button gets the full one, which is what the
 * payment app needs.
 */
const ToSend = ({ payout: { amountBdt, name, bkash, createdAtMs } }: { payout: Payout }) => (
  // On wide screens, the line above says the same.
  <div className="flex flex-wrap items-center gap-x-4 gap-y-2 lg:hidden">
    <p className="min-w-0 grow">
      <b className="text-base text-console-heading tabular-nums">{taka(amountBdt)}</b> to {name} ·
      bKash {maskPhone(bkash)}
      <span className="block text-console-muted">{formatDateTime(createdAtMs)}</span>
    </p>
    <CopyButton text={bkash}>Copy number</CopyButton>
  </div>
);

/** Typed text survives a reload, because staff switch to a payment app meanwhile. */
function Closing({ payout, busy, act }: AffiliateDesk & { payout: Payout }) {
  // The payout's id is part of the draft's name, so texts typed for one payout don't turn up under
  // another.
  const { id, name } = payout;
  const { typed, type, forget } = useDraftTexts(`payout ${id}`, { trxId: "", reason: "" });
  // Takes the promise of a running act and drops the draft only after success. If the call fails,
  // the typed transaction ID or reason stays for another try. Both fields share one draft, so
  // closing the payout either way clears both.
  const close = async (closing: ReturnType<AffiliateDesk["act"]>) => {
    if ((await closing).ok) forget();
  };
  // Either field can close the payout, each with its own button. The transaction ID needs at least
  // 6 characters and the reason at least 3, both counted after trimming, so " ab12 " counts as 4
  // and keeps the first button disabled. The trimming serves only this check: act gets the text as
  // typed. Capitals in the ID field are likewise only styling.
  return (
    <div className="grid gap-3 sm:grid-cols-2">
      <div className="flex items-end gap-2">
        <div className="min-w-0 grow">
          <TextField
            label="bKash TrxID"
            maxLength={40}
            className="[&_input]:uppercase"
            value={typed.trxId}
            onChange={(trxId) => type({ trxId })}
          />
        </div>
        <ActionButton
          primary
          disabled={busy || typed.trxId.trim().length < 6}
          onClick={() =>
            close(
              act(
                { action: "payoutPaid", payoutId: id, trxId: typed.trxId },
                `Marked paid. ${name} was told.`,
              ),
            )
          }
        >
          Sent — mark paid
        </ActionButton>
      </div>
      <div className="flex items-end gap-2">
        <div className="min-w-0 grow">
          <TextField
            label="Or: why not sent (they see it)"
            maxLength={200}
            value={typed.reason}
            onChange={(reason) => type({ reason })}
          />
        </div>
        <ActionButton
          disabled={busy || typed.reason.trim().length < 3}
          onClick={() =>
            close(
              act(
                { action: "payoutReject", payoutId: id, reason: typed.reason },
                "Not sent — the money is back in their balance.",
              ),
            )
          }
        >
          Not sent
        </ActionButton>
      </div>
    </div>
  );
}

/**
 * One line for a closed payout. Any status other than paid is shown as not sent, which fits
 * because requested payouts never reach this list.
 */
function Done({ payout }: { payout: Payout }) {
  const { amountBdt, name, method, bkash, trxId, reason, status, createdAtMs, doneAtMs } = payout;
  // Empty parts are filtered out before joining, so a payout without a transaction ID or reason
  // leaves no stray separators. A wallet payout shows no bKash number.
  const facts = [
    name,
    method === "wallet" ? "Zem Wallet" : `bKash ${maskPhone(bkash)}`,
    trxId && `TrxID ${trxId}`,
    reason,
  ];
  // The date is when the payout was closed, or when it was asked for if no closing time is stored.
  return (
    <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
      <b className="text-console-heading tabular-nums">{taka(amountBdt)}</b>
      <span className="wrap-anywhere min-w-0 grow">{facts.filter(Boolean).join(" · ")}</span>
      <Pill
        {...(status === "paid" ? { label: "Paid", ...GREEN } : { label: "Not sent", ...RED })}
      />
      <span className="text-console-muted">{formatDateTime(doneAtMs || createdAtMs)}</span>
    </div>
  );
}
