/*
 * Draws a boss on the training ground as dead, present or ahead, and opens its window on a tap.
 * The state comes from comparing the row's id with the fight now running and from isDead. For the
 * present boss, a timer refreshes the status text each second; it is removed when the data
 * changes, when the player has no hit on the boss, and when the cell leaves the screen.
 */
import type { GuildAdventureItemRender as layout } from "#assets/ui/Guild/GuildAdventureView.ts";
import type { GuildFbRow } from "#assets/tables/guildFb.ts";
import { secondsUntil } from "#declarations/days.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { isDead, perChapter, presentFight } from "./bosses.ts";

const size = 0.8;
const red = 0xfe7676;
const green = 0x00dc46;
/** Bosses at these places of a chapter face the other way. */
const turned = [2, 4];

/** A boss on the training ground. */
export class GuildAdventureItemRender extends cellOf<typeof layout, GuildFbRow, "figure" | "marker">() {
  figure = onChild(HeroGraphRender);
  marker = onChild(DBGraphRender);

  protected override createChildren(): void {
    this.ui.on("touchTap", this.open, this);
  }

  private get isPresent(): boolean {
    // Without a running fight the right side is undefined, so no boss counts as present.
    return this.data.id === presentFight()?.fbId;
  }

  protected override dataChanged(): void {
    // The cell may get another boss while its timer runs. Removing the timer first keeps a cell
    // that no longer shows the present boss from counting on.
    TimerManager.ins().remove(this.countDown, this);
    const { id, cardId } = this.data;
    const dead = isDead(id);
    this.figure.loadByData2({ defId: cardId });
    this.figure.setScale(size);
    // The remainder gives the place in the chapter, and the boolean becomes 1 for turned or 0. If
    // perChapter were 5, boss 7 would be at place 2 and turned, and boss 8 at place 3 and not.
    this.figure.setDirection(Number(turned.includes(id % perChapter)));
    this.number.text = String(id);
    // Being dead is tested first, so a dead boss that is still the fight's boss shows as dead.
    this.pages.state = dead ? "dead" : this.isPresent ? "present" : "ahead";
    this.showStatus(dead, lang(20108), red);
    const isFought = this.isPresent && !dead;
    // Visibility is set in both cases, because a reused cell may still show the marker of an
    // earlier boss.
    this.marker.ui.visible = isFought;
    if (isFought) {
      this.marker.load("ui_zhandouzhiyin");
      this.marker.setAction("newAinimation");
      this.marker.setScale(size);
    }
    if (!this.isPresent) return;
    TimerManager.ins().doTimer(1000, 0, this.countDown, this);
    // The timer's first call comes after a second, so this one sets the text at once.
    this.countDown();
  }

  private showStatus(isShown: boolean, text: string, color: number): void {
    this.status.visible = this.statusPlate.visible = isShown;
    this.status.text = text;
    this.status.color = color;
  }

  /** If the player has attacked the present boss, shows the time left until midnight. */
  private countDown(): void {
    const left = secondsUntil("00:00", MyData.serverTime);
    // The optional steps cover a player without guild data or hits; all of these count as no
    // attack.
    const isHit = Boolean(MyData.user.json.unionInfo?.hitBossMap?.[this.data.id]);
    this.showStatus(left >= 0 && isHit, DateFormats.getFormatBySecond(left, 1), green);
    // Without a hit the status stays hidden and nothing needs counting. The timer starts again
    // when dataChanged runs for the present boss.
    if (!isHit) TimerManager.ins().remove(this.countDown, this);
  }

  private open(): void {
    // Without a running fight a tap does nothing, even on a dead boss.
    if (!presentFight()) return;
    const { id, cardId } = this.data;
    // The last argument is the window's mode: 1 for the result, 0 for attacking. Bosses still
    // ahead open no window and show a message.
    if (isDead(id)) openScreen("AdventureRanking", id, cardId, 1);
    else if (this.isPresent) openScreen("AdventureRanking", id, cardId, 0);
    else TipsViewSystem.show(lang(197));
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    // The timer would otherwise keep calling countDown on a cell that is no longer displayed.
    TimerManager.ins().remove(this.countDown, this);
  }
}
