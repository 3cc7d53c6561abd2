import { useLocation } from "react-router";
import { consolePaths } from "../base/paths";
import { useLazyModule } from "../lib/hooks";
import { useAuthUser } from "../platform/session";

const loadPopups = () => import("./NotificationPopups");

/** Shows pop-ups to customers only; the staff console has its own alerts. */
export function NotificationPopupHost() {
  const { user } = useAuthUser();
  const { pathname } = useLocation();
  const uid = pathname.startsWith(consolePaths.home) ? null : user?.uid;
  const popups = useLazyModule(loadPopups, Boolean(uid));
  return popups && uid && <popups.NotificationPopups key={uid} uid={uid} />;
}
