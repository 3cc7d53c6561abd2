/*
 * Shows the coming-soon notice inside the account's frame, with the matching menu entry marked.
 */
import { useLocation } from "react-router";
import { useLang } from "../base/lang";
import { AccountLayout } from "../frame/AccountLayout";
import { ACCOUNT_NAV_GROUPS } from "../frame/account-nav";
import { ComingNotice } from "./ComingNotice";

const ENTRIES = ACCOUNT_NAV_GROUPS.flatMap(({ items }) => items);

/** Stands at the account's addresses whose own pages are still to be built. */
export function ComingAccountPage() {
  const { t } = useLang();
  const { pathname } = useLocation();
  // Several paths can be prefixes of the address. The last match wins, so a broader path must
  // stand before narrower ones in the menu.
  const entry = ENTRIES.findLast(({ path }) => pathname.startsWith(path));
  const current = entry && entry.key !== "overview" ? t(entry.label, entry.bn) : undefined;
  return (
    <AccountLayout active={entry?.key ?? ""} current={current}>
      <ComingNotice />
    </AccountLayout>
  );
}
