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
