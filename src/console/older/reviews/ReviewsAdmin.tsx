/*
 * Puts reviews and customer questions on one page with two tabs. Both lists are read here
 * whichever tab is open, so the number of pending questions is visible from the reviews tab as
 * well. The right to manage is looked up once and handed down to the open list.
 */
import { useAddressChoice } from "../../../base/address-choices";
import { useAllItemQuestions, useAllItemReviews } from "../../../picks/live-item-reviews";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { useSectionAccess } from "../../../staff/section-access";
import { QuestionLists } from "./QuestionLists";
import { ReviewList } from "./ReviewList";

/** Reviews of items from Japan, and questions about them. */
export function ReviewsAdmin() {
  const { canManage } = useSectionAccess("reviews");
  const reviews = useAllItemReviews();
  const questions = useAllItemQuestions();
  // The choice lives in the page address, so opening the page with "?tab=questions" starts on the
  // questions.
  const [tab, setTab] = useAddressChoice("tab", ["reviews", "questions"]);
  // A count of 0 is left out of the label, which then reads just "Questions".
  const pending = questions.rows.filter(({ status }) => status === "pending").length;
  return (
    <AdminFrame title="Reviews & Q&A">
      <AdminPageHeader
        title="⭐ Reviews & Q&A"
        subtitle="Moderate product reviews and answer customer questions."
      />
      <SegmentedTabs
        label="Show"
        value={tab}
        onChange={setTab}
        options={[
          {
            key: "reviews",
            label: reviews.loading ? "Reviews" : `Reviews (${reviews.rows.length})`,
          },
          { key: "questions", label: pending ? `Questions (${pending} pending)` : "Questions" },
        ]}
      />
      {tab === "reviews" ? (
        <ReviewList reviews={reviews} canManage={canManage} />
      ) : (
        <QuestionLists questions={questions} canManage={canManage} />
      )}
    </AdminFrame>
  );
}
