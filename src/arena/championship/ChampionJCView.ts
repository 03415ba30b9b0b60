/*
 * Lists the player's guesses on championship matches and lets the player claim a reward for each.
 * The window only asks for the list; the service stores the answer in `MyData` and then sends
 * `CHAMPIONJCDATA`, which fills the list. A claim goes from the cell straight to the service, and
 * its answer marks the guess as rewarded without asking for the list again.
 */
import type {
  ChampionJCItem as itemLayout,
  ChampionJCView as layout,
} from "#assets/ui/ArenaView/ChampionJCView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { AFRECORDUnit } from "#schema/Champion_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ArenaService } from "../ArenaService.ts";

/** A guess about a match, and the reward after the match. */
class ChampionJCItem extends cellOf<typeof itemLayout, AFRECORDUnit, "itemCom">() {
  itemCom = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.btnReward.on("touchTap", this.claim, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { guessId, LeftName, RightName, isJCWin, isGetReward } = this.data;
    const row = JsonTableMgr.getByKey(ConfigType.pvpChampionGambleReward, guessId);
    // A wrong guess has a reward too, taken from `lose`. Only the first item of the drop is shown,
    // and null stands for no item.
    this.itemCom.data = readDropText(isJCWin ? row?.win : row?.lose)[0] ?? null;
    this.pages.right = isJCWin ? "yes" : "no";
    this.desc.setVar("value1", LeftName);
    this.desc.setVar("value2", RightName);
    this.desc.setVar("value3", isJCWin ? "对" : "错");
    this.btnReward.title = isGetReward ? "已领奖" : "领 奖";
    this.btnReward.enabled = !isGetReward;
    this.btnReward.grayed = isGetReward;
  }

  private claim(): void {
    // The guess is held here because the cell's `data` may be replaced before the answer comes.
    // The flag then lands on the guess that was claimed.
    const guess = this.data!;
    ArenaService.ins.sendChampionGuessGetReward(guess.guessId, () => {
      guess.isGetReward = true;
      // The cell may show another guess by now.
      this.dataChanged();
    });
  }
}

/** Lists the player's guesses and their results. */
export class ChampionJCView extends windowOf<typeof layout>("ArenaView/ChampionJCView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = ChampionJCItem;
  }

  override onLoad(): void {
    // The listener is added before the first request, so its answer cannot be missed.
    this.on(GameEvent.CHAMPIONJCDATA, this.showGuesses, this);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.ask, this);
    // When a round ends, the guess about it is decided.
    this.on(code.ChampionFight_INFO_S, this.ask, this);
    this.ask();
  }

  private ask(): void {
    ArenaService.ins.sendChampionGuessReportList(MyData.user.id);
  }

  private showGuesses(): void {
    this.list.data = MyData.championJCData;
    // An empty answer hides the list and shows the message instead. This is decided only when an
    // answer arrives, not while the request is under way.
    this.list.visible = MyData.championJCData.length > 0;
    this.imgNoneMsg.visible = !this.list.visible;
  }
}
register("ChampionJCView", ChampionJCView);
