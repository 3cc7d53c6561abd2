/** Whether a query is one: the SDK asks before it goes another way. */
const IS_PIPELINE =
  /(?<!function )__PRIVATE_(?:isPipeline|targetIsPipelineTarget)\((?:[\w.[\]]|\(\w+\))+\)/g;

const bodyOf = (name) =>
  new RegExp(`(?<=function __PRIVATE_${name}\\([^)]*\\) \\{)[\\s\\S]*?(?=\\n\\})`);

/** What they are made of and evaluated by, reached from classes that stay. */
const PARTS = [
  // From the first it reaches some seventy classes, one for each function.
  ...["toEvaluable", "canonifyPipeline", "runPipeline", "toCorePipeline"].map(bodyOf),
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
      if (![IS_PIPELINE, ...PARTS].every((part) => code.search(part) >= 0)) {
        this.error("This release of the SDK has its pipeline queries elsewhere.");
      }
      return PARTS.reduce((rest, part) => rest.replace(part, ""), code).replace(
        IS_PIPELINE,
        "false",
      );
    },
  },
});
