/*
 * Turns a chosen file into a data URL, uploads it as a packing photo and reports the result. Both
 * steps run inside one `run`, so the button stays busy from reading the file to the server's
 * answer.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { Problem } from "../../../widgets/FormError";
import { TakePhoto } from "./TakePhoto";
import { addPackingPhoto, NO_PHOTO, toPhotoUrl } from "./weigh-in-actions";

type OrderPhotoButtonProps = { orderId: string; onDone: (text: string) => void };

/** Shows the customer the parcel as it is packed. */
export function OrderPhotoButton({ orderId, onDone }: OrderPhotoButtonProps) {
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");

  const add = (file: File) =>
    run(async () => {
      setProblem("");
      const photo = await toPhotoUrl(file);
      // Stops before the upload, because null means that the file couldn't be read as an image.
      if (!photo) return setProblem(NO_PHOTO);
      const answer = await addPackingPhoto(orderId, photo);
      if (!answer.ok) return setProblem(answer.reason);
      onDone("Photo added. The customer sees it in the tracking.");
    });

  return (
    <div className="grid justify-items-start gap-2">
      <TakePhoto busy={busy} onTake={add}>
        Add photo
      </TakePhoto>
      <Problem text={problem} />
    </div>
  );
}
