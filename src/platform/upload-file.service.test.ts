/*
 * Uploads photos to a test back end as the signed-in user mina, while an answer gets lost or a
 * request times out. Each fault strikes once, so the upload has to recover from it within a single
 * call.
 */
import type { IncomingMessage } from "node:http";
import { signInWithEmailAndPassword } from "firebase/auth";
import { expect, test, vi } from "vitest";
import { auth } from "./handles";
import { uploadFile } from "./upload-file";

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
await signInWithEmailAndPassword(auth, "mina@example.com", "secret");

/** The back end handles these requests, but the first answer gets lost. */
function loseAnswer(isMeant: (request: IncomingMessage) => boolean) {
  // Kept from before the spy takes its place, because calling `backend.handle` inside the mock
  // would call the mock again.
  const handle = backend.handle;
  let isLost = false;
  vi.spyOn(backend, "handle").mockImplementation((request, response) => {
    if (!isLost && isMeant(request)) {
      isLost = true;
      // The handler still does its work; the connection breaks only where it would finish the
      // answer.
      response.end = () => response.destroy();
    }
    return handle(request, response);
  });
  return () => isLost;
}

test.each([
  [
    "small",
    1_000,
    ({ method, url = "" }: IncomingMessage) => method === "POST" && /name=/.test(url),
  ],
  [
    "large",
    600_000,
    ({ headers }: IncomingMessage) => String(headers["x-goog-upload-command"]).includes("finalize"),
  ],
])(
  "a %s photo that can't be replaced is stored, though the answer was lost",
  async (name, size, isMeant) => {
    const wasLost = loseAnswer(isMeant);
    const path = `v4-listings/mina/${name}.jpg`;
    const photo = new Blob([new Uint8Array(size)], { type: "image/jpeg" });
    expect(await uploadFile(path, photo)).toContain(encodeURIComponent(path));
    // Without this, the test would also pass if no request had matched `isMeant`.
    expect(wasLost()).toBe(true);
    expect(backend.files.find(path)).toMatchObject({ size });
  },
);

test("a photo whose request timed out is sent again", async () => {
  const send = vi.spyOn(XMLHttpRequest.prototype, "send");
  // Only the first call is replaced and sends nothing; later calls reach the real `send`.
  send.mockImplementationOnce(function (this: XMLHttpRequest) {
    this.dispatchEvent(new ProgressEvent("timeout"));
  });
  const photo = new Blob(["x"], { type: "image/jpeg" });
  await uploadFile("v4-listings/mina/late.jpg", photo);
  expect(backend.files.find("v4-listings/mina/late.jpg")).toMatchObject({ size: 1 });
});

test("a photo that is refused stays refused", async () => {
  const photo = new Blob(["x"], { type: "image/jpeg" });
  // The path is outside mina's folder. `storeFile` finds no stored file of the same size, so it
  // passes on the upload's error.
  await expect(uploadFile("v4-listings/rafi/1.jpg", photo)).rejects.toMatchObject({
    code: "storage/unauthorized",
  });
});
