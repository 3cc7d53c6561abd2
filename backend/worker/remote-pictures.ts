import { PlatformError } from "../errors";
import { fetchPicture } from "./fetch-picture";
import type { Endpoint } from "./index";

export const pictureEndpoints: Record<string, Endpoint> = {
  async "GET /img"({ url }) {
    try {
      return { file: await fetchPicture(url) };
    } catch (error) {
      if (error instanceof PlatformError) throw error;
      // Shops go offline every day, and an address may lead nowhere.
      throw new PlatformError("unavailable", "This picture can't be fetched.");
    }
  },
};
