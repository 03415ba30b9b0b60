import { ShownMoney } from "#home/bars/ShownMoney.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";

/**
 * Keeps the player at one draw at a time, from the tap that pays until he sees the result. Until then his gains are not
 * added to the money at the top of the screen: they would tell it.
 *
 *     onTap() {
 *       this.turn.begin((refused) => net.luckDraw(1, 10, this.onDrawn, this, refused));
 *     }
 *     onDrawn(prizes) {
 *       this.turn.keep(() => openScreen(WindowType.GainitemView, prizes));
 *       this.light.run(steps, () => this.turn.end());
 *     }
 *     onHide() {
 *       this.turn.leave();
 *     }
 */
export class OneDraw {
  /** Whoever leaves a page before the server has answered finds that draw under way on the next page too. */
  private static underWay?: OneDraw;
  private showResult?: () => void;

  constructor(
    /** What a player reads who taps meanwhile. */
    private readonly answer: string,
    /** Draws the page anew, when a draw has ended or was refused. */
    private readonly redraw: () => void,
  ) {}

  /** Whether the page has a draw whose result is not seen yet. */
  get isBusy(): boolean {
    return OneDraw.underWay === this;
  }

  /** Whether something else has to wait for a draw; then the player reads so. */
  holdsUp(): boolean {
    const isHeldUp = OneDraw.underWay !== undefined;
    if (isHeldUp) TipsViewSystem.show(this.answer);
    return isHeldUp;
  }

  /** Sends the request, unless a draw is under way. What it is given has to hear of a refusal. */
  begin(ask: (refused: () => void) => void): void {
    if (this.holdsUp()) return;
    OneDraw.underWay = this;
    ShownMoney.inst.holdGains(true);
    ask(() => this.end());
  }

  /** Keeps the result until the draw ends. */
  keep(showResult: () => void): void {
    this.showResult = showResult;
  }

  /** Whoever leaves while the light runs sees at once what he has won. */
  leave(): void {
    if (this.showResult) this.end();
  }

  /** The light stands, or none runs: the result is seen. */
  end(): void {
    if (!this.isBusy) return;
    const { showResult } = this;
    this.showResult = OneDraw.underWay = undefined;
    ShownMoney.inst.holdGains(false);
    showResult?.();
    this.redraw();
  }
}
