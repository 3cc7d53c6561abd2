import type { Preload } from "./preloads";

/** One page's frame, files and preloads, as indexes into the lists of `SiteTable`. */
export type PageOpening = [frame: number, files: number[], preloads: number[]];

/**
 * A tree of path segments: ":" matches any segment, "*" the rest of the path, and "/" ends a
 * path.
 */
export type PathTree = { [part: string]: PathTree } & { "/"?: PageOpening };

/** The data about the site in index.html, written by the build. */
export type SiteTable = {
  pages: PathTree;
  /** The path that "/" shows on each service's host. */
  homes: Record<string, string>;
  /** The start-up module and its dependencies. */
  start: string[];
  files: string[];
  /** The script that draws the first products. */
  products: string;
  /** The files with the Bengali names. */
  names: string[];
  preloads: Preload[];
  /**
   * English and Bengali frames in turn. Each is a list of pieces, because frames share most of
   * their HTML.
   */
  frames: number[][];
  pieces: string[];
  /** The frame of all pages on the seller host. */
  sellerFrame: string;
  /** The HTML of each page's large picture. */
  pictures: Record<NonNullable<Preload["picture"]>, string>;
  languageKey: string;
};
