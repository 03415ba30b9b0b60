/*
 * Draws one member of a match and decides what a tap on it does. The role getter drives both:
 * dataChanged uses it for the look of the cell, and onTap for the choice between the player's own
 * page, a look at the other player and an attack. An attack gathers the lineups of both sides and
 * hands them to the window where the fight is prepared.
 */
import type { PlayerFightInfoRender as layout } from "#assets/ui/Guild/leagueMatch.ts";
import { sideOfCards } from "#battle/fights/enemies.ts";
import { driver } from "#battle/fights/challenge.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { secondsOfMatch } from "#declarations/guildLeague.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { GuildFightPlayerInfo } from "#schema/Guild_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { MatchLineups } from "./GuildFightReadyView.ts";

const type = FightTypeEnum.GONG_HUI_ZHAN;

/**
 * The cast is not checked at run time, so the stars must be whole numbers from 0 to 3 to match a
 * page.
 */
export const starPage = (stars: number) => String(stars) as "0" | "1" | "2" | "3";

/** A member of one of the two guilds in a match. Until its end, opponents can be attacked. */
export class PlayerFightInfoRender extends cellOf<typeof layout, GuildFightPlayerInfo | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  /**
   * The player is tested first, then the guild and the time. A rival is an "enemy" while seconds
   * are left and becomes "other" at zero, like a mate.
   */
  private get role(): "own" | "other" | "enemy" {
    const { playerId, guildId } = this.data!;
    if (playerId === Number(MyData.user.id)) return "own";
    // The ids in MyData.user are converted, because a strict comparison of a text with a number
    // would fail.
    const isRival = guildId !== Number(MyData.user.unionID);
    return isRival && secondsOfMatch(MyData.serverTime) > 0 ? "enemy" : "other";
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, combat, star, head, picfram, playerLv } = this.data;
    this.pages.ground = this.index % 2 ? "odd" : "even";
    this.pages.role = this.role;
    this.pages.star = starPage(star);
    this.face.setHead(head);
    this.face.setLevel(playerLv);
    this.face.setFaceKuang(picfram);
    this.nameTxt.text = name;
    this.powerTxt.setVar("value", combat);
  }

  private onTap(): void {
    // Worked out again at the tap, so a cell drawn during the match does not start an attack after
    // its end.
    const { role } = this;
    if (role === "own") openScreen(WindowType.UserInfoMainView);
    else if (role === "other") openScreen("PlayerLookInfoView", this.data);
    else this.challenge(this.data!);
  }

  /**
   * Pairs the player's saved positions for this fight type with the cards of the member. The
   * member goes along as obj, which identifies the opponent later.
   */
  private challenge(member: GuildFightPlayerInfo): void {
    const lineups: MatchLineups = {
      heroMap: driver().loadFightPos(type),
      heroName: MyData.user.nickname,
      ...sideOfCards(member.cardInfo),
      enemyName: member.name,
      showHp: false,
      showEn: false,
      fightType: type,
      obj: member,
    };
    openScreen("GuildFightReadyView", lineups);
  }
}
