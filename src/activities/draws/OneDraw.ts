import { ShownMoney } from "#home/bars/ShownMoney.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";

/**
 * Allows only one draw at a time, from the tap that pays until the player sees the result. Until then, gains are not
 * added to the money at the top of the screen, because that would reveal the result.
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
  /**
   * Shared by all pages: if the player leaves before the server has answered, the draw also blocks draws on the next
   * page.
   */
  private static underWay?: OneDraw;
  private showResult?: () => void;

  constructor(
    /** The notice for a tap while a draw is under way. */
    private readonly answer: string,
    /** Updates the page after a draw has ended or was refused. */
    private readonly redraw: () => void,
  ) {}

  /** Whether this page has a draw whose result the player has not seen yet. */
  get isBusy(): boolean {
    return OneDraw.underWay === this;
  }

  /** Whether something has to wait for a draw. If so, the player gets a notice. */
  holdsUp(): boolean {
    const isHeldUp = OneDraw.underWay !== undefined;
    if (isHeldUp) TipsViewSystem.show(this.answer);
    return isHeldUp;
  }

  /** Sends the request unless a draw is under way. `ask` has to call its argument after a refusal. */
  begin(ask: (refused: () => void) => void): void {
    if (this.holdsUp()) return;
    OneDraw.underWay = this;
    ShownMoney.inst.holdGains(true);
    ask(() => this.end());
  }

  /** Stores the result until the draw ends. */
  keep(showResult: () => void): void {
    this.showResult = showResult;
  }

  /** If the player leaves the page while the light is running, he sees the result at once. */
  leave(): void {
    if (this.showResult) this.end();
  }

  /** Ends the draw and shows the result. Called when the light has stopped. */
  end(): void {
    if (!this.isBusy) return;
    const { showResult } = this;
    this.showResult = OneDraw.underWay = undefined;
    ShownMoney.inst.holdGains(false);
    showResult?.();
    this.redraw();
  }
}
