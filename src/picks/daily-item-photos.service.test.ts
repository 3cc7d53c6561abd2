/*
 * Follows a photo through upload, public reading and deletion as staff and as a signed-out
 * visitor, then checks link previews with and without a picture.
 */
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { expect, it, vi } from "vitest";
import { dailyItemImageSrc } from "../platform/daily-item-image";
import { auth } from "../platform/handles";
import { ALL_MANAGE_PERMISSIONS } from "../staff/rules";
import {
  deleteDailyItemImage,
  fetchLinkPreviewImage,
  uploadDailyItemImage,
} from "./daily-item-photos";

const photo = (name: string) => new File(["x"], name, { type: "image/png" });

it("keeps staff's photos of an item, for everybody to see", async () => {
  await backend.accounts.create({
    uid: "sadia",
    email: "sadia@example.com",
    password: "secret-7",
    emailVerified: true,
  });
  const member = { status: "active", permissions: ALL_MANAGE_PERMISSIONS };
  backend.documents.setAll([["adminUsers/sadia", member]]);
  // The staff record already exists here, so the upload fails for want of a sign-in.
  await expect(uploadDailyItemImage("pen", "1", photo("a.png"))).rejects.toThrow();

  await signInWithEmailAndPassword(auth, "sadia@example.com", "secret-7");
  const heard = vi.fn();
  // The name "front" has no extension, and the path then ends in ".jpg" even though the type is
  // PNG.
  const kept = await uploadDailyItemImage("pen", "1", photo("front"), heard);
  expect(kept.path).toBe("dailyItems/pen/1.jpg");
  expect(heard).toHaveBeenLastCalledWith(100);
  expect(dailyItemImageSrc(kept.url)).toBe(kept.url);
  await signOut(auth);
  expect((await fetch(kept.url)).ok).toBe(true);

  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  // Signed out, the deletion fails with a warning but doesn't reject. The photo is deleted only by
  // the second call, after signing in.
  await deleteDailyItemImage(kept.path);
  expect(warn).toHaveBeenCalled();
  await signInWithEmailAndPassword(auth, "sadia@example.com", "secret-7");
  await deleteDailyItemImage(kept.path);
  expect((await fetch(kept.url)).ok).toBe(false);
  // An empty path returns before storage is asked, so the number of warnings stays at 1.
  await deleteDailyItemImage("");
  expect(warn).toHaveBeenCalledTimes(1);
});

it("finds the picture by which a page in Japan introduces itself", async () => {
  expect(await fetchLinkPreviewImage("https://www.amazon.co.jp/dp/B0C7KX2M4T")).toMatchObject({
    found: true,
    imageUrl: "/images/products/fountain-pen.webp",
  });
  expect(await fetchLinkPreviewImage("https://shop.example/1")).toEqual({
    found: false,
    title: "",
  });
});
