import { useEffect, useRef, useState } from "react";
import { useNavigationType } from "react-router";
import { useLang } from "../../../base/lang";
import { SECOND_MS } from "../../../lib/time";
import { buttonClass } from "../../../widgets/button-class";
import { Modal } from "../../../widgets/Modal";
import { IntroStage } from "./IntroStage";
import { shouldPlayIntro } from "./should-play-intro";

/** Measured from the start of the page load. */
const STAY_MS = 3_900;
/** The duration of the animation. */
const LEAST_MS = 2_000;
const LEAVE_MS = 500;
const LATEST_MS = 3 * SECOND_MS;

/** Shows the intro animation from time to time. Any click or scroll ends it. */
export function IntroOverlay() {
  const [phase, setPhase] = useState<"off" | "on" | "leaving">("off");
  const isAsked = useRef(false);
  const navigation = useNavigationType();
  const { t } = useLang();
  const leave = () => setPhase("leaving");

  useEffect(() => {
    // React runs effects twice in development.
    if (isAsked.current) return;
    isAsked.current = true;
    // Skips the intro when the page loaded slowly or the visitor has come back: they are already
    // reading.
    const isReading = navigation === "POP" && performance.now() > LATEST_MS;
    if (!isReading && shouldPlayIntro()) setPhase("on");
  }, [navigation]);

  useEffect(() => {
    if (phase === "off") return;
    const stay = Math.max(LEAST_MS, STAY_MS - performance.now());
    const timer =
      phase === "on"
        ? setTimeout(() => setPhase("leaving"), stay)
        : setTimeout(() => setPhase("off"), LEAVE_MS);
    return () => clearTimeout(timer);
  }, [phase]);

  return (
    <Modal
      open={phase !== "off"}
      onClose={leave}
      title={t("Welcome to Zemora", "Zemora-এ স্বাগতম")}
      place="screen"
      className={`zmi-overlay ${phase === "leaving" ? "zmi-out" : ""}`}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: Escape does the same. */}
      <div
        onClick={leave}
        onWheel={leave}
        onTouchMove={leave}
        className="flex h-full items-center justify-center"
      >
        <button
          type="button"
          onClick={leave}
          className={`zmi-skip absolute top-4 right-4 ${buttonClass("plain", "small")}`}
        >
          {t("Skip", "বাদ দিন")}
        </button>
        <IntroStage onChoose={leave} />
      </div>
    </Modal>
  );
}
