/*
 * Drives a small site with real history steps and checks that Back closes panels before it leaves
 * a page. Each open panel should own one history entry above its page's entry, and these entries
 * are added and removed in later tasks, so the tests wait with settled between actions. The list
 * of panels, the popstate listener and the time limit for own steps live in the module and outlast
 * each test. The start page has no heading, so an undefined heading means that the desk was left.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { StrictMode, useState } from "react";
import { BrowserRouter, Link, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { SECOND_MS } from "../lib/time";
import { useBackToClose, usePanelHistory } from "./back-to-close";

/**
 * A panel that can open another one above it, and refuses to close while it is marked as kept.
 */
function Panel({ name, onClose }: { name: string; onClose: () => void }) {
  const [inner, setInner] = useState(false);
  const [isKept, setIsKept] = useState(false);
  // While the panel is kept, this callback does nothing, so the panel stays in the list although
  // Back has used up its entry.
  useBackToClose(true, () => !isKept && onClose());
  return (
    <section aria-label={name}>
      <button type="button" onClick={onClose}>
        Close {name}
      </button>
      <button type="button" onClick={() => setInner(true)}>
        Ask in {name}
      </button>
      <button type="button" onClick={() => setIsKept(!isKept)}>
        Keep {name}
      </button>
      <Link to="/next">Next from {name}</Link>
      {inner && <Panel name="question" onClose={() => setInner(false)} />}
    </section>
  );
}

function Desk({ name = "Desk" }) {
  const [open, setOpen] = useState("");
  return (
    <>
      <h1>{name}</h1>
      {["order", "answer"].map((name) => (
        <button key={name} type="button" onClick={() => setOpen(name)}>
          Open {name}
        </button>
      ))}
      {open && <Panel key={open} name={open} onClose={() => setOpen("")} />}
    </>
  );
}

function Site() {
  usePanelHistory();
  return (
    <Routes>
      <Route path="/" element={<Link to="/desk">To the desk</Link>} />
      <Route path="/desk" element={<Desk />} />
      <Route path="/next" element={<Desk key="next" name="Next" />} />
    </Routes>
  );
}

const press = (name: string) => userEvent.click(screen.getByText(name));

/** Waits until all history steps are done. Counts turns, which take longer on a busy machine. */
async function settled() {
  for (let turn = 0; turn < 30; turn++) await new Promise((resolve) => setTimeout(resolve, 2));
}

/**
 * Waits before the step so that the panels' entries exist, and after it because history.go works
 * asynchronously and may set off further steps.
 */
async function travel(by: number) {
  await settled();
  history.go(by);
  await settled();
}

const shown = () =>
  screen.queryAllByRole("region").map((panel) => panel.getAttribute("aria-label"));

const heading = () => screen.queryByRole("heading")?.textContent;

// The new entry carries no panel mark, and the desk's entry follows it, so one step back from the
// desk shows the start page.
beforeEach(async () => {
  history.pushState(null, "", "/");
  render(
    <StrictMode>
      <BrowserRouter>
        <Site />
      </BrowserRouter>
    </StrictMode>,
  );
  await press("To the desk");
});
// Unmounting an open panel may cause a step back. It has to finish here, or it would move the
// history of the next test.
afterEach(async () => {
  cleanup();
  await settled();
});

test("Back closes one panel after the other, and only then leaves the page", async () => {
  await press("Open order");
  await press("Ask in order");
  expect(shown()).toEqual(["order", "question"]);
  await travel(-1);
  expect(shown()).toEqual(["order"]);
  await travel(-1);
  expect(shown()).toEqual([]);
  expect(heading()).toBe("Desk");
  await travel(-1);
  expect(heading()).toBeUndefined();
});

test("a panel that was closed by its button costs no way back", async () => {
  await press("Open order");
  await press("Ask in order");
  await settled();
  // Closing the outer panel removes the inner one too, so both entries go in a single step of -2.
  await press("Close order");
  await travel(-1);
  expect(heading()).toBeUndefined();
});

test("a panel that a busy phone takes long to close leaves the page open", async () => {
  await press("Open order");
  await settled();
  let now = Date.now();
  // Every reading of the clock adds two seconds. The step back must still count as the site's own
  // when its event arrives. If it had expired, it would look like a person's Back with no panel
  // left, and one more step would leave the desk.
  const clock = vi.spyOn(Date, "now").mockImplementation(() => {
    now += 2 * SECOND_MS;
    return now;
  });
  await press("Close order");
  await settled();
  clock.mockRestore();
  expect(shown()).toEqual([]);
  expect(heading()).toBe("Desk");
});

test("one panel makes way for another, which Back closes", async () => {
  await press("Open order");
  await settled();
  await press("Close order");
  await press("Open answer");
  await settled();
  expect(shown()).toEqual(["answer"]);
  await travel(-1);
  expect(shown()).toEqual([]);
  expect(heading()).toBe("Desk");
});

test("from a page that a panel led to, Back and Forward go from page to page", async () => {
  await press("Open order");
  await settled();
  await press("Next from order");
  expect(heading()).toBe("Next");
  // The entries are start, desk, order's panel and Next. Going back lands on the panel's entry,
  // which has no panel now, so a second step leads on to the desk. Going forward skips it the same
  // way.
  await travel(-1);
  await waitFor(() => expect(heading()).toBe("Desk"));
  expect(shown()).toEqual([]);
  await travel(1);
  expect(heading()).toBe("Next");
  await travel(-1);
  expect(heading()).toBe("Desk");
  await travel(-1);
  expect(heading()).toBeUndefined();
});

test("going back at the moment when a panel closes leads to the page before", async () => {
  await press("Open order");
  await settled();
  await press("Next from order");
  await press("Open answer");
  await settled();
  // The browser drops the panel's own step when the person's arrives first.
  const go = vi.spyOn(history, "go").mockImplementationOnce(() => {});
  await press("Close answer");
  await settled();
  // This has to be checked before travel, which calls history.go itself.
  expect(go).toHaveBeenCalledOnce();
  // Two steps back from the leftover entry of "answer" reach that of "order", on a lower page
  // number. The site then goes one step further, to the desk.
  await travel(-2);
  expect(heading()).toBe("Desk");
});

test("a panel that doesn't close yet hears of the next way back, too", async () => {
  await press("Open order");
  await press("Keep order");
  // The panel refuses, so its entry is added again. The next Back finds it there and closes the
  // panel instead of leaving the desk.
  await travel(-1);
  expect(shown()).toEqual(["order"]);
  await press("Keep order");
  await travel(-1);
  expect(shown()).toEqual([]);
  expect(heading()).toBe("Desk");
});

test("an entry whose panel a reload has taken away costs no way back either", async () => {
  await press("Open order");
  await settled();
  cleanup();
  // Lets the history come to rest before the site is rendered again without an open panel.
  await settled();
  render(<Site />, { wrapper: BrowserRouter });
  expect(heading()).toBe("Desk");
  await travel(-1);
  await settled();
  expect(heading()).toBeUndefined();
});
