/*
 * Shows the queue of seller applications beside the one under review. Status, order, filter,
 * search text and open applicant form one set of choices, which the tiles, toolbar and list change
 * through choose. The loaded rows are counted for the tiles and tabs, then filtered and sorted
 * into shown, and the open application is taken from that result. The review panel hands its
 * results back through report, so the message can still be displayed after the applicant concerned
 * has left the list.
 */
import { useDeferredValue, useMemo } from "react";
import { useAddressChoices } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { useAdminV4SellerApplicants } from "../../../seller/review-application";
import { SELLER_REVIEW_WORKING_DAYS } from "../../../seller/seller-application";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { FilterTiles } from "../../../staff/kit/FilterTiles";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { QueueToolbar } from "../../../staff/kit/QueueToolbar";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { ApplicantList } from "./ApplicantList";
import {
  APPLICATION_STATUSES,
  type ApplicationSort,
  type ApplicationStatus,
  countApplicants,
  findApplicants,
} from "./applicant-list";
import { SellerApplicationReview } from "./SellerApplicationReview";
import { usePanelFocus } from "./use-panel-focus";
import { useReviewOutcome } from "./use-review-outcome";

/**
 * The keys double as the permitted values of sort in KNOWN, so an order added here is admitted
 * there too. findApplicants must learn it as well, since it treats whatever is not "old" as newest
 * first.
 */
const SORTS = [
  { key: "old", label: "Oldest first" },
  { key: "new", label: "Newest first" },
] as const;

type Choices = {
  status: ApplicationStatus;
  sort: ApplicationSort;
  /** "papers" shows only applicants without documents. */
  without: "" | "papers";
  /**
   * Search text as typed, untrimmed.
   */
  q: string;
  /** User id of the open application. */
  uid: string;
};

/**
 * The view before anything is chosen: pending applications, longest wait first. The empty uid
 * matches no applicant, so the first one in the list opens.
 */
const START: Choices = { status: "pending", sort: "old", without: "", q: "", uid: "" };

/**
 * Closed sets of values for three of the choices. q and uid are free text and therefore have no
 * list here.
 */
const KNOWN = {
  status: APPLICATION_STATUSES,
  sort: SORTS.map(({ key }) => key),
  without: ["", "papers"],
} as const;

/**
 * What a click on a tile sets; q and uid are not part of it. The late tile selects the same view
 * as pending, where the oldest-first order brings the longest waits to the top.
 */
const TILES = {
  pending: { status: "pending", sort: "old", without: "" },
  late: { status: "pending", sort: "old", without: "" },
  noPapers: { status: "pending", sort: "old", without: "papers" },
  approved: { status: "approved", sort: "new", without: "" },
} as const satisfies Record<string, Partial<Choices>>;

/** Staff review seller applications one after the other, with the documents. */
export function AdminSellerApplicationsPage() {
  // Decides whether the review panel offers saving and deciding. The list, search and filters work
  // without it.
  const { canManage } = useSectionAccess("marketplace");
  const applicants = useAdminV4SellerApplicants();
  const { rows, loading } = applicants;
  // The late count and the ages in the list and the review use this same time, so they cannot
  // disagree within one render.
  const now = useNow();
  const [{ status, sort, without, q, uid }, choose] = useAddressChoices(START, KNOWN);
  // The text box shows q at once while the list filters by the deferred value, which keeps typing
  // responsive when there are many rows.
  const search = useDeferredValue(q);

  // Counted over all rows rather than over shown, so a search or filter leaves the figures on
  // tiles and tabs unchanged.
  const counts = useMemo(() => countApplicants(rows, now), [rows, now]);
  // The order also decides what opens next, because the first row is taken when uid is not among
  // these. With a, b and c shown and b approved, b drops out of the pending view and a opens, not
  // c.
  const shown = useMemo(
    () => findApplicants(rows, { status, sort, onlyNoPapers: without === "papers", search }),
    [rows, status, sort, without, search],
  );
  // After a decision the applicant leaves the list, and the first remaining one opens.
  const open = shown.find((applicant) => applicant.uid === uid) ?? shown[0];
  // When shown is empty, open is undefined and there is no review panel to carry the outcome. It
  // then gets a card of its own further down, so the result of the last decision is still seen.
  const { outcome, report } = useReviewOutcome(rows, open);

  const panel = usePanelFocus(open?.uid);

  // Derives the marked tile from the choices instead of storing it. Pending without a filter gives
  // "pending", the papers filter gives "noPapers", and rejected gives "" because it has a tab but
  // no tile. Since late and pending set the same choices, "pending" is the one marked for both.
  const tile = without ? "noPapers" : status === "rejected" ? "" : status;
  return (
    <AdminFrame title="Seller Applications">
      <AdminPageHeader
        title="Seller Applications"
        subtitle={`Check each applicant’s NID, phone, address and stock location before they can sell. They are promised an answer within ${SELLER_REVIEW_WORKING_DAYS} working days. Oldest application first.`}
      />
      <FilterTiles<keyof typeof TILES | "">
        loading={loading}
        value={tile}
        onChoose={(key) => key && choose(TILES[key])}
        tiles={[
          { key: "pending", label: "To review", count: counts.pending, tone: "#B45309" },
          { key: "late", label: "Waiting 3+ days", count: counts.late, tone: "#DC2626" },
          { key: "noPapers", label: "No ID photos yet", count: counts.noPapers, tone: "#6D28D9" },
          { key: "approved", label: "Approved sellers", count: counts.approved, tone: "#166534" },
        ]}
      />
      <QueueToolbar
        view={{
          q,
          // Passes on the raw text; trimming is left to the places that test for an empty search.
          setQ: (text) => choose({ q: text }),
          filter: status,
          // Clears the papers filter along with the status change. That filter matches pending
          // applicants only, so keeping it while switching to Approved would leave the list empty.
          choose: (next) => choose({ status: next, without: "" }),
        }}
        placeholder="Search name, store, phone, district…"
        sort={sort}
        onSort={(next) => choose({ sort: next })}
        sorts={SORTS}
        loading={loading}
        tabs={[
          { key: "pending", label: "To review", count: counts.pending },
          { key: "rejected", label: "Rejected", count: counts.rejected },
          { key: "approved", label: "Approved", count: counts.approved },
        ]}
      />
      <WhenLoaded
        of={applicants}
        failure="Could not load the applications."
        skeleton={<LoadingQueue />}
      >
        <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[20rem_minmax(0,1fr)]">
          {shown.length > 0 ? (
            <ApplicantList
              applicants={shown}
              openUid={open?.uid}
              onOpen={(next) => choose({ uid: next })}
              now={now}
            />
          ) : (
            <EmptyCard
              text={emptyText(search, status === "pending" && !without)}
              onReset={search.trim() ? () => choose({ q: "" }) : null}
            />
          )}
          {/* The next application appears under the finger that has just decided about this one. */}
          <div ref={ignoreDoubleTaps} className="min-w-0">
            <div
              ref={panel}
              data-step={open?.uid}
              tabIndex={-1}
              className="scroll-mt-bar outline-none"
            >
              {open ? (
                <SellerApplicationReview
                  key={open.uid}
                  applicant={open}
                  canManage={canManage}
                  now={now}
                  outcome={outcome}
                  report={report}
                />
              ) : (
                outcome && (
                  <AdminCard className="">
                    <OutcomeText outcome={outcome} />
                  </AdminCard>
                )
              )}
            </div>
          </div>
        </div>
      </WhenLoaded>
    </AdminFrame>
  );
}

/**
 * A search takes precedence over the status, and one made only of spaces counts as none. The
 * caller passes isPending as false while the papers filter is on, so the message that nobody is
 * waiting is not shown when the filter may be hiding pending applicants.
 */
function emptyText(search: string, isPending: boolean): string {
  if (search.trim()) return "No application matches that search.";
  return isPending ? "No applications waiting. 🎉" : "Nothing here yet.";
}
