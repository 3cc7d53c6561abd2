/** Where affiliates mostly post their links. */
export const TAG_SUGGESTIONS = ["facebook", "whatsapp", "youtube", "instagram", "tiktok"];
