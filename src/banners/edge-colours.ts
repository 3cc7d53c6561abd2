/** The colours along a picture's left and right edges, from top to bottom. */
export type EdgeColours = { edgeL: string[]; edgeR: string[] };

export const NO_EDGES: EdgeColours = { edgeL: [], edgeR: [] };

/** The share of the width that counts as an edge. */
const STRIP = 0.015;

/** Returns the average colour of some pixels on a white background. */
function meanColour(
  pixels: ArrayLike<number>,
  width: number,
  [top, bottom]: [number, number],
  [left, right]: [number, number],
): string {
  const sums = [0, 0, 0];
  for (let row = top; row < bottom; row++) {
    for (let column = left; column < right; column++) {
      const at = (row * width + column) * 4;
      const share = (pixels[at + 3] ?? 0) / 255;
      for (let channel = 0; channel < 3; channel++) {
        const value = (pixels[at + channel] ?? 0) * share + 255 * (1 - share);
        sums[channel] = (sums[channel] ?? 0) + value;
      }
    }
  }
  const count = (bottom - top) * (right - left);
  return `#${sums
    .map((sum) =>
      Math.round(sum / count)
        .toString(16)
        .padStart(2, "0"),
    )
    .join("")}`;
}

/** Reads the edge colours from RGBA pixels. */
export function sampleEdgeColours(
  pixels: ArrayLike<number>,
  width: number,
  height: number,
  bands = 12,
): EdgeColours {
  if (!width || !height) return NO_EDGES;
  const strip = Math.max(1, Math.round(width * STRIP));
  const count = Math.max(1, Math.min(bands, height));
  const colours = (columns: [number, number]) =>
    Array.from({ length: count }, (_, band) => {
      const top = Math.floor((band * height) / count);
      const bottom = Math.max(top + 1, Math.floor(((band + 1) * height) / count));
      return meanColour(pixels, width, [top, bottom], columns);
    });
  return { edgeL: colours([0, strip]), edgeR: colours([width - strip, width]) };
}
