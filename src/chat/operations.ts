export type DirectMessage = {
  toUid: string;
  text: string;
  /** The product or order whose page opened the conversation; at most one of them. */
  productId?: string;
  orderId?: string;
  /** The conversation to reply to. Two members who sell to each other have two. */
  chatId?: string;
  /** With the same id, the message is stored only once. */
  messageId?: string;
};

export type ChatOperations = {
  /** Sends a message to the buyer or seller. */
  sendV4ChatMessage: (message: DirectMessage) => { chatId: string };
  /** Marks the conversation as read by the caller. */
  markV4ChatRead: (chat: { chatId: string }) => void;
  /**
   * Recalculates what each customer of the inbox has ordered, paid and still owes. Returns the
   * number of customers.
   */
  backfillChatMoney: (nothing: Record<string, never>) => { customers: number };
};
