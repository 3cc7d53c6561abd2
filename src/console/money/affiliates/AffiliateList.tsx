/*
 * Shows affiliates as folding cards, one card per person, and lets staff with manage access decide
 * about them. The desk passed in holds the loaded overview, a busy flag and the act function. The
 * list filters the overview by status, About prints one person's facts, and Decisions offers the
 * buttons that fit the current status. Nothing here changes an affiliate directly: each decision
 * goes out through act, and the cards follow whatever status and amounts the overview holds on the
 * next render.
 */
import { useState } from "react";
import type { AffiliateStatus } from "../../../affiliate/account";
import type { AffiliateOverview } from "../../../affiliate/operations";
import { maskPhone } from "../../../affiliate/payouts";
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import { whatsappLink } from "../../../lib/phone";
import { formatDateTime } from "../../../lib/time-text";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { CardList } from "../../../staff/kit/CardList";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { FoldedRow } from "../../../staff/kit/FoldedRow";
import type { PillStyle } from "../../../staff/kit/order-status";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREEN, GREY, RED } from "../../../staff/kit/pill-colors";
import { useSectionAccess } from "../../../staff/section-access";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { RejectForm } from "./RejectForm";
import type { AffiliateDesk } from "./use-affiliate-desk";

/**
 * Typed as a Record over AffiliateStatus, so a new status fails to compile until it gets a pill
 * here. Callers still fall back to the pending pill when a status has no entry at run time.
 */
const PILLS: Record<AffiliateStatus, PillStyle> = {
  pending: { label: "Waiting", ...AMBER },
  approved: { label: "Active", ...GREEN },
  paused: { label: "Paused", ...GREY },
  rejected: { label: "Not approved", ...RED },
};

/**
 * Taken from the overview's own list type, so the row shape follows the operation that loads it.
 */
type Affiliate = AffiliateOverview["affiliates"][number];

/** Applicants who wait for an answer, or everybody else. */
export function AffiliateList({ waiting = false, ...desk }: AffiliateDesk & { waiting?: boolean }) {
  // Only decides whether the notice or the decision buttons are drawn; people without manage
  // access still see every card and its details.
  const { canManage } = useSectionAccess("marketplace");
  // Comparing two booleans lets one filter serve both lists. With waiting true only pending rows
  // pass; with waiting false a pending row gives true === false and drops out, while approved,
  // paused and rejected rows stay.
  const rows = desk.overview.affiliates.filter(({ status }) => (status === "pending") === waiting);
  if (rows.length === 0) {
    return <EmptyCard text={waiting ? "No requests waiting." : "No affiliates yet."} />;
  }
  // The key on CardList changes with waiting, so React builds a fresh list when the view switches
  // instead of carrying the old one's state over. The amount is left out for applicants. For
  // others it adds the payable and the already requested sums: 300 payable and 200 requested show
  // as 500, the same total that About calls owed.
  return (
    <>
      {!canManage && (
        <p className="text-console-muted">
          You may look at affiliates. Deciding about them is for staff who manage the marketplace.
        </p>
      )}
      <CardList
        key={String(waiting)}
        rows={rows}
        rowKey={({ uid }) => uid}
        card={(affiliate) => (
          <FoldedRow
            title={affiliate.name}
            marks={<Pill {...(PILLS[affiliate.status] ?? PILLS.pending)} />}
            facts={[
              affiliate.phone,
              `joined ${formatDateTime(affiliate.createdAtMs)}`,
              affiliate.channelUrl,
              affiliate.audience,
            ]}
            {...(!waiting && { amount: taka(affiliate.payableBdt + affiliate.requestedBdt) })}
            next={waiting ? "Decide…" : "Details"}
          >
            <AdminCard className="grid grid-cols-1 gap-3 p-4">
              <About affiliate={affiliate} />
              {canManage && <Decisions affiliate={affiliate} {...desk} />}
            </AdminCard>
          </FoldedRow>
        )}
      />
    </>
  );
}

/**
 * Clicks, orders and money appear once the affiliate is no longer pending. The rejection reason
 * needs the rejected status as well as a text, so a reason still stored on somebody approved later
 * stays hidden.
 */
function About({ affiliate }: { affiliate: Affiliate }) {
  const { name, status, code, apiEnabled, createdAtMs, phone, email, rejectReason } = affiliate;
  const { payoutMethod, bkash, channelUrl, audience, payableBdt, requestedBdt } = affiliate;
  // Any payout method other than bkash reads as Zem Wallet. The bKash number is masked here.
  const paidBy = payoutMethod === "bkash" ? `bKash ${maskPhone(bkash)}` : "Zem Wallet";
  return (
    <div className="wrap-anywhere grid gap-1">
      <div className="flex flex-wrap items-center gap-2">
        <h2 className="text-base text-console-heading">{name}</h2>
        <Pill {...(PILLS[status] ?? PILLS.pending)} />
        {code && <span className="font-mono">{code}</span>}
        {apiEnabled && <Pill label="API" {...BLUE} />}
        <span className="text-console-muted">Joined {formatDateTime(createdAtMs)}</span>
      </div>
      <p>
        {phone} · {email || "no email"} · paid by {paidBy}
      </p>
      {channelUrl && <ExternalLink href={channelUrl} className="underline hover:no-underline" />}
      {audience && <p className="text-console-muted">{audience}</p>}
      {status !== "pending" && (
        <p className="text-console-muted tabular-nums">
          {formatNumber(affiliate.clicks)} clicks · {formatNumber(affiliate.orders)} orders ·
          waiting {taka(affiliate.pendingBdt)} · owed {taka(payableBdt + requestedBdt)} · paid{" "}
          {taka(affiliate.paidBdt)}
        </p>
      )}
      {status === "rejected" && rejectReason && <p>Reason: {rejectReason}</p>}
    </div>
  );
}

/**
 * Bengali for "about your Zem Affiliate application —". It ends in a dash so that staff can write
 * on after it.
 */
const ABOUT_REQUEST = "Zemora: আপনার Zem Affiliate আবেদন সম্পর্কে —";

/**
 * Picks buttons by status: pending can be approved or refused, rejected can still be approved,
 * approved can be paused or have its API switched, paused can be resumed. The WhatsApp link shows
 * for each status. All buttons that send something are disabled while busy.
 */
function Decisions({ affiliate, busy, act }: AffiliateDesk & { affiliate: Affiliate }) {
  const { uid, name, status, apiEnabled, phone } = affiliate;
  // Declared before the early return below, because React needs the same hooks in the same order
  // on every render.
  const [isRejecting, setRejecting] = useState(false);
  if (isRejecting) {
    // The form takes the place of all the buttons until onClose resets the flag. onSend passes
    // back just the ok of the result, which tells the form whether the refusal was accepted.
    return (
      <RejectForm
        uid={uid}
        busy={busy}
        onClose={() => setRejecting(false)}
        onSend={async (reason) =>
          (await act({ action: "reject", uid, reason }, "Told them it is not approved.")).ok
        }
      />
    );
  }
  const isActive = status === "approved";
  // Approve also sends the status that was on screen, since it can start from either pending or
  // rejected. The API button sends the wanted state, not a "toggle": with apiEnabled true it sends
  // on: false, so sending it twice asks for the same thing.
  return (
    <div data-step={`${status} ${apiEnabled}`} className="flex flex-wrap gap-2">
      {(status === "pending" || status === "rejected") && (
        <ActionButton
          primary
          disabled={busy}
          onClick={() =>
            act(
              { action: "approve", uid, seen: status },
              `${name} approved. They got their code by message and email.`,
            )
          }
        >
          Approve
        </ActionButton>
      )}
      {status === "pending" && (
        <Button disabled={busy} onClick={() => setRejecting(true)}>
          Don't approve
        </Button>
      )}
      {isActive && (
        <ActionButton
          disabled={busy}
          onClick={() => act({ action: "pause", uid }, `${name} paused — new clicks don't count.`)}
        >
          Pause
        </ActionButton>
      )}
      {status === "paused" && (
        <ActionButton
          disabled={busy}
          onClick={() => act({ action: "resume", uid }, `${name} is active again.`)}
        >
          Turn back on
        </ActionButton>
      )}
      {isActive && (
        <ActionButton
          disabled={busy}
          aria-pressed={apiEnabled}
          title="Lets this affiliate make API keys (master admin)"
          onClick={() =>
            act(
              { action: "setApi", uid, on: !apiEnabled },
              apiEnabled
                ? `API switched off for ${name} — their keys stop working.`
                : `API switched on for ${name}. They were told.`,
            )
          }
        >
          {apiEnabled ? "API on — switch off" : "Switch API on"}
        </ActionButton>
      )}
      <ActionLink to={whatsappLink(phone, ABOUT_REQUEST)}>WhatsApp</ActionLink>
    </div>
  );
}
