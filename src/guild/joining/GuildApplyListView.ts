/*
 * Shows who has applied to the guild and sends the player's answer to each of them. On loading,
 * the list held by MyData is drawn at once and a newer one is requested; the reply only signals
 * that MyData should be read again. When that list has become empty, the red mark for applications
 * is removed. The rows send a decision but do not change the list themselves.
 */
import type {
  GuildApplyListItemRender as rowLayout,
  GuildApplyListView as layout,
} from "#assets/ui/Guild/GuildApplyListView.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { GuildMemberInfo } from "#schema/Guild_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { GuildApplyListItemData } from "../GuildApplyListItemData.ts";
import { GuildService } from "../GuildService.ts";

/**
 * The numbers that the request carries as the decision.
 */
const [refuse, accept] = [0, 1];

class GuildApplyListItemRender extends cellOf<typeof rowLayout, GuildApplyListItemData | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    // The listeners are added once per row, while the applicant is read at the time of the tap, so
    // a row that has been given other data answers for the applicant it shows now.
    this.btnAgree.on("touchTap", () => this.answer(accept), this);
    this.btnRefused.on("touchTap", () => this.answer(refuse), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { head, level, nickname, playerID, picframe } = this.data;
    ignoreSecondTap(this.ui, playerID);
    this.face.setLevel(level);
    this.face.setHead(head, true, playerID, nickname);
    this.face.setFaceKuang(picframe);
    this.roleName.text = nickname;
  }

  private answer(decision: number): void {
    net.agreeReqUnion(this.data!.playerID, decision);
  }
}

/**
 * Renames the fields of the server's record to those that the row reads: `lv` becomes `level`,
 * `name` becomes `nickname` and `id` becomes `playerID`.
 */
const entryOf = ({ head, lv, name, id, picframe }: GuildMemberInfo): GuildApplyListItemData => ({
  head,
  level: lv,
  nickname: name,
  playerID: id,
  picframe,
});

/** Lists the players who have applied to the player's guild. */
export class GuildApplyListView extends windowOf<typeof layout>("Guild/GuildApplyListView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.memberApplyList.itemRenderer = GuildApplyListItemRender;
  }

  override onLoad(): void {
    // Draws what is already known, then listens before asking, so that the reply finds its
    // listener in place.
    this.showApplicants();
    this.on(code.GUILD_APPLY_LIST_C, this.onApplicants);
    net.unionAppList();
  }

  private onApplicants(): void {
    this.showApplicants();
    // The mark is cleared here and not in `showApplicants`, because the first drawing may see an
    // empty list only because none has been received yet.
    if (MyData.myUnionApplyList?.length) return;
    // The entry must be gone before the check below runs, or the check would still find it.
    delete MyData.redInfoNew[redNewType.guild_applist];
    GuildService.instance.checkZongBu();
  }

  private showApplicants(): void {
    const applicants: GuildMemberInfo[] = MyData.myUnionApplyList ?? [];
    this.memberApplyList.data = applicants.map(entryOf);
    this.imgNullTip.visible = !applicants.length;
  }
}

register("GuildApplyListView", GuildApplyListView);
