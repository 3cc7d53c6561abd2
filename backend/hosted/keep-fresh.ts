/**
 * Loads a value now, and anew each time the pause is over. Code that can't wait asks for the latest.
 */
export async function keepFresh<T>(
  what: string,
  pauseMs: number,
  load: () => Promise<T>,
): Promise<() => T> {
  let current = await load();
  setInterval(async () => {
    try {
      current = await load();
    } catch (error) {
      console.error(`[back end] ${what} can't be renewed:`, error);
    }
  }, pauseMs).unref();
  return () => current;
}
