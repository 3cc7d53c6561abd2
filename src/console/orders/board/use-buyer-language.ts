import { useV4UserProfile } from "../../../account/live-profile";
import { accountOf } from "../../../order/buyer";
import type { Order } from "../../../order/order";

/** The language of the buyer's account; Bengali for people without one. */
export const useBuyerLanguage = (order: Pick<Order, "buyerId">): "en" | "bn" =>
  useV4UserProfile(accountOf(order)).value?.language ?? "bn";
