/*
 * Takes a parcel photo as a data URL, stores it as a file and lists it on its order. The file's
 * name comes from its content, so the same photo sent twice leads to the same file, and the
 * order's list is then left alone. The file is stored first, because that is asynchronous, and the
 * order changes afterwards in one write.
 */
import { createHash } from "node:crypto";
import { asList, asText } from "../../../src/lib/records";
import { toOrder } from "../../../src/order/order";
import { reject } from "../../errors";
import { downloadPath, type FileStore } from "../../platform/files";
import { type Plain, Time } from "../../platform/values";
import { countStaffWork } from "../../staff-work";
import type { Batch } from "../../store";
import type { OperationContext } from "../handlers";
import { requireManager } from "../staff-call";
import { logStep } from "./log-step";
import { orderPath, storedOrder } from "./stored-orders";

const MOST_BYTES = 5 * 1024 * 1024;

const JPEG_URL = "data:image/jpeg;base64,";

/** The first bytes of every JPEG. */
const JPEG_MARK = Buffer.from([0xff, 0xd8, 0xff]);

/**
 * Decoding comes first because Buffer.from skips invalid base64 instead of throwing. A wrong
 * prefix, or text too short to hold a photo, then fails the check on the prefix and first bytes.
 */
function readJpeg(dataUrl: unknown): Buffer {
  const text = asText(dataUrl);
  const bytes = Buffer.from(text.slice(JPEG_URL.length), "base64");
  if (!text.startsWith(JPEG_URL) || !bytes.subarray(0, 3).equals(JPEG_MARK)) {
    reject("invalid-argument", "That file is not a photo.");
  }
  // The limit counts decoded bytes: exactly 5,242,880 still pass, which are about 6.99 million
  // base64 characters.
  if (bytes.length > MOST_BYTES) reject("invalid-argument", "This photo is too large.");
  return bytes;
}

type OrderPhoto = { url: string; stage: string; caption: string };

/** Stores a photo of an order's parcel. Sending the same photo again stores nothing new. */
export async function storeOrderPhoto(
  files: FileStore,
  orderId: string,
  stage: string,
  dataUrl: unknown,
): Promise<OrderPhoto> {
  const bytes = readJpeg(dataUrl);
  const name = createHash("sha256").update(bytes).digest("hex").slice(0, 24);
  const path = `order-photos/${orderId}/${name}.jpg`;
  const kept = await files.find(path);
  const url = kept
    ? downloadPath(kept)
    : await files.put(path, bytes, { contentType: "image/jpeg" });
  return { url, stage, caption: "" };
}

/** The order's photos with the new one, which is added only once. */
export function withPhoto(batch: Batch, orderId: string, photo: OrderPhoto): unknown[] {
  // Reads through the batch, so the list is the one this write builds on. An order without photos
  // yields an empty list.
  const stored = batch.get(orderPath(orderId)) ?? {};
  const photos = asList(stored.trackingPhotos);
  // Compares parsed photos by url but returns the stored entries, which keeps their fields
  // untouched.
  const isKnown = toOrder(orderId, stored).trackingPhotos.some(({ url }) => url === photo.url);
  return isKnown ? photos : [...photos, photo satisfies Plain];
}

/** Adds a staff photo of the parcel, for instance of the packing, for the customer. */
export async function addOrderPhoto(
  { orderId, dataUrl }: { orderId: string; dataUrl: string },
  { caller, store, files, now }: OperationContext,
): Promise<{ ok: true }> {
  requireManager(caller, "marketplace", "add photos to orders");
  const order = storedOrder(store, asText(orderId));
  if (!order) reject("not-found", "This order does not exist.");
  // If the write below fails, the file stays, and a second try finds it by its name.
  const photo = await storeOrderPhoto(files, order.id, "packed", dataUrl);
  return store.write((batch) => {
    const trackingPhotos = withPhoto(batch, order.id, photo);
    // An equal length means that the photo was known. Returning here keeps a repeated request from
    // changing updatedAt, logging a step or counting the work twice.
    if (trackingPhotos.length === asList(batch.get(orderPath(order.id))?.trackingPhotos).length) {
      return { ok: true };
    }
    batch.update(orderPath(order.id), { trackingPhotos, updatedAt: new Time(now) });
    logStep(batch, order, "Added a photo", { caller, now });
    countStaffWork(batch, caller.uid, "photo", now);
    return { ok: true };
  });
}
