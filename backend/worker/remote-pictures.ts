/*
 * Serves a picture by its address: from the site's own pictures if it is one of them, otherwise
 * fetched from elsewhere.
 */
import { asText } from "../../src/lib/records";
import { PlatformError, reject } from "../errors";
import type { Endpoint } from "./endpoint";
import { fetchPicture } from "./fetch-picture";
import { readOwnPicture } from "./own-picture";

export const pictureEndpoints: Record<string, Endpoint> = {
  async "GET /img"({ url }) {
    try {
      // Both are awaited inside the try, as the catch would otherwise miss their failures.
      return { file: (await readOwnPicture(asText(url))) ?? (await fetchPicture(url)) };
    } catch (error) {
      // These already carry a fitting answer for the caller.
      if (error instanceof PlatformError) throw error;
      // The picture's site may be offline, or its address wrong.
      reject("unavailable", "This picture can't be fetched.");
    }
  },
};
