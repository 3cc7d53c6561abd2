import type { ReactNode } from "react";
import { useLang } from "../base/lang";
import { formatTakaRounded } from "../lib/money";
import { type MemberStanding, memberRankHint } from "./member-rank";
import { ProgressRing } from "./ProgressRing";

type GoalProps = {
  title: string;
  goal: string;
  progress: number;
  color: string;
  children: ReactNode;
};

const Goal = ({ title, goal, progress, color, children }: GoalProps) => (
  <div className="flex items-center gap-2">
    <ProgressRing value={progress} color={color}>
      {children}
    </ProgressRing>
    <span className="text-muted text-xs">
      <b className="block text-ink">{title}</b> {goal}
    </span>
  </div>
);

/** How far a customer is on the way to the next rank. */
export function MemberProgress({ standing }: { standing: MemberStanding }) {
  const { bn, t } = useLang();
  const { rank, next, orders, spendBdt, ordersProgress, spendProgress } = standing;
  const color = (next ?? rank).color;

  const goalOf = (minimum: string | number) =>
    next
      ? t(`${minimum} for ${next.label}`, `${next.label}: ${minimum}`)
      : t("Top rank", "সর্বোচ্চ র‍্যাঙ্ক");
  const spendGoal =
    next?.minSpendBdt === 0
      ? t("Orders only", "শুধু অর্ডার")
      : goalOf(formatTakaRounded(next?.minSpendBdt ?? 0));

  return (
    <>
      <p className="mt-1 text-sm">{memberRankHint(standing, bn)}</p>
      <div className="mt-3 grid grid-cols-2 gap-2">
        <Goal
          title={t("Orders", "অর্ডার")}
          goal={goalOf(next?.minOrders ?? 0)}
          progress={ordersProgress}
          color={color}
        >
          {orders}
        </Goal>
        <Goal
          title={t("Spent (৳)", "খরচ (৳)")}
          goal={spendGoal}
          progress={spendProgress}
          color={color}
        >
          {spendBdt >= 1_000 ? `${Math.floor(spendBdt / 1_000)}k` : spendBdt}
        </Goal>
      </div>
    </>
  );
}
