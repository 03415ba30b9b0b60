import type { headBar as layout } from "#assets/ui/BattleUI/headBars.ts";
import { bad } from "#assets/art/colors.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { Picture } from "#engine/Picture.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { colorOf } from "#kit/making.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import { BattlePreFightHeadBar } from "./BattlePreFightHeadBar.ts";
import type { Hero } from "./Hero.ts";

const bubbleTime = 2000;
/** The centre of the head, and where speech begins beside it. */
const [middle, spoken] = [75, 48];
/** The number of icons that fit. Temporary effects come first. */
const room = 4;

/** Shows the health, energy and lasting effects of a fighter above its head, and what it says. */
export class BattleRoleHeadUI extends renderOf<typeof layout>() {
  private preview: BattlePreFightHeadBar | null = null;
  private shownBuffs = "";

  constructor(private readonly hero: Hero) {
    super();
    this.skinName = { package: "BattleUI", resource: "headBar" };
  }

  override onShow(): void {
    this.buffList.itemRenderer = GListLabelRender;
    if (this.hero.teamID === 2) this.turnToLeft();
    this.updateView();
    this.updatePreFightInfo();
  }

  /** The enemy has red bars, and its speech extends towards the middle. */
  private turnToLeft(): void {
    (this.life.child("bar") as Picture).color = colorOf(bad);
    this.bubble.setScale(-1, 1);
    this.bubble.x = middle * 2 - spoken - this.bubble.width;
    this.bubbleTxt.x = this.bubble.x + 14;
  }

  /** Updates everything before the next frame is drawn. */
  updateView(): void {
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const { hero, life, shieldBar } = this;
    this.updatePreFightInfo();
    life.max = shieldBar.max = hero.hpMax;
    life.value = hero.hp;
    shieldBar.value = Math.max(hero.shield, 0);
    this.race.url = R.getCardRaceMiniIconURL(hero.race);
    this.updatepower();
    this.updateBuffList();
  }

  /** Moves the energy bar to its value. `duration` is in seconds. */
  updatepower(duration = 0.5): void {
    const { power } = this.hero;
    if (this.energy.value !== Math.min(power, 100)) this.energy.moveTo(Math.min(power, 100), duration * 1000);
    this.xuetiaoEffect.visible = power >= 100;
  }

  updateBuffList(): void {
    const buffArr = this.hero.buffArr.slice(0, room);
    const key = buffArr.join();
    if (key === this.shownBuffs) return;
    this.shownBuffs = key;
    this.buffList.data = buffArr.map(([id, layers]) => {
      const type = JsonTableMgr.getByKey(ConfigType.skillBuff, id)?.type;
      return {
        icon: JsonTableMgr.getByKey(ConfigType.skillBuffType, type)?.icon,
        title: layers > 1 ? String(layers) : " ",
      };
    });
  }

  updateBubble(on: boolean, text = ""): void {
    const bubble = this.ui.getController("showBubble");
    stopTweens(this);
    bubble.page = on ? "yes" : "no";
    if (!on) return;
    this.bubbleTxt.text = text;
    tween(this)
      .wait(bubbleTime)
      .call(() => (bubble.page = "no"));
  }

  updatePreFightInfo(): void {
    const { hero, preview } = this;
    if (hero.isPreView === (preview !== null)) return;
    if (preview) {
      preview.ui.dispose();
      this.preview = null;
      return;
    }
    this.preview = new BattlePreFightHeadBar(hero);
    this.preview.updateView();
    this.preview.ui.setPosition(16, -49);
    this.ui.addChild(this.preview.ui);
  }

  override dispose(): void {
    stopTweens(this);
    super.dispose();
  }
}
