export type DirectMessage = {
  toUid: string;
  text: string;
  /** What it is about, where the conversation was opened from: one of them at most. */
  productId?: string;
  orderId?: string;
  /** The conversation that it answers: two members who sell to each other have two. */
  chatId?: string;
  /** Names the message, so that it is said once however often it is sent. */
  messageId?: string;
};

export type ChatOperations = {
  /** Says something to the other side of a sale. */
  sendV4ChatMessage: (message: DirectMessage) => { chatId: string };
  /** The caller has read the conversation. */
  markV4ChatRead: (chat: { chatId: string }) => void;
  /**
   * Works out anew what each customer of the inbox has ordered, paid and still owes, and answers how
   * many they are.
   */
  backfillChatMoney: (nothing: Record<string, never>) => { customers: number };
};
