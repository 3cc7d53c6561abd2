/** Tells the starting script that another try would end the same way. */
const SETTINGS_ARE_WRONG = 2;

/** Ends the server with one sentence about what is wrong with its settings. */
export function giveUp(sentence: string): never {
  console.error(sentence);
  process.exit(SETTINGS_ARE_WRONG);
}
