/*
 * The dialog of one stronghold, whose id is the window's data. `draw` reads the hold from
 * `GuildWarData` and fills the whole window, first silently on loading and then with notices at
 * each target update. It leaves the hold in `curTargetInfo`, from which the debuff cells take
 * their state. The buttons start an attack or call for help, and both check their conditions at
 * the moment of the tap.
 */
import type { GuildWarCityView as layout } from "#assets/ui/GuildWar/hold.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { CardItemRender } from "#home/cells/CardItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MonsterMgr } from "#services/lookups/MonsterMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { attack, isCoolingDown, protectionLeft } from "./attacks.ts";
import { countHeld } from "./countHeld.ts";
import { defendersOf } from "./defenders.ts";
import { GuildWarBuffItem } from "./GuildWarBuffItem.ts";
import { GuildWarData, isAlly, isOwn, strongholdOf } from "./GuildWarData.ts";
import { GuildWarHelpItem } from "./GuildWarHelpItem.ts";
import type { Hold } from "./records.ts";
import { pictureOf } from "./WarHold.ts";

/** The heights of the window. A free hold can only be attacked, so it needs less room. */
const heights = { held: 800, free: 590 };
/** The types of the bonuses that each helper adds to a hold. */
const ofHelpers = [1, 2];

/** The window of a hold, with its owner, its defenders and what the player can do there. */
export class GuildWarCityView extends windowOf<typeof layout>("GuildWar/GuildWarCityView", "DIALOG") {
  override destoryType = 1;
  /** The owner when the window was last drawn, or 0. */
  private owner = 0;
  /**
   * Not reset by `onLoad`, so reopening this window object doesn't shorten the wait between two
   * calls.
   */
  private lastCall = -Infinity;

  private get row(): TableRow<"legionWarStronghold"> | undefined {
    return strongholdOf(this.data);
  }

  override onInit(): void {
    super.onInit();
    this.heroList.itemRenderer = CardItemRender;
    this.helpList.itemRenderer = GuildWarHelpItem;
    this.buffList.itemRenderer = GuildWarBuffItem;
    this.btnOk.on("touchTap", this.onOk, this);
    this.btnLeave.on("touchTap", () => this.close(), this);
    this.btnHelp.on("touchTap", this.callForHelp, this);
  }

  override onLoad(): void {
    // Forgets the owner of the hold shown before, who must not be compared with the new one.
    this.owner = 0;
    this.on(GameEvent.GUILD_WAR_TARGET_UPDATE, () => this.draw(true));
    this.draw(false);
  }

  // What is shown

  private draw(notify: boolean): void {
    const { row } = this;
    if (!row) return;
    const hold = GuildWarData.getTargetData(row.legionWarPoint);
    // Must be set before `buffList` is filled, since its cells read this field.
    GuildWarData.curTargetInfo = hold;
    this.frame.title.text = row.des;
    this.picture.url = pictureOf(row);
    this.pages.held = hold ? "held" : "free";
    this.ui.height = hold ? heights.held : heights.free;
    // A free hold counts as "enemy", as the player can attack it.
    this.pages.state = !hold || !isAlly(hold) ? "enemy" : isOwn(hold) ? "own" : "ally";
    this.heroList.data = hold ? defendersOf(hold) : MonsterMgr.getMonsterCardData(row.censorship);
    this.showEffects(hold);
    this.buffList.data = GuildWarData.getBuffList(hold);
    this.helpList.data = GuildWarData.getHelpList(hold?.vecAssiant ?? {});
    if (hold) this.showOwner(hold, notify);
    else if (notify && this.owner) TipsViewSystem.show(lang(4138));
    // Comes last, because the notices above compare with the previous owner.
    this.owner = hold?.owner.player.playerID ?? 0;
  }

  private showOwner(hold: Hold, notify: boolean): void {
    const { playerID, nickname, legionName, battleEffect } = hold.owner.player;
    // A free hold has owner 0, so this also reports one that has just been taken.
    if (notify && playerID !== this.owner) TipsViewSystem.show(lang(4112));
    this.nameTxt.text = lang(20195, nickname);
    this.guildTxt.text = lang(20196, legionName);
    this.powerTxt.text = String(battleEffect);
    // The reward grows with the time held, so its text is rewritten whenever the callback gets a
    // new number of seconds.
    countHeld(hold, this, (seconds) => {
      this.rewardTxt.text = lang(20197, GuildWarData.getTargetReward(seconds, hold.id));
    });
  }

  private showEffects(hold: Hold | undefined): void {
    // A copy, so that adding the helpers' bonuses doesn't change the hold's own record.
    const effects: Record<number, number> = { ...hold?.mapBuffer };
    const helpers = GuildWarData.getHelpCount(hold?.vecAssiant ?? {});
    // Three helpers set both types to a count of 3.
    if (helpers) for (const type of ofHelpers) effects[type] = helpers;
    // Effectiveness is in hundredths of a percent: a count of 3 with 150 shows 4.5%. A type
    // without a row gives an empty list, which `flatMap` drops.
    const lines = Object.entries(effects).flatMap(([type, count]) => {
      const row = JsonTableMgr.getByKey(ConfigType.legionWarDebuffResult, type);
      const color = Number(type) > 2 ? "#FF3737" : "#00DC46";
      return row ? `[color=${color}]${row.desc}${(count * row.effectiveness) / 100}%[/color]` : [];
    });
    const texts = [this.buffTxt0, this.buffTxt1, this.buffTxt2, this.buffTxt3, this.buffTxt4];
    // There is room for five effects. Unused texts are emptied, and the first one says that there
    // are none.
    for (const [index, text] of texts.entries()) text.text = lines[index] ?? (index ? "" : "无");
  }

  // What the player can do

  private onOk(): void {
    const { row } = this;
    // During the cool-down the tap does nothing and the window stays open.
    if (!row || isCoolingDown()) return;
    const hold = GuildWarData.getTargetData(row.legionWarPoint);
    // Worked out again here, since the protection may have changed since the last drawing.
    const protection = hold ? protectionLeft(hold) : 0;
    if (protection > 0) return TipsViewSystem.show(lang(4133, protection));
    // A free hold can be attacked only if its monster group exists in the table.
    if (!hold && !JsonTableMgr.getByKey(ConfigType.monsterGroup, row.censorship)) return;
    attack({
      targetId: row.legionWarPoint,
      playerId: hold?.owner.player.playerID ?? 0,
      monster: hold ? GuildWarData.parseHeroMap(hold) : row.censorship,
      isRole: hold !== undefined,
    });
    this.close();
  }

  private callForHelp(): void {
    // A refused call leaves `lastCall` as it is, so repeated taps don't prolong the wait.
    if (frames.now - this.lastCall < CommonConfig.getData(5606)) return TipsViewSystem.show(lang(4137));
    this.lastCall = frames.now;
    GuildWarData.shareMsg(this.data);
    TipsViewSystem.show(lang(4136));
  }
}
register("GuildWarCityView", GuildWarCityView);
