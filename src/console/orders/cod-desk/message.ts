/** What came of the last thing that somebody did at the desk. */
export type Message = { ok: boolean; text: string };

export type Report = (message: Message) => void;
