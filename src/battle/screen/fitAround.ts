import { frames } from "#engine/frames.ts";
import type { List } from "#kit/List.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";

/** Makes tips as high as their list needs, as far as the screen allows. The rows know their heights a frame later. */
export function fitAround(tips: GameWindow, list: List): void {
  frames.nextFrame(() => {
    const { ui } = tips;
    if (!ui) return;
    const others = ui.height - list.height;
    const height = Math.min(list.contentSize().height, MyGame.inst.stageHeight - others - 80);
    list.height = height;
    ui.height = others + height;
    tips.onResize();
  });
}
