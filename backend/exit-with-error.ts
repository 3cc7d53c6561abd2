/** Exit code that tells the start script not to try again. */
const SETTINGS_ARE_WRONG = 2;

/** Stops the server with a sentence about a wrong setting. */
export function exitWithError(sentence: string): never {
  console.error(sentence);
  process.exit(SETTINGS_ARE_WRONG);
}
