/** The oldest browsers in which the site works. */
export const OLDEST_BROWSERS = ["chrome100", "safari15.4"];

/**
 * Fails a build that contains a regular expression with lookbehind. Safari before 16.4 can't even parse
 * such a file, and no tool can translate it.
 *
 * @returns {import("vite").Plugin}
 */
export const refuseLookingBehind = () => ({
  name: "refuse-looking-behind",
  apply: "build",
  generateBundle(_options, files) {
    for (const file of Object.values(files)) {
      const [expression] = (file.type === "chunk" && /\(\?<[=!].{0,40}/.exec(file.code)) || [];
      if (expression) this.error(`Safari 15 can't read a regular expression with "${expression}".`);
    }
  },
});

/**
 * Chrome before 104 freezes when it reloads a page whose styles contain an empty layer. Chrome before
 * 108 doesn't know `dvh`, so a list needs a second height.
 */
export const forOldBrowsers = (css) =>
  css
    .replace(/@layer [\w-]+;/g, "")
    .replace(/([\w-]+):([^:;{}]*\ddvh[^:;{}]*)(?=[;}])/g, (declaration, name, value) =>
      [`${name}:${value.replaceAll("dvh", "vh")}`, declaration].join(";"),
    );

/** @returns {import("vite").Plugin} */
export const stylesForOldBrowsers = () => ({
  name: "styles-for-old-browsers",
  apply: "build",
  generateBundle: {
    order: "post",
    handler(_options, files) {
      for (const file of Object.values(files)) {
        if (file.fileName.endsWith(".css")) file.source = forOldBrowsers(String(file.source));
      }
    },
  },
});
