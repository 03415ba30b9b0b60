import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";

/**
 * Keeps a page at one draw at a time. It is busy from the tap that pays until the result is seen:
 *
 *     onTap() {
 *       this.turn.begin((refused) => net.luckDraw(1, 10, this.onDrawn, this, refused));
 *     }
 *     onDrawn(prizes) {
 *       this.light.run(steps, () => {
 *         this.turn.end();
 *         openScreen(WindowType.GainitemView, prizes);
 *       });
 *     }
 */
export class OneDraw {
  isBusy = false;

  constructor(
    /** What a player reads who taps meanwhile. */
    private readonly answer: string,
    /** Draws the page anew, when a draw has ended or was refused. */
    private readonly redraw: () => void,
  ) {}

  /** Whether something else has to wait for the draw; then the player reads so. */
  holdsUp(): boolean {
    if (this.isBusy) TipsViewSystem.show(this.answer);
    return this.isBusy;
  }

  /** Sends the request, unless a draw is under way. What it is given has to hear of a refusal. */
  begin(ask: (refused: () => void) => void): void {
    if (this.holdsUp()) return;
    this.isBusy = true;
    ask(() => this.end());
  }

  end(): void {
    if (!this.isBusy) return;
    this.isBusy = false;
    this.redraw();
  }
}
