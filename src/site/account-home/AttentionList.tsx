/*
 * Shows the attention items as linked cards, together with the state of the reads behind them.
 * AttentionList waits for the combined read, then shows the cards, a retry box or an all-clear
 * notice; AttentionCard draws one item in the colors of its tone. The items arrive ready-made, in
 * the order in which they are shown.
 */
import { ArrowRight, CircleCheck } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import type { LiveList } from "../../platform/live";
import { FailedState, Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import type { AttentionItem } from "./attention";
import { OVERVIEW_TONES } from "./overview-colors";

/**
 * Lists what needs the customer's attention. After a failed read the list may be incomplete, and
 * says so.
 */
export function AttentionList({ attention }: { attention: LiveList<AttentionItem> }) {
  const { t } = useLang();
  const { rows, loading, failed, retry } = attention;
  // Loading wins over everything else: rows that are already present stay hidden, so the list
  // doesn't grow while reads come in.
  if (loading) {
    return (
      <div aria-busy="true" className="grid gap-2">
        <Skeleton className="h-16" />
        <Skeleton className="h-16" />
      </div>
    );
  }
  // The cards and the retry box are independent: two items plus a failed read show both. The
  // all-clear needs zero rows and no failure, because an empty list after a failed read doesn't
  // prove that nothing is waiting.
  return (
    <>
      {rows.length > 0 && (
        <ul className="grid grid-cols-1 gap-2">
          {rows.map((item) => (
            <li key={item.key}>
              <AttentionCard item={item} />
            </li>
          ))}
        </ul>
      )}
      {failed && <FailedState onRetry={retry} />}
      {!failed && rows.length === 0 && (
        <Notice tone="success" Icon={CircleCheck}>
          <b>{t("All caught up", "সব ঠিক আছে")}</b>
          <p>
            {t(
              "No payments, quotes or bids waiting for you.",
              "কোনো পেমেন্ট, কোটেশন বা বিড বাকি নেই।",
            )}
          </p>
        </Notice>
      )}
    </>
  );
}

/**
 * The whole card is one link, so the call to action is a styled span and not a second, nested
 * link. On phones its text is only for screen readers and the arrow stays visible.
 */
function AttentionCard({ item: { tone, Icon, title, body, to, cta } }: { item: AttentionItem }) {
  const { say } = useLang();
  const { solid, onSolid, ink, tint } = OVERVIEW_TONES[tone];
  return (
    <Link
      to={to}
      className="flex items-center gap-3 rounded-card border border-line p-3 hover:border-line-strong"
    >
      <span
        className="flex size-10 shrink-0 items-center justify-center rounded-card"
        style={{ background: tint, color: ink }}
      >
        <Icon size={20} aria-hidden="true" />
      </span>
      <span className="min-w-0 flex-1">
        <b className="block font-semibold">{say(title)}</b>
        <span className="block truncate text-muted text-sm">{say(body)}</span>
      </span>
      <span
        className="never-covered flex min-h-9 shrink-0 items-center gap-1.5 rounded-card px-2.5 font-semibold text-sm sm:px-3"
        style={{ background: solid, color: onSolid }}
      >
        <span className="max-sm:sr-only">{say(cta)}</span>
        <ArrowRight size={16} aria-hidden="true" />
      </span>
    </Link>
  );
}
