import type { ReactNode } from "react";
import { Link, useLocation } from "react-router";

/** A link between sign-in and registration that keeps the page to return to. */
export function SignInSwitchLink({
  page,
  className = "flex min-h-11 items-center font-semibold underline",
  children,
}: {
  page: string;
  className?: string;
  children: ReactNode;
}) {
  const { search, state } = useLocation();
  return (
    <Link replace to={page + search} state={state} className={className}>
      {children}
    </Link>
  );
}
