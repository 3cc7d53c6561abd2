import { useAdminInvites, useAdminRoles, useAdminUsers } from "../../../staff/records";

/** Everybody on the team, what they may do, and who is invited: all of it live. */
export const useTeamRecords = () => ({
  roles: useAdminRoles(),
  members: useAdminUsers(),
  invites: useAdminInvites(),
});

export type TeamRecords = ReturnType<typeof useTeamRecords>;
