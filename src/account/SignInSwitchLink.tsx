import type { ReactNode } from "react";
import { Link, useLocation } from "react-router";

/** A link between sign-in and registration that keeps the page to return to. */
export function SignInSwitchLink({ page, children }: { page: string; children: ReactNode }) {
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
