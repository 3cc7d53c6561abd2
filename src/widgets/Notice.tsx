import type { LucideIcon } from "lucide-react";
import type { ComponentProps } from "react";

const TONES = {
  success: { box: "border-success-line bg-success-tint", icon: "text-success" },
  warning: { box: "border-warning-line bg-warning-tint", icon: "text-warning" },
  info: { box: "border-info-line bg-info-tint", icon: "text-info" },
  problem: { box: "border-live-line bg-live-tint font-medium text-live", icon: "" },
};

type NoticeProps = ComponentProps<"div"> & { tone: keyof typeof TONES; Icon?: LucideIcon };

/**
 * A box with a message. If it appears after an action, set `role`: screen readers read an "alert"
 * at once and a "status" at the next pause.
 */
export function Notice({ tone, Icon, className = "", children, ...box }: NoticeProps) {
  const { box: ground, icon } = TONES[tone];
  return (
    <div
      {...box}
      className={`flex gap-3 rounded-card border px-4 py-3 text-sm ${ground} ${className}`}
    >
      {Icon && <Icon size={20} aria-hidden="true" className={`shrink-0 ${icon}`} />}
      <div className="min-w-0 grow">{children}</div>
    </div>
  );
}
