/*
 * Lists the early lessons as data; chain in words.ts can number their steps and link them into
 * rows. Ids count up from `first`, but a step's own id moves the count: in 布阵 the third step has
 * 1802, the dragging step sets 1806, and the battle step after it gets 1807. The `known` of a
 * lesson goes into the extra of its first step and is merged with what is there, so 第一关 starts
 * with both `known` and the `jump` of goTo. An interrupted lesson starts over unless its saved
 * step was reached.
 */
import { speakers } from "./speakers.ts";
import {
  command,
  goTo,
  type Lesson,
  saved,
  say,
  talk,
  tap,
  tapToOpen,
  tapUntil,
  tapUntilClosed,
  untilClosed,
} from "./words.ts";

/**
 * Hero ids for say and talk. The order of the arguments in talk decides the sides: in 布阵 suQing
 * stands left and shield right, because suQing speaks first. Swapping the lines would swap the
 * sides as well.
 */
const { suQing, owl, shield } = speakers;

/**
 * The 1 is an index in listContent, not the name of a control. With "/btnSingle" appended, tap
 * finds the number at place 2 with one name behind it. It gives the fingerFather ["viewStack"] and
 * the finger ["listContent", 1, "btnSingle"]. Append exactly one name: with two, tap no longer
 * treats the number as a list item, and the finger becomes just the last name.
 */
const drawPanel = "viewStack/listContent/1";

/**
 * The lessons from the first recruitment to the end of the early game. Each lesson ends with a gain. Things that the
 * player does not need for the next fight come later. Each lesson saves at its fourth step at the latest, so that
 * players who are often interrupted still make progress.
 */
export const firstSteps: readonly Lesson[] = [
  {
    name: "招募",
    first: 900,
    known: ["highDraws", 1],
    steps: [
      {
        ...say(suQing, "守住这座城，需要更多伙伴。\n招募处备好了一次免费招募！"),
        extra: { begin: "HomeView" },
      },
      command({ scroll: "icon1" }, { ui: "HomeView" }),
      tapToOpen("RecruitmentMainView", "HomeView", "map/map/icon1", "去招募处看看"),
      saved(tapToOpen("SummonIngView", "RecruitmentMainView", `${drawPanel}/btnSingle`, "免费招募一位英雄")),
      tapUntilClosed("SummonIngView", "SummonIngView", "surebtn"),
      {
        ...tapToOpen(
          "SummonIngView",
          "RecruitmentMainView",
          `${drawPanel}/btnMultipy`,
          "你有十张合约，\n一次全用上！",
        ),
        // Players who have used the free draws already would have to pay for ten more.
        extra: { known: ["highDraws", 10] },
      },
      tapUntilClosed("SummonIngView", "SummonIngView", "surebtn"),
      tapUntilClosed("RecruitmentMainView", "RecruitmentMainView", "frame/btnClose", "带新伙伴回城"),
      say(owl, "城外还有怪物在游荡。\n人手够了，我们出发吧。"),
    ],
  },
  {
    name: "第一关",
    first: 1000,
    known: ["stage", 1],
    steps: [
      goTo("ExplorationView", "btnBattle", "去城外探索"),
      tapToOpen("FightReadyView", "ExplorationView", "btnBoss", "挑战第一关"),
      tap("FightReadyView", "choice/btnQuick", "让最强的六人上阵"),
      saved(tapUntilClosed("FightView", "FightReadyView", "btnBattle", "开战！")),
      tapUntilClosed("GainitemView", "ExplorationView", "arwardBar", "首次通关有奖励，快收下"),
    ],
  },
  {
    name: "挂机收益",
    first: 1200,
    known: ["quickExploration", 1],
    steps: [
      say(suQing, "英雄们巡逻时也在赚钱，\n你不在线，他们也不偷懒。"),
      goTo("ExplorationView", "btnBattle"),
      saved(tapUntilClosed("HookGainitemView", "ExplorationView", "boxbtn", "收下这段时间的收益")),
      tapToOpen("SpeedExplorationView", "ExplorationView", "btnQuick", "着急变强？\n每天都能快速决战"),
      tapUntilClosed("HookGainitemView", "SpeedExplorationView", "btnQuick", "两小时的收益，立刻到手"),
      tapUntilClosed("SpeedExplorationView", "SpeedExplorationView", "frame/btnClose"),
    ],
  },
  {
    name: "升级",
    first: 1300,
    known: ["levelUps", 1],
    steps: [
      say(owl, "这么多经验，分我一点？\n让我变强，前线就交给我。"),
      goTo("NewHeroBagView", "btnHero"),
      tapToOpen("NewHeroDetailView", "NewHeroBagView", "heroList/0", "选中最强的英雄"),
      saved(tapUntil("gameEvent://heroLvUp", "NewHeroDetailView", "viewStack/btnUpLevel", "一次升五级")),
      tapUntil("gameEvent://heroLvUp", "NewHeroDetailView", "viewStack/btnUpLevel", "再来一次！"),
      {
        ...tapUntil("gameEvent://heroLvUp", "NewHeroDetailView", "viewStack/btnUpLevel", "战力涨得真快"),
        id: 1305,
      },
      tap("NewHeroDetailView", "btnEquipAll", "捡到的装备，也一起穿上"),
      tapUntilClosed("NewHeroDetailView", "NewHeroDetailView", "frame/btnClose"),
    ],
  },
  {
    name: "布阵",
    first: 1800,
    known: ["stage", 2],
    steps: [
      talk(
        [suQing, "下一关的敌人就在前面。\n队伍由你来排！"],
        [shield, "前排有两个位置。\n谁站哪边，听你的。"],
      ),
      goTo("ExplorationView", "btnBattle"),
      tapToOpen("FightReadyView", "ExplorationView", "btnBoss", "看看我们的阵型"),
      saved({
        ...command({ switchHero: 1 }, { id: 1806, ui: "FightReadyView", fingerFather: ["board"], isSkip: 2 }),
        nextCondition: ["gameEvent://fightReadyDraged"],
        // Both heroes stand in the front row. So changing their places does no harm.
        extra: { location1: 1, location2: 2 },
        content: [[1, "0", "0", "按住一位英雄，拖过去，\n两人就会换位"]],
      }),
      {
        ...tapUntilClosed("FightView", "FightReadyView", "btnBattle", "阵型就绪，出击！"),
        extra: { jump: "FightView" },
      },
    ],
  },
  {
    name: "启程",
    first: 8998,
    steps: [
      say(suQing, "指挥官，最难的一天过去了。\n全城凑了份礼物，别嫌少！"),
      command({ open: "FirstFreeVipRewardView" }, untilClosed("FirstFreeVipRewardView")),
      {
        ...talk(
          [suQing, "这些荣耀之星先收好，\n十级以后就能点亮。"],
          [owl, "往哪走，你说了算。\n我们都跟着你。"],
        ),
        extra: { check: ["vip,1"] },
      },
    ],
  },
];
