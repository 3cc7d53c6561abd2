/** The stages of every order, in sequence. */
export const TRACK_STAGES = ["placed", "paid", "prep", "shipped", "transit", "delivered"] as const;

export type TrackStage = (typeof TRACK_STAGES)[number];
