/*
 * Runs a test battle in which a skill repeats, and opens an editor for that skill. The start
 * method builds a new scene from the settings, and it runs again after each edit. HeroEditView
 * writes into the same setting objects that this window holds, so the next start picks up the
 * changes without any copying.
 */
import type { FightView as layout } from "#assets/ui/FightView/FightView.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { BattleScene } from "../replay/BattleScene.ts";
import type { Hero } from "../replay/units/Hero.ts";
import { castsOf, createTempSkill, firstSettings, type HeroEditData, testReport } from "./HeroEditData.ts";
import { HeroEditView } from "./HeroEditView.ts";

/** For developers: plays a skill again and again, to try out how it looks. Nothing is saved. */
export class FighEditView extends windowOf<typeof layout>("FightView/FightView", "FULL", {
  packages: ["BattleUI"],
}) {
  private readonly heroEditDataMap = firstSettings();
  private scene: BattleScene | null = null;
  private panel: HeroEditView | null = null;

  override setWinData(): void {
    // Also closes the window when there is no user yet.
    if (MyData.user?.jsonExt?.gmtype !== 1) this.close();
  }

  override onShow(): void {
    const speed = this.com_switch.getController("cSpeed");
    this.addClickListener(this.listRace1, () => this.showEdit(this.heroEditDataMap[1]![0]!));
    this.addClickListener(this.btn_jumpOver, () => this.close());
    this.addClickListener(this.com_switch, () => {
      speed.selectedIndex = speed.selectedIndex ? 0 : 1;
      this.scene!.timeScale = speed.selectedIndex ? 2 : 1;
    });
    this.start();
  }

  private start(): void {
    this.scene?.dispose();
    const scene = (this.scene = new BattleScene(FightTypeEnum.EDITOR));
    const report = testReport();
    scene.setSize(this.sceneLoader.width, this.sceneLoader.height);
    // A restart makes a new scene, so the chosen speed has to be set on it again.
    scene.timeScale = this.com_switch.getController("cSpeed").selectedIndex ? 2 : 1;
    this.sceneLoader.addChild(scene);
    scene.on("hero_tap", this.on_hero_tap, this);
    // The order matters: the report is started while it has no events, the loop below then fills
    // in skeletons, skill and casts, and startLoop comes last.
    scene.start(report, FightTypeEnum.EDITOR);
    for (const setting of this.heroEditDataMap[1]!) {
      for (const hero of scene.sideOf(setting.team)) this.dress(hero, setting.actorDB);
      scene.skillConfigCache[setting.skillID] = createTempSkill(setting);
      report.eventArr.push(...castsOf(setting));
    }
    scene.startLoop();
  }

  private dress(hero: Hero | undefined, skeleton: string): void {
    // An empty name leaves the fighter with the look it has.
    if (!hero || !skeleton) return;
    hero.model.load(skeleton);
    hero.rest();
  }

  private on_hero_tap({ data: hero }: EngineEvent<Hero>): void {
    // The fighters stand at the places 0 to 5, but the first settings know only place 3. A tap on
    // the others does nothing.
    const setting = this.heroEditDataMap[hero.teamID]!.find(({ pos }) => pos === hero.pos);
    if (setting) this.showEdit(setting);
  }

  private showEdit(setting: HeroEditData): void {
    // The panel disposes itself when it is tapped, so it may be gone already.
    if (this.panel && !this.panel.ui.disposed) this.panel.remove();
    this.panel = new HeroEditView(setting, () => this.start());
    this.addChild(this.panel.ui);
    // Nothing resumes this scene. Closing the panel calls start, which replaces it.
    this.scene!.pause();
  }

  override onHide(): void {
    this.scene?.dispose();
    this.scene = null;
  }
}
register("FighEditView", FighEditView);
