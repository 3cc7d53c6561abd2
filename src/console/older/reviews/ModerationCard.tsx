import type { ReactNode } from "react";
import { AdminCard } from "../../../staff/kit/AdminCard";

type ModerationCardProps = {
  isHidden: boolean;
  /** Buttons for staff. */
  actions: ReactNode;
  children: ReactNode;
};

/** A review or a question. Hidden ones are faded, with a red border. */
export const ModerationCard = ({ isHidden, actions, children }: ModerationCardProps) => (
  <AdminCard
    className={`wrap-anywhere grid grid-cols-1 gap-3 p-4 ${isHidden ? "border-live!" : ""}`}
  >
    <div className={`grid grid-cols-1 gap-2 ${isHidden ? "opacity-70" : ""}`}>{children}</div>
    {actions}
  </AdminCard>
);
