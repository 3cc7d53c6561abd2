/*
 * Gives a component the current user's rights in one section, derived from the admin context by
 * `hasPermission`.
 */
import { useAdminContext } from "./context";
import { hasPermission, type PermissionSection } from "./rules";

export function useSectionAccess(section: PermissionSection) {
  const rights = useAdminContext();
  return {
    isMaster: rights.isMaster,
    canView: hasPermission(rights, section, "view"),
    canManage: hasPermission(rights, section, "manage"),
  };
}
