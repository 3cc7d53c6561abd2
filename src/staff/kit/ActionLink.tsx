import type { ReactNode } from "react";
import { BUTTON_SECONDARY_CLASS } from "./button-classes";

type ActionLinkProps = {
  to: string | null;
  onUse?: () => void;
  look?: string;
  children: ReactNode;
};

/**
 * A button that opens a page outside the console in a new tab. Renders nothing without an
 * address.
 */
export const ActionLink = ({
  to,
  onUse,
  look = BUTTON_SECONDARY_CLASS,
  children,
}: ActionLinkProps) =>
  to && (
    <a href={to} target="_blank" rel="noopener noreferrer" onClick={onUse} className={look}>
      {children}
    </a>
  );

type CallLinkProps = { phone: string; onUse?: () => void };

/** Renders nothing without a phone number. */
export function CallLink({ phone, onUse }: CallLinkProps) {
  const number = phone.replace(/[^\d+]/g, "");
  if (!number) return null;
  return (
    <a href={`tel:${number}`} onClick={onUse} className={BUTTON_SECONDARY_CLASS}>
      Call
    </a>
  );
}
