import { randomUUID } from "node:crypto";
import type { ServerResponse } from "node:http";
import { type Exchange, readText } from "../http";

/** The server's end of a conversation with one browser. */
export type Stream = {
  receive: (message: unknown) => void;
  close: () => void;
};

type Send = (message: object) => void;
export type OpenStream = (token: string | undefined, send: Send) => Stream;

const KEEP_ALIVE_MS = 30_000;
/** A closed tab may say nothing: a session that no request waits on for this long is over. */
const ABANDONED_MS = 60_000;

/**
 * A stream over plain HTTP: short POSTs bring the browser's messages, one hanging GET takes ours.
 * Both sides number them, so that repeating a failed request neither loses a message nor doubles it.
 */
class Session {
  readonly id = randomUUID();
  private readonly stream: Stream;
  private readonly onClose: (id: string) => void;
  private readonly keepAlive = setInterval(() => this.send(["noop"]), KEEP_ALIVE_MS).unref();
  private abandonment: NodeJS.Timeout | undefined;
  private received = 0;
  private sent = 0;
  private unconfirmed: { number: number; text: string }[] = [];
  private isFlushing = false;
  /** The hanging GET, and the number of the last message written to it. */
  private outlet: { response: ServerResponse; written: number; isLongPoll: boolean } | null = null;

  constructor(open: (send: Send) => Stream, onClose: (id: string) => void) {
    this.stream = open((message) => this.send([message]));
    this.onClose = onClose;
    this.awaitOutlet();
  }

  /** Takes the messages of a POST; answers the number of our last one. */
  receive(form: URLSearchParams): number {
    const first = Number(form.get("ofs"));
    for (let at = 0; form.has(`req${at}___data__`); at++) {
      if (first + at < this.received) continue;
      this.received = first + at + 1;
      this.stream.receive(JSON.parse(form.get(`req${at}___data__`) ?? ""));
    }
    return this.sent;
  }

  /** Sends through this response from now on, beginning after the last confirmed message. */
  sendThrough(response: ServerResponse, confirmed: number, isLongPoll: boolean): void {
    this.outlet?.response.end();
    this.outlet = { response, written: confirmed, isLongPoll };
    clearTimeout(this.abandonment);
    response.flushHeaders();
    response.on("close", () => {
      if (this.outlet?.response === response) this.awaitOutlet();
    });
    this.flush();
  }

  confirm(last: number): void {
    this.unconfirmed = this.unconfirmed.filter(({ number }) => number > last);
  }

  close(): void {
    this.outlet?.response.end();
    this.outlet = null;
    clearInterval(this.keepAlive);
    clearTimeout(this.abandonment);
    this.stream.close();
    this.onClose(this.id);
  }

  private awaitOutlet(): void {
    this.outlet = null;
    this.abandonment = setTimeout(() => this.close(), ABANDONED_MS).unref();
  }

  private send(message: unknown[]): void {
    this.sent += 1;
    this.unconfirmed.push({ number: this.sent, text: JSON.stringify(message) });
    if (this.isFlushing) return;
    // What one event causes travels together.
    this.isFlushing = true;
    queueMicrotask(() => this.flush());
  }

  private flush(): void {
    this.isFlushing = false;
    const { outlet } = this;
    const news = this.unconfirmed.filter(({ number }) => outlet && number > outlet.written);
    if (!outlet || !news.length) return;
    outlet.written = this.sent;
    const messages = news.map(({ number, text }) => `[${number},${text}]`);
    outlet.response.write(frame(`[${messages.join()}]`));
    if (!outlet.isLongPoll) return;
    outlet.response.end();
    this.awaitOutlet();
  }
}

/** The length counts UTF-16 units, as the browser does, not bytes. */
const frame = (text: string): string => `${text.length}\n${text}`;

/** Answers the requests of all streams of one kind. */
export function webChannel(open: OpenStream): (exchange: Exchange) => Promise<void> {
  const sessions = new Map<string, Session>();

  function start(form: URLSearchParams): Session {
    const token = /^Authorization: *Bearer (.+)$/im.exec(form.get("headers") ?? "")?.[1]?.trim();
    const session = new Session(
      (send) => open(token, send),
      (id) => sessions.delete(id),
    );
    sessions.set(session.id, session);
    return session;
  }

  return async ({ request, response, url }) => {
    const asked = url.searchParams;
    response.setHeader("Content-Type", "text/plain; charset=utf-8");
    response.setHeader("Cache-Control", "no-store");

    const form = new URLSearchParams(request.method === "POST" ? await readText(request) : "");
    if (!asked.has("SID")) {
      const session = start(form);
      session.receive(form);
      response.end(frame(JSON.stringify([[0, ["c", session.id, "", 8, 12, KEEP_ALIVE_MS]]])));
      return;
    }

    const session = sessions.get(asked.get("SID") ?? "");
    if (!session) {
      // After a restart: the browser opens a new session by itself.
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
