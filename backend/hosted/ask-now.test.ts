import { spawn } from "node:child_process";
import { once } from "node:events";
import { expect, onTestFinished, test } from "vitest";
import { startReader } from "./ask-now";

/** Answers with the request's own text, after as many ms as it says. */
const SERVER = `
  const server = require("node:http").createServer(async (request, response) => {
    let text = "";
    for await (const part of request) text += part;
    setTimeout(() => response.end(text), Number(text));
  });
  server.listen(0, "127.0.0.1", () => console.log(server.address().port));
`;

test("a late answer is given up, and not taken for the next one", async () => {
  // In its own process, because this one stands still while it waits.
  const server = spawn(process.execPath, ["-e", SERVER], { stdio: ["ignore", "pipe", "inherit"] });
  onTestFinished(() => void server.kill());
  const [port] = await once(server.stdout, "data");
  const ask = startReader(5_000);
  const request = (body: string) =>
    ask({ url: `http://127.0.0.1:${Number(port)}`, headers: {}, body });
  expect(request("1").text).toBe("1");
  expect(() => request("6000")).toThrow(expect.objectContaining({ code: "unavailable" }));
  expect(request("2").text).toBe("2");
});
