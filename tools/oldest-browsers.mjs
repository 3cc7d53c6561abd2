/** The site works in these and in everything newer. */
export const OLDEST_BROWSERS = ["chrome100", "safari15.4"];

/**
 * Safari before 16.4 can't read a file in which a regular expression looks behind, and nothing can
 * translate that: such a build fails.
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
 * Chrome before 104 freezes for good when a page whose styles name an empty layer is loaded again, and
 * before 108 it knows no `dvh`: without another height a list would end below the window.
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
