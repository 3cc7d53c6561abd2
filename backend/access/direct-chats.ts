import { type AccessTable, ownIdIn, parentMatches } from "./rules";

const participant = ownIdIn("participants");

/** Buyers and sellers chat through operations, which hide contact details. */
export const directChatsAccess: AccessTable = {
  v4Chats: { read: [participant] },
  "v4Chats/*/messages": { read: [parentMatches(participant)] },
};
