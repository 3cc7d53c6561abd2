import { type AccessTable, among, underOne } from "./rules";

const participant = among("participants");

/** Buyers and sellers write to each other through operations alone, which hide contact details. */
export const directChatsAccess: AccessTable = {
  v4Chats: { read: [participant] },
  "v4Chats/*/messages": { read: [underOne(participant)] },
};
