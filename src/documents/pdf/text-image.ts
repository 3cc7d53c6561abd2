import { MM_PER_PT, PDF_COLORS, type Rgb } from "./page";

const CANVAS_PX_PER_MM = 12;

/** Arial comes first, because its Latin letters match the surrounding Helvetica. */
const CANVAS_FONT_STACK =
  "Arial, 'Noto Sans Bengali Variable', 'Noto Sans JP Variable', 'Noto Sans Bengali', 'Noto Sans JP', 'Hind Siliguri', 'Hiragino Sans', 'Yu Gothic', 'Segoe UI', Roboto, sans-serif";

/** Characters that the PDF's standard font doesn't have. */
const UNKNOWN_LETTERS = /[^\n\r\t -ÿ–—‘’“”•…†]/gu;

export const needsCanvasText = (text: string): boolean => text.search(UNKNOWN_LETTERS) >= 0;

export const withoutUnknownLetters = (text: string): string => text.replace(UNKNOWN_LETTERS, "?");

/** After this time, the device's own fonts are used. */
const LONGEST_WAIT_FOR_FONTS = 8_000;

/**
 * Loads the fonts for characters that the standard font doesn't have. Call it before measuring or
 * drawing these texts.
 */
export async function loadCanvasFonts(texts: object): Promise<void> {
  const letters = JSON.stringify(texts).match(UNKNOWN_LETTERS);
  if (!letters || !globalThis.document?.fonts) return;
  const loading = Promise.all([
    import("@fontsource-variable/noto-sans-bengali/index.css"),
    import("@fontsource-variable/noto-sans-jp/index.css"),
  ]).then(() => document.fonts.load(`16px ${CANVAS_FONT_STACK}`, letters.join("")));
  const waiting = new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT_FOR_FONTS));
  await Promise.race([loading, waiting]).catch(() => {});
}

/** Matches a letter with its combining marks, which must stay on the same line. */
const LETTERS = /(?:^\p{M}|\P{M})(?:\u09CD\P{M}|\p{M})*/gu;

/** Japanese can wrap after every character, other scripts only after a space. */
const TOKENS = /[\u3000-\u9FFF\uFF00-\uFFEF]|\S+\s*|\s+/g;

type Measure = Pick<CanvasRenderingContext2D, "measureText">;

/** Splits a text into lines of at most `width` pixels. */
export function wrapCanvasText(context: Measure, text: string, width: number): string[] {
  const fits = (line: string) => context.measureText(line.trimEnd()).width <= width;
  const wrapParagraph = (paragraph: string): string[] => {
    const lines: string[] = [];
    let line = "";
    const add = (piece: string) => {
      if (line && !fits(line + piece)) {
        lines.push(line.trimEnd());
        line = piece.trimStart();
      } else {
        line += piece;
      }
    };
    for (const token of paragraph.match(TOKENS) ?? []) {
      // A single word may be longer than a line, such as a web address.
      for (const piece of fits(token) ? [token] : (token.match(LETTERS) ?? [])) add(piece);
    }
    return [...lines, line.trimEnd()];
  };
  return text.split(/\r?\n/).flatMap(wrapParagraph);
}

type TextImageOptions = { sizePt: number; maxWidthMm: number; bold?: boolean; color?: Rgb };

type TextImage = { dataUrl: string; wMm: number; hMm: number };

const pixelsOf = (sizePt: number): number => sizePt * MM_PER_PT * CANVAS_PX_PER_MM;

const fontOf = ({ sizePt, bold }: TextImageOptions): string =>
  `${bold ? 700 : 400} ${pixelsOf(sizePt)}px ${CANVAS_FONT_STACK}`;

/** Creates a canvas for drawing text; null outside of a browser. */
function createContext(options: TextImageOptions): CanvasRenderingContext2D | null {
  const context = globalThis.document?.createElement("canvas").getContext("2d") ?? null;
  if (context) context.font = fontOf(options);
  return context;
}

/**
 * Returns the lines of a text that must be drawn as a picture; null when the standard font can
 * draw it.
 */
export function splitCanvasText(text: string, options: TextImageOptions): string[] | null {
  const context = needsCanvasText(text) ? createContext(options) : null;
  return context && wrapCanvasText(context, text, options.maxWidthMm * CANVAS_PX_PER_MM);
}

/** Draws a text as a transparent picture; null when that isn't possible. */
export function renderTextImage(text: string, options: TextImageOptions): TextImage | null {
  const context = createContext(options);
  if (!context) return null;
  const { canvas } = context;
  const size = pixelsOf(options.sizePt);
  const pitch = 1.3 * size;
  const boxWidth = options.maxWidthMm * CANVAS_PX_PER_MM;
  const lines = wrapCanvasText(context, text, boxWidth);
  const widest = Math.max(1, ...lines.map((line) => context.measureText(line).width));
  canvas.width = Math.ceil(Math.min(boxWidth, widest)) + 2;
  canvas.height = Math.ceil(pitch * lines.length + 0.15 * size);
  // Changing a canvas's size resets its font.
  context.font = fontOf(options);
  context.fillStyle = `rgb(${options.color ?? PDF_COLORS.ink})`;
  lines.forEach((line, at) => {
    context.fillText(line, 0, at * pitch + 0.95 * size);
  });
  return {
    dataUrl: canvas.toDataURL("image/png"),
    wMm: canvas.width / CANVAS_PX_PER_MM,
    hMm: canvas.height / CANVAS_PX_PER_MM,
  };
}
