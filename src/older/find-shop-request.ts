import { getDocFromServer, getDocsFromServer, query, where } from "firebase/firestore";
import { attempt, Refused, type Result } from "../lib/result";
import { orderRef } from "../order/order-ref";
import { auth } from "../platform/handles";
import { documentRefOrNull } from "../platform/live";
import { type ShopRequest, shopRequests, toShopRequest } from "./shop-request";
import { toWhatsAppNumber } from "./whatsapp";

const SHORTEST_ID = 20;

/** Knowing the code and phone number isn't enough to open a request. */
export const SIGN_IN_FIRST =
  "Please open the tracking link from your confirmation email, or sign in to search by phone number.";

/** Opens the request in an e-mail's link. The phone number must match, in any format. */
async function byLink(id: string, phone: string): Promise<ShopRequest | null> {
  const reference = documentRefOrNull(shopRequests.id, id);
  const found = reference && (await getDocFromServer(reference));
  if (!found?.exists()) return null;
  const request = toShopRequest(found);
  return toWhatsAppNumber(request.customerPhone) === toWhatsAppNumber(phone) ? request : null;
}

/** Without a link, users can only find their own requests. */
async function amongOwn(code: string, phone: string): Promise<ShopRequest | null> {
  await auth.authStateReady();
  const uid = auth.currentUser?.uid;
  if (!uid) throw new Refused(SIGN_IN_FIRST);
  const own = query(
    shopRequests,
    where("customerId", "==", uid),
    where("customerPhone", "==", phone),
  );
  const found = (await getDocsFromServer(own)).docs.find(({ id }) => orderRef(id) === code);
  return found ? toShopRequest(found) : null;
}

type Wanted = {
  /** The request's id in the page's address. */
  linkId: string;
  code: string;
  phone: string;
};

export const findShopRequest = ({ linkId, code, phone }: Wanted): Promise<Result<ShopRequest>> =>
  attempt(
    async () => {
      const [ref, number] = [orderRef(code.trim()), phone.trim()];
      const isLinked = linkId.length >= SHORTEST_ID && orderRef(linkId) === ref;
      const found = await (isLinked ? byLink(linkId, number) : amongOwn(ref, number));
      if (!found) throw new Refused("Order not found. Check your order ID and phone number.");
      return found;
    },
    { tag: "[ShopTrack] search failed:", fallback: "Error searching. Please try again." },
  );
