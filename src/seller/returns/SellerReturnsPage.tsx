/*
 * Lets a seller answer return requests and browse them by tab. Returns filters the live rows with
 * the tab's test in HAS, and gives each card either an answer form or the answer just given,
 * depending on the request's status. The form sends the decision through updateV4Return. Its
 * outcome comes back through onAnswer into `answers`, which keeps the row in view even when its
 * new status no longer fits the tab.
 */
import { useState } from "react";
import { useAddressChoice } from "../../base/address-choices";
import { useLang } from "../../base/lang";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { keepFocusInRows } from "../../lib/focus";
import { useIncrementalRows } from "../../lib/use-incremental-rows";
import { updateV4Return } from "../../order/change-return";
import { useSellerV4Returns } from "../../order/live-returns";
import { isReturnOpen, type ReturnRequest } from "../../order/return-request";
import { RETURN_WINDOW_DAYS, SELLER_RETURN_ANSWER_DAYS } from "../../order/return-window";
import { ReturnCard } from "../../order/returns/ReturnCard";
import { type ReturnAnswer, ReturnDecisionForm } from "../../order/returns/ReturnDecisionForm";
import { useAuthUser } from "../../platform/session";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { Tabs } from "../../widgets/Tabs";
import { WhenLoaded } from "../../widgets/WhenLoaded";

/**
 * The order here is the order on screen. `as const` keeps the keys as literal types, from which
 * Tab is derived, so a tab added here won't compile until HAS has a test for it.
 */
const TABS = [
  { key: "todo", label: { en: "Needs your answer", bn: "আপনার উত্তর লাগবে" } },
  { key: "open", label: { en: "Open", bn: "চলছে" } },
  { key: "all", label: { en: "All", bn: "সব" } },
] as const;

type Tab = (typeof TABS)[number]["key"];

const TAB_KEYS = TABS.map(({ key }) => key);

/**
 * Serves both the list and the counts on the tabs. The tests overlap: a return under review by
 * Zemora counts under “Open” and under “All”.
 */
const HAS: Record<Tab, (request: ReturnRequest) => boolean> = {
  todo: ({ status }) => status === "requested",
  open: ({ status }) => isReturnOpen(status),
  all: () => true,
};

/** Return requests for the seller to answer. */
export function SellerReturnsPage() {
  const { t } = useLang();
  return (
    <SellerFrame
      title="Returns — Zem Shop Seller Center — Zemora"
      description="Answer buyers' return and refund requests."
      active="returns"
      current={t("Returns", "রিটার্ন")}
    >
      <h1 className="text-xl md:text-2xl">{t("Returns", "রিটার্ন")}</h1>
      <p className="mt-1 mb-4 max-w-3xl text-muted max-sm:text-sm">
        {t(
          `Buyers can ask for a return within ${RETURN_WINDOW_DAYS} days of delivery, with photos. Please answer within ${SELLER_RETURN_ANSWER_DAYS} days. If you reject, Zemora reviews it and decides. An approved return is refunded to the buyer by Zemora and removed from your earnings.`,
          `ডেলিভারির ${RETURN_WINDOW_DAYS} দিনের মধ্যে ক্রেতা ছবি দিয়ে রিটার্ন চাইতে পারেন। আপনি ${SELLER_RETURN_ANSWER_DAYS} দিনের মধ্যে উত্তর দিন। রাজি না হলে Zemora দেখে সিদ্ধান্ত দেবে। রিটার্ন হলে Zemora ক্রেতাকে টাকা ফেরত দেয়, আর তা আপনার আয় থেকে বাদ যায়।`,
        )}
      </p>
      <Returns />
    </SellerFrame>
  );
}

/**
 * Only a request with status `requested` gets a form, so an answer that fails and leaves the
 * status as it was can be tried again. Once the live status changes, the same card shows the kept
 * answer instead. Answers are added to the current state rather than to the rendered one, so that
 * two finishing close together don't overwrite each other.
 */
function Returns() {
  const { t, say } = useLang();
  const { user } = useAuthUser();
  const returns = useSellerV4Returns(user?.uid);
  // Fixed, so that the displayed deadlines don't change while reading.
  const [now] = useState(Date.now);
  const [tab, setTab] = useAddressChoice("tab", TAB_KEYS);
  /** Answered returns stay in view with their answer until the seller opens another tab. */
  const [answers, setAnswers] = useState<Record<string, ReturnAnswer>>({});
  // Say the seller rejects a request under “Needs your answer”: its status becomes
  // `zemora_review`, the tab's test fails, but the entry under its order id keeps the row here.
  // The count on the tab ignores `answers`, so it goes from 1 to 0 while the row is still visible.
  const shown = returns.rows.filter((row) => HAS[tab](row) || answers[row.orderId]);
  // Only the first `drawn` rows are rendered. The empty div that carries `end` has to stay after
  // the list, since it marks where the rendered rows stop.
  const { drawn, end } = useIncrementalRows(tab, shown.length);
  return (
    <WhenLoaded of={returns} skeleton={<ReturnsSkeleton />} empty={<NoReturns tab="all" />}>
      <div className="grid max-w-3xl grid-cols-1 gap-4">
        <Tabs
          label={t("Filter returns", "কোন রিটার্ন দেখবেন")}
          tabs={TABS.map(({ key, label }) => ({ key, label: say(label) }))}
          value={tab}
          onChange={(next) => {
            // A row with a kept answer passes the filter on every tab, so without this it would
            // follow the seller into tabs where it doesn't belong.
            setAnswers({});
            setTab(next);
          }}
          countOf={(key) => returns.rows.filter(HAS[key]).length}
        />
        {shown.length === 0 && <NoReturns tab={tab} />}
        <ul ref={keepFocusInRows} className="grid grid-cols-1 gap-4">
          {shown.slice(0, drawn).map((request) => (
            <li key={request.orderId}>
              <ReturnCard
                request={request}
                now={now}
                actions={
                  request.status === "requested" ? (
                    <Answer
                      orderId={request.orderId}
                      onAnswer={(answer) =>
                        setAnswers((current) => ({ ...current, [request.orderId]: answer }))
                      }
                    />
                  ) : (
                    <Answered answer={answers[request.orderId]} />
                  )
                }
              />
            </li>
          ))}
        </ul>
        <div ref={end} />
      </div>
    </WhenLoaded>
  );
}

/**
 * A low bar for the tabs and two tall blocks for cards, with the width and gap of the real list,
 * so that the page shifts less when the rows arrive.
 */
const ReturnsSkeleton = () => (
  <div className="grid max-w-3xl gap-4">
    <Skeleton className="h-11" />
    <Skeleton className="h-80" />
    <Skeleton className="h-80" />
  </div>
);

/**
 * Used in two places: in place of the whole list when the seller has no returns at all, and below
 * the tabs when there are returns but none fits the chosen one. In the second case the tabs stay,
 * so the seller can move on.
 */
function NoReturns({ tab }: { tab: Tab }) {
  const { t } = useLang();
  return tab === "todo" ? (
    <EmptyState
      title={t("Nothing to answer", "উত্তর দেওয়ার কিছু নেই")}
      text={t(
        "New return requests will appear here, and you’ll get a notification.",
        "নতুন রিটার্নের রিকোয়েস্ট এখানে আসবে, নোটিফিকেশনও পাবেন।",
      )}
    />
  ) : (
    <EmptyState
      title={t("No return requests", "কোনো রিটার্ন নেই")}
      text={t("Buyers haven’t asked to return anything.", "কোনো ক্রেতা পণ্য ফেরত দিতে চাননি।")}
    />
  );
}

/**
 * Draws nothing when there is no kept answer, for instance after a reload or a change of tab. The
 * tone follows `ok`, so an answer that didn't go through shows as a warning.
 */
function Answered({ answer }: { answer: ReturnAnswer | undefined }) {
  const { say } = useLang();
  return answer && <Notice tone={answer.ok ? "success" : "warning"}>{say(answer.text)}</Notice>;
}

type AnswerProps = { orderId: string; onAnswer: (answer: ReturnAnswer) => void };

/**
 * Both buttons send the note to updateV4Return for the same order and differ only in the decision.
 * The draft's key contains the order id, which keeps the notes of several open forms apart. Only
 * rejecting sets `needsNote`: a missing or too short reason is then stopped with a message, and
 * the request stays unanswered.
 */
function Answer({ orderId, onAnswer }: AnswerProps) {
  const { t } = useLang();
  return (
    <ReturnDecisionForm
      draft={`return answer ${orderId}`}
      onAnswer={onAnswer}
      placeholder={t(
        "Optional when accepting. Required when rejecting: tell the buyer and Zemora why.",
        "রাজি হলে না লিখলেও চলে। রাজি না হলে ক্রেতা ও Zemora-কে কারণ লিখুন।",
      )}
      primary={{
        label: t("Accept return", "রিটার্ন নিন"),
        done: {
          en: "Return accepted. Zemora collects the item, refunds the buyer and tells you when it comes back to you.",
          bn: "রিটার্ন নেওয়া হয়েছে। Zemora পণ্য এনে ক্রেতাকে টাকা ফেরত দেবে, আপনার কাছে কবে আসবে তাও জানাবে।",
        },
        onPress: (note) => updateV4Return(orderId, "accept", note),
      }}
      secondary={{
        label: t("Reject — send to Zemora", "রাজি নই — Zemora দেখুক"),
        done: {
          en: "Return rejected. Zemora decides now.",
          bn: "আপনি রাজি নন। এখন Zemora সিদ্ধান্ত দেবে।",
        },
        // Rejecting doesn't close the request: it passes to Zemora with the seller's note, and
        // from then on counts as open instead of waiting for the seller.
        onPress: (note) => updateV4Return(orderId, "reject", note),
        needsNote: true,
      }}
    />
  );
}
