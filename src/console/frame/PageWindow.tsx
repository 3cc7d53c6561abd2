/*
 * Gives a page its light, rounded background and, from the lg width up, a line with its name.
 */
import type { ReactNode } from "react";
import { useLocation } from "react-router";
import { consolePaths } from "../../base/paths";

/** The light ground on which the console's pages stand. */
export function PageWindow({
  label,
  children,
}: {
  label: string | undefined;
  children: ReactNode;
}) {
  const { pathname } = useLocation();
  // Comparing with a slash on both sides accepts the inbox and its subpages, but no path that
  // merely begins with the same letters.
  const isInbox = `${pathname}/`.startsWith(`${consolePaths.inbox}/`);
  return (
    <div
      className={`flex grow flex-col bg-alt lg:rounded-2xl print:m-0 ${isInbox ? "lg:mr-1 lg:mb-1" : "lg:mr-3 lg:mb-3"}`}
    >
      {label && !isInbox && (
        <p className="hidden border-line border-b px-6 py-2 font-semibold text-console-muted text-xs lg:block print:hidden">
          {label}
        </p>
      )}
      {children}
    </div>
  );
}
