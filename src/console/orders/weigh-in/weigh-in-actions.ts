/*
 * Prepares photos and sends the weigh-in steps to the server. Weighing, its preview and the extra
 * charge share one operation and differ by `action`, while packing photos have their own. Each
 * call brings a fallback sentence for staff.
 */
import { readDataUrl, resizeImageToJpeg } from "../../../lib/photos";
import { MINUTE_MS } from "../../../lib/time";
import type { Weighed, WeighInStep } from "../../../order/weigh-in";
import { callOperation } from "../../../platform/operations";

/** A data URL; null if the file isn't an image. */
export const toPhotoUrl = (file: File): Promise<string | null> =>
  resizeImageToJpeg(file, 1600, 0.82)
    .then(readDataUrl)
    .catch(() => null);

export const NO_PHOTO = "That file is not a photo.";

/**
 * `action` comes after the spread, so the parcel can't replace it. The minute leaves time for the
 * photo, which travels inside the request as a data URL.
 */
export const saveWeighIn = (orderId: string, parcel: Omit<WeighInStep<"weigh">, "action">) =>
  callOperation(
    "weighInAction",
    { ...parcel, action: "weigh", orderId },
    { fallback: "Could not save the weigh-in. Try again.", timeout: MINUTE_MS },
  );

/** Calculates the extra charge or refund for a weight, without saving it. */
export const previewWeighIn = (orderId: string, weighed: Weighed) =>
  callOperation(
    "weighInAction",
    { ...weighed, action: "weigh_check", orderId },
    { fallback: "Could not work out the delivery. Try again." },
  );

/**
 * The request brings its own action, so one function serves both ways to close an extra.
 */
export const saveExtraCharge = (
  orderId: string,
  request: WeighInStep<"extra_paid"> | WeighInStep<"extra_waive">,
) =>
  callOperation(
    "weighInAction",
    { ...request, orderId },
    { fallback: "Could not save. Try again." },
  );

export const addPackingPhoto = (orderId: string, dataUrl: string) =>
  callOperation(
    "orderPhotoAction",
    { orderId, dataUrl, stage: "packed", caption: "" },
    { fallback: "Could not upload the photo. Try again.", timeout: MINUTE_MS },
  );
