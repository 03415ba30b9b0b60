/*
 * Lists the figures, shows the selected one in large and lets the player wear or unlock it. The
 * state of a figure is derived from the player's appearance data whenever it is needed and isn't
 * stored. The field modelId links the parts: show sets it, the action button acts on it, and
 * updateModelInfo uses it to find the figure again after sorting. Wearing is requested at once,
 * while unlocking first asks for confirmation of the price.
 */
import type {
  ModelPage as layout,
  UserModelListItemRender as itemLayout,
} from "#assets/ui/UserInfo/UserFaceView.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import type { ConfirmFrameData } from "#home/dialogs/CostConfirmFrame.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import type { ItemTap } from "#kit/List.ts";
import { renderOf, cellOf } from "#kit/renders/fromLayout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { ModelRequest, UserInfoService } from "./UserInfoService.ts";

type Model = TableRow<"image">;

/** In the order of the list. */
const states = ["worn", "unlocked", "locked"] as const;
/**
 * Derived from the array, so a new state also needs a place in the sort order and, through the
 * Record below, a label.
 */
type State = (typeof states)[number];

const actions: Record<State, string> = { worn: "穿戴中", unlocked: "穿 戴", locked: "解 锁" };

const usual = 1;
/**
 * Uses || and not ??, so that a stored 0 also leads to the usual figure.
 */
const wornModel = (): number => MyData.user.json.appearance?.wear || usual;

/**
 * The worn figure is checked first, because it may also be among the activations. With wear 3 and
 * activations [1, 3], figure 3 is worn, 1 is unlocked and 2 is locked.
 */
function stateOf(model: number): State {
  const { wear, activations = [] } = MyData.user.json.appearance ?? {};
  if (model === wear) return "worn";
  return activations.includes(model) ? "unlocked" : "locked";
}

/**
 * Only the first entry of the cost text counts. Without an entry the price is 0.
 */
const costOf = ({ cost }: Model) => readDropText(cost)[0]?.count ?? 0;

const questionText = 25008;
const help = 52;
/** With this size, the figure with the highest hat fits on the platform. */
const figureSize = 0.74;

/** The page on which the player buys figures and chooses one. */
export class ModelPage extends renderOf<typeof layout, "model">() {
  model = onChild(HeroGraphRender);
  private modelId = usual;

  protected override createChildren(): void {
    this.costIcon.url = R.getMoneyIcon(MoneyType.DIADOM);
    this.modelList.itemRenderer = UserModelListItemRender;
    this.modelList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => this.show(data.data), this);
    this.actionBtn.on("touchTap", this.act, this);
    this.helpBtn.on("touchTap", () => openScreen(WindowType.HelpTipsView, help), this);
  }

  open(): void {
    // Drops the figure viewed last time, so the page starts with the worn one.
    this.modelId = wornModel();
    this.updateModelInfo();
  }

  /** Sorts the list again. The selected figure stays selected. */
  updateModelInfo(): void {
    // The rank is the position in states: 0 for worn, 1 for unlocked, 2 for locked. Equal ranks
    // are ordered by id, so with 3 worn and 1 unlocked the list begins 3, 1, 2. The sorting makes
    // a new array and leaves the table's own list as it is.
    const rank = ({ id }: Model) => states.indexOf(stateOf(id));
    const models = (JsonTableMgr.getList(ConfigType.image) ?? []).toSorted(
      (a, b) => rank(a) - rank(b) || a.id - b.id,
    );
    const index = models.findIndex(({ id }) => id === this.modelId);
    this.modelList.data = models;
    this.modelList.selectedIndex = index;
    this.modelList.scrollToItem(index);
    // The worn figure counts as unlocked too.
    this.modelLockTxt.setVar("cur", models.filter(({ id }) => stateOf(id) !== "locked").length);
    this.modelLockTxt.setVar("max", models.length);
    // If modelId isn't in the table, the index is −1, the row is undefined and show empties the
    // page.
    this.show(models[index]);
  }

  private show(row: Model | undefined): void {
    const hero = row && getConfigByDefId(row.hero);
    // Returns before modelId is changed. The old id does no harm, as showNothing disables the
    // button that would use it.
    if (!hero) return this.showNothing();
    this.modelId = row.id;
    const state = stateOf(row.id);
    this.actionBtn.title = actions[state];
    this.actionBtn.enabled = state !== "worn";
    // The page knows just two states, so a worn figure uses the unlocked one. The list cells
    // distinguish all three.
    this.pages.modelState = state === "locked" ? "locked" : "unlocked";
    this.costTxt.text = String(costOf(row));
    this.curModelTxt.setVar("modelName", hero.name);
    this.model.load(hero.dragonBones);
    this.model.setScale(figureSize);
  }

  private showNothing(): void {
    this.model.unload();
    this.costTxt.text = "";
    this.actionBtn.enabled = false;
  }

  private act(): void {
    // Works out the state at the time of the tap. For a worn figure neither branch applies.
    const state = stateOf(this.modelId);
    if (state === "unlocked") UserInfoService.ins.changeModel(ModelRequest.wear, this.modelId);
    // The row exists, because show takes modelId from a row before it enables the button.
    if (state === "locked") this.askToUnlock(JsonTableMgr.getByKey(ConfigType.image, this.modelId)!);
  }

  private askToUnlock(row: Model): void {
    // The same number goes into the question and into the price of the dialog. The request is sent
    // only from the confirm callback.
    const num = costOf(row);
    openScreen(WindowType.CostConfirmFrame, {
      content: lang(questionText, num, getConfigByDefId(row.hero)!.name),
      iconType: MoneyType.DIADOM,
      num,
      callBackConfirm: () => UserInfoService.ins.changeModel(ModelRequest.unlock, row.id),
    } satisfies ConfirmFrameData);
  }
}

class UserModelListItemRender extends cellOf<typeof itemLayout, Model | null, "frame">() {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, hero } = this.data;
    this.frame.data = { defId: hero };
    this.frame.frame.setIconAndStarVisible(false);
    this.nameTxt.text = getConfigByDefId(hero)?.name ?? "";
    this.pages.state = stateOf(id);
  }
}
