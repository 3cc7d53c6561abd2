import { localStore, readJson, writeJson } from "../../lib/browser-storage";
import { asRecord } from "../../lib/records";
import { type Box, offsetToClear } from "../../widgets/offset-to-clear";

export type Spot = { x: number; y: number };
export type MascotSide = "left" | "right";

const SPOT_KEY = "zem_agent_spot";

/** The mascot's size in pixels at scale 1. */
const WIDTH = 120;
const HEIGHT = 135;

export const mascotScale = (compact: boolean, viewportWidth: number): number => {
  if (viewportWidth < 600) return compact ? 0.5 : 0.56;
  return compact ? 0.75 : 1;
};

export const mascotSize = (scale: number) => ({ width: WIDTH * scale, height: HEIGHT * scale });

/** Returns the mascot's default position. */
export function mascotDockSpot(side: MascotSide, width: number, height: number): Spot {
  const small = window.innerWidth < 640;
  const margin = small ? 12 : 35;
  return {
    x: side === "left" ? margin : window.innerWidth - width - margin,
    y: window.innerHeight - height - (small ? 72 : 35),
  };
}

const clamp = (value: number, max: number): number => Math.max(0, Math.min(value, max));

/** Returns the nearest position where the whole mascot is visible. */
export const positionInView = ({ x, y }: Spot, width: number, height: number): Spot => ({
  x: clamp(x, window.innerWidth - width),
  y: clamp(y, window.innerHeight - height),
});

export const boxAt = ({ x, y }: Spot, width: number, height: number): Box => ({
  left: x,
  top: y,
  right: x + width,
  bottom: y + height,
});

type Place = { spot: Spot; size: ReturnType<typeof mascotSize>; isTab: boolean };

/** The shapes for pages without room for the whole mascot, with their distance from the edge. */
const SMALL_SHAPES = [
  { width: 44, height: 49.5, margin: 2, farthest: 200 },
  /** A tab in the page's margin, where nothing is written. */
  { width: 16, height: 56, margin: 0, farthest: Number.POSITIVE_INFINITY },
];

/**
 * Finds a place near the wanted one where the mascot covers nothing. Null when there is none, or
 * before the first measurement.
 */
export function findFreePlace(
  wanted: Spot,
  size: Place["size"],
  side: MascotSide,
  kept: readonly Box[] | null,
): Place | null {
  const { width, height } = size;
  const aside = wanted.y < window.innerHeight / 2 ? "down" : "up";
  const way = offsetToClear(boxAt(wanted, width, height), kept, aside);
  if (way !== null) return { spot: { x: wanted.x, y: wanted.y + way }, size, isTab: false };
  // Unlike the window's, this width is without the scroll bar.
  const { clientWidth } = document.documentElement;
  for (const { margin, farthest, ...small } of SMALL_SHAPES) {
    const x = side === "left" ? margin : clientWidth - small.width - margin;
    const y = wanted.y + height - small.height;
    const move = offsetToClear(boxAt({ x, y }, small.width, small.height), kept, aside, farthest);
    if (move !== null) return { spot: { x, y: y + move }, size: small, isTab: margin === 0 };
  }
  return null;
}

/** The maximum width of a speech bubble, and its height with a long text. */
const BUBBLE = { width: 240, height: 140 };

/** True when there is no space above the mascot, so the speech bubble is below it. */
export const bubbleHangs = ({ y }: Spot): boolean => y < 120;

/** Returns the largest area that a speech bubble may cover. */
export function bubbleBox(spot: Spot, side: MascotSide, width: number, height: number): Box {
  const x = side === "left" ? spot.x : spot.x + width - BUBBLE.width;
  const y = bubbleHangs(spot) ? spot.y + height : spot.y - BUBBLE.height;
  return boxAt({ x, y }, BUBBLE.width, BUBBLE.height);
}

/** Returns the position to which the visitor has dragged the mascot. */
export function readMascotSpot(): Spot | null {
  const { x, y } = asRecord(readJson(localStore, SPOT_KEY));
  return Number.isFinite(x) && Number.isFinite(y) ? ({ x, y } as Spot) : null;
}

export const storeMascotSpot = ({ x, y }: Spot) => writeJson(localStore, SPOT_KEY, { x, y });

export type PanelBox = Record<"bottom" | "height" | "width", number> &
  Partial<Record<MascotSide, number>>;

/**
 * True when there is no space for the panel above the mascot: on a laptop at 200 % zoom or a
 * phone in landscape.
 */
export const isLowWindow = (): boolean => window.innerHeight < 560;

/**
 * Returns the position of the assistant's panel: above the mascot, or instead of it in a low
 * window.
 */
export function panelBox(side: MascotSide, compact: boolean): PanelBox {
  const { innerWidth, innerHeight } = window;
  const small = innerWidth < 640;
  const mascot = mascotSize(mascotScale(compact, innerWidth));
  const bottom = isLowWindow() ? 8 : (small ? 72 : 35) + mascot.height + 10;
  return {
    bottom,
    [side]: small ? 12 : 24,
    width: small ? innerWidth - 24 : 380,
    height: Math.min(560, innerHeight - (bottom + 16)),
  };
}
