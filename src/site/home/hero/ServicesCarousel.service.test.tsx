/*
 * Runs the carousel with the real slide content under fake timers and reads which slide is current
 * after time, pointer and clicks. The slides come in the order shop, proxy, auction, and the start
 * is at index 1.
 */
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ServicesCarousel } from "./ServicesCarousel";
import { useServiceSlides } from "./use-service-slides";

/**
 * A hook needs a component around it. The one open lot gives the chip text "1 lot open for bids
 * now".
 */
const Carousel = () => <ServicesCarousel slides={useServiceSlides(1)} />;

let wantsStillness: boolean;

beforeEach(() => {
  vi.useFakeTimers();
  wantsStillness = false;
  // The preference is read when matchMedia is called, so a test must set it before it calls open.
  vi.stubGlobal("matchMedia", () => ({
    matches: wantsStillness,
    addEventListener() {},
    removeEventListener() {},
  }));
});

afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const open = () => render(<Carousel />, { wrapper: MemoryRouter });
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
/**
 * Slides out of view stay in the document but are inert; the current one is found by the absence
 * of that attribute.
 */
const shown = () =>
  document.querySelector("[aria-roledescription=slide]:not([inert])")?.textContent;
const band = () => screen.getByRole("region", { name: "Zemora services" });

test("it begins with Zem Proxy, turns every seven seconds, and waits for whoever looks", () => {
  open();
  expect(shown()).toMatch(/^Zem Proxy/);
  pass(7_000);
  expect(shown()).toMatch(/^Zem Auction · 1 lot open for bids now/);
  fireEvent.mouseEnter(band());
  // The turns due at 14 and 21 seconds are skipped. The pointer leaves at 27 seconds, and the
  // timer, which never stopped, turns the slide at 28.
  pass(20_000);
  expect(shown()).toMatch(/^Zem Auction/);
  fireEvent.mouseLeave(band());
  pass(1_000);
  expect(shown()).toMatch(/^Zem Shop/);
  fireEvent.click(screen.getByRole("button", { name: "Previous slide" }));
  expect(shown()).toMatch(/^Zem Auction/);
});

test("it turns only when asked for those who want no motion", () => {
  wantsStillness = true;
  open();
  pass(70_000);
  expect(shown()).toMatch(/^Zem Proxy/);
  fireEvent.click(screen.getByRole("button", { name: "Show slide 1" }));
  expect(shown()).toMatch(/^Zem Shop/);
});
