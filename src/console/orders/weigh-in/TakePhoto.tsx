import { Camera } from "lucide-react";
import type { ReactNode } from "react";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { Spinner } from "../../../widgets/BusyButton";

type TakePhotoProps = { onTake: (file: File) => void; busy?: boolean; children: ReactNode };

/** Opens the camera on a phone, and a file dialog on a computer. */
export const TakePhoto = ({ onTake, busy = false, children }: TakePhotoProps) => (
  <label
    className={`${BUTTON_SECONDARY_CLASS} cursor-pointer has-disabled:cursor-default has-disabled:opacity-50 has-focus-visible:outline-2 has-focus-visible:outline-focus`}
  >
    {busy ? <Spinner /> : <Camera size={16} aria-hidden="true" />}
    {children}
    <input
      type="file"
      accept="image/*,.heic,.heif"
      capture="environment"
      disabled={busy}
      className="sr-only"
      onChange={({ target }) => {
        const [file] = target.files ?? [];
        if (file) onTake(file);
        // Without this, choosing the same file again has no effect.
        target.value = "";
      }}
    />
  </label>
);
