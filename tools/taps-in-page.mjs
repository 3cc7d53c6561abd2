/** Runs in each page, before its own scripts. `window.taps` finds buttons and notes what is pressed. */
export function watchTaps() {
  const sleep = (ms) => new Promise((resolve) => setTimeout(resolve, ms));

  const FRAME = "header, footer, nav, [data-floating]";
  const BUTTONS = "button, summary, [role=button]";
  const CONTROLS = `a[href], ${BUTTONS}, label, select, input`;

  const textOf = (control) =>
    (control.textContent.trim() || control.getAttribute("aria-label") || control.title || "")
      .replace(/\s+/g, " ")
      .slice(0, 60);
  const labelOf = (control) => textOf(control).replace(/#[A-Z\d]{6,}|\p{Nd}+([.,]\p{Nd}+)*/gu, "0");

  /** The same for the same button of all rows. Icons have names such as "Remove Canon AE-1". */
  const keyOf = (button) => {
    const frame = button.closest(FRAME) ? "frame " : "";
    const isIcon = !button.textContent.trim();
    return frame + (isIcon ? labelOf(button).split(" ").slice(0, 2).join(" ") : labelOf(button));
  };
  /** Without switches: a second tap just turns them back. */
  const findAll = () =>
    [...document.querySelectorAll(BUTTONS)].filter(
      (button) =>
        button.checkVisibility() && !button.closest("[inert], [role=switch]") && keyOf(button),
    );
  const reachable = () => {
    const dialog = [...document.querySelectorAll("dialog[open]")].at(-1);
    return dialog ? findAll().filter((button) => dialog.contains(button)) : findAll();
  };

  const SAMPLES = { email: "rumana@zemora.example", tel: "01711000099", date: "2030-01-15" };
  const sampleFor = ({ type, inputMode, pattern, tagName }) => {
    if (tagName === "TEXTAREA") return "It arrived broken, as the photo shows.";
    if (SAMPLES[type]) return SAMPLES[type];
    const isNumber = type === "number" || inputMode === "numeric" || inputMode === "decimal";
    return isNumber || pattern ? "500" : "9AF3XYZ123";
  };

  function type(field, value) {
    const { set } = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), "value");
    set.call(field, value);
    field.dispatchEvent(
      new Event(field.tagName === "SELECT" ? "change" : "input", { bubbles: true }),
    );
  }

  async function addPhoto(field) {
    const canvas = Object.assign(document.createElement("canvas"), { width: 300, height: 300 });
    canvas.getContext("2d").fillRect(0, 0, 200, 100);
    const image = await new Promise((resolve) => canvas.toBlob(resolve));
    const files = new DataTransfer();
    files.items.add(new File([image], "photo.png", { type: "image/png" }));
    field.files = files.files;
    field.dispatchEvent(new Event("change", { bubbles: true }));
  }

  /** Fills in what is empty in the button's form. */
  async function fillForm(button) {
    const form = button.closest("form") ?? button.closest("dialog, li, article, section");
    for (const field of form?.querySelectorAll("input, select, textarea") ?? []) {
      if (field.disabled || field.readOnly || field.type === "search") continue;
      if (field.type === "file") await addPhoto(field);
      else if (field.type === "checkbox") field.required && !field.checked && field.click();
      else if (field.type === "radio") {
        const isChosen = form.querySelector(`[name="${field.name}"]:checked`);
        if (!isChosen) field.click();
      } else if (!field.value) {
        type(field, field.options ? (field.options[1]?.value ?? "") : sampleFor(field));
      }
    }
  }

  const controlAt = ({ x, y }) => document.elementFromPoint(x, y)?.closest(CONTROLS) ?? null;
  let aimed = null;
  let isProbing = false;

  /** Whether a tap would press something now. The tap itself goes no further than this document. */
  function probe({ x, y }) {
    const control = controlAt({ x, y });
    if (!control || control.disabled) return false;
    isProbing = true;
    const tap = { bubbles: true, cancelable: true, detail: 1, clientX: x, clientY: y };
    document.elementFromPoint(x, y).dispatchEvent(new MouseEvent("click", tap));
    const hasArrived = !isProbing;
    isProbing = false;
    return hasArrived;
  }

  /** Probes at some times after a tap. Once a probe has arrived, only real taps tell the rest. */
  async function findOpenGaps(gaps, point) {
    const begin = performance.now();
    for (const [at, gap] of gaps.entries()) {
      await sleep(begin + gap - performance.now());
      if (probe(point)) return gaps.slice(at);
    }
    return [];
  }

  /** What is chosen in forms. */
  const chosen = () =>
    [...document.querySelectorAll("main :checked, dialog :checked, [aria-checked=true]")].map(
      (choice) => textOf(choice.labels?.[0] ?? choice) || choice.value,
    );

  const keys = () => [...new Set(reachable().map(keyOf))];

  window.taps = {
    keys,

    /**
     * Returns where to tap, or null if the button isn't there or can't be pressed. After the tap,
     * it probes what more taps would do at these times.
     */
    async aim({ key, isLast, toProbe }) {
      const button = reachable().find((its) => keyOf(its) === key);
      if (!button) return null;
      if (isLast) await fillForm(button);
      await sleep(50);
      button.scrollIntoView({ block: "center", behavior: "instant" });
      const { left, top, width, height } = button.getBoundingClientRect();
      const point = { x: left + width / 2, y: top + height / 2 };
      if (button.disabled) return null;
      // The site ignores some taps for a moment after the last one, unless somebody has scrolled.
      dispatchEvent(new WheelEvent("wheel"));
      const isReady = () =>
        controlAt(point) === button && !document.querySelector("[data-resting]");
      for (let wait = 0; wait < 1_500 && !isReady(); wait += 50) await sleep(50);
      if (controlAt(point) !== button) return null;
      aimed = { button, label: labelOf(button), point, toProbe };
      return point;
    },

    result() {
      const now = aimed && controlAt(aimed.point);
      return {
        keys: keys(),
        chosen: chosen(),
        /** Whether another button, or the same one with another text, now lies under the finger. */
        hasChanged: !now || now !== aimed.button || labelOf(now) !== aimed.label,
      };
    },

    /** Opens another page without loading the site again. */
    goTo(path) {
      history.pushState(null, "", path);
      dispatchEvent(new PopStateEvent("popstate"));
      return window.taps.rest();
    },

    openGaps: (all) => aimed?.openGaps ?? all,

    /** Waits until the page has done its work. Some pages never stop changing. */
    async rest(quietMs = 150) {
      const isBusy = () => document.querySelector("main [aria-busy=true], main .animate-spin");
      const begin = performance.now();
      let changedAt = begin;
      const observer = new MutationObserver((changes) => {
        if (changes.every(({ target }) => target.closest?.(FRAME))) return;
        changedAt = performance.now();
      });
      observer.observe(document, { childList: true, subtree: true });
      for (let now = begin; now - begin < (isBusy() ? 60_000 : 6_000); now = performance.now()) {
        if (!isBusy() && now - changedAt > quietMs) break;
        await sleep(40);
      }
      observer.disconnect();
    },
  };

  // The site ignores some taps before they reach the document.
  document.addEventListener(
    "click",
    (event) => {
      const { target, detail } = event;
      if (isProbing) {
        isProbing = false;
        event.preventDefault();
        event.stopImmediatePropagation();
        return;
      }
      if (detail === 0) return;
      if (aimed) aimed.openGaps ??= findOpenGaps(aimed.toProbe, aimed.point);
      const control = target.closest(CONTROLS);
      const isSame = control === aimed?.button && labelOf(control) === aimed.label;
      if (target instanceof HTMLDialogElement) window.noteTap("the backdrop");
      else if (control) window.noteTap(isSame ? "" : textOf(control) || control.tagName);
    },
    true,
  );
}
