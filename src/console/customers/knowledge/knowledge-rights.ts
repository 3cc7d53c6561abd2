/** The signed-in member and their rights in the knowledge base. */
export type KnowledgeRights = {
  /** May suggest entries and settle questions. */
  canManage: boolean;
  /** May publish. */
  isMaster: boolean;
  /** Name under which the knowledge base stores the member. */
  handle: string;
};
