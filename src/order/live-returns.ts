import { collection, type DocumentSnapshot, doc, query, where } from "firebase/firestore";
import type { Refusal } from "../lib/result";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveDocument, useLiveQuery } from "../platform/live";
import { callOrderOperation } from "./call-order-operation";
import type { OrderOperations, ReturnAction } from "./operations";
import { type ReturnRequest, toReturnRequest } from "./return-request";

const RETURNS = "v4Returns";

const readReturn = (document: DocumentSnapshot): ReturnRequest =>
  toReturnRequest(document.id, document.data() ?? {});

/** An order's return, live; nothing is asked without an id. */
export const useV4Return = (orderId: string | null | undefined | false): ReturnRequest | null =>
  useLiveDocument(orderId && doc(db, RETURNS, orderId), readReturn, {
    tag: "[v4 returns] useV4Return failed:",
  }).value;

const newestReturnsFirst = { tag: "[v4 returns] list failed:", sort: newestFirst };

/** What buyers want to send back to one seller, newest first. */
export const useSellerV4Returns = (sellerId: string | null | undefined): LiveList<ReturnRequest> =>
  useLiveQuery(
    sellerId && query(collection(db, RETURNS), where("sellerId", "==", sellerId)),
    readReturn,
    newestReturnsFirst,
  );

/** Every return, newest first, for staff. */
export const useAllV4Returns = (): LiveList<ReturnRequest> =>
  useLiveQuery(collection(db, RETURNS), readReturn, newestReturnsFirst);

export type ReturnResult = { ok: true } | Refusal;

async function callReturns<Name extends "requestV4Return" | "updateV4Return">(
  name: Name,
  payload: Parameters<OrderOperations[Name]>[0],
): Promise<ReturnResult> {
  const fallback = "Something went wrong. Please try again.";
  const answer = await callOrderOperation(name, payload, fallback, `[v4 returns] ${name} failed:`);
  return answer.ok ? { ok: true } : { ok: false, reason: answer.reason };
}

export const requestV4Return = (
  request: Parameters<OrderOperations["requestV4Return"]>[0],
): Promise<ReturnResult> => callReturns("requestV4Return", request);

/** The buyer withdraws a return, the seller answers it, or staff decide it. */
export const updateV4Return = (
  orderId: string,
  action: ReturnAction,
  note = "",
): Promise<ReturnResult> => callReturns("updateV4Return", { orderId, action, note });
