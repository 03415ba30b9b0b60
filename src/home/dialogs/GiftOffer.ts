import { classIfLoaded } from "#declarations/classes.ts";
import type { Component } from "#kit/Component.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";

interface GiftPanel {
  readonly ui: Component;
  setData(gift: number): void;
  dispose(): void;
}

/** A gift for money in a panel below a dialog. It is visible as long as the player can buy it. */
export class GiftOffer {
  private panel: GiftPanel | null = null;

  constructor(private readonly dialog: GameWindow) {}

  /** Shows this gift instead of an earlier one, or none. */
  show(gift: number | null): void {
    const panels = classIfLoaded("GodGiftRender");
    if (gift !== null && panels?.checkIsShow(gift)) {
      this.panel ??= this.hang(panels.createObj());
      this.panel.setData(gift);
    } else if (this.panel) {
      this.panel.ui.removeFromParent();
      this.panel.dispose();
      this.panel = null;
    }
    // Centres the dialog and the gift together.
    this.dialog.option.margin = -(this.panel?.ui.height ?? 0) / 2;
    this.dialog.onResize();
  }

  private hang(panel: GiftPanel): GiftPanel {
    const ui = this.dialog.ui!;
    panel.ui.setPivot(0.5, 0, true);
    panel.ui.setPosition(ui.width / 2, ui.height);
    ui.addChild(panel.ui);
    return panel;
  }
}
