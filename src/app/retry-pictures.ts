/** Pictures that failed; the browser itself never asks for them again. */
const failed = new Set<HTMLImageElement>();

function askAgain(): void {
  for (const picture of failed) {
    // To set an address, even the same one, is to ask for it.
    if (picture.isConnected) picture.src = picture.getAttribute("src") ?? "";
  }
  failed.clear();
}

/** Fetches the pictures that a lost connection has broken, as soon as it is back. */
export function retryPictures(): void {
  const note = ({ target }: Event) => {
    if (target instanceof HTMLImageElement) failed.add(target);
  };
  // An error of a picture doesn't rise: it is heard on its way down alone.
  document.addEventListener("error", note, { capture: true });
  window.addEventListener("online", askAgain);
}
