/**
 * Tells browsers to compile the start-up files while they load, beside the page. Otherwise they compile
 * each function when it first runs, and a slow phone doesn't respond meanwhile.
 *
 * @returns {import("vite").Plugin}
 */
export const compileAhead = () => ({
  name: "compile-ahead",
  apply: "build",
  generateBundle: {
    order: "post",
    handler(_options, files) {
      const start = Object.values(files).find(({ isEntry, name }) => isEntry && name === "index");
      for (const name of start.imports) {
        // Only counts in the first line.
        files[name].code = `//# allFunctionsCalledOnLoad\n${files[name].code}`;
      }
    },
  },
});
