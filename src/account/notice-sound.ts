/*
 * Plays a two-tone chime for new notices and stores whether the user wants it. The first click or
 * key press creates the shared audio context or resumes it, and `playNoticeChime` stays silent
 * until that context runs. It doesn't read the setting, which is left to the caller.
 */
import { localStore } from "../lib/browser-storage";

const STORAGE_KEY = "zmx_notice_sound";

/**
 * On unless "off" is stored, so also for new visitors.
 */
export const isNoticeSoundOn = (): boolean => localStore.get(STORAGE_KEY) !== "off";

export function setNoticeSound(on: boolean): void {
  localStore.set(STORAGE_KEY, on ? "on" : "off");
}

let context: AudioContext | null = null;

/** The page's shared audio context; null in browsers without audio. */
function getNoticeAudioContext(): AudioContext | null {
  const { AudioContext: Context, webkitAudioContext } = globalThis as typeof globalThis & {
    webkitAudioContext?: typeof AudioContext;
  };
  try {
    // Without either constructor this throws, and the result is null.
    context ??= new (Context ?? webkitAudioContext)();
  } catch {
    return null;
  }
  return context;
}

/** Browsers only allow sounds after the visitor has interacted with the page. */
function unlock(): void {
  const audio = getNoticeAudioContext();
  if (audio?.state === "suspended") audio.resume().catch(() => {});
}

// The optional `window` lets this module load outside a browser.
globalThis.window?.addEventListener("click", unlock, { once: true });
globalThis.window?.addEventListener("keydown", unlock, { once: true });

/**
 * Not zero, because an exponential ramp can't reach zero.
 */
const SILENCE = 0.0001;
const LOUDNESS = 0.22;

/** The frequency in hertz, and the start and length in seconds. */
const TONES = [
  { pitch: 784, after: 0, length: 0.16 },
  { pitch: 1175, after: 0.1, length: 0.28 },
];

export function playNoticeChime(): void {
  if (context?.state !== "running") return;
  for (const { pitch, after, length } of TONES) {
    const start = context.currentTime + after;
    const tone = context.createOscillator();
    const volume = context.createGain();
    tone.frequency.value = pitch;
    // The second tone, for example, starts at 0.1 s, peaks at 0.115 s, fades by 0.38 s and stops
    // at 0.43 s, after the fade, so that it ends without a click.
    volume.gain.setValueAtTime(SILENCE, start);
    volume.gain.exponentialRampToValueAtTime(LOUDNESS, start + 0.015);
    volume.gain.exponentialRampToValueAtTime(SILENCE, start + length);
    tone.connect(volume).connect(context.destination);
    tone.start(start);
    tone.stop(start + length + 0.05);
  }
}
