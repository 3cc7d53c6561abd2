/*
 * Follows a seller application through submission, rejection, resubmission and approval, and
 * checks along the way who can read the identity documents. Three accounts take part: shirin
 * applies, sadia is staff, and nosy has no rights to the application. Calls act as whoever is
 * signed in to auth, so the blocks begin by switching accounts. They share one profile and one KYC
 * record, which makes their order matter.
 */
import { createUserWithEmailAndPassword, signInWithEmailAndPassword, signOut } from "firebase/auth";
import { doc, getDocFromServer } from "firebase/firestore";
import { getBytes, ref } from "firebase/storage";
import { expect, test, vi } from "vitest";
import { auth, db } from "../platform/handles";
import { storage } from "../platform/storage";
import { ALL_MANAGE_PERMISSIONS } from "../staff/rules";
import {
  approveV4SellerApplication,
  readApplicant,
  rejectV4SellerApplication,
  saveV4KycReview,
} from "./review-application";
import { EMPTY_SELLER_APPLICATION } from "./seller-application";
import { EMPTY_KYC_FORM } from "./seller-kyc";
import { submitV4SellerApplication } from "./submit-application";

// Replaces only the resizing and keeps the rest of the module. The bytes stay the same but are
// labelled image/jpeg, so the upload gets the type it would have after a real resize.
vi.mock("../lib/photos", async (original) => ({
  ...(await original<object>()),
  // jsdom can't draw images.
  resizeImageToJpeg: async (file: File) => new Blob([file], { type: "image/jpeg" }),
}));

const photo = new File(["a face"], "nid.png", { type: "image/png" });
const licence = new File(["a stamp"], "licence.pdf", { type: "application/pdf" });
const application = { ...EMPTY_SELLER_APPLICATION, storeName: "Shirin’s" };
/**
 * The NID number is searched for in the profile further down, so it must not occur in another
 * field.
 */
const kyc = { ...EMPTY_KYC_FORM, legalName: "Shirin Akter", nidNumber: "1234567890" };
const enter = (email: string) => signInWithEmailAndPassword(auth, email, "secret");

test("an application is for its applicant and the staff alone, and opens with their approval", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  await backend.accounts.create({
    uid: "sadia",
    email: "staff@x.example",
    password: "secret",
    emailVerified: true,
  });
  const member = { status: "active", permissions: ALL_MANAGE_PERMISSIONS };
  backend.store.write((batch) => batch.set("adminUsers/sadia", member));
  await createUserWithEmailAndPassword(auth, "nosy@x.example", "secret");
  // Creating an account also signs it in, so from here on shirin is the current user and no longer
  // nosy.
  const { user } = await createUserWithEmailAndPassword(auth, "shirin@x.example", "secret");
  const files = { nidFront: photo, nidBack: photo, tradeLicence: licence };
  // A function, so that each check reads the profile as it is then and not as it was at the start.
  const profile = () => backend.store.get(`v4Users/${user.uid}`);
  const steps: string[] = [];
  const submit = () =>
    submitV4SellerApplication(user, application, kyc, files, (step) => {
      // The profile must exist before the photos, so that they have an owner.
      expect(profile()).not.toBeNull();
      steps.push(step);
    });

  // One missing side is enough for a refusal, before anything is uploaded.
  expect(
    await submitV4SellerApplication(user, application, kyc, { ...files, nidBack: null }),
  ).toEqual({ ok: false, reason: "Add both sides of your NID." });
  expect(await submit()).toMatchObject({ ok: true });
  // The uploads run one after another, so the steps have a fixed order. The licence has a step
  // because one was given.
  expect(steps).toEqual([
    "uploading-nid-front",
    "uploading-nid-back",
    "uploading-licence",
    "saving",
  ]);
  // Reads the application afresh on each call, so a decision is made on its current state.
  const seen = () => readApplicant({ id: user.uid, data: profile });
  expect(profile()).toMatchObject({
    sellerApplicationStatus: "pending",
    sellerApplication: { contactName: "Shirin Akter", hasTradeLicence: true, kycSubmitted: true },
  });
  // The profile is searched as text, which covers nested fields too: the NID number belongs in the
  // KYC record alone.
  expect(JSON.stringify(profile())).not.toContain("1234567890");
  // An application under review can't be replaced.
  expect(await submit()).toMatchObject({ ok: false });

  const record = backend.store.get(`v4SellerKyc/${user.uid}`);
  // Asks the server, because a copy cached for an earlier account could hide a refusal.
  const readAll = async () => {
    await getDocFromServer(doc(db, "v4SellerKyc", user.uid));
    await getBytes(ref(storage, String(record?.tradeLicencePath)));
  };
  await expect(readAll()).resolves.toBeUndefined();
  await enter("nosy@x.example");
  // The record and the photo are tried separately, since Firestore and Storage each apply their
  // own rules.
  await expect(getDocFromServer(doc(db, "v4SellerKyc", user.uid))).rejects.toThrow();
  await expect(getBytes(ref(storage, String(record?.nidFrontPath)))).rejects.toThrow();
  expect(await approveV4SellerApplication(seen())).toMatchObject({ ok: false });

  await enter("staff@x.example");
  await expect(readAll()).resolves.toBeUndefined();
  const review = { was: { reviewNote: "" }, now: { reviewNote: " Called " } };
  expect(await saveV4KycReview(user.uid, review)).toMatchObject({ ok: true });
  // The note is stored without its outer spaces.
  expect(await rejectV4SellerApplication(seen(), " Blurred photo ")).toMatchObject({
    ok: true,
  });
  expect(profile()).toMatchObject({
    sellerApplicationStatus: "rejected",
    sellerApplicationNote: "Blurred photo",
  });

  await enter("shirin@x.example");
  // After a rejection the applicant may submit again. The new KYC record replaces the old one
  // entirely, so the staff's note from the first round is gone.
  expect(await submit()).toMatchObject({ ok: true });
  expect(backend.store.get(`v4SellerKyc/${user.uid}`)).not.toHaveProperty("reviewNote");

  await enter("staff@x.example");
  expect(await approveV4SellerApplication(seen())).toMatchObject({ ok: true });
  expect(profile()).toMatchObject({ isSellerApproved: true, role: "seller" });
  await signOut(auth);
});
