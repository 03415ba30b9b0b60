/*
 * Shows the guild's bosses one chapter at a time and lets the player look back at earlier
 * chapters, but not ahead of the present one. Loading the window asks the server for the present
 * fight, and its answer makes showChapter fill the five boss cells. The other events just repeat
 * that request, so news reaches the screen by the same path.
 */
import type { GuildAdventureView as layout } from "#assets/ui/Guild/GuildAdventureView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Component } from "#kit/Component.ts";
import { titleCell } from "#home/cells/plainCell.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { allBosses, perChapter, presentFight } from "./bosses.ts";
import { GuildAdventureItemRender } from "./GuildAdventureItemRender.ts";
import { isForMember } from "../membersOnly.ts";

const ChapterItem = titleCell((chapter: number) => lang(198, chapter));

/** The training ground, where the whole guild fights bosses one after the other. */
export class GuildAdventureView extends windowOf<typeof layout>("Guild/GuildAdventureView", "FULL") {
  private readonly bosses: GuildAdventureItemRender[] = [];
  private chapter = 0;

  private get presentChapter(): number {
    // Fights count from 1 and chapters from 0: fbId 5 gives floor(4 / 5) = 0, and fbId 6 gives
    // floor(5 / 5) = 1. While no fight is known, boss 1 stands in, which opens the first chapter.
    return Math.floor(((presentFight()?.fbId ?? 1) - 1) / perChapter);
  }

  override onInit(): void {
    super.onInit();
    this.listChapter.itemRenderer = ChapterItem;
    // The items are chapter numbers from 1 for the titles, while selectedIndex and showChapter
    // count from 0.
    this.listChapter.data = Array.from({ length: allBosses().length / perChapter }, (_, index) => index + 1);
    this.listChapter.on("itemTap", this.onChapter, this);
    for (let place = 1; place <= perChapter; place++) {
      const boss = new GuildAdventureItemRender();
      boss.skinName = this.ui.child(`boss${place}`) as Component;
      this.bosses.push(boss);
    }
  }

  override onLoad(): void {
    if (!isForMember(this)) return;
    this.addClickListener(this.btnHelp, () => openScreen(WindowType.HelpTipsView, 9));
    for (const event of [GameEvent.fightRpcComplete, GameEvent.CLIENT_NEW_DAY_UPDATE])
      this.on(event, () => net.getUnionFBData());
    // Another member may have beaten the boss.
    this.on(
      GameEvent.unionInfoDataResult,
      () => MyData.myUnionInfo?.guildFbId === presentFight()?.fbId || net.getUnionFBData(),
    );
    // Each answer leads back to the present chapter, even if the player was looking at an older
    // one.
    this.on(code.GUILD_GET_FB_INFO_C, () => this.showChapter(this.presentChapter));
    net.getUnionFBData();
  }

  private onChapter(): void {
    const wanted = this.listChapter.selectedIndex;
    if (wanted <= this.presentChapter) return this.showChapter(wanted);
    TipsViewSystem.show(lang(197));
    // The tap has already moved the selection to the locked chapter, so it goes back to the one
    // whose bosses are still shown.
    this.listChapter.selectedIndex = this.chapter;
  }

  private showChapter(chapter: number): void {
    this.chapter = chapter;
    this.listChapter.selectedIndex = chapter;
    this.listChapter.scrollToItem(chapter);
    // Here place counts from 0: chapter 1 and place 2 read row 5 * 1 + 2 = 7, the eighth boss. The
    // table must therefore list the bosses in the order of the fights.
    for (const [place, boss] of this.bosses.entries()) boss.data = allBosses()[perChapter * chapter + place]!;
  }
}
register("GuildAdventureView", GuildAdventureView);
