import { useAdminContext } from "./context";
import { hasPermission } from "./rules";

/** What the signed-in member may do on the marketplace's pages. */
export function useMarketplaceAccess() {
  const rights = useAdminContext();
  return {
    isMaster: rights.isMaster,
    canView: hasPermission(rights, "marketplace", "view"),
    canManage: hasPermission(rights, "marketplace", "manage"),
  };
}
