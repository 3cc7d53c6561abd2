/*
 * Renders a rounded inline label whose neutral classes are overridden by inline colours when a
 * service is named.
 */
import type { ReactNode } from "react";
import type { ServiceKind } from "../../../base/services";
import { SERVICE_BADGES } from "../../../base/tokens";

type CardBadgeProps = { service?: ServiceKind; children: ReactNode };

/** A small label, in a service's colours if one is given. */
export function CardBadge({ service, children }: CardBadgeProps) {
  // Without a service this is undefined, so no inline style is set and the grey classes show.
  const colors = service && SERVICE_BADGES[service];
  return (
    <span
      className="inline-flex min-w-0 items-center gap-1.5 whitespace-nowrap rounded-sm bg-alt px-1.5 py-0.5 font-semibold text-muted text-xs"
      style={colors && { background: colors.bg, color: colors.text }}
    >
      {children}
    </span>
  );
}
