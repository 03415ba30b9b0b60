import { Emitter } from "#engine/Emitter.ts";

/**
 * Says which of several pages a component shows. The event "changed" carries the previous index. The component itself
 * always follows, without this event.
 */
export class Controller<Page extends string = string> extends Emitter {
  previousIndex = -1;
  private current: number;

  constructor(
    readonly name: string,
    readonly pages: readonly Page[],
    private readonly apply: (controller: Controller) => void,
  ) {
    super();
    this.current = pages.length ? 0 : -1;
  }

  /**
   * The index of the page; -1 if none is chosen. Code may set an index that the layout does not have: then no page
   * matches.
   */
  get selectedIndex(): number {
    return this.current;
  }
  set selectedIndex(index: number) {
    if (this.setSilently(index)) this.emit("changed", this.previousIndex);
  }

  get page(): Page | undefined {
    return this.pages[this.current];
  }
  set page(page: Page) {
    this.selectedIndex = this.pages.indexOf(page);
  }

  /** Changes the page without an event. Returns whether the page is another one now. */
  setSilently(index: number): boolean {
    if (index === this.current) return false;
    this.previousIndex = this.current;
    this.current = index;
    this.apply(this as unknown as Controller);
    return true;
  }
}
