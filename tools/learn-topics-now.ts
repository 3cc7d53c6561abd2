import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "esbuild";
import { learnedTopics } from "../backend/worker/zemu/learned-topics";

/**
 * Lets the assistant learn its topics while the back end is bundled into this folder. Otherwise each
 * start of it would make its first customers wait.
 */
export const learnTopicsNow = (folder: string): Plugin => ({
  name: "learn-topics-now",
  setup({ onLoad }) {
    onLoad({ filter: /[\\/]zemu[\\/]learned-topics\.ts$/ }, () => {
      const { scores, ...rest } = learnedTopics();
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, "topic-scores.bin"), scores);
      return {
        contents: `import { readFileSync } from "node:fs";
          const file = new URL("topic-scores.bin", import.meta.url);
          export const learnedTopics = () => ({
            ...${JSON.stringify(rest)},
            scores: new Float32Array(new Uint8Array(readFileSync(file)).buffer),
          });`,
      };
    });
  },
});
