import { useState } from "react";
import { useAddressChoice } from "../../base/address-choices";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { keepFocusInRows } from "../../lib/focus";
import { inEnglish } from "../../lib/sentence";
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

const TABS = [
  { key: "todo", label: "Needs your answer" },
  { key: "open", label: "Open" },
  { key: "all", label: "All" },
] as const;

type Tab = (typeof TABS)[number]["key"];

const TAB_KEYS = TABS.map(({ key }) => key);

const HAS: Record<Tab, (request: ReturnRequest) => boolean> = {
  todo: ({ status }) => status === "requested",
  open: ({ status }) => isReturnOpen(status),
  all: () => true,
};

/** Return requests for the seller to answer. */
export const SellerReturnsPage = () => (
  <SellerFrame
    title="Returns — Zem Shop Seller Center — Zemora"
    description="Answer buyers' return and refund requests."
    active="returns"
    current="Returns"
  >
    <h1 className="text-xl md:text-2xl">Returns</h1>
    <p className="mt-1 mb-4 max-w-3xl text-muted max-sm:text-sm">
      Buyers can ask for a return within {RETURN_WINDOW_DAYS} days of delivery, with photos. Please
      answer within {SELLER_RETURN_ANSWER_DAYS} days. If you reject, Zemora reviews it and decides.
      An approved return is refunded to the buyer by Zemora and removed from your earnings.
    </p>
    <Returns />
  </SellerFrame>
);

function Returns() {
  const { user } = useAuthUser();
  const returns = useSellerV4Returns(user?.uid);
  // Fixed, so that the displayed deadlines don't change while reading.
  const [now] = useState(Date.now);
  const [tab, setTab] = useAddressChoice("tab", TAB_KEYS);
  /** Answered returns stay in view with their answer until the seller opens another tab. */
  const [answers, setAnswers] = useState<Record<string, ReturnAnswer>>({});
  const shown = returns.rows.filter((row) => HAS[tab](row) || answers[row.orderId]);
  const { drawn, end } = useIncrementalRows(tab, shown.length);
  return (
    <WhenLoaded of={returns} skeleton={<ReturnsSkeleton />} empty={<NoReturns tab="all" />}>
      <div className="grid max-w-3xl grid-cols-1 gap-4">
        <Tabs
          label="Filter returns"
          tabs={TABS}
          value={tab}
          onChange={(next) => {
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

const ReturnsSkeleton = () => (
  <div className="grid max-w-3xl gap-4">
    <Skeleton className="h-11" />
    <Skeleton className="h-80" />
    <Skeleton className="h-80" />
  </div>
);

const NoReturns = ({ tab }: { tab: Tab }) =>
  tab === "todo" ? (
    <EmptyState
      title="Nothing to answer"
      text="New return requests will appear here, and you’ll get a notification."
    />
  ) : (
    <EmptyState title="No return requests" text="Buyers haven’t asked to return anything." />
  );

const Answered = ({ answer }: { answer: ReturnAnswer | undefined }) =>
  answer && <Notice tone={answer.ok ? "success" : "warning"}>{inEnglish(answer.text)}</Notice>;

type AnswerProps = { orderId: string; onAnswer: (answer: ReturnAnswer) => void };

const Answer = (props: AnswerProps) => (
  <ReturnDecisionForm
    {...props}
    placeholder="Optional when accepting. Required when rejecting: tell the buyer and Zemora why."
    primary={{
      label: "Accept return",
      done: "Return accepted. Zemora collects the item, refunds the buyer and tells you when it comes back to you.",
      onPress: (note) => updateV4Return(props.orderId, "accept", note),
    }}
    secondary={{
      label: "Reject — send to Zemora",
      done: "Return rejected. Zemora decides now.",
      onPress: (note) => updateV4Return(props.orderId, "reject", note),
      needsNote: true,
    }}
  />
);
