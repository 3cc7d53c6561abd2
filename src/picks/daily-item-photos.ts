import { SECOND_MS } from "../lib/time";
import { deleteFile, extensionOf, uploadFile } from "../platform/upload-file";
import { callWorker } from "../platform/worker";

// Functions for staff who edit the photos of items from Japan.

/** Uploads a photo; `onProgress` receives whole percentages. Rejects on failure. */
export async function uploadDailyItemImage(
  itemId: string,
  imageId: string,
  file: File,
  onProgress?: (percent: number) => void,
): Promise<{ url: string; path: string }> {
  const path = `dailyItems/${itemId}/${imageId}.${extensionOf(file.name)}`;
  return { url: await uploadFile(path, file, onProgress), path };
}

/** Never rejects: usually a missing photo was already deleted. */
export async function deleteDailyItemImage(path: string): Promise<void> {
  if (!path) return;
  try {
    await deleteFile(path);
  } catch (error) {
    console.warn("Daily item image already deleted:", error);
  }
}

type LinkPreview =
  { found: true; imageUrl: string; title: string } | { found: false; title: string };

/** The image and title from a page's link preview. */
export async function fetchLinkPreviewImage(url: string): Promise<LinkPreview> {
  const answer = await callWorker<{ found?: boolean; imageUrl?: string; title?: string }>(
    "/og-image",
    { method: "GET", query: { url }, signal: AbortSignal.timeout(10 * SECOND_MS) },
  );
  if (!answer.ok) return { found: false, title: "" };
  const { found, imageUrl, title = "" } = answer.data;
  return found && imageUrl
    ? { found, imageUrl, title: title.trim() }
    : { found: false, title: title.trim() };
}
