import { ImagePlus } from "lucide-react";
import type { ReactNode } from "react";

type PhotoInputProps = {
  onPick: (files: File[]) => void;
  disabled?: boolean;
  /** The phone camera to open: "user" is the front camera. */
  camera?: "user" | "environment";
  /** Accepts only one photo. */
  single?: boolean;
  /** The accepted file types, when not all photos are allowed. */
  accept?: string;
  children: ReactNode;
};

/** A file field for photos, including those of iPhones. */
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
        // Allows picking the same file again.
        target.value = "";
      }}
    />
  </label>
);
