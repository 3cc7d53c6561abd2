import { randomUUID } from "node:crypto";
import type { ServerResponse } from "node:http";
import { waitForCpu } from "../fair-queue";
import { type Exchange, readText } from "../http";
import { MemoryBudget } from "../memory-budget";

/** The server's side of a connection with one browser. */
export type Stream = {
  receive: (message: unknown) => void;
  close: () => void;
  /** Approximate memory that the stream uses, in characters. */
  size: () => number;
};

/** Sends a message as JSON text. */
type Send = (json: string) => void;
export type OpenStream = (token: string | undefined, send: Send) => Stream;

const KEEP_ALIVE_MS = 30_000;
/** A closed tab may not say goodbye: a session without an open request ends after this time. */
const ABANDONED_MS = 60_000;
/**
 * Browsers confirm messages only with their next request, so the response must end now and then.
 */
const MAX_UNCONFIRMED = 64_000;
/**
 * Browsers copy the whole response each time more of it arrives, so thousands of documents are
 * split across several responses.
 */
const MAX_RESPONSE = 2_000_000;
/** Memory of a message besides its text. */
const MESSAGE_LENGTH = 100;

/** How long one browser's messages may keep all others waiting. */
const TURN_MS = 5;

type Message = { number: number; text: string };

/** The open GET request that carries our messages. */
type Outlet = {
  response: ServerResponse;
  /** Number of the last message written to it. */
  written: number;
  isLongPoll: boolean;
};

/**
 * A stream over plain HTTP: short POST requests carry the browser's messages, and one long GET
 * request carries ours. Both sides number their messages, so repeating a failed request neither
 * loses nor duplicates any.
 */
class Session {
  readonly id = randomUUID();
  private readonly stream: Stream;
  private readonly onChange: (session: Session) => void;
  private readonly keepAlive = setInterval(() => this.send('"noop"'), KEEP_ALIVE_MS).unref();
  private abandonment: NodeJS.Timeout | undefined;
  private isClosed = false;

  /** Messages from the browser that still have to be handled. */
  private readonly received: string[] = [];
  private receivedCount = 0;
  private isListening = false;
  private isWorking = false;

  private sentCount = 0;
  private unconfirmed: Message[] = [];
  private unconfirmedLength = 0;
  private isFlushing = false;
  private outlet: Outlet | null = null;

  /** Calls `onChange` when the session grows, loses its last request or ends. */
  constructor(open: (send: Send) => Stream, onChange: (session: Session) => void) {
    this.stream = open((json) => this.send(json));
    this.onChange = onChange;
    this.awaitOutlet();
  }

  get state(): "connected" | "abandoned" | "closed" {
    if (this.isClosed) return "closed";
    return this.abandonment ? "abandoned" : "connected";
  }

  /** Approximate memory of the session, in characters. */
  get size(): number {
    const waiting = this.received.reduce((sum, text) => sum + text.length, 0);
    return MESSAGE_LENGTH + waiting + this.unconfirmedLength + this.stream.size();
  }

  /** Accepts the messages of a POST request and returns the number of our last message. */
  receive(form: Map<string, string>): number {
    const first = Number(form.get("ofs"));
    for (let at = 0; form.has(`req${at}___data__`); at++) {
      if (first + at < this.receivedCount) continue;
      this.receivedCount = first + at + 1;
      this.received.push(form.get(`req${at}___data__`) ?? "");
    }
    this.onChange(this);
    this.work();
    return this.sentCount;
  }

  /** Sends through this response from now on, starting after the last confirmed message. */
  sendThrough(response: ServerResponse, confirmed: number, isLongPoll: boolean): void {
    this.outlet?.response.end();
    this.outlet = { response, written: confirmed, isLongPoll };
    clearTimeout(this.abandonment);
    this.abandonment = undefined;
    response.flushHeaders();
    response.on("close", () => {
      if (this.outlet?.response === response) this.awaitOutlet();
    });
    this.flush();
    this.isListening = true;
    this.work();
  }

  confirm(last: number): void {
    const confirmed = this.unconfirmed.filter(({ number }) => number <= last);
    this.unconfirmed = this.unconfirmed.slice(confirmed.length);
    this.unconfirmedLength -= lengthOf(confirmed);
  }

  close(): void {
    if (this.isClosed) return;
    this.isClosed = true;
    this.outlet?.response.end();
    this.outlet = null;
    clearInterval(this.keepAlive);
    clearTimeout(this.abandonment);
    this.stream.close();
    this.onChange(this);
  }

  /**
   * Ends the connection. A browser that doesn't read its messages would keep them in our memory.
   */
  disconnect(): void {
    this.outlet?.response.destroy();
    this.close();
  }

  private awaitOutlet(): void {
    this.outlet = null;
    this.abandonment = setTimeout(() => this.close(), ABANDONED_MS).unref();
    this.onChange(this);
  }

  /**
   * Handles received messages in short turns, once the browser has a request open for the
   * answers.
   */
  private async work(): Promise<void> {
    if (this.isWorking || !this.isListening) return;
    this.isWorking = true;
    let since = performance.now();
    try {
      while (this.received.length > 0 && !this.isClosed) {
        this.stream.receive(JSON.parse(this.received.shift() ?? ""));
        if (performance.now() - since < TURN_MS) continue;
        await waitForCpu();
        since = performance.now();
      }
    } catch (error) {
      console.error("[documents] a browser's message can't be read:", error);
      this.close();
    }
    this.isWorking = false;
  }

  private send(json: string): void {
    if (this.isClosed) return;
    this.sentCount += 1;
    const message = { number: this.sentCount, text: `[${json}]` };
    this.unconfirmed.push(message);
    this.unconfirmedLength += lengthOf([message]);
    if (this.isFlushing) return;
    // Sends all messages that one event causes together.
    this.isFlushing = true;
    queueMicrotask(() => this.flush());
  }

  private flush(): void {
    this.isFlushing = false;
    this.onChange(this);
    const { outlet } = this;
    if (!outlet || outlet.response.writableEnded) return;
    const news = this.unconfirmed.filter(({ number }) => number > outlet.written);
    if (news.length === 0) return;
    const messages = firstOf(news, MAX_RESPONSE);
    outlet.written = messages.at(-1)?.number ?? outlet.written;
    const texts = messages.map(({ number, text }) => `[${number},${text}]`);
    outlet.response.write(frame(`[${texts.join()}]`));
    if (outlet.isLongPoll || this.unconfirmedLength > MAX_UNCONFIRMED) outlet.response.end();
  }
}

/** The first message, and as many of the following ones as fit. */
function firstOf(messages: Message[], length: number): Message[] {
  let room = length;
  const end = messages.findIndex((message, at) => {
    room -= lengthOf([message]);
    return at > 0 && room < 0;
  });
  return end < 0 ? messages : messages.slice(0, end);
}

const lengthOf = (messages: Message[]): number =>
  messages.reduce((sum, { text }) => sum + text.length + MESSAGE_LENGTH, 0);

/** The length is in UTF-16 units, as in the browser, not in bytes. */
const frame = (text: string): string => `${text.length}\n${text}`;

/** The hosted platform's limit. Browsers send several documents at once. */
export const MAX_BYTES = 10 * 1024 * 1024;

/**
 * How many sessions may be without an open request at once. A loading page is in this state for
 * milliseconds.
 */
const MAX_ABANDONED = 500;
const MAX_TOTAL_LENGTH = 64_000_000;

/** Handles the requests of all streams of one type. */
export function webChannel(open: OpenStream): (exchange: Exchange) => Promise<void> {
  const sessions = new Map<string, Session>();
  /** In the order in which they lost their last request. */
  const abandoned = new Set<Session>();
  const memory = new MemoryBudget<Session>(MAX_TOTAL_LENGTH, (session) => session.disconnect());

  function keepTrack(session: Session): void {
    const { state } = session;
    memory.set(session, state === "closed" ? 0 : session.size);
    if (state === "closed") sessions.delete(session.id);
    if (state === "abandoned") abandoned.add(session);
    else abandoned.delete(session);
    const [first] = abandoned;
    if (abandoned.size > MAX_ABANDONED) first?.close();
  }

  function start(form: Map<string, string>): Session {
    const token = /^Authorization: *Bearer (.+)$/im.exec(form.get("headers") ?? "")?.[1]?.trim();
    const session = new Session((send) => open(token, send), keepTrack);
    sessions.set(session.id, session);
    return session;
  }

  return async ({ request, response, url }) => {
    const asked = url.searchParams;
    response.setHeader("Content-Type", "text/plain; charset=utf-8");
    response.setHeader("Cache-Control", "no-store");

    const form = new Map(
      new URLSearchParams(request.method === "POST" ? await readText(request, MAX_BYTES) : ""),
    );
    if (!asked.has("SID")) {
      const session = start(form);
      session.receive(form);
      response.end(frame(JSON.stringify([[0, ["c", session.id, "", 8, 12, KEEP_ALIVE_MS]]])));
      return;
    }

    const session = sessions.get(asked.get("SID") ?? "");
    if (!session) {
      // The session is unknown after a restart; the browser opens a new one on its own.
      response.writeHead(400).end("Unknown SID");
      return;
    }
    const confirmed = Number(asked.get("AID"));
    session.confirm(confirmed);
    if (asked.get("TYPE") === "terminate") {
      session.close();
      response.end();
    } else if (request.method === "GET") {
      session.sendThrough(response, confirmed, asked.get("CI") === "1");
    } else {
      const last = session.receive(form);
      response.end(frame(JSON.stringify([1, last, 0])));
    }
  };
}
