/*
 * Shows one photo of a sortable list, with buttons to move or remove it. It keeps no order of its
 * own: a button reports the wanted position or the removal, and the parent has to change the list
 * and pass new props. The first photo is the cover, so choosing a cover is simply a move to
 * position 0.
 */
import { ChevronLeft, ChevronRight, Star, X } from "lucide-react";
import type { ReactNode } from "react";
import { dailyItemImageSrc } from "../../../platform/daily-item-image";

type ItemPhotoProps = {
  image: string;
  /**
   * Counts from zero; the alt text adds one, so 2 reads "No. 3".
   */
  at: number;
  isLast: boolean;
  size: string;
  /**
   * Takes the target position, not a step. From position 2, left asks for 1, right for 3 and the
   * star for 0.
   */
  onMove: (to: number) => void;
  onRemove: () => void;
};

export function ItemPhoto({ image, at, isLast, size, onMove, onRemove }: ItemPhotoProps) {
  // Also disables "Move left", which would otherwise ask for position -1. `isLast` guards the
  // other end.
  const isCover = at === 0;
  return (
    <li
      className={`group relative overflow-hidden rounded-[9px] border bg-image-surface pointer-coarse:size-38 ${size} ${isCover ? "border-2 border-accent" : "border-line"}`}
    >
      <img
        src={dailyItemImageSrc(image)}
        alt={isCover ? "Cover" : `No. ${at + 1}`}
        loading="lazy"
        className="size-full object-cover"
      />
      {isCover && (
        <span className="absolute inset-x-0 top-0 bg-accent text-center font-bold text-[10px] text-white leading-4">
          COVER
        </span>
      )}
      <div className="absolute inset-x-0 bottom-0 flex justify-center bg-black/60 opacity-0 focus-within:opacity-100 group-hover:opacity-100 pointer-coarse:opacity-100">
        <PhotoButton label="Move left" disabled={isCover} onClick={() => onMove(at - 1)}>
          <ChevronLeft size={14} aria-hidden="true" />
        </PhotoButton>
        {!isCover && (
          <PhotoButton label="Set as cover" onClick={() => onMove(0)}>
            <Star size={14} aria-hidden="true" />
          </PhotoButton>
        )}
        <PhotoButton label="Move right" disabled={isLast} onClick={() => onMove(at + 1)}>
          <ChevronRight size={14} aria-hidden="true" />
        </PhotoButton>
        <PhotoButton label="Remove" onClick={onRemove}>
          <X size={14} aria-hidden="true" />
        </PhotoButton>
      </div>
    </li>
  );
}

type PhotoButtonProps = {
  label: string;
  disabled?: boolean;
  onClick: () => void;
  children: ReactNode;
};

/**
 * The explicit type keeps a click from submitting a surrounding form. Attributes after the spread
 * win over those in `button`.
 */
const PhotoButton = ({ label, children, ...button }: PhotoButtonProps) => (
  <button
    type="button"
    {...button}
    aria-label={label}
    title={label}
    className="flex h-6 grow items-center pointer-coarse:h-11 justify-center text-white hover:bg-black/60 disabled:opacity-40"
  >
    {children}
  </button>
);
