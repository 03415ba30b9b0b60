/*
 * Turns the JSON of a fight into two names, two faces and a page for the outcome. As the winner's
 * place is fixed, the page alone tells whether the hold was taken or defended.
 */
import type { GuildWarMsgItem as layout } from "#assets/ui/GuildWar/map.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { Broadcast, WarFace } from "./records.ts";

/** Announces a fight for a hold. The winner comes first. */
export class GuildWarMsgItem extends cellOf<typeof layout, string, "firstHead" | "secondHead">() {
  firstHead = onChild(FacePanel);
  secondHead = onChild(FacePanel);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { win, challenger, onwer }: Broadcast = JSON.parse(this.data);
    this.pages.type = win === 1 ? "taken" : "defended";
    // With `win` at 1 the challenger goes first. With any other value `onwer` does, and the page
    // is "defended".
    const [winner, loser] = win === 1 ? [challenger, onwer] : [onwer, challenger];
    this.firstTxt.text = winner.nickname;
    this.secondTxt.text = loser.nickname;
    showFace(this.firstHead, winner);
    showFace(this.secondHead, loser);
  }
}

/**
 * `setData` expects the picture's id as `head`, so `headID` is renamed here.
 */
export const showFace = (head: FacePanel, { level, headID, picframeID }: WarFace): void =>
  head.setData({ level, head: headID, picframeID });
