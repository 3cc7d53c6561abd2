import { waitForConnection } from "../lib/connection";

const fetchStorage = async () => {
  const [sdk, { storage }] = await Promise.all([import("firebase/storage"), import("./storage")]);
  return { ...sdk, storage };
};

/** Waits for a connection, so that people needn't press the button again. */
const loadStorage = () =>
  fetchStorage().catch(async () => {
    await waitForConnection();
    return fetchStorage();
  });

/** Returns a photo's file extension; "jpg" when it has none. */
export const extensionOf = (name: string): string => /\.([^.]+)$/.exec(name)?.[1] ?? "jpg";

/** For files whose names are never reused: browsers can cache them for good. */
export const CACHE_FOR_A_YEAR = "public, max-age=31536000, immutable";

/**
 * Uploads a file to a new path, or in place of an older file of another size. `onProgress` gets
 * whole percentages. Rejects on failure.
 */
export async function storeFile(
  path: string,
  file: Blob,
  onProgress: (percent: number) => void = () => {},
  cacheControl?: string,
): Promise<void> {
  const { getMetadata, ref, uploadBytesResumable, storage } = await loadStorage();
  const place = ref(storage, path);
  const upload = uploadBytesResumable(place, file, { contentType: file.type, cacheControl });
  upload.on("state_changed", ({ bytesTransferred, totalBytes }) =>
    onProgress(Math.round((bytesTransferred / Math.max(1, totalBytes)) * 100)),
  );
  try {
    await upload;
  } catch (error) {
    // After a lost answer the SDK sends the file again. That is refused where files can't be
    // replaced.
    const stored = await getMetadata(place).catch(() => null);
    if (stored?.size !== file.size) throw error;
  }
}

/** As `storeFile`, for files that the user may also read. Returns the file's address. */
export async function uploadFile(...file: Parameters<typeof storeFile>): Promise<string> {
  await storeFile(...file);
  return fileAddress(file[0]);
}

/** Downloads a stored file. Rejects when it doesn't exist or the user may not read it. */
export async function readFile(path: string): Promise<Blob> {
  const { getBlob, ref, storage } = await loadStorage();
  return getBlob(ref(storage, path));
}

/**
 * Returns the address of a stored file. Rejects when it doesn't exist or the user may not read
 * it.
 */
export async function fileAddress(path: string): Promise<string> {
  const { getDownloadURL, ref, storage } = await loadStorage();
  return getDownloadURL(ref(storage, path));
}

/** Rejects when the file doesn't exist. */
export async function deleteFile(path: string): Promise<void> {
  const { deleteObject, ref, storage } = await loadStorage();
  await deleteObject(ref(storage, path));
}
