/*
 * Runs the photo manager against a test backend, with real uploads and a signed-in member of
 * staff. A small parent component holds the photos as the real forms do, and copies them to a
 * shared variable that the tests read through the function they get on opening. Uploads take time,
 * so the tests wait for text or for the number of photos before they compare. The last test also
 * saves an item, to follow what happens to the stored files.
 */
import { cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { useEffect, useState } from "react";
import { afterEach, expect, test } from "vitest";
import { editOf } from "../../../lib/record-edit";
import { MAX_DAILY_ITEM_IMAGE_BYTES, toDailyItem } from "../../../picks/daily-item";
import { auth } from "../../../platform/handles";
import { MASTER_PRICING_DEFAULTS } from "../../../pricing/master-pricing";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { saveDailyItemEdit } from "./change-daily-items";
import { DailyItemImageManager } from "./DailyItemImageManager";
import { dailyItemToForm, toItemEdit } from "./daily-item-form";
import type { ItemPhotos } from "./item-photos";

const email = "sadia@example.com";
// The account and its staff record must exist before the sign-in, and all of it before the first
// test, since the uploads and the save run as this member.
await backend.accounts.create({ uid: "sadia", email, password: "secret", emailVerified: true });
const member = { status: "active", permissions: ALL_MANAGE_PERMISSIONS };
backend.documents.setAll([["adminUsers/sadia", member]]);
await signInWithEmailAndPassword(auth, email, "secret");

afterEach(cleanup);

/**
 * Shared by the tests, but set anew whenever a form renders, so each test sees its own photos.
 */
let shown: ItemPhotos;

function Form({ images }: { images: string[] }) {
  // Each image has a path at the same index; an empty one stands for a photo without a stored file
  // of its own.
  const [photos, setPhotos] = useState({ images, imagePaths: images.map(() => "") });
  // Without a dependency list this runs after every render, so the variable follows each change.
  useEffect(() => {
    shown = photos;
  });
  return <DailyItemImageManager itemId="pen" link="" photos={photos} onChange={setPhotos} />;
}

/** Renders the component. Returns the current form values. */
function open(images: string[] = []) {
  render(<Form images={images} />);
  // A function and not the value, because the photos change after the form has opened.
  return () => shown;
}

/**
 * The name doubles as the content, so no file is empty.
 */
const photo = (name: string, type = "image/png") => new File([name], name, { type });
const drop = (files: File[]) =>
  fireEvent.drop(screen.getByText("Add"), { dataTransfer: { files } });
/**
 * Buttons of the same name repeat for each photo, so the index chooses among them.
 */
const press = (name: string, at = 0) =>
  userEvent.click(screen.getAllByRole("button", { name })[at] as HTMLElement);

test("of ten files the first eight become photos, each in a place of its own", async () => {
  const photos = open();
  // All ten share one name, so places derived from the file name alone would collide. The eight
  // distinct paths below show that they don't.
  drop(Array.from({ length: 10 }, () => photo("same.png")));
  await screen.findByText("Max 8 photos — the rest were skipped.");
  await screen.findByText("Product Images (8/8)");
  expect(new Set(photos().imagePaths).size).toBe(8);
  expect(photos().imagePaths[0]).toMatch(/^dailyItems\/pen\/[\w-]+\.png$/);
  // A full form offers no tile, and adding by address is refused as well.
  expect(screen.queryByText("Add")).toBeNull();
  await userEvent.type(screen.getByLabelText("Image address"), "https://a.example/b.jpg{Enter}");
  expect(screen.getByText("Max 8 photos.")).toBeDefined();
});

test("what is no photo or too large is passed over", async () => {
  const photos = open();
  // One byte over the limit, the smallest size that must be refused.
  const largest = new File([new Uint8Array(MAX_DAILY_ITEM_IMAGE_BYTES + 1)], "a.png", {
    type: "image/png",
  });
  // The bad file is passed over without holding up the good one beside it.
  drop([photo("list.pdf", "application/pdf"), photo("front.png")]);
  await screen.findByText("Please choose image files.");
  await waitFor(() => expect(photos().images).toHaveLength(1));
  drop([largest]);
  await screen.findByText("Each image must be under 10 MB.");
  expect(photos().images).toHaveLength(1);
});

test("photos and their places are put in order together", async () => {
  const photos = open(["a", "b", "c"]);
  // The cover itself has no such button, so index 1 belongs to the third photo, c. It moves to the
  // front and the others keep their order.
  await press("Set as cover", 1);
  expect(photos().images).toEqual(["c", "a", "b"]);
  await press("Move right", 0);
  expect(photos().images).toEqual(["a", "c", "b"]);
  // Moves b before c, giving a, b, c; removing the first then leaves b and c, with two paths to
  // match.
  await press("Move left", 2);
  await press("Remove", 0);
  expect(photos()).toEqual({ images: ["b", "c"], imagePaths: ["", ""] });
});

test("a photo taken from an item loses its file once that is saved", async () => {
  const photos = open();
  drop([photo("front.png"), photo("back.png")]);
  await waitFor(() => expect(photos().images).toHaveLength(2));
  const [front = "", back = ""] = photos().images;
  const fields = { ...photos(), name: "Pen", link: "https://a.example", priceJPY: 1_000 };
  // Stored with both photos before one is removed, so the save can tell which file is no longer
  // used.
  backend.documents.setAll([["dailyItems/pen", fields]]);
  const item = toDailyItem("pen", fields);
  await press("Remove", 0);

  const prices = { pricing: MASTER_PRICING_DEFAULTS, rate: 0.85 };
  const read = dailyItemToForm(item);
  // Only the difference between the item as read and the current photos is sent, as in the editor.
  const edit = editOf(toItemEdit(read), toItemEdit({ ...read, ...photos() }));
  expect(await saveDailyItemEdit("pen", edit, prices)).toMatchObject({ ok: true });
  // The address of the removed photo stops working after the save, while the photo that was kept
  // can still be fetched.
  expect((await fetch(front)).ok).toBe(false);
  expect((await fetch(back)).ok).toBe(true);
});
