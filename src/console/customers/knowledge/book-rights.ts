/** Who reads the book, and what they may do there. */
export type BookRights = {
  /** Proposes entries and settles questions. */
  canManage: boolean;
  /** Decides what customers hear. */
  isMaster: boolean;
  /** By which the book names them. */
  handle: string;
};
