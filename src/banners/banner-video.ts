/*
 * Reads the size and an early frame of a video file through a video element that is never added to
 * the page. Both exports share one loader, whose promise takes the first value from an event, an
 * error or the time-out and then releases the object URL.
 */
import { fitWithin } from "../lib/photos";
import { SECOND_MS } from "../lib/time";
import type { MediaSize } from "./banner-frame";
import { BANNER_MAX_SIDE } from "./banner-picture";

/** Loads a video invisibly and reads something from it. Returns `otherwise` after a time-out. */
function readVideo<T>(
  file: File,
  {
    preload,
    patience,
    otherwise,
  }: { preload: "metadata" | "auto"; patience: number; otherwise: T },
  work: (video: HTMLVideoElement, found: (value: T) => void) => void,
): Promise<T> {
  const address = URL.createObjectURL(file);
  const video = document.createElement("video");
  return new Promise<T>((found) => {
    // A promise settles only once, so this timer may still fire after a result without changing
    // it.
    setTimeout(found, patience, otherwise);
    video.onerror = () => found(otherwise);
    work(video, found);
    // The source comes last because it starts the loading, which needs the handlers and `preload`
    // in place.
    Object.assign(video, { muted: true, playsInline: true, preload, src: address });
  }).finally(() => URL.revokeObjectURL(address));
}

export const videoSize = (file: File): Promise<MediaSize> =>
  readVideo(
    file,
    { preload: "metadata", patience: 10 * SECOND_MS, otherwise: { width: 0, height: 0 } },
    (video, found) => {
      video.onloadedmetadata = () => found({ width: video.videoWidth, height: video.videoHeight });
    },
  );

/** Returns a frame from the beginning of a video; null when that isn't possible. */
export const videoPosterFrame = (file: File): Promise<Blob | null> =>
  readVideo<Blob | null>(
    file,
    { preload: "auto", patience: 15 * SECOND_MS, otherwise: null },
    (video, found) => {
      video.onloadeddata = () => {
        // A video of 1.2 seconds is read at 0.4, one of 2.4 or more at 0.8. An unknown duration
        // (NaN) counts as 1.
        video.currentTime = Math.min(0.8, (video.duration || 1) / 3);
      };
      video.onseeked = () => {
        const size = fitWithin(
          { width: video.videoWidth, height: video.videoHeight },
          BANNER_MAX_SIDE,
        );
        const canvas = Object.assign(document.createElement("canvas"), size);
        canvas.getContext("2d")?.drawImage(video, 0, 0, size.width, size.height);
        canvas.toBlob(found, "image/webp", 0.82);
      };
    },
  );
