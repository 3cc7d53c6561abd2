import type { User } from "firebase/auth";
import type { InboxTeamMember } from "../../../chat/inbox/live-inbox";

/** The signed-in member and their rights in the inbox. */
export type InboxMember = {
  uid: string;
  /** Shown to colleagues. */
  shortName: string;
  canManage: boolean;
  isMaster: boolean;
  /** Members who can be assigned to conversations. Empty for everybody but owners. */
  team: readonly InboxTeamMember[];
};

export const shortNameOf = (user: User | null): string =>
  (user?.displayName || user?.email || "").trim().split(/[\s@]/)[0] || "Me";
