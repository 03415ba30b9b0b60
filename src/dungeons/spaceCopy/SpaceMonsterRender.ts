/*
 * Shows one of the five places of a floor and starts the fight when its monster is tapped.
 * SpaceCopyView sets the data, dataChanged draws it, and fight reads it again together with the
 * hero chosen in the service. A timer that belongs to this cell holds off further taps for three
 * seconds.
 */
import type { SpaceMonsterRender as layout } from "#assets/ui/TrialView/spaceCells.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { MonsterState } from "./SpaceCopyRun.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";

interface ShownMonster {
  /** The id of its monster group. */
  id: number;
  state: MonsterState;
  /** From 0 to 4. The boss is 4. */
  index: number;
}

const boss = 4;
const ground = { guard: 220, boss: 280 };
/** In milliseconds: taps are ignored for this time after a tap. */
const pause = 3000;

/** A monster on its island. A tap starts the fight. */
export class SpaceMonsterRender extends cellOf<typeof layout, ShownMonster, "heroGraph">() {
  heroGraph = onChild(HeroGraphRender);

  protected override createChildren(): void {
    this.touchloder.on("touchTap", this.fight, this);
  }

  protected override dataChanged(): void {
    const { id, state, index } = this.data;
    const service = SpaceCopyServices.instance;
    const monster = service.getMonsterCfgByGroupId(id);
    if (!monster) return;
    const isBoss = index === boss;
    this.ui.visible = state !== MonsterState.ahead;
    this.bossImg.visible = isBoss;
    this.hreoImg.visible = !isBoss;
    this.ui.grayed = state === MonsterState.beaten;
    // Only the standing monster reacts to taps. Beaten ones stay visible in grey, and those still
    // ahead are hidden.
    this.touchloder.touchable = this.sign.visible = state === MonsterState.standing;
    // A hidden monster needs no figure, so none is loaded.
    if (!this.ui.visible) return;
    this.heroGraph.loadByData2({ defId: monster.heroID, star: monster.star });
    this.heroGraph.setAction("wait");
    this.heroGraph.setScale(isBoss ? service.BOSS_SIZE : service.MONSTER_SIZE);
    // Neighbours face differently: places 0, 2 and 4 get direction 0, places 1 and 3 get 1.
    this.heroGraph.setDirection(index % 2);
    this.heroGraph.ui.y = isBoss ? ground.boss : ground.guard;
  }

  private fight(): void {
    const hero = SpaceCopyServices.instance.currentCard;
    // Checked before the timer starts, so a tap without a hero gives the notice and no pause.
    if (!hero) return TipsViewSystem.show(lang(2317));
    const timers = TimerManager.ins();
    if (this.data.state !== MonsterState.standing || timers.isExists(this.rest, this)) return;
    timers.doTimer(pause, 1, this.rest, this);
    serviceNamed("FightService").spaceBattle(hero.seqId);
  }

  /**
   * Has nothing to do: the pause lasts as long as the timer with this function and this cell
   * exists.
   */
  private rest(): void {}

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    // Ends the pause together with the cell, so no timer refers to a removed one.
    TimerManager.ins().remove(this.rest, this);
  }
}
