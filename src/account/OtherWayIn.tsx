import type { ReactNode } from "react";
import { Link, useLocation } from "react-router";

/** From sign-in to registration or the other way round: one goes on to the same place afterwards. */
export function OtherWayIn({ page, children }: { page: string; children: ReactNode }) {
  const { search, state } = useLocation();
  return (
    <Link
      replace
      to={page + search}
      state={state}
      className="flex min-h-11 items-center font-semibold underline"
    >
      {children}
    </Link>
  );
}
