import type { User } from "firebase/auth";
import type { InboxTeamMember } from "../../../chat/inbox/live-inbox";

/** Who works in the inbox, and what they may do there. */
export type InboxMember = {
  uid: string;
  /** As colleagues read it. */
  shortName: string;
  canManage: boolean;
  isMaster: boolean;
  /** To whom conversations can be given; only owners see the team. */
  team: readonly InboxTeamMember[];
};

export const shortNameOf = (user: User | null): string =>
  (user?.displayName || user?.email || "").trim().split(/[\s@]/)[0] || "Me";
