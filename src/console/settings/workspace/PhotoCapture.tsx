/*
 * Collects one photo and hands it to the caller once the member confirms it. Whether a photo is
 * held decides between two views: choosing one, or previewing it with the options to confirm,
 * retake or cancel. Sending is left to the caller, who sets `busy` meanwhile and removes the form
 * afterwards.
 */
import { useEffect, useState } from "react";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { PhotoInput } from "../../../widgets/PhotoInput";
import { WhenOffline } from "../../../widgets/WhenOffline";

type PhotoCaptureProps = {
  instruction: string;
  /**
   * Locks Retake and Cancel, so the photo on screen stays the one being sent.
   */
  busy: boolean;
  onConfirm: (photo: File) => void;
  onCancel: () => void;
};

/** Takes the photo for a check-in or check-out. */
export function PhotoCapture({ instruction, busy, onConfirm, onCancel }: PhotoCaptureProps) {
  const [photo, setPhoto] = useState<File | null>(null);
  const cancel = (
    <Button disabled={busy} onClick={onCancel}>
      Cancel
    </Button>
  );
  if (!photo) {
    return (
      <div className="grid gap-3">
        <p className="text-console-muted">{instruction}</p>
        <div className="flex flex-wrap items-center gap-2">
          <PhotoInput camera="user" onPick={([picked]) => setPhoto(picked ?? null)}>
            Take / choose photo
          </PhotoInput>
          {cancel}
        </div>
      </div>
    );
  }
  return (
    <div className="grid gap-3">
      <Preview photo={photo} />
      <div className="flex flex-wrap items-center gap-2">
        <BusyButton
          busy={busy}
          busyText="Saving…"
          look={BUTTON_PRIMARY_CLASS}
          onClick={() => onConfirm(photo)}
        >
          Confirm
        </BusyButton>
        <Button disabled={busy} onClick={() => setPhoto(null)}>
          Retake
        </Button>
        {cancel}
        <WhenOffline>You are offline. The photo is sent once there is a connection.</WhenOffline>
      </div>
    </div>
  );
}

function Preview({ photo }: { photo: File }) {
  // Empty until the effect has run, so the first render shows no image instead of one without a
  // source.
  const [address, setAddress] = useState("");
  useEffect(() => {
    const url = URL.createObjectURL(photo);
    setAddress(url);
    // An object URL keeps its file in memory until it is revoked. This runs when the photo changes
    // and when the preview goes away, as after Retake.
    return () => URL.revokeObjectURL(url);
  }, [photo]);
  return (
    address && (
      <img
        src={address}
        alt="What you are about to send"
        className="max-h-72 max-w-full rounded-card bg-image-surface object-contain"
      />
    )
  );
}
