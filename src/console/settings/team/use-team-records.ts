/*
 * Bundles the three staff record hooks, so that a component can hand them on together.
 */
import { useAdminInvites, useAdminRoles, useAdminUsers } from "../../../staff/records";

/** Members, roles and invitations, live. */
export const useTeamRecords = () => ({
  roles: useAdminRoles(),
  members: useAdminUsers(),
  invites: useAdminInvites(),
});

export type TeamRecords = ReturnType<typeof useTeamRecords>;
