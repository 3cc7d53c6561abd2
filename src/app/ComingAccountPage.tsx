import { useLocation } from "react-router";
import { AccountLayout } from "../chrome/AccountLayout";
import { ACCOUNT_NAV_GROUPS } from "../chrome/account-nav";
import { ComingNotice } from "./ComingPage";

const ENTRIES = ACCOUNT_NAV_GROUPS.flatMap(({ items }) => items);

/** Stands at the account's addresses whose own pages are still to be built. */
export function ComingAccountPage() {
  const { pathname } = useLocation();
  const entry = ENTRIES.findLast(({ path }) => pathname.startsWith(path));
  const isOverview = entry?.key === "overview";
  return (
    <AccountLayout active={entry?.key ?? ""} current={isOverview ? undefined : entry?.label}>
      <ComingNotice />
    </AccountLayout>
  );
}
