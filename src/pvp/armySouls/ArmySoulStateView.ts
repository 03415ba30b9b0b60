import type { ArmySoulStateView as layout } from "#assets/ui/ArmySoul/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { HelpConfig } from "#shell/util/HelpConfig.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ArmyData } from "./ArmyData.ts";
import { ArmyHeroItemRender } from "./ArmyHeroItemRender.ts";
import { defendersOf, enemySideOf, guardsOf } from "./defenders.ts";
import { showGifts } from "./soulTexts.ts";
import { levelOf, ownSouls, soulNumbered } from "./souls.ts";

const rules = 28;
const minute = 60;
const secondsOf = (minutes: Enumcommon) => Math.floor(minute * Number(CommonConfig.getData(minutes)));

/** The window of a seat, with its holder or guards and the button for a challenge. */
export class ArmySoulStateView extends windowOf<typeof layout, "soul">(
  "ArmySoul/ArmySoulStateView",
  "DIALOG",
) {
  override destoryType = 1;
  soul = onChild(ArmyHeroItemRender);

  override onInit(): void {
    super.onInit();
    this.heroList.itemRenderer = CardItemRender2;
    this.battleBtn.on("touchTap", this.challenge, this);
  }

  override onLoad(): void {
    this.on(GameEvent.ARMY_SOUL_PLAYER_LIST_UP, () => this.invalidateProperties());
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const soul = soulNumbered(this.data);
    if (!soul) return;
    const holder = ArmyData.getSoulData(soul.code);
    this.frame.title.text = soul.name;
    this.soul.data = soul;
    this.stateTxt.text = lang(15002, holder ? lang(15001) : "");
    showGifts(this, soul);
    this.heroList.data = holder ? defendersOf(holder) : guardsOf(soul.fight);
    this.helpTxt.text = HelpConfig.getHelpTips(rules);
    this.showPeace();
  }

  /** A new holder can't be challenged for some time. */
  private showPeace(): void {
    const holder = ArmyData.getSoulData(this.data);
    const left = holder ? secondsOf(Enumcommon.ID_21002) - (MyData.serverTime - holder.nCreateTime) : 0;
    const isOwn = holder?.nPlayerID === MyData.user.id;
    this.pages.state = isOwn ? "own" : left > 0 ? "protected" : "open";
    TimerUtils.removeTime(this.timeTxt);
    this.timeTxt.text = "";
    if (left > 0)
      countDown(this.timeTxt, {
        seconds: left,
        text: lang(15009),
        format: "minutes",
        onEnd: () => this.showPeace(),
      });
  }

  private challenge(): void {
    const soul = soulNumbered(this.data);
    if (!soul || this.tellsRest()) return;
    if (!levelOf(soul.code)) return TipsViewSystem.show(lang(15012));
    const holder = ArmyData.getSoulData(soul.code);
    if (!holder && !JsonTableMgr.getByKey(ConfigType.monsterGroup, soul.fight)) return;
    ArmyData.preSoulId = ownSouls().soul;
    ArmyData.challengeId = soul.code;
    serviceNamed("FightService").armySoulBattle({
      id: soul.code,
      playerId: holder?.nPlayerID ?? 0,
      monster: holder ? enemySideOf(holder) : soul.fight,
      isRole: Boolean(holder),
    });
    this.close();
  }

  /** Whether the player has to wait before the next challenge. If so, a message says how long. */
  private tellsRest(): boolean {
    const left = secondsOf(Enumcommon.ID_21001) - (MyData.serverTime - ownSouls().dtLastPk);
    if (left > 0)
      TipsViewSystem.show(lang(15011, left > minute ? DateUtils.dateFormat(lang(15010), left) : left));
    return left > 0;
  }

  override onHide(): void {
    TimerUtils.removeTime(this.timeTxt);
  }
}
register("ArmySoulStateView", ArmySoulStateView);
