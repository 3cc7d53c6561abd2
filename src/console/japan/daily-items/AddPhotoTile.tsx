/*
 * A tile that accepts photos by drop or through the file picker, and hands both to the same
 * callback. It checks nothing itself: the accept list only guides the picker, so the receiver has
 * to judge type, size and number.
 */
import { Plus } from "lucide-react";
import type { Ref } from "react";
import { useFileDrop } from "../../../lib/use-file-drop";

type AddPhotoTileProps = {
  /**
   * Points at the hidden file input, which gives the parent access to it.
   */
  ref: Ref<HTMLInputElement>;
  className: string;
  onFiles: (files: File[]) => void;
};

export function AddPhotoTile({ ref, className, onFiles }: AddPhotoTileProps) {
  const { isOver, target: dropTarget } = useFileDrop(onFiles);
  return (
    <label
      {...dropTarget}
      className={`flex cursor-pointer flex-col items-center justify-center rounded-[9px] border border-dashed text-xs has-focus-visible:outline-2 has-focus-visible:outline-focus ${className} ${isOver ? "border-accent bg-accent-surface" : "border-line-strong hover:bg-alt"}`}
    >
      <Plus size={18} aria-hidden="true" />
      Add
      <input
        ref={ref}
        type="file"
        accept="image/jpeg,image/png,image/webp,image/gif"
        multiple
        className="sr-only"
        onChange={({ target }) => {
          // Copied into an array first, because clearing the input below also empties its file
          // list.
          onFiles([...(target.files ?? [])]);
          // Without this, choosing the same file again has no effect.
          target.value = "";
        }}
      />
    </label>
  );
}
