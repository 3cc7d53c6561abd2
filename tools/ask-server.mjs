import { loadSettings } from "./prepare.mjs";

loadSettings();
export const port = process.env.PORT?.trim() || "5173";

/** Posts something to the running site; ends the command with a sentence when that is refused. */
export async function askServer(path, body, headers = {}) {
  const response = await fetch(`http://127.0.0.1:${port}${path}`, {
    method: "POST",
    headers: { "Content-Type": "application/json", ...headers },
    body,
  }).catch(() => null);

  if (!response) {
    console.error(`Nothing answers at port ${port}. Start the site first: npm start`);
    process.exit(1);
  }
  const answer = await response.json();
  if (!response.ok) {
    console.error(answer.error.message);
    process.exit(1);
  }
  return answer;
}
