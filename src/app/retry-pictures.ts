/** Pictures that failed to load. Browsers don't retry them. */
const failed = new Set<HTMLImageElement>();

function askAgain(): void {
  for (const picture of failed) {
    // Setting `src` loads the picture again, even with the same address.
    if (picture.isConnected) picture.src = picture.getAttribute("src") ?? "";
  }
  failed.clear();
}

/** Reloads pictures that failed to load as soon as the connection is back. */
export function retryPictures(): void {
  const note = ({ target }: Event) => {
    if (target instanceof HTMLImageElement) failed.add(target);
  };
  // Error events of pictures don't bubble, so this listens in the capture phase.
  document.addEventListener("error", note, { capture: true });
  window.addEventListener("online", askAgain);
}
