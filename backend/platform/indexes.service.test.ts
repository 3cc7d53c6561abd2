/*
 * Checks that a query without its composite index is refused with the line to add, for a single
 * read as well as for a listener.
 */
import { collection, getDocs, onSnapshot, orderBy, query, where } from "firebase/firestore";
import { expect, test, vi } from "vitest";
import { db } from "../../src/platform/handles";

test("a missing index causes an error during development", async () => {
  const best = query(
    collection(db, "reviews"),
    where("status", "==", "published"),
    orderBy("rating", "desc"),
  );
  const refusal = {
    code: "failed-precondition",
    message: expect.stringMatching(
      /^The query requires an index\. Add this line to "indexes" in firestore\.indexes\.json: {.+}$/,
    ),
  };
  await expect(getDocs(best)).rejects.toMatchObject(refusal);
  const failed = vi.fn();
  // A listener reports the refusal to its error callback some time after the call, hence the
  // polling.
  onSnapshot(best, () => {}, failed);
  await expect.poll(() => failed).toHaveBeenCalledWith(expect.objectContaining(refusal));
});
