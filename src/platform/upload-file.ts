/** How a photo's name ends, "jpg" where it has no ending. */
export const extensionOf = (name: string): string => /\.([^.]+)$/.exec(name)?.[1] ?? "jpg";

/**
 * Keeps a file under a path; `onProgress` hears whole percentages. Answers the address under which
 * it opens, and rejects when it fails.
 */
export async function uploadFile(
  path: string,
  file: File,
  onProgress: (percent: number) => void = () => {},
): Promise<string> {
  const [{ getDownloadURL, ref, uploadBytesResumable }, { storage }] = await Promise.all([
    import("firebase/storage"),
    import("./storage"),
  ]);
  const place = ref(storage, path);
  const upload = uploadBytesResumable(place, file, { contentType: file.type });
  upload.on("state_changed", ({ bytesTransferred, totalBytes }) =>
    onProgress(Math.round((bytesTransferred / totalBytes) * 100)),
  );
  await upload;
  return getDownloadURL(place);
}
