/** Active timers, listeners and subscriptions, each with the stack trace of its creation. */
export const active = new Map<unknown, Error>();
