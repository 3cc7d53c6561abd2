import type { Pdf, Rgb } from "./page";
import { setTextStyle } from "./text";

type Stamp = {
  title: string;
  sub: string;
  color: Rgb;
  /** The rotation to the left, in degrees. */
  angle?: number;
  /** The minimum width of the frame. */
  width: number;
};

/** Draws a rubber stamp around a point. */
export function drawStamp(
  pdf: Pdf,
  centerX: number,
  centerY: number,
  { title, sub, color, angle = 12, width }: Stamp,
): void {
  const sizePt = title.length > 8 ? 17 : 24;
  setTextStyle(pdf, { sizePt, bold: true, color });
  const length = Math.max(width, pdf.getTextWidth(title) + 12);
  const height = 22;

  const turn = (angle * Math.PI) / 180;
  /** Converts a position inside the unrotated stamp to a position on the page. */
  const place = (along: number, down: number): [x: number, y: number] => [
    centerX + along * Math.cos(turn) + down * Math.sin(turn),
    centerY - along * Math.sin(turn) + down * Math.cos(turn),
  ];

  const drawFrame = (inset: number, line: number) => {
    const [right, bottom] = [length / 2 - inset, height / 2 - inset];
    const corners = [
      place(-right, -bottom),
      place(right, -bottom),
      place(right, bottom),
      place(-right, bottom),
    ];
    pdf.setLineWidth(line);
    corners.forEach((corner, at) => {
      pdf.line(...corner, ...(corners[(at + 1) % 4] as [number, number]));
    });
  };

  const writeLine = (text: string, size: number, offset: number) => {
    setTextStyle(pdf, { sizePt: size, bold: true, color });
    pdf.text(text, ...place(-pdf.getTextWidth(text) / 2, offset + 0.12 * size), { angle });
  };

  const setOpacity = (opacity: number) =>
    pdf.setGState(pdf.GState({ opacity, "stroke-opacity": opacity }));
  setOpacity(0.85);
  pdf.setDrawColor(...color);
  // Gives the frame closed corners.
  pdf.setLineCap("square");
  drawFrame(0, 1.1);
  drawFrame(1.8, 0.4);
  pdf.setLineCap("butt");
  writeLine(title, sizePt, -2.5);
  writeLine(sub, 7.5, 6.5);
  setOpacity(1);
}
