// Loaded before the back end. Its clock stands still at the time that the journey sets.
let now = Number(process.env.ZEMORA_CLOCK);
process.on("message", (time) => {
  now = Number(time);
  process.send?.(now);
});

globalThis.Date = class extends Date {
  constructor(...parts) {
    if (parts.length > 0) super(...parts);
    else super(now);
  }

  static now = () => now;
};
