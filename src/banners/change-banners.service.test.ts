/*
 * Runs the banner actions against the global `backend` and then looks at its records and files.
 * The two accounts and the colleague's staff record are set up once for all tests. Each test
 * starts signed in as the owner, without files and without the record "new"; a test that needs the
 * colleague signs in again.
 */
import { signInWithEmailAndPassword } from "firebase/auth";
import { beforeEach, expect, test, vi } from "vitest";
import type { Plain } from "../../backend/platform/values";
import { editOf } from "../lib/record-edit";
import { auth } from "../platform/handles";
import { OWNER_EMAILS } from "../platform/settings";
import { ALL_MANAGE_PERMISSIONS } from "../staff/rules";
import { newBannerDraft, toBannerForm } from "./banner-draft";
import { deleteUnusedFiles, uploadBannerFile } from "./banner-storage";
import { deleteBanner, reorderBanners, saveBanner } from "./change-banners";
import type { HeroBanner } from "./hero-banner";

const password = "secret-7";
const owner = OWNER_EMAILS[0] ?? "";
const colleague = "sadia@example.com";
for (const [uid, email, name] of [
  ["owner", owner, "Karim"],
  ["sadia", colleague, "Sadia"],
] as const) {
  await backend.accounts.create({ uid, email, name, password, emailVerified: true });
}
const member = { status: "active", permissions: ALL_MANAGE_PERMISSIONS };
backend.documents.setAll([["adminUsers/sadia", member]]);

const stored = (id = "new") => backend.store.get(`heroBanners/${id}`);
const files = () => backend.files.list("");

/** Returns the draft with a newly uploaded picture. */
async function withNewPicture(draft: HeroBanner): Promise<HeroBanner> {
  // The upload happens at once, before any save, so the file exists even if the save is refused
  // later. The signed-in account must be allowed to upload.
  const { url, path } = await uploadBannerFile(new Blob(["x"], { type: "image/webp" }));
  return { ...draft, mediaUrl: url, mediaPath: path };
}

/**
 * The edit is the difference between two forms, so `opened` may be older than the stored record.
 * saveBanner applies the edit to what is stored at that moment.
 */
const change = (opened: HeroBanner, draft: HeroBanner) =>
  saveBanner(draft, editOf(toBannerForm(opened), toBannerForm(draft)));

// The tests share the id "new", so a record left behind would turn the next first save into an
// update, which sets no `createdAt`.
beforeEach(async () => {
  await signInWithEmailAndPassword(auth, owner, password);
  for (const path of files()) await backend.files.remove(path);
  backend.store.write((batch) => batch.delete("heroBanners/new"));
});

test("a replaced picture goes once the new one is stored", async () => {
  const first = await withNewPicture(newBannerDraft("new", "home", 0));
  expect(await saveBanner(first, null)).toMatchObject({ ok: true });
  expect(stored()).toMatchObject({ active: true, mediaPath: first.mediaPath, updatedBy: "Karim" });
  expect(stored()).toHaveProperty("createdAt");

  const second = await withNewPicture(first);
  expect(files()).toHaveLength(2);
  // The refusal is thrown inside the transaction, before the write and before any file is removed.
  // Both pictures must therefore still be there: the old one is in use, and the new one is needed
  // for the next attempt.
  expect(await change(first, { ...second, headlineEn: "x".repeat(91) })).toMatchObject({
    reason: expect.stringContaining("under 90 characters"),
  });
  expect(files()).toHaveLength(2);
  await change(first, second);
  expect(files()).toEqual([second.mediaPath]);

  // Somebody who still sees the old banner changes its text.
  await change(first, { ...first, headlineEn: "Sale" });
  // The stale draft still names the first picture, but its edit holds only the headline. Writing
  // the whole draft would bring back the path of a file that is already deleted.
  expect(stored()).toMatchObject({ headlineEn: "Sale", mediaPath: second.mediaPath });
  expect(files()).toEqual([second.mediaPath]);

  await deleteBanner(second);
  expect([stored(), files()]).toEqual([null, []]);
  // A save with an edit requires an existing record, so a late save can't recreate the banner
  // after its files are gone.
  const late = await change(second, second);
  expect(late).toMatchObject({ ok: false, reason: "Somebody has deleted this banner." });
});

test("files that no banner shows are removed, but never those of a banner that was stored", async () => {
  const unused = await withNewPicture(newBannerDraft("new", "home", 0));
  const used = await withNewPicture(unused);
  await saveBanner(used, null);
  // Simulates a lost answer, after which the editor was closed.
  await deleteUnusedFiles("new", [unused.mediaPath, used.mediaPath]);
  // Both paths were offered for deletion; the one named in the stored record is spared.
  expect(files()).toEqual([used.mediaPath]);
});

test("a banner never takes a file of another folder with it", async () => {
  const path = "public/app.apk";
  // The file is put straight into the backend because uploadBannerFile can only write to the
  // banner folder.
  await backend.files.put(path, new Uint8Array(1), { contentType: "text/plain" });
  await deleteBanner({ ...newBannerDraft("new", "home", 0), mediaPath: path });
  expect(files()).toEqual([path]);
});

test("members of the team place and delete banners, but only owners upload", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const banner = await withNewPicture(newBannerDraft("new", "home", 0));
  await saveBanner(banner, null);
  const other: Plain = { placement: "home", order: 0, active: true };
  backend.documents.setAll([["heroBanners/other", other]]);

  await signInWithEmailAndPassword(auth, colleague, password);
  // The upload runs outside changeBanners, so it rejects instead of returning a result with `ok:
  // false`.
  await expect(withNewPicture(banner)).rejects.toThrow("Only master admins can upload — ask ");
  expect(await reorderBanners(["other", "new"])).toMatchObject({ ok: true });
  expect([stored("other")?.order, stored()?.order]).toEqual([0, 1]);
  // "new" would move to 0 here, but updating the missing "gone" fails the whole transaction, so it
  // stays at 1.
  expect(await reorderBanners(["new", "gone"])).toMatchObject({ ok: false });
  expect(stored()?.order).toBe(1);
  await deleteBanner(banner);
  expect(files()).toEqual([]);
});
