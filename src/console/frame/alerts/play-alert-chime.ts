const SILENCE = 0.0001;
const LOUDNESS = 0.35;

/** Frequency in hertz, start in seconds. */
const TONES = [
  { pitch: 880, after: 0 },
  { pitch: 1320, after: 0.18 },
];

/** Plays two rising tones, if the browser allows sound. */
export function playAlertChime(): void {
  try {
    const audio = new AudioContext();
    for (const { pitch, after } of TONES) {
      const start = audio.currentTime + after;
      const tone = audio.createOscillator();
      const volume = audio.createGain();
      tone.frequency.value = pitch;
      volume.gain.setValueAtTime(SILENCE, start);
      volume.gain.exponentialRampToValueAtTime(LOUDNESS, start + 0.02);
      volume.gain.exponentialRampToValueAtTime(SILENCE, start + 0.35);
      tone.connect(volume).connect(audio.destination);
      tone.start(start);
      tone.stop(start + 0.4);
    }
    setTimeout(() => audio.close().catch(() => {}), 1_200);
  } catch {
    // Without sound, the alert is still visible.
  }
}
