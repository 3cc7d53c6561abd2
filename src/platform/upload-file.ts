import { waitForConnection } from "../lib/connection";

const fetchStorage = async () => {
  const [sdk, { storage }] = await Promise.all([import("firebase/storage"), import("./storage")]);
  return { ...sdk, storage };
};

/** Whoever presses a button during a moment without a connection needn't press it again. */
const loadStorage = () =>
  fetchStorage().catch(async () => {
    await waitForConnection();
    return fetchStorage();
  });

/** How a photo's name ends, "jpg" where it has no ending. */
export const extensionOf = (name: string): string => /\.([^.]+)$/.exec(name)?.[1] ?? "jpg";

/** For files whose names are used once: browsers needn't ask again. */
export const KEPT_FOR_A_YEAR = "public, max-age=31536000, immutable";

/** Keeps a file under a path; `onProgress` hears whole percentages. Rejects when it fails. */
export async function keepFile(
  path: string,
  file: Blob,
  onProgress: (percent: number) => void = () => {},
  cacheControl?: string,
): Promise<void> {
  const { ref, uploadBytesResumable, storage } = await loadStorage();
  const place = ref(storage, path);
  const upload = uploadBytesResumable(place, file, { contentType: file.type, cacheControl });
  upload.on("state_changed", ({ bytesTransferred, totalBytes }) =>
    onProgress(Math.round((bytesTransferred / Math.max(1, totalBytes)) * 100)),
  );
  await upload;
}

/** As `keepFile`, for whoever may read it: answers the address under which it opens. */
export async function uploadFile(...file: Parameters<typeof keepFile>): Promise<string> {
  await keepFile(...file);
  return fileAddress(file[0]);
}

/** A kept file itself. Rejects where there is none, and for whom it isn't. */
export async function readFile(path: string): Promise<Blob> {
  const { getBlob, ref, storage } = await loadStorage();
  return getBlob(ref(storage, path));
}

/** The address under which a kept file opens. Rejects where there is none, and for whom it isn't. */
export async function fileAddress(path: string): Promise<string> {
  const { getDownloadURL, ref, storage } = await loadStorage();
  return getDownloadURL(ref(storage, path));
}

/** Rejects where there is no such file. */
export async function deleteFile(path: string): Promise<void> {
  const { deleteObject, ref, storage } = await loadStorage();
  await deleteObject(ref(storage, path));
}
