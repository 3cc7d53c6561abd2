/*
 * Draws the mascot as one inline SVG whose face follows the mood. The mood picks a mouth from
 * MOUTHS and one of two eye shapes, and is also put on the root element as a data attribute, next
 * to those for dragging and waving, for styles to select on. The figure keeps no state: the parent
 * passes the mood and the flags, and can reach the eye group through a ref. Coordinates are in
 * units of the view box, so the drawing scales with its element.
 */
import { type Ref, useId } from "react";
import "./zemu.css";

export type Mood = "happy" | "thinking" | "talking" | "sleeping";

const INK = "#22302B";

/**
 * Apart from the talking mouth, these are bare lines that take their ink, width and lack of fill
 * from the group around them in ZemuFigure. The happy curve starts at y 90 with its control point
 * at 98, and so dips halfway, to 94.
 */
const MOUTHS: Record<Mood, React.ReactNode> = {
  happy: <path d="M52.5 90 Q60 98 67.5 90" />,
  thinking: <path d="M55.5 93 Q59.5 95.5 64 91.5" />,
  talking: (
    <g className="zemu-speech">
      <path d="M52 89.5 Q60 92 68 89.5 Q67 101 60 101 Q53 101 52 89.5 Z" fill={INK} />
      <path
        d="M55.5 98 Q60 94.5 64.5 98 Q62.5 100.4 60 100.4 Q57.5 100.4 55.5 98 Z"
        fill="#F0766B"
        stroke="none"
      />
    </g>
  ),
  sleeping: <path d="M56.5 93 Q60 95.5 63.5 93" />,
};

/**
 * x is the eye's centre. Both eyes shift their glints the same way instead of mirroring them, so
 * they look lit from one side: an eye at 45.5 has them at 47.3 and 43.6.
 */
const OpenEye = ({ x }: { x: number }) => (
  <g className="zemu-eye">
    <ellipse cx={x} cy="80" rx="5.4" ry="7" fill={INK} />
    <circle cx={x + 1.8} cy="77" r="2.1" fill="#FFFFFF" />
    <circle cx={x - 1.9} cy="83" r="1" fill="#FFFFFF" opacity="0.7" />
  </g>
);

/**
 * Spans 5.5 units to each side of the centre, so 45.5 gives a curve from 40 to 51. It has no
 * zemu-eye class, so styles for that class leave closed eyes alone.
 */
const ClosedEye = ({ x }: { x: number }) => (
  <path
    d={`M${x - 5.5} 80 Q${x} 85.5 ${x + 5.5} 80`}
    fill="none"
    stroke={INK}
    strokeWidth="2.6"
    strokeLinecap="round"
  />
);

type ZemuFigureProps = {
  mood: Mood;
  dragging?: boolean;
  waving?: boolean;
  /** The group with both eyes, which follow the pointer. */
  eyes?: Ref<SVGGElement>;
};

/** Draws the mascot: a Japanese wrapping cloth with Bangladeshi embroidery at its edge. */
export function ZemuFigure({ mood, dragging = false, waving = false, eyes }: ZemuFigureProps) {
  // Prefixes the gradient ids. Ids count for the whole page, so with fixed ones two figures would
  // both refer to the gradients of the first.
  const id = useId();
  // Going to or from sleeping swaps the component, so React builds new eye elements. The group
  // with the ref around them stays.
  const Eye = mood === "sleeping" ? ClosedEye : OpenEye;
  // Later shapes cover earlier ones, so the order runs from the shadow through the cloth and the
  // face to the hands. Shadow, sparkles and dots lie outside the zemu-figure group and don't move
  // when it is transformed. A false flag becomes undefined, because React would otherwise write
  // the attribute with the text false, which a selector for its mere presence still matches. WIDTH
  // and HEIGHT in mascot-position.ts repeat the view box's 120 by 135 and must change with it.
  return (
    <svg
      className="zemu"
      data-mood={mood}
      data-dragging={dragging || undefined}
      data-waving={waving || undefined}
      viewBox="0 0 120 135"
      aria-hidden="true"
      focusable="false"
    >
      <defs>
        <radialGradient id={`${id}cloth`} cx="0.36" cy="0.24" r="0.9">
          <stop offset="0" stopColor="#7FD3B6" />
          <stop offset="0.5" stopColor="#43AB88" />
          <stop offset="1" stopColor="#2A8A6B" />
        </radialGradient>
        <linearGradient id={`${id}tip`} x1="0" y1="0" x2="0" y2="1">
          <stop offset="0" stopColor="#7FD3B6" />
          <stop offset="1" stopColor="#389B7A" />
        </linearGradient>
        <radialGradient id={`${id}skin`} cx="0.45" cy="0.3" r="0.85">
          <stop offset="0" stopColor="#FFFEFA" />
          <stop offset="1" stopColor="#FBEFDF" />
        </radialGradient>
      </defs>

      <ellipse
        className="zemu-shadow"
        cx="60"
        cy="129.5"
        rx="34"
        ry="4"
        fill="#191919"
        opacity="0.14"
      />

      <g className="zemu-sparkles">
        <path d="M13 27 Q14 33 20 34 Q14 35 13 41 Q12 35 6 34 Q12 33 13 27 Z" fill="#FFC42E" />
        <path
          d="M107.5 34 Q108 38 112 38.5 Q108 39 107.5 43 Q107 39 103 38.5 Q107 38 107.5 34 Z"
          fill="none"
          stroke="#E5A800"
          strokeWidth="1.2"
          strokeLinejoin="round"
        />
      </g>
      <g className="zemu-dots" fill="#2A8A6B">
        <circle cx="50" cy="12" r="3" />
        <circle cx="60" cy="12" r="3" />
        <circle cx="70" cy="12" r="3" />
      </g>

      <g className="zemu-figure">
        <g className="zemu-tip zemu-tip--left">
          <path
            d="M56 37 C43 33 27 28 20 14 C17.5 8 22 4.5 28 6 C42 9.5 55 20 61 33 Z"
            fill={`url(#${id}tip)`}
          />
          <path
            d="M53 32 C45 26 36 20 28 13"
            fill="none"
            stroke="#1B6E54"
            strokeOpacity="0.3"
            strokeWidth="1.5"
            strokeLinecap="round"
          />
        </g>
        <g className="zemu-tip zemu-tip--right">
          <path
            d="M64 37 C77 33 93 28 100 14 C102.5 8 98 4.5 92 6 C78 9.5 65 20 59 33 Z"
            fill={`url(#${id}tip)`}
          />
          <path
            d="M67 32 C75 26 84 20 92 13"
            fill="none"
            stroke="#1B6E54"
            strokeOpacity="0.3"
            strokeWidth="1.5"
            strokeLinecap="round"
          />
        </g>

        <path
          d="M60 35 C76 35 90 44 99 59 C108 75 110 94 103 108 C96 121 79 126 60 126 C41 126 24 121 17 108 C10 94 12 75 21 59 C30 44 44 35 60 35 Z"
          fill={`url(#${id}cloth)`}
        />
        <path
          d="M47 42.5 C38 47 30 55 25.5 64 M73 42.5 C82 47 90 55 94.5 64"
          fill="none"
          stroke="#1B6E54"
          strokeOpacity="0.25"
          strokeWidth="2"
          strokeLinecap="round"
        />
        <rect x="49" y="28" width="22" height="14.5" rx="7.2" fill="#53B997" />
        <path
          d="M55 31.5 Q53.5 35 55 39"
          fill="none"
          stroke="#1B6E54"
          strokeOpacity="0.35"
          strokeWidth="1.5"
          strokeLinecap="round"
        />

        <ellipse
          cx="60"
          cy="83"
          rx="39"
          ry="31"
          fill="none"
          stroke="#FFFFFF"
          strokeOpacity="0.75"
          strokeWidth="1.6"
          strokeDasharray="4.2 3.4"
          strokeLinecap="round"
        />
        <ellipse cx="60" cy="83" rx="35" ry="27" fill={`url(#${id}skin)`} />
        <g fill="#F0766B" opacity="0.5">
          <ellipse cx="36" cy="91" rx="6" ry="4.6" />
          <ellipse cx="84" cy="91" rx="6" ry="4.6" />
        </g>
        <g ref={eyes} className="zemu-eyes">
          <g className="zemu-gaze">
            <Eye x={45.5} />
            <Eye x={74.5} />
          </g>
        </g>
        <g fill="none" stroke={INK} strokeWidth="2.6" strokeLinecap="round" strokeLinejoin="round">
          {MOUTHS[mood]}
        </g>

        <g fill="#FFF6EA" stroke="#1F7A5E" strokeOpacity="0.5" strokeWidth="1.3">
          <ellipse className="zemu-hand zemu-hand--left" cx="24" cy="107" rx="8" ry="7.2" />
          <ellipse className="zemu-hand zemu-hand--right" cx="96" cy="107" rx="8" ry="7.2" />
        </g>
      </g>
    </svg>
  );
}
