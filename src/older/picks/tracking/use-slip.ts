/*
 * Keeps the slip in use and the upload in progress as separate states. A chosen file is checked,
 * previewed from a local object URL and uploaded. Success makes it the kept slip, while failure
 * leaves the earlier one with its path.
 */
import { useEffect, useState } from "react";
import { attempt, messageOr } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { MAX_SLIP_BYTES, SLIP_TYPES, uploadPaymentSlip } from "../deposit-slip";

type Slip = { path: string; preview: string };

/** Uploads the picture of a deposit slip as soon as it is chosen. */
export function useSlip(orderId: string) {
  const [kept, setKept] = useState<Slip | null>(null);
  const [coming, setComing] = useState<{ preview: string; percent: number } | null>(null);
  const [problem, setProblem] = useState<Sentence>("");

  const keptPreview = kept?.preview;
  // The cleanup releases the old preview when another slip is kept, and the last kept one on
  // unmount. Without it the browser would hold on to the pictures until the page is left.
  useEffect(() => () => URL.revokeObjectURL(keptPreview ?? ""), [keptPreview]);

  async function choose(file: File | undefined) {
    // Ignoring a pick during an upload keeps it to one upload at a time.
    if (!file || coming) return;
    setProblem("");
    if (!SLIP_TYPES.includes(file.type)) return setProblem("Please choose an image file.");
    if (file.size > MAX_SLIP_BYTES) return setProblem("Image must be under 10 MB.");
    const preview = URL.createObjectURL(file);
    setComing({ preview, percent: 0 });
    const uploaded = await attempt(
      () => uploadPaymentSlip(orderId, file, (percent) => setComing({ preview, percent })),
      {
        tag: "[picks orders] slip upload failed:",
        fallback: messageOr("Upload failed. Please try again."),
      },
    );
    setComing(null);
    if (uploaded.ok) return setKept({ path: uploaded.data, preview });
    // The earlier picture stays in use, so show it again.
    URL.revokeObjectURL(preview);
    setProblem(uploaded.reason);
  }

  return {
    path: kept?.path ?? "",
    preview: coming?.preview ?? keptPreview,
    /** Null when nothing is being uploaded. */
    percent: coming?.percent ?? null,
    problem,
    choose,
  };
}
