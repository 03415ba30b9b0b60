import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { HPGetActivity404DrawRet } from "#schema/Activity_proto.ts";
import type { HPDrawRet } from "#schema/DrawOpr_proto.ts";
import { EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { RecruitmentService } from "../RecruitmentService.ts";
import { chosenCards, divided, type Drawn } from "./drawnCards.ts";

/**
 * Shows the results of the last draw, even if the player has changed the page since. If the window with the results is
 * already open, it handles the answer itself. An offer for an exchange has no cards.
 */
export function showDrawn({ params }: ServerMessageEvent<HPDrawRet>): void {
  const { cards, extras } = divided(params.RewardInfo.ShowItems, RecruitmentService.instance.careerType);
  if (cards.length) showCards(cards, extras);
}

/** Shows the results of a draw for the chosen hero. */
export function showChosen({ inDrawIds }: HPGetActivity404DrawRet): void {
  showCards(chosenCards(inDrawIds));
}

export function showCards(cards: readonly Drawn[], extras: readonly Drawn[] = []): void {
  const { careerType, endViewIsOpen } = RecruitmentService.instance;
  if (endViewIsOpen) return;
  openScreen(WindowType.SummonIngView, cards, careerType, extras);
  EventMgr.dispatch(GameEvent.CARD_BTN_CLICK);
}
