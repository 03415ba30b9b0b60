import type {
  FogTowerResetItem as rowLayout,
  FogTowerResetView as layout,
} from "#assets/ui/FogTower/book.ts";
import { FogTowerType } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FogTowerServices } from "../FogTowerServices.ts";
import { ownMaze } from "../records.ts";

type Floor = TableRow<"shadiaorefresh">;

const [recorded, unknown] = ["#3ecf8e", "#9fb4d6"];

const isRecorded = ({ floor }: Floor) => floor <= (MyData.user.jsonExt.mazeMaxStage ?? 0);

/** Lets the player return to a lower floor. */
export class FogTowerResetView extends windowOf<typeof layout>("FogTower/FogTowerResetView", "DIALOG") {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = FogTowerResetItem;
  }

  override onLoad(): void {
    this.list.data = (JsonTableMgr.getList(ConfigType.shadiaorefresh) ?? []).filter(({ record }) => record);
    this.list.selectedIndex = 0;
    this.addClickListener(this.goBtn, this.go);
  }

  private go(): void {
    const row: Floor = this.list.getDataAt(this.list.selectedIndex);
    const { resetCount = 0 } = ownMaze() ?? {};
    const left = CommonConfig.getData(Enumcommon.ID_15403) - resetCount;
    const price = CommonConfig.getData(Enumcommon.ID_15404)[resetCount] ?? 0;
    if (!isRecorded(row)) return TipsViewSystem.show("需要通关后才可以哦");
    if (left <= 0 || !price) return TipsViewSystem.show("重置次数不足");
    openScreen(WindowType.AlertTipsView, {
      type: 1,
      text: lang(2830, price, row.floor, left),
      yesFunc: () =>
        FogTowerServices.ins().mazeOpt(FogTowerType.RESET_STAGE, String(row.floor), 0, this.onReset, this),
    });
  }

  /** After the reset the hero stands at the entry. */
  private onReset(): void {
    MyData.saveSetting(ClientSettingType.SHA_DIAO, `${ownMaze()?.season},0,0`);
    this.close();
  }
}
register("FogTowerResetView", FogTowerResetView);

class FogTowerResetItem extends cellOf<typeof rowLayout, Floor | null>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { floor, reward } = this.data;
    this.lvTxt.text = `第${floor}层`;
    this.rewardList.data = ItemMgr.getItemDataListByDrop(reward);
    const isThere = isRecorded(this.data);
    this.stateTxt.text = isThere ? "已记录" : "未探索";
    this.stateTxt.color = isThere ? recorded : unknown;
  }
}
