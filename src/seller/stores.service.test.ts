/*
 * Takes one store through its life: draft, submission, rejection, second submission, approval and
 * public view. The test signs in by turns as tanvir, who sells, and sadia, who is staff, and calls
 * act with the rights of whoever is signed in. Each step builds on the record left by the one
 * before, so the order can't be changed. Results are checked both in the backend's store and
 * through the hooks that the pages use.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword } from "firebase/auth";
import { afterEach, expect, test, vi } from "vitest";
import { editOf } from "../lib/record-edit";
import { auth } from "../platform/handles";
import { DOWNLOAD_ORIGIN } from "../platform/settings";
import { STORE_PROFILE } from "../shop/seller-store";
import { useV4PublicSellerStore } from "../shop/store";
import { ALL_MANAGE_PERMISSIONS } from "../staff/rules";
import {
  EMPTY_SELLER_STORE,
  saveV4SellerStoreDraft,
  submitV4SellerStoreForReview,
  useV4SellerStore,
} from "./own-store";
import {
  approveV4SellerStore,
  rejectV4SellerStore,
  useAdminPendingSellerStores,
} from "./review-stores";

const signIn = (person: string) =>
  signInWithEmailAndPassword(auth, `${person}@example.com`, "secret");

for (const uid of ["tanvir", "sadia"]) {
  const email = `${uid}@example.com`;
  await backend.accounts.create({ uid, email, password: "secret", emailVerified: true });
}
// The seller's approval and the staff member's permissions are written straight to the store,
// since they are preconditions here and not what is tested.
backend.store.write((batch) => {
  batch.set("v4Users/tanvir", { isSellerApproved: true });
  batch.set("adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS });
});
vi.spyOn(console, "error").mockImplementation(() => {});
afterEach(cleanup);

const DONE = { ok: true };
const stored = () => backend.store.get("v4SellerStores/tanvir");
/**
 * Bases the edit on what is stored at that moment, so each call changes just the fields it names.
 */
function save(fields: Partial<typeof EMPTY_SELLER_STORE>) {
  const read = STORE_PROFILE(stored());
  return saveV4SellerStoreDraft("tanvir", editOf(read, { ...read, ...fields }));
}
const notices = () =>
  backend.store.find({ collection: "v4Notifications" }).map(({ data }) => data.body);

test("a store goes from its seller past the staff to its customers", async () => {
  await signIn("tanvir");
  // Nothing has been saved yet, so there is no store to submit.
  expect(await submitV4SellerStoreForReview("tanvir")).toMatchObject({ ok: false });
  expect(await save({ displayName: "Akiba" })).toEqual(DONE);
  // The test never passes sellerId or status; saving the first draft has to add them.
  expect(stored()).toMatchObject({
    ...EMPTY_SELLER_STORE,
    displayName: "Akiba",
    sellerId: "tanvir",
    status: "draft",
  });
  // %2F is an encoded slash, so "mina" gives the path v4-listings/mina/1.jpg. A logo from another
  // seller's folder is refused, one from tanvir's own is accepted.
  const picture = (folder: string) =>
    `${DOWNLOAD_ORIGIN}/v0/b/zemora-local/o/v4-listings%2F${folder}%2F1.jpg?alt=media`;
  expect(await save({ logoUrl: picture("mina") })).toMatchObject({ ok: false });
  expect(await save({ logoUrl: picture("tanvir") })).toEqual(DONE);
  expect(await submitV4SellerStoreForReview("tanvir")).toEqual(DONE);
  // A store under review is locked, even for its owner.
  expect(await save({ displayName: "Fake" })).toMatchObject({
    reason: "This store profile is awaiting review and can’t be edited right now.",
  });
  // Still signed in as the seller, who can't approve the store.
  expect(await approveV4SellerStore("tanvir")).toMatchObject({ ok: false });

  await signIn("sadia");
  const { result: queue } = renderHook(useAdminPendingSellerStores);
  await waitFor(() => expect(queue.current.rows).toMatchObject([{ displayName: "Akiba" }]));
  // The spaces around the note are trimmed before it is stored, and the live queue drops the row
  // without being rendered anew by the test.
  expect(await rejectV4SellerStore("tanvir", " Say what you sell. ")).toEqual(DONE);
  await waitFor(() => expect(queue.current.rows).toEqual([]));
  expect(stored()).toMatchObject({ status: "draft", rejectionNote: "Say what you sell." });
  // A store that was sent back is a draft again and can't be approved until it is resubmitted.
  expect(await approveV4SellerStore("tanvir")).toMatchObject({
    reason: "You have already sent it back.",
  });
  // Exactly one notice: the approval that was refused must not have sent another.
  expect(notices()).toEqual(["Say what you sell."]);

  await signIn("tanvir");
  const { result: own } = renderHook(() => useV4SellerStore("tanvir"));
  await waitFor(() => expect(own.current.value?.rejectionNote).toBe("Say what you sell."));
  expect(await save({ description: "Cameras from Tokyo." })).toEqual(DONE);
  expect(await submitV4SellerStoreForReview("tanvir")).toEqual(DONE);
  expect(renderHook(() => useV4PublicSellerStore("tanvir")).result.current.value).toBeNull();
  await signIn("sadia");
  expect(await approveV4SellerStore("tanvir")).toEqual(DONE);

  // Once approved, a store can be edited without a second review, and the change shows up in the
  // public view.
  await signIn("tanvir");
  expect(await save({ tagline: "Tested twice" })).toEqual(DONE);
  cleanup();
  const { result: shown } = renderHook(() => useV4PublicSellerStore("tanvir"));
  await waitFor(() => expect(shown.current.value).toMatchObject({ tagline: "Tested twice" }));
});
