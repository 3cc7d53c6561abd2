import { ZoomIn } from "lucide-react";
import { type PointerEvent, useState } from "react";

type ZoomedPhotoProps = {
  src: string;
  alt: string;
  /** The button's accessible name. */
  label: string;
  /** Shown on the photo until the mouse points at it. */
  hint: string;
  scale: number;
  /** Fills the square and cuts off the rest. */
  isCropped?: boolean;
  onPress: () => void;
};

/** A photo that zooms under the mouse, around the pointer's position. */
export function ZoomedPhoto({
  src,
  alt,
  label,
  hint,
  scale,
  isCropped = false,
  onPress,
}: ZoomedPhotoProps) {
  const [center, setCenter] = useState<string | null>(null);
  const follow = ({ pointerType, clientX, clientY, currentTarget }: PointerEvent<HTMLElement>) => {
    if (pointerType === "touch") return;
    const { left, top, width, height } = currentTarget.getBoundingClientRect();
    const across = ((clientX - left) / width) * 100;
    const down = ((clientY - top) / height) * 100;
    setCenter(`${across}% ${down}%`);
  };
  return (
    <button
      type="button"
      aria-label={label}
      onClick={onPress}
      onPointerMove={follow}
      onPointerLeave={() => setCenter(null)}
      className="block size-full cursor-zoom-in!"
    >
      <img
        src={src}
        alt={alt}
        fetchPriority="high"
        className={`size-full transition-transform duration-150 ${isCropped ? "object-cover" : "object-contain"}`}
        style={center ? { transformOrigin: center, scale } : undefined}
      />
      {!center && (
        <span className="absolute right-3 bottom-3 flex items-center gap-1.5 rounded-full bg-white/90 px-3 py-1.5 text-muted text-xs pointer-coarse:hidden max-md:hidden">
          <ZoomIn size={14} aria-hidden="true" />
          {hint}
        </span>
      )}
    </button>
  );
}
