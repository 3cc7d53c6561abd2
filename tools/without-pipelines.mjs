/** What pipeline queries are made of and evaluated by, in the SDK's own file. */
const PARTS = [
  // From here it reaches some seventy classes, one for each function.
  /(?<=function __PRIVATE_toEvaluable\(\w+\) \{)[\s\S]*?(?=\n\})/,
  // Each function once more, as a method.
  /(?<=class \S+ \{)(?:(?!\n\})[\s\S])*\n {4}regexContains\((?:(?!\n\})[\s\S])*(?=\n\})/,
];

/**
 * The site makes no pipeline queries, and the SDK carries their whole language along.
 *
 * @returns {import("vite").Plugin}
 */
export const withoutPipelines = () => ({
  name: "without-pipelines",
  apply: "build",
  transform: {
    filter: { id: /@firebase\/firestore\/dist\/common-[\w-]+\.esm\.js$/ },
    handler(code) {
      if (!PARTS.every((part) => part.test(code))) {
        this.error("This release of the SDK has its pipeline queries elsewhere.");
      }
      return PARTS.reduce((rest, part) => rest.replace(part, ""), code);
    },
  },
});
