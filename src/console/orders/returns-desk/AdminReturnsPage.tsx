/*
 * Runs the desk where staff decide returns and record their refunds. Live rows are sorted into
 * tabs by status and by whether the seller's time to answer is over, and each row gets the form
 * that fits its state. Input in a form holds that card, which then passes the filter of the tab
 * even if its status changes. Answers from the forms go to one notice at the top.
 */
import { useMemo, useState } from "react";
import { Link } from "react-router";
import { useSellerNames } from "../../../account/live-people";
import { useAddressChoice } from "../../../base/address-choices";
import { consolePaths, withQuery } from "../../../base/paths";
import { inEnglish } from "../../../lib/sentence";
import { counted } from "../../../lib/words";
import { updateV4Return } from "../../../order/change-return";
import { MOST_RETURNS, useStaffV4Returns } from "../../../order/live-returns";
import { isReturnOpen, type ReturnRequest } from "../../../order/return-request";
import { isSellerAnswerOverdue } from "../../../order/return-window";
import { type ReturnAnswer, ReturnDecisionForm } from "../../../order/returns/ReturnDecisionForm";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { CardList } from "../../../staff/kit/CardList";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { ReturnRefundForm } from "./ReturnRefundForm";
import { StaffReturnRow } from "./StaffReturnRow";

/** True while the seller still has time to answer. */
const isSellersTurn = ({ status, createdAt }: ReturnRequest, now: number): boolean =>
  status === "requested" && !isSellerAnswerOverdue(createdAt, now);

/**
 * A return under zemora_review belongs here at any age, a requested one only after the seller's
 * time has run out. So a request is never both here and under "Waiting for seller".
 */
const isToDecide = (request: ReturnRequest, now: number): boolean =>
  ["requested", "zemora_review"].includes(request.status) && !isSellersTurn(request, now);

/**
 * The order of the entries is the order of the tabs. `satisfies` checks each entry but keeps the
 * exact keys, from which Tab is made.
 */
const TABS = {
  decide: { label: "Needs Zemora decision", has: isToDecide },
  refund: { label: "Approved — to refund", has: ({ status }) => status === "approved" },
  waiting: { label: "Waiting for seller", has: isSellersTurn },
  all: { label: "All", has: () => true },
} as const satisfies Record<
  string,
  { label: string; has: (request: ReturnRequest, now: number) => boolean }
>;

/**
 * Leads to the older returns, for when the list under "All" has reached its limit.
 */
const EARLIER_RETURNS = withQuery(consolePaths.allOrders, { group: "returns", days: "all" });

type Tab = keyof typeof TABS;

/**
 * Object.keys is typed as plain strings, so the cast brings the tab names back.
 */
const TAB_KEYS = Object.keys(TABS) as Tab[];

/** Return requests. Staff decide if the seller hasn't, and record refunds. */
export function AdminReturnsPage() {
  const returns = useStaffV4Returns();
  const { rows } = returns;
  // Fixed while the page is open, so that no card changes tabs while staff read it.
  const [now] = useState(Date.now);
  const [tab, setTab] = useAddressChoice("tab", TAB_KEYS);
  // Supplies the counts on the tabs. A row can be in two lists, as "All" takes each one. `now`
  // never changes, so this is worked out again only when the rows do.
  const found = useMemo(
    () => new Map(TAB_KEYS.map((key) => [key, rows.filter((row) => TABS[key].has(row, now))])),
    [rows, now],
  );
  // Lets the empty "decide" tab point to refunds that are waiting.
  const toRefund = found.get("refund")?.length ?? 0;
  // Keep a card visible while staff write a note, even if a colleague decides first.
  const [heldId, setHeldId] = useState("");
  // The held card is let through whatever the tab, in its usual place among the rows. It is not
  // added to the counts, so a tab can show one card more than its number says.
  const shown = rows.filter((row) => TABS[tab].has(row, now) || row.orderId === heldId);
  const release = () => setHeldId("");
  const sellerName = useSellerNames();
  const [message, report] = useDeskMessage();
  // The notice gets the English text of an answer, whichever form it came from.
  const tell = ({ ok, text }: ReturnAnswer) => report({ ok, text: inEnglish(text) });
  // Names the next step on a row, with the same tests that pick the form in actionsOf, so that
  // label and form agree.
  const nextOf = (request: ReturnRequest) => {
    if (request.status === "approved") return "Refund…";
    return isToDecide(request, now) ? "Decide…" : "Details";
  };

  // Input events bubble up from both forms, so the first letter or tick holds the card. At most
  // one form appears, because the statuses do not overlap: approved or refunded for the refund,
  // requested or zemora_review for the decision. With neither, the empty wrapper is hidden.
  function actionsOf(request: ReturnRequest) {
    const { orderId, status } = request;
    return (
      <div onInput={() => setHeldId(orderId)} className="empty:hidden">
        {/* Who has begun may have sent the money, though a colleague has recorded it meanwhile. */}
        {(status === "approved" || (status === "refunded" && orderId === heldId)) && (
          <ReturnRefundForm request={request} onAnswer={tell} onDone={release} />
        )}
        {isToDecide(request, now) && (
          <ReturnDecision orderId={orderId} onAnswer={tell} onDecided={setHeldId} />
        )}
      </div>
    );
  }

  return (
    <AdminFrame title="Returns">
      <AdminPageHeader
        title="Returns & refunds"
        subtitle="Decide returns the seller rejected (or didn’t answer in 3 days). For approved returns, arrange pickup with Zem Logistics, send the refund by bKash, then record it here — the order becomes “refunded” and leaves the seller’s earnings."
      />
      <SegmentedTabs
        label="Filter returns"
        value={tab}
        onChange={(next) => {
          // Without this the held card would follow into the next tab. The list is keyed by tab as
          // well, so its cards start afresh there.
          release();
          setTab(next);
        }}
        options={TAB_KEYS.map((key) => ({
          key,
          label: TABS[key].label,
          count: returns.loading ? undefined : found.get(key)?.length,
        }))}
      />
      <DeskNotice message={message} onClose={() => report(null)} />
      <WhenLoaded
        of={returns}
        failure="Could not load returns."
        skeleton={<LoadingQueue />}
        isEmpty={shown.length === 0}
        empty={
          <EmptyCard
            text="Nothing here."
            onReset={tab === "decide" && toRefund > 0 ? () => setTab("refund") : null}
            resetText={`${counted(toRefund, "refund")} to send`}
          />
        }
      >
        <CardList
          key={tab}
          rows={shown}
          rowKey={({ orderId }) => orderId}
          card={(request, isFirst) => (
            <StaffReturnRow
              isFirst={isFirst && isReturnOpen(request.status)}
              request={request}
              now={now}
              seller={sellerName(request.sellerId)}
              next={nextOf(request)}
              actions={actionsOf(request)}
            />
          )}
        />
        {tab === "all" && rows.length >= MOST_RETURNS && (
          <p className="text-center text-console-muted">
            Showing the latest {MOST_RETURNS}.{" "}
            <Link to={EARLIER_RETURNS} className="underline">
              Find earlier ones under All Orders
            </Link>
          </p>
        )}
      </WhenLoaded>
    </AdminFrame>
  );
}

/**
 * The two callbacks have separate jobs: onAnswer carries the text for the notice, onDecided
 * changes which card is held.
 */
type ReturnDecisionProps = {
  orderId: string;
  onAnswer: (answer: ReturnAnswer) => void;
  /** Receives the return to keep in the list: an approved one waits for its refund. */
  onDecided: (heldId: string) => void;
};

/** Staff decide in place of the seller. */
function ReturnDecision({ orderId, onAnswer, onDecided }: ReturnDecisionProps) {
  // An approval holds the return, so the refund form can follow on the same card although its
  // status has left this tab. A denial sends an empty id and lets the card go. If the update fails
  // the hold stays as it was, and the card with its note remains. The form gets the answer in each
  // case.
  async function decide(action: "approve" | "deny", note: string) {
    const answer = await updateV4Return(orderId, action, note);
    if (answer.ok) onDecided(action === "approve" ? orderId : "");
    return answer;
  }
  return (
    <ReturnDecisionForm
      draft={`return answer ${orderId}`}
      onAnswer={onAnswer}
      placeholder="Note to buyer and seller (required to deny)"
      primary={{
        label: "Approve return",
        done: "Return approved. Collect the item and send the refund next.",
        onPress: (note) => decide("approve", note),
      }}
      secondary={{
        label: "Deny",
        done: "Return denied. The buyer was told why.",
        // Goes through the same function as the approval; needsNote makes the form ask for a
        // reason first.
        onPress: (note) => decide("deny", note),
        needsNote: true,
      }}
    />
  );
}
