const SILENCE = 0.0001;
const LOUDNESS = 0.35;

/** In hertz, and seconds after the start. */
const TONES = [
  { pitch: 880, after: 0 },
  { pitch: 1320, after: 0.18 },
];

/** Two rising tones; nothing where the browser makes no sounds. */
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
    // The alert is seen all the same.
  }
}
