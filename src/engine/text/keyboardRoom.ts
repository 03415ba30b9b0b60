/** The distance between the line that is written and the keyboard, in pixels of the page. */
const distance = 16;

/** A keyboard takes a moment to close, and opens again at once if the next field is tapped. */
const leavingTime = 300;

/**
 * A phone's keyboard covers half of the page. The game keeps its size then, but moves up until the line that is
 * written can be seen.
 */
class KeyboardRoom {
  private host: HTMLElement | null = null;
  private element: HTMLElement | null = null;
  private ownStyle = "";
  private leaving = 0;

  open(host: HTMLElement, element: HTMLElement): void {
    clearTimeout(this.leaving);
    this.element = element;
    if (this.host) return this.lift();
    this.host = host;
    this.ownStyle = host.style.cssText;
    const { clientWidth, clientHeight } = host;
    Object.assign(host.style, { width: `${clientWidth}px`, height: `${clientHeight}px`, maxWidth: "none" });
    window.visualViewport?.addEventListener("resize", this.lift);
  }

  close(): void {
    this.element = null;
    this.leaving = window.setTimeout(() => this.giveBack(), leavingTime);
  }

  private readonly lift = (): void => {
    const { host, element } = this;
    const seen = window.visualViewport;
    if (!host || !element || !seen) return;
    host.style.transform = "";
    const hidden = element.getBoundingClientRect().bottom + distance - seen.offsetTop - seen.height;
    if (hidden > 0) host.style.transform = `translateY(${-hidden}px)`;
  };

  private giveBack(): void {
    const { host } = this;
    if (!host) return;
    this.host = null;
    window.visualViewport?.removeEventListener("resize", this.lift);
    host.style.cssText = this.ownStyle;
    // The page may have scrolled to show the line, or the phone may have been turned.
    host.scrollTop = 0;
    window.scrollTo(0, 0);
    window.dispatchEvent(new Event("resize"));
  }
}

export const keyboardRoom = new KeyboardRoom();
