import { spawn } from "node:child_process";
import { once } from "node:events";
import { expect } from "@playwright/test";
import { freePort } from "../tools/free-port";

/** The key of an element id in WebDriver responses. */
const ELEMENT = "element-6066-11e4-a52e-4f735466cecf";

/** Starts a virtual screen and returns its number. */
async function startScreen() {
  const screen = spawn("Xvfb", ["-displayfd", "1", "-screen", "0", "800x1000x24"], {
    stdio: ["ignore", "pipe", "ignore"],
  });
  const [number] = await once(screen.stdout, "data");
  return { screen, display: `:${String(number).trim()}` };
}

/** Opens a phone-sized window in WebKit, Safari's engine. Playwright can't drive Debian's package. */
export async function openWebKit(origin: string) {
  const { screen, display } = await startScreen();
  const port = await freePort();
  const driver = spawn("WebKitWebDriver", [`--port=${port}`], {
    env: { ...process.env, DISPLAY: display },
    stdio: "ignore",
  });
  const stop = () => {
    driver.kill();
    screen.kill();
  };
  process.once("exit", stop);

  async function ask(method: string, path: string, body?: object) {
    const answer = await fetch(`http://127.0.0.1:${port}/session${path}`, {
      method,
      body: body && JSON.stringify(body),
    });
    const { value } = await answer.json();
    if (!answer.ok) throw new Error(`${value.error}: ${value.message}`);
    return value;
  }

  let session = "";
  await expect(async () => {
    session = `/${(await ask("POST", "", { capabilities: {} })).sessionId}`;
  }).toPass();
  await ask("POST", `${session}/window/rect`, { width: 390, height: 844 });

  /** Waits for a visible element and does something with it. */
  async function withElement(xpath: string, act: (element: string) => Promise<unknown>) {
    await expect(async () => {
      const found = await ask("POST", `${session}/elements`, { using: "xpath", value: xpath });
      let problem = new Error(`Nothing is in sight for ${xpath}`);
      for (const { [ELEMENT]: id } of found) {
        const element = `${session}/element/${id}`;
        try {
          if (await ask("GET", `${element}/displayed`)) return await act(element);
        } catch (error) {
          problem = error as Error;
        }
      }
      throw problem;
    }).toPass({ timeout: 60_000 });
  }
  /**
   * Scrolls and waits as people do: the site ignores a second tap in the same place for a moment.
   */
  async function press(xpath: string) {
    await new Promise((resolve) => setTimeout(resolve, 1_200));
    const ready = `${xpath}[not(ancestor-or-self::*[@data-resting])]`;
    await withElement(ready, async (element) => {
      const script =
        'arguments[0].scrollIntoView({ block: "center" }); dispatchEvent(new WheelEvent("wheel"))';
      const args = [{ [ELEMENT]: element.split("/").at(-1) }];
      await ask("POST", `${session}/execute/sync`, { script, args });
      await ask("POST", `${element}/click`, {});
    });
  }

  return {
    open: (path: string) => ask("POST", `${session}/url`, { url: origin + path }),
    /** Presses the button, link, option or label whose text starts with `text`. */
    press: (text: string) =>
      press(
        `//*[self::button or self::a or self::option or self::label][starts-with(normalize-space(), "${text}")]`,
      ),
    write: (label: string, text: string) =>
      withElement(
        `//*[@id = //label[starts-with(normalize-space(), "${label}")]/@for]`,
        (element) => ask("POST", `${element}/value`, { text }),
      ),
    see: (text: string) => withElement(`//*[contains(text(), "${text}")]`, async () => {}),
    async close() {
      await ask("DELETE", session).catch(() => {});
      stop();
    },
  };
}
