/*
 * Frames the moderation section and shows one of three desks, chosen by a tab kept in the page
 * address. The waiting questions are loaded here rather than in their desk, because the tab's
 * count needs them whichever desk is open; the same list is then handed down to the questions
 * desk. The other two desks load their own data when they are opened.
 */
import { useAddressChoice } from "../../../base/address-choices";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { DealAlertsDesk } from "./DealAlertsDesk";
import { QuestionsDesk } from "./QuestionsDesk";
import { ReviewsDesk } from "./ReviewsDesk";
import { useStaffQuestions } from "./staff-questions";

/**
 * These keys are also the values in the address, as in `/?tab=reviews`, so renaming one breaks
 * saved addresses.
 */
const TABS = ["questions", "reviews", "alerts"] as const;

/** Customers' questions, reviews and price alerts. */
export function AdminModerationPage() {
  const [tab, setTab] = useAddressChoice("tab", TABS);
  // `false` asks for the unanswered questions. While they load, or if that fails, the tab gets no
  // count, so staff don't take a misleading 0 for an empty queue.
  const waiting = useStaffQuestions(false);
  return (
    <AdminFrame title="Reviews, Q&A & alerts">
      <AdminPageHeader
        title="Reviews, Q&A & alerts"
        subtitle="Answer shoppers' questions fast (it sells), keep reviews honest and clean, and see what customers are hunting for in Japan."
      />
      <SegmentedTabs
        label="Desk"
        value={tab}
        onChange={setTab}
        options={[
          {
            key: "questions",
            label: "Questions",
            count: waiting.loading || waiting.failed ? undefined : waiting.rows.length,
          },
          { key: "reviews", label: "Reviews" },
          { key: "alerts", label: "Deal alerts" },
        ]}
      />
      {tab === "questions" && <QuestionsDesk waiting={waiting} />}
      {tab === "reviews" && <ReviewsDesk />}
      {tab === "alerts" && <DealAlertsDesk />}
    </AdminFrame>
  );
}
