/*
 * Reads, adds and deletes the expenses of a month. Reading is live; adding and deleting answer
 * with a Result whose fallback text can be shown to the owner.
 */
import { collection, doc, query, serverTimestamp, where } from "firebase/firestore";
import { documentOf } from "../../../lib/record-table";
import { attempt, type Result } from "../../../lib/result";
import { EXPENSE, type Expense } from "../../../order/costs";
import { db } from "../../../platform/handles";
import { type LiveList, useLiveQuery } from "../../../platform/live";
import { addNow, deleteNow } from "../../../platform/write-now";

const EXPENSES = "taliExpenses";

/**
 * Matches the month as text, so expenses must be stored with the very same spelling, such as
 * "2027-01".
 */
export const useExpenses = (month: string): LiveList<Expense> =>
  useLiveQuery(query(collection(db, EXPENSES), where("month", "==", month)), documentOf(EXPENSE), {
    tag: "[ledger] the expenses could not be read:",
  });

/** Adding again after a lost answer doesn't create a second expense. */
export const addExpense = (expense: Omit<Expense, "id" | "createdAt">): Promise<Result> =>
  attempt(
    async () => {
      // The time comes from the server, and the parameter's type keeps callers from passing one of
      // their own.
      await addNow(collection(db, EXPENSES), { ...expense, createdAt: serverTimestamp() });
    },
    { tag: "[ledger] an expense could not be saved:", fallback: "Could not save." },
  );

export const deleteExpense = (id: string): Promise<Result> =>
  attempt(() => deleteNow(doc(db, EXPENSES, id)), {
    tag: "[ledger] an expense could not be deleted:",
    fallback: "Could not delete it. Check your connection and try again.",
  });
