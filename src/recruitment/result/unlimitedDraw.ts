import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import type { DrawnCard } from "./drawnCards.ts";

/** In the unlimited draw, the player takes the ten heroes or draws ten others. */

const service = () => serviceNamed("UnlimitDrawService");

export function onDrawOn(): void {
  if ((service().waitTime ?? 0) > MyData.serverTime)
    return TipsViewSystem.show("您已经连续抽了1000次，请休息一下。");
  service().onDraw();
}

/** Takes the heroes after a confirmation. The draw then ends. */
export function onTake(cards: readonly Pick<DrawnCard, "star">[], close?: () => void): void {
  if (!hasHeroRoom(10)) return;
  openScreen(WindowType.ConfirmView, {
    title: lang(4123),
    content: lang(cards.some(({ star }) => star >= 5) ? 781 : 20_432),
    onConfirm() {
      close?.();
      service().onConfirm();
    },
  });
}
