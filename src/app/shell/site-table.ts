import type { Preload } from "./preloads";

/** Frame, files and first reads of one page, by their numbers in the lists of the table. */
export type PageOpening = [frame: number, files: number[], reads: number[]];

/** A tree of the parts of addresses: ":" stands for any, "*" for all that follow, "/" is the end. */
export type PathTree = { [part: string]: PathTree } & { "/"?: PageOpening };

/** What index.html knows of the whole site. The build writes it. */
export type SiteTable = {
  pages: PathTree;
  /** What "/" stands for on the other hosts. */
  homes: Record<string, string>;
  /** The start-up module, and all that it needs. */
  start: string[];
  files: string[];
  /** The names that only Bengali readers need. */
  names: string[];
  reads: Preload[];
  /** English and Bengali in turn, each made of pieces that many frames share. */
  frames: number[][];
  pieces: string[];
  /** Of all pages on the seller centre's own host. */
  sellerFrame: string;
  /** How a page draws its large picture. */
  pictures: Record<NonNullable<Preload["picture"]>, string>;
  languageKey: string;
};
