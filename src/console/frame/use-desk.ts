import { useEffect, useEffectEvent, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { consolePaths } from "../../base/paths";
import { localStore } from "../../lib/browser-storage";
import { asRecord } from "../../lib/records";
import { useAdminContext } from "../../staff/context";
import type { DeskKey } from "../../staff/desk-keys";
import {
  deskByKey,
  type NavGroup,
  normalizeAdminPath,
  STAFF_DESKS,
  type StaffDesk,
} from "../desks";
import type { NavRow } from "../pages";
import { deskHome, deskOnPage } from "./navigation";

/** The state of a navigation that leaves the menu as it is. */
export const KEEPS_DESK = { keepsDesk: true };

const DESK_KEY = "zm_admin_desk";

/**
 * The member's current desk. It follows the opened pages, and is part of the dashboard's address.
 * A desk assigned by an owner applies until the member picks another.
 */
export function useDesk(groups: readonly NavGroup<NavRow>[]): {
  desk: StaffDesk;
  pick: (key: DeskKey) => void;
} {
  const { desk: assigned } = useAdminContext();
  const { pathname, search, state } = useLocation();
  // Also while the page opened from an alert changes its own address.
  const [keptAt, setKeptAt] = useState("");
  const isKept = asRecord(state).keepsDesk === true || keptAt === pathname;
  const navigate = useNavigate();
  const [desk, setDesk] = useState(() => deskByKey(assigned ?? localStore.get(DESK_KEY)));
  const isHome = normalizeAdminPath(pathname) === consolePaths.home;
  const named = new URLSearchParams(search).get("desk");

  function change(next: StaffDesk) {
    setDesk(next);
    localStore.set(DESK_KEY, next.key);
  }

  const arrive = useEffectEvent(() => {
    setKeptAt(isKept ? pathname : "");
    if (!isHome) {
      if (isKept) return;
      const next = deskOnPage(desk, groups, pathname, search);
      if (next.key !== desk.key) change(next);
      return;
    }
    const chosen = STAFF_DESKS.find(({ key }) => key === named);
    if (chosen) change(chosen);
    else if (desk.key !== "all") navigate(deskHome(desk.key), { replace: true });
  });

  const takeAssigned = useEffectEvent((key: string) => {
    const next = deskByKey(key);
    change(next);
    // Reset the dashboard's address: its other parts belong to the previous desk.
    if (isHome && deskByKey(named).key !== next.key)
      navigate(deskHome(next.key), { replace: true });
  });

  useEffect(() => {
    if (assigned) takeAssigned(assigned);
  }, [assigned]);
  // Keep this effect last: a link can open another desk's page, which then decides the desk.
  // biome-ignore lint/correctness/useExhaustiveDependencies: has to run for every opened page.
  useEffect(() => arrive(), [pathname, search]);

  return {
    desk,
    pick(key) {
      change(deskByKey(key));
      navigate(deskHome(key));
    },
  };
}
