/*
 * Draws the stages of one map as tappable nodes joined by lines, next to the player's best heroes
 * and a choice of difficulty. draw runs through the level table and drawStage places each stage
 * that is enabled, taking its node and line from arrays indexed by place. The difficulty decides
 * which stars are shown and is handed to SuperCopyInfoView when an open stage is tapped. Pushed
 * events redraw single stages or the whole map. onHide takes the displays off the map and resets
 * the width, so that the next map starts empty.
 */
import type {
  HeroBloodItem as heroLayout,
  SuperCopyView as layout,
  targetItem as stageLayout,
} from "#assets/ui/SuperBoss/SuperCopyView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { airOver } from "#declarations/lands.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { CardItemRender } from "#home/cells/CardItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { View } from "#kit/layout/layout.ts";
import { Loader } from "#kit/Loader.ts";
import { packages } from "#kit/packages.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { showActionPoints } from "./actionPoints.ts";
import { helpOfSuperBoss } from "./SuperBossView.ts";
import { SuperBossData } from "./SuperBossData.ts";

type Stage = TableRow<"superBossLevel">;
/**
 * Hides the global DOM type of the same name within this module.
 */
type Node = View<typeof stageLayout>;

/**
 * With fewer hired heroes than this, showing the screen also opens SuperBossBuyView.
 */
const team = 6;
const pageWidth = 640;
/** The width after the last stage of a wide map. */
const beyond = 540;
/** The lands whose pictures are used as the grounds of the maps. */
const lands = [4, 10, 3, 5, 8, 14];
const difficulties = [0, 1, 2];
/**
 * Difficulties count from 0 here but the pictures count from 1, so difficulty 2 uses the picture
 * ending in nd3.
 */
const iconOf = (difficulty: number) => `SuperBoss/ui_texticon_nd${difficulty + 1}`;

/** One of the player's best heroes. The data is the hero's id. */
class HeroBloodItemRender extends cellOf<typeof heroLayout, string, "hero">() {
  hero = onChild(CardItemRender);

  protected override createChildren(): void {
    this.lookBtn.on("touchTap", this.onLook, this);
  }

  /**
   * Looked up anew at each use, so a tap sees the current card. Both callers stop if there is
   * none, and dataChanged then leaves the cell as it was.
   */
  private get card() {
    return NewCardService.instance.getCardDataById(String(this.data));
  }

  protected override dataChanged(): void {
    const { card } = this;
    if (!card) return;
    this.hero.data = { heroID: card.defId, level: card.level };
    this.scoreTxt.text = `评分：[color=#00d2ff]${SuperBossData.getBloodScore(card.id)}[/color]`;
  }

  private onLook(): void {
    const { card } = this;
    if (!card) return;
    const cards = NewCardService.instance.getNormalCards();
    openScreen(WindowType.NewHeroDetailView, { id: card.id, defId: card.defId, cards, isBag: true });
  }
}

/** Says why a stage is locked. Empty if it is not. The progress in the main stages is checked first. */
function lockOf({ limit, barrierLimit }: Stage): string {
  // The comparison includes the limit: with a barrierLimit of 20, the stage stays locked at
  // barrierID 20 and passes at 21. The blood score below is different, as reaching its limit
  // exactly is enough.
  if (MyData.user.barrierID <= barrierLimit) return `主线通关${barrierLimit}关`;
  return limit > SuperBossData.totalBloodScore ? `血脉评分达到${limit}解锁` : "";
}

/** The screen with the stages of a map. It is opened with the map's number. */
export class SuperCopyView extends windowOf<typeof layout>("SuperBoss/SuperCopyView", "FULL") {
  override destoryType = 1;
  /** By the places of the stages. The displays are reused for the next map. */
  private readonly nodes: Node[] = [];
  /**
   * A line is stored under the place of the stage it starts from, not the one it leads to.
   */
  private readonly lines: Loader[] = [];
  /** The ids of the stages on the map. */
  private readonly placed = new Set<number>();
  private difficulty = 0;
  /**
   * Grows while stages are drawn and goes back to one page in onHide. widen must run after the
   * drawing to apply it.
   */
  private mapWidth = pageWidth;

  override onInit(): void {
    super.onInit();
    this.heroList.itemRenderer = HeroBloodItemRender;
    const taps = [
      [this.btnClose, () => this.close()],
      [this.helpBtn, () => openScreen(WindowType.HelpTipsView, helpOfSuperBoss)],
      [this.herosBtn, () => openScreen(WindowType.SuperBossBuyView)],
      [this.costTxt, () => openScreen(WindowType.SuperBossBuyPowerView)],
      [this.bloodBtn, this.toggleHeroes],
      [this.diffBtn, this.toggleDifficulties],
      [this.diffBtn0, () => this.choose(this.others[0]!)],
      [this.diffBtn1, () => this.choose(this.others[1]!)],
    ] as const;
    for (const [control, act] of taps) control.on("touchTap", act, this);
  }

  override onLoad(): void {
    this.on(GameEvent.SUPER_BOSS_COPY_UPDATE, ({ params }: Event<number>) => this.onStage(params));
    this.on(GameEvent.SUPER_BOSS_ACTION_UP, () => showActionPoints(this));
    this.on(GameEvent.HERO_DETAIL_CLOSE, this.onHeroSeen);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.draw);
    // Both panels are closed before the first drawing, so showHeroes skips filling the hero list
    // until the player opens it. The difficulty is not reset here, which is why its icon is set
    // from the field.
    this.pages.showHero = "0";
    this.bloodBtn.selected = false;
    this.pages.showDiff = "0";
    this.draw();
    this.showHeroes();
    showActionPoints(this);
    this.diffBtn.icon = iconOf(this.difficulty);
  }

  override onShow(): void {
    const hired = MyData.user.json.superBossHireInfo?.arrHero ?? [];
    if (hired.length < team) openScreen(WindowType.SuperBossBuyView);
  }

  override onHide(): void {
    // The arrays can have gaps, which the spread turns into undefined, hence the optional call.
    // The displays are only detached and stay in the arrays for reuse. Without this, a map with
    // fewer stages would still show nodes of the one before.
    for (const shown of [...this.nodes, ...this.lines]) shown?.removeFromParent();
    this.placed.clear();
    this.mapWidth = pageWidth;
    EventMgr.dispatch(GameEvent.SUPER_BOSS_UPDATE_MAP);
  }

  // The map

  private draw(): void {
    const map = Number(this.data);
    // The lands repeat after six maps: map 1 and map 7 both give index 0 and so land 4.
    const ground = `battle_bg_${lands[(map - 1) % lands.length]}_jpg`;
    this.land.url = ground;
    this.air.url = airOver(ground);
    this.titleTxt.text = JsonTableMgr.getByKey(ConfigType.superBossMap, map)?.name ?? "";
    for (const stage of JsonTableMgr.getList(ConfigType.superBossLevel) ?? [])
      if (stage.nap === map) this.drawStage(stage);
    this.widen();
  }

  private widen(): void {
    const { lineItems, mapItems } = this.copyMap;
    lineItems.width = mapItems.width = this.mapWidth;
  }

  private drawStage(stage: Stage | undefined): void {
    if (!stage || !SuperBossData.getPreCopyEnable(stage.ID)) return;
    // The last three digits of an ID are the place, counted from 1, so 2003 gives index 2. Stages
    // of different maps share an index and therefore a node, which works because one map is shown
    // at a time.
    const place = (stage.ID % 1000) - 1;
    const node = (this.nodes[place] ??= this.makeNode());
    const [x, y] = stage.site;
    node.setPosition(x, y);
    // Starting from 640, a stage at x 700 makes the width 1240, one at 1000 leaves it, and one at
    // 1300 makes it 1840. Drawing the same stage again changes nothing.
    if (x > pageWidth && x > this.mapWidth) this.mapWidth = x + beyond;
    const lock = lockOf(stage);
    const star = SuperBossData.getCopyInfo(stage.ID)?.star ?? 0;
    // Overwritten at each drawing. The tap handler from makeNode reads it at the time of the tap,
    // so a reused node leads to its present stage.
    node.data = { stage: stage.ID, tips: lock };
    node.title = stage.name;
    node.icon = R.getCardHeadURL(JsonTableMgr.getByKey(ConfigType.hero, stage.Bossld)?.head ?? 0);
    node.openTxt.text = lock;
    node.pages.islock = lock ? "locked" : "open";
    node.getController("stars").selectedIndex = this.difficulty;
    // At difficulty 1 a stage with 3 stars shows two of them, and one with 1 star shows just the
    // first.
    for (const [index, shown] of [node.star0, node.star1, node.star2].entries())
      shown.visible = index <= this.difficulty && star > index;
    node.halo.visible = !lock && !star;
    this.copyMap.mapItems.addChild(node);
    this.placed.add(stage.ID);
    // The line belongs to the stage with the ID before this one. If the table has no such row, no
    // line is drawn.
    this.drawLine(JsonTableMgr.getByKey(ConfigType.superBossLevel, stage.ID - 1));
  }

  private makeNode(): Node {
    const node = packages.create("SuperBoss/targetItem") as unknown as Node;
    node.on("touchTap", () => this.onNode(node.data as { stage: number; tips: string }), this);
    return node;
  }

  /** Draws the line from the last stage. */
  private drawLine(before: Stage | undefined): void {
    if (!before) return;
    // A site holds the position of the node, then the kind of the line and the line's own
    // position.
    const [, , kind, x, y] = before.site;
    const line = (this.lines[(before.ID % 1000) - 1] ??= new Loader());
    line.url = `SuperBoss/ui_text_line${kind}`;
    line.setPosition(x, y);
    this.copyMap.lineItems.addChild(line);
  }

  private onNode({ stage, tips }: { stage: number; tips: string }): void {
    if (tips) TipsViewSystem.show(tips);
    else openScreen("SuperCopyInfoView", { id: stage, diff: this.difficulty });
  }

  /** Updates a stage and the next one, which appears when the first has a star. */
  private onStage(stage: number): void {
    for (const id of [stage, stage + 1]) {
      const row = JsonTableMgr.getByKey(ConfigType.superBossLevel, id);
      // The next ID may be missing from the table or belong to another map, and neither is drawn
      // here.
      if (row?.nap === Number(this.data)) this.drawStage(row);
    }
    this.widen();
    this.showHeroes();
  }

  // Heroes

  private onHeroSeen(): void {
    // Kept before getTopHeroStars runs, so that a higher score can be noticed. Only a rise can
    // unlock stages, so otherwise the nodes stay as they are.
    const before = SuperBossData.totalBloodScore;
    SuperBossData.getTopHeroStars();
    this.showHeroes();
    if (SuperBossData.totalBloodScore <= before) return;
    // drawStage adds the same id to the set again, which does not lengthen the loop, as the id is
    // already in it.
    for (const id of this.placed) this.drawStage(JsonTableMgr.getByKey(ConfigType.superBossLevel, id));
  }

  private showHeroes(): void {
    const map = Number(this.data);
    const most = JsonTableMgr.getByKey(ConfigType.superBossMap, map)?.maxstar ?? 0;
    this.starTxt.text = `${SuperBossData.getCopyStars(map)}/${most}`;
    this.bloodTxt.text = `血脉评分：[color=#00dc46]${SuperBossData.totalBloodScore}[/color]`;
    // The list is filled only while its panel is open. toggleHeroes therefore switches the page
    // first and calls this afterwards.
    if (this.pages.showHero === "1") this.heroList.data = MyData.user.jsonExt.topCardIDArr ?? [];
  }

  private toggleHeroes(): void {
    this.pages.showHero = this.pages.showHero === "1" ? "0" : "1";
    this.bloodBtn.selected = this.pages.showHero === "1";
    this.showHeroes();
  }

  // Difficulties

  private get others(): number[] {
    // In ascending order without the current one: at difficulty 1 this is 0 and 2, for diffBtn0
    // and diffBtn1. The icons are set when the choice opens, and choose closes it, so the icons
    // and the taps agree.
    return difficulties.filter((difficulty) => difficulty !== this.difficulty);
  }

  private toggleDifficulties(): void {
    const isOpen = this.pages.showDiff === "1";
    this.pages.showDiff = isOpen ? "0" : "1";
    ignoreSecondTap(this.diffBtn);
    if (isOpen) return this.draw();
    for (const [index, button] of [this.diffBtn0, this.diffBtn1].entries())
      button.icon = iconOf(this.others[index]!);
  }

  private choose(difficulty: number): void {
    this.difficulty = difficulty;
    this.diffBtn.icon = iconOf(difficulty);
    this.pages.showDiff = "0";
    this.draw();
  }
}
register("SuperCopyView", SuperCopyView);
