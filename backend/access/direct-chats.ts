import { type AccessTable, among, underOne } from "./rules";

const participant = among("participants");

/** Buyers and sellers chat through operations, which hide contact details. */
export const directChatsAccess: AccessTable = {
  v4Chats: { read: [participant] },
  "v4Chats/*/messages": { read: [underOne(participant)] },
};
