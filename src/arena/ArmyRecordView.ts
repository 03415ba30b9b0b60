/*
 * Shows the records of arena fights, which arrive as mails, with the latest first. The mail's id
 * selects a kind of fight, and that kind decides the result, the text and the sign of the points.
 * Whenever the list is shown or new mail arrives, the time of reading is stored in ArenaService
 * and the red dot is turned off.
 */
import type { ArmyRecordItem as itemLayout, ArmyRecordView as layout } from "#assets/ui/ArenaView/records.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { MailInfo } from "#schema/Mail_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Common } from "#shell/util/Common.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ArenaService } from "./ArenaService.ts";

interface Kind {
  /**
   * Seen from the player's side, also in defence: mail 10, about an attack that failed, counts as
   * a win.
   */
  isWin: boolean;
  status: number;
  /** Whether the player has gained or lost points. Undefined if neither. */
  sign?: "+" | "-";
}

/** The kinds of fights, by the mails that contain the records. */
const kinds: Readonly<Record<number, Kind | undefined>> = {
  35: { isWin: true, status: 20136, sign: "+" },
  11: { isWin: false, status: 20137 },
  10: { isWin: true, status: 20138 },
  12: { isWin: false, status: 20139, sign: "-" },
};

/** A challenge with its result. */
class ArmyRecordItem extends cellOf<typeof itemLayout, MailInfo, "face">() {
  face = onChild(FacePanel);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { MailId, CreateTime, Params } = this.data;
    // Undefined for a mail whose id is not in `kinds`. Such a row only shows its time and the page
    // "other".
    const kind = kinds[MailId];
    this.timeTxt.text = Common.passTime(CreateTime);
    this.pages.kind = kind ? "known" : "other";
    this.scoreTxt.visible = kind !== undefined;
    if (!kind) return;
    // The values are found by position, and places 0 and 5 are skipped. For example, ["", "Ann",
    // "12", "9", "30", "", "10101", "1"] gives the name Ann, 12 points, id 9, level 30, head 10101
    // and frame 1.
    const [, name, points, id, level, , head, frame] = Params;
    this.pages.isWin = kind.isWin ? "win" : "loss";
    this.statusTxt.text = lang(kind.status);
    this.nameTxt.text = name;
    // The sign is joined to the points as text, so "+" and "12" give "+12". A kind without a sign
    // shows that the score is unchanged.
    this.scoreTxt.setVar("value", kind.sign ? kind.sign + points : "不变");
    this.face.setLevel(level);
    this.face.setFaceKuang(frame);
    this.face.setHead(head, true, id, name);
  }
}

/** Lists the player's challenges and those by others against the player, starting with the latest. */
export class ArmyRecordView extends windowOf<typeof layout>("ArenaView/ArmyRecordView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.recordList.itemRenderer = ArmyRecordItem;
  }

  override onLoad(): void {
    this.on(GameEvent.MAIL_UPDATE, this.showRecords, this);
    this.showRecords();
  }

  private showRecords(): void {
    // This sorts the shared array in MyData itself and not a copy.
    const records = MyData.AranaMailArr.sort((a, b) => b.CreateTime - a.CreateTime);
    this.recordList.data = records;
    this.recordList.visible = records.length > 0;
    this.nullImg.visible = !records.length;
    // `getArmyRecordRed` only counts attacks created after this time. It is set again with each
    // new mail while the window is open, so attacks that the player sees arrive here do not light
    // the dot later.
    ArenaService.ins.recordsReadAt = MyData.serverTime;
    EventMgr.dispatch(GameEvent.ARMYFIGHT_RECORD_RED, false);
  }
}
register("ArmyRecordView", ArmyRecordView);
