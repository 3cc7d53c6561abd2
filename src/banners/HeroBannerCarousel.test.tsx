/*
 * Drives the whole carousel in a simulated page: timing, navigation, focus, loading of pictures,
 * films and languages. Time is faked, so rest moves the slideshow on without waiting, and current
 * reads the position from the one slide that isn't hidden. Banners are built by normalizeBanner
 * from a few fields, so the tests also depend on its defaults. The rendered page, the fake timers
 * and the stored language would outlive a test, so they are reset after each one.
 */
import { act, cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { LANGUAGE_KEY, LanguageProvider } from "../base/lang";
import { HeroBannerCarousel } from "./HeroBannerCarousel";
import { normalizeBanner } from "./hero-banner";

const banner = (id: string, fields: Record<string, unknown> = {}) =>
  normalizeBanner(id, { mediaUrl: `/${id}.webp`, headlineEn: `Headline ${id}`, ...fields });

const page = (banners: ReturnType<typeof banner>[], variant?: "home") => (
  <LanguageProvider>
    <MemoryRouter>
      <HeroBannerCarousel banners={banners} variant={variant} label="Zemora" />
    </MemoryRouter>
  </LanguageProvider>
);

const show = (...shown: Parameters<typeof page>) => render(page(...shown));

/**
 * getByRole leaves out slides with aria-hidden and throws on more than one match, so this also
 * proves that a single slide is exposed.
 */
const current = () => screen.getByRole("group").getAttribute("aria-label");
const rest = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1_000));
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
/** The player's module loads with the first video. */
const play = async () => {
  // The play button is disabled until the module is there, and a press on it would do nothing.
  await act(() => vi.dynamicImportSettled());
  press("Play video");
};
const carousel = () => screen.getByRole("region", { name: "Zemora" });

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  localStorage.clear();
});

test("each banner stands for its own time, and for all of it again after the mouse was there", () => {
  show([banner("a", { durationSec: 5 }), banner("b", { durationSec: 12 }), banner("c")]);
  rest(5);
  expect(current()).toBe("2 of 3");
  // 11 of the 12 seconds pass before the mouse comes. After it leaves, another 11 don't suffice
  // and the twelfth does, so the time starts over rather than going on with 1 second left.
  rest(11);
  fireEvent.pointerEnter(carousel(), { pointerType: "mouse" });
  rest(30);
  fireEvent.pointerLeave(carousel());
  rest(11);
  expect(current()).toBe("2 of 3");
  rest(1);
  expect(current()).toBe("3 of 3");
  rest(7);
  expect(current()).toBe("1 of 3");
  press("Pause slideshow");
  rest(60);
  expect(current()).toBe("1 of 3");
});

test("people go to and fro with buttons, keys and fingers", () => {
  show([banner("a"), banner("b"), banner("c"), banner("d"), banner("e")]);
  press("Previous slide");
  expect(current()).toBe("5 of 5");
  fireEvent.keyDown(carousel(), { key: "ArrowRight" });
  expect(current()).toBe("1 of 5");
  const swipe = (to: number) => {
    fireEvent.touchStart(carousel(), { touches: [{ clientX: 200 }] });
    fireEvent.touchEnd(carousel(), { changedTouches: [{ clientX: to }] });
  };
  // From 200 to 150 is 50 pixels, which is not enough; 149 makes it 51, and a move to the left
  // shows the next slide.
  swipe(150);
  expect(current()).toBe("1 of 5");
  swipe(149);
  expect(current()).toBe("2 of 5");
});

test("whoever goes by keyboard keeps the place, whatever slide is shown", async () => {
  const film = { kind: "youtube", youtubeId: "a1B2c3D4_-e" };
  show([banner("a", { ctaEn: "Go", ctaHref: "/devivor" }), banner("b", film)]);
  const link = screen.getByRole("link", { name: "Go" });
  // Simulates the keyboard focus, which jsdom doesn't support.
  vi.spyOn(link, "matches").mockImplementation((selector) => selector === ":focus-visible");
  act(() => link.focus());
  rest(60);
  expect(current()).toBe("1 of 2");
  // The focused link becomes inert with its slide, so the focus has to move to the carousel, or
  // the next key press would not reach it.
  fireEvent.keyDown(link, { key: "ArrowRight" });
  expect(current()).toBe("2 of 2");
  expect(document.activeElement).toBe(carousel());
  await play();
  press("Close video");
  expect(document.activeElement).toBe(carousel());
});

test("a picture loads only when it is shown or comes next", () => {
  const { container } = show([banner("a"), banner("b"), banner("c"), banner("d"), banner("e")]);
  // Leaves out the blurred copies behind the pictures, which are lazy and would repeat an address.
  const loaded = () =>
    [...container.querySelectorAll("img:not([loading=lazy][class*=blur])")].map((image) =>
      image.getAttribute("src"),
    );
  expect(loaded()).toEqual(["/a.webp", "/b.webp"]);
  press("Show slide 4");
  // Slides 1 and 2 keep their pictures; 4 is shown and 5 comes next. Slide 3 was skipped and stays
  // unloaded.
  expect(loaded()).toEqual(["/a.webp", "/b.webp", "/d.webp", "/e.webp"]);
});

test("a film with sound plays on demand, and stops the show meanwhile", async () => {
  const film = { kind: "youtube", youtubeId: "a1B2c3D4_-e", durationSec: 3 };
  show([banner("a", film), banner("b")]);
  await play();
  expect(screen.getByTitle("Video").getAttribute("src")).toContain("/embed/a1B2c3D4_-e?autoplay=1");
  rest(20);
  expect(current()).toBe("1 of 2");
  expect(screen.queryByRole("button", { name: "Next slide" })).toBeNull();
  press("Close video");
  rest(3);
  expect(current()).toBe("2 of 2");
});

test("the show goes on when a film is taken off the page while it plays", async () => {
  const others = [banner("b", { durationSec: 3 }), banner("c")];
  const { rerender } = show([
    banner("a", { kind: "youtube", youtubeId: "a1B2c3D4_-e" }),
    ...others,
  ]);
  await play();
  // The playing film's slide goes without a press on its close button, so the carousel itself has
  // to notice that nothing plays any more.
  rerender(page(others));
  expect(screen.getByRole("button", { name: "Next slide" })).toBeDefined();
  rest(3);
  expect(current()).toBe("2 of 2");
});

test("the first headline of the home page names it, in Bengali where there is one", () => {
  localStorage.setItem(LANGUAGE_KEY, "bn");
  // Without headlineBn the headline falls back to English, while the subtext has a Bengali
  // version.
  const english = { headlineEn: "Film cameras", subtextEn: "Tested", subtextBn: "পরীক্ষা করা" };
  show([banner("a", english), banner("b")], "home");
  const slide = () => within(screen.getByRole("group"));
  expect(slide().getByRole("heading", { level: 1, name: "Film cameras" })).toBeDefined();
  expect(slide().getByText("পরীক্ষা করা")).toBeDefined();
  press("পরের স্লাইড");
  expect(slide().getByRole("heading", { level: 2 }).textContent).toBe("Headline b");
});

test.each([
  ["/devivor", "/devivor", null],
  ["https://a.jp", "https://a.jp/", "_blank"],
])("a picture without words leads to %s as a whole", (ctaHref, href, target) => {
  // With an empty headline the banner has no text, so the link covers the picture. A single banner
  // also gets no slide buttons.
  show([banner("a", { headlineEn: "", ctaHref })]);
  const link = screen.getByRole("link", { name: "Open" });
  expect([link.getAttribute("href"), link.getAttribute("target")]).toEqual([href, target]);
  expect(screen.queryByRole("button")).toBeNull();
});
