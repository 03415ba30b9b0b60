import type { FacePanel as layout } from "#assets/ui/common/heads.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MDIGraphRender, MediaKind } from "./MDIGraphRender.ts";

type Id = number | string | null | undefined;

/** A player's data in lists of friends and in rankings. */
interface FriendLo {
  PlayerId?: number;
  head: number | string;
  level?: Id;
  picframeID?: Id;
}

/** Opens the page of a player. The player's own page is a different one. */
export function openPlayer(id: number | string, name?: string): void {
  if (!Number(id)) TipsViewSystem.show("不可查看");
  else if (String(id) === String(MyData.user?.id)) FairyGUI.open(WindowType.UserInfoMainView);
  else FairyGUI.open([WindowType.PlayerInfoView, [id, name]]);
}

/** The head of a player in its frame, with the level. A tap can open the player's page. */
export class FacePanel extends renderOf<typeof layout, "faceKuang">() {
  faceKuang = onChild(MDIGraphRender);
  /** The player whose page a tap opens. */
  userID: number | string = 0;
  name = "";
  private isTappable = false;

  protected override createChildren(): void {
    this.frame.on("touchTap", this.showInfo, this);
  }

  setData({ level, head, picframeID }: FriendLo): void {
    this.setLevel(level);
    this.setHead(head);
    this.setFaceKuang(picframeID);
    this.setFaceScale(1);
    this.updateFrame(true);
  }

  setLevel(level: Id): void {
    const isKnown = Number(level) > 0;
    this.levelText.text = isKnown ? String(level) : "";
    if (this.levelPlate) this.levelPlate.visible = isKnown;
  }

  setFaceScale(scale: number): void {
    this.face.setScale(scale);
  }

  /** Shows or hides the background of the head. */
  updateFrame(isShown: boolean): void {
    this.frame.visible = isShown;
  }

  /** Without `userID`, the previous player is kept. 0 means nobody. */
  setHead(head: number | string, isTappable = false, userID?: number | string | null, name?: string): void {
    this.face.url = R.getHeadUrl(head);
    this.isTappable = isTappable;
    if (userID === undefined || userID === null) return;
    this.userID = userID;
    this.name = name ?? "";
  }

  set headID(head: number | string) {
    this.setHead(head);
  }

  setHeadIcon(head: number | string): void {
    this.face.url = R.getCardHeadURL(head);
  }

  setHeadIcon2(address: string): void {
    this.face.url = address;
  }

  /** Sets the frame of the head. For an unknown id it is the first one in the table. */
  setFaceKuang(frame: Id): void {
    const own = frame ? JsonTableMgr.getByKey(ConfigType.picframe, frame) : undefined;
    const row = own ?? JsonTableMgr.getList(ConfigType.picframe)?.[0];
    if (!row) return;
    const anchor = row.res_type === MediaKind.picture ? 0.5 : 1;
    Object.assign(this.faceKuang, { setAnchorOffsetX: anchor, setAnchorOffsetY: anchor });
    this.faceKuang.load(row.img, row.res_type);
  }

  setMainFrame(): void {
    this.frame.url = "ui://common/ui_1_zjm_txk_di_001";
  }

  showInfo(event: EngineEvent): void {
    if (!this.isTappable) return;
    event.stop();
    openPlayer(this.userID, this.name);
  }

  override dispose(): void {
    this.frame.off("touchTap", this.showInfo, this);
    super.dispose();
  }
}
