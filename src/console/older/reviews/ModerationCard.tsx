import type { ReactNode } from "react";
import { AdminCard } from "../../../staff/kit/AdminCard";

type ModerationCardProps = {
  isHidden: boolean;
  /** What staff do with it. */
  actions: ReactNode;
  children: ReactNode;
};

/** One review or question; what the site doesn't show is faded, with a red border. */
export const ModerationCard = ({ isHidden, actions, children }: ModerationCardProps) => (
  <AdminCard
    className={`wrap-anywhere grid grid-cols-1 gap-3 p-4 ${isHidden ? "border-live!" : ""}`}
  >
    <div className={`grid grid-cols-1 gap-2 ${isHidden ? "opacity-70" : ""}`}>{children}</div>
    {actions}
  </AdminCard>
);
