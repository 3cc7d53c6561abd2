/*
 * Shows the lots on which customers bid against each other, in a box that folds, and runs the
 * staff actions on them. The listing form and each row send their steps through one function,
 * which performs the step and puts the outcome in a single shared message above the list. The lots
 * come from a hook and aren't changed here after a step. Lots that are neither live nor closed
 * stay hidden until staff ask for them.
 */
import { useState } from "react";
import { useAddressChoice } from "../../../../base/address-choices";
import type { BidRequest } from "../../../../japan-bids/bid-request";
import { adminZemBidLot } from "../../../../japan-bids/change-bid-request";
import { useAllZemBidLots } from "../../../../japan-bids/live-zem-bid-lots";
import type { LiveLotStep } from "../../../../japan-bids/operations";
import type { ZemBidLot } from "../../../../japan-bids/zem-bid-lot";
import type { Sentence } from "../../../../lib/sentence";
import { Button } from "../../../../staff/kit/Button";
import { OutcomeText } from "../../../../staff/kit/OutcomeText";
import { WorkBox } from "../../../../staff/kit/WorkBox";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import { ListLotForm } from "./ListLotForm";
import { StaffLotRow } from "./StaffLotRow";

/**
 * A closed lot still counts as active, because staff have yet to bid on it in Japan and record the
 * result.
 */
const isActive = ({ status }: ZemBidLot): boolean => status === "live" || status === "closed";

/**
 * The requests are only passed on to the rows, which look up the top bidder and count unpaid
 * deposits in them. Without canManage the listing form is left out and the rows drop their
 * actions.
 */
type StaffLiveLotsPanelProps = { requests: readonly BidRequest[]; canManage: boolean };

/** Lots on which customers bid against each other. Staff list and follow them here. */
export function StaffLiveLotsPanel({ requests, canManage }: StaffLiveLotsPanelProps) {
  const lots = useAllZemBidLots();
  // The empty choice means that the box is folded; "lots" opens it.
  const [box, setBox] = useAddressChoice("show", ["", "lots"]);
  const [showsFinished, setShowsFinished] = useState(false);
  // Starts as a success without text, which stands for nothing to report.
  const [outcome, setOutcome] = useState<{ ok: boolean; text: Sentence }>({ ok: true, text: "" });
  const active = lots.rows.filter(isActive);
  const finished = lots.rows.filter((lot) => !isActive(lot));
  // Active lots come first, whatever their place in the loaded rows. With two active and five
  // finished lots, the list shows two, or all seven with the active pair on top.
  const shown = showsFinished ? [...active, ...finished] : active;

  /** Runs an action and shows the result. Resolves to true if it succeeded. */
  async function take(step: LiveLotStep, done = ""): Promise<boolean> {
    // Clears the previous message before waiting, so that an old result isn't taken for that of
    // the new step.
    setOutcome({ ok: true, text: "" });
    const answer = await adminZemBidLot(step);
    // The rows pass no text for success, so their steps finish with an empty message; a refusal
    // always shows its reason.
    setOutcome({ ok: answer.ok, text: answer.ok ? done : answer.reason });
    return answer.ok;
  }

  return (
    <WorkBox
      summary={<b>Live lots on Zem Bid {!lots.loading && `(${active.length})`}</b>}
      tone="info"
      isOpen={box === "lots"}
      onToggle={() => setBox(box === "lots" ? "" : "lots")}
    >
      <div className="flex flex-wrap items-start justify-between gap-3">
        <div className="min-w-0 flex-1 basis-80">
          <p className="text-console-muted">
            Customers bid against each other here (hidden max, deposit first). Zemora bidding closes
            30 min before the end — every staff phone gets “Place Zem Bid now” with the top max. Bid
            it in Japan by hand, then record Won / Lost on that request below.
          </p>
        </div>
        {finished.length > 0 && (
          <Button aria-expanded={showsFinished} onClick={() => setShowsFinished(!showsFinished)}>
            {showsFinished ? "Hide ended" : `Show ended (${finished.length})`}
          </Button>
        )}
      </div>
      {canManage && <ListLotForm onList={take} />}
      <OutcomeText outcome={outcome} />
      <WhenLoaded of={lots} failure="Could not load the live lots.">
        {shown.length === 0 ? (
          <p className="text-console-muted">No live lots. Paste a link above to list one.</p>
        ) : (
          <ul className="divide-y divide-line">
            {shown.map((lot) => (
              <StaffLotRow
                key={lot.key}
                lot={lot}
                requests={requests}
                canManage={canManage}
                onStep={take}
              />
            ))}
          </ul>
        )}
      </WhenLoaded>
    </WorkBox>
  );
}
