import { ImagePlus } from "lucide-react";
import type { ReactNode } from "react";

type PhotoInputProps = {
  onPick: (files: File[]) => void;
  disabled?: boolean;
  /** Opens this camera on a phone: "user" is the one that faces whoever holds it. */
  camera?: "user" | "environment";
  /** Takes one photo. */
  single?: boolean;
  /** The types that are taken, where not every photo is. */
  accept?: string;
  children: ReactNode;
};

/** Takes photos from the device, those of an iPhone too. */
export const PhotoInput = ({
  onPick,
  disabled = false,
  camera,
  single = camera !== undefined,
  accept = "image/*,.heic,.heif",
  children,
}: PhotoInputProps) => (
  <label className="inline-flex min-h-11 cursor-pointer items-center gap-2 rounded-card border border-line-strong border-dashed px-4 py-2 font-semibold text-sm hover:bg-alt has-disabled:cursor-default has-disabled:opacity-60 has-focus-visible:outline-2 has-focus-visible:outline-focus">
    <ImagePlus size={20} aria-hidden="true" className="shrink-0" />
    <span>{children}</span>
    <input
      type="file"
      accept={accept}
      multiple={!single}
      capture={camera}
      disabled={disabled}
      className="sr-only"
      onChange={({ target }) => {
        onPick([...(target.files ?? [])]);
        // Lets the same file be picked again.
        target.value = "";
      }}
    />
  </label>
);
