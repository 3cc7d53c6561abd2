import { isBdMobile } from "../lib/phone";
import type { LiveState } from "../platform/live";
import { useV4SellerKyc } from "./review-application";

/**
 * The bKash number for a seller's payouts: the mobile number that staff checked before they
 * approved the seller, who can't change it since. Empty when it isn't from Bangladesh.
 */
export function usePayoutNumber(sellerId: string): LiveState & { number: string } {
  const { value, ...state } = useV4SellerKyc(sellerId);
  const phone = value?.phone ?? "";
  return { ...state, number: isBdMobile(phone) ? phone : "" };
}
