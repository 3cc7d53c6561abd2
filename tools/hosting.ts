import { CACHE_RULES, NEVER_KEPT } from "../backend/cache-rules";
import { schedules, triggers } from "../backend/jobs";
import { handlers } from "../backend/operations";
import { FUNCTIONS_REGION } from "../src/platform/settings";

/** What whoever hosts the site has to set up, as the local back end has it. */
const sections: [title: string, lines: string[]][] = [
  [
    "Cache-Control",
    [...CACHE_RULES, { files: "all others", rule: NEVER_KEPT }].map(
      ({ files, rule }) => `${files}: ${rule}`,
    ),
  ],
  ["Every minute, or more often", schedules.map(({ name }) => name)],
  [
    "After a change",
    triggers.map(({ name, created, changed }) => {
      const causes = [created && `new in ${created}`, changed && `changed in ${changed}`];
      return `${causes.filter(Boolean).join(", ")}: ${name}`;
    }),
  ],
  [`Operations in ${FUNCTIONS_REGION}`, [Object.keys(handlers).sort().join(", ")]],
];

for (const [title, lines] of sections) {
  console.log(`${title}\n${lines.map((line) => `  ${line}`).join("\n")}\n`);
}

// The SDK's timers would keep the process alive.
process.exit(0);
