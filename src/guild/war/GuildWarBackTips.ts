/*
 * A confirmation dialog for two questions, told apart by `data.type`. Giving up a hold goes on
 * with the attack carried in the data, while withdrawing sends an empty team to the hold that was
 * helped. Either way the dialog closes after the answer.
 */
import type { ConfirmView as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { textDialogOf } from "#home/dialogs/TextDialog.ts";
import { lang } from "#shell/start/lang.ts";
import { type Attack, begin, Question, secondsHeld } from "./attacks.ts";
import { GuildWarData, strongholdOf } from "./GuildWarData.ts";
import { GuildWarServices } from "./GuildWarServices.ts";

/**
 * The first case carries the whole attack, so that it can begin without being put together again.
 */
type Asked = ({ type: Question.giveUp } & Attack) | { type: Question.withdraw; targetId: number };

/** Asks the player before giving up a hold for another one, or before calling back a helping team. */
export class GuildWarBackTips extends textDialogOf<typeof layout, Asked>("common/ConfirmView", "DIALOG") {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.btnConfirm.on("touchTap", this.onYes, this);
    this.btnCancel.on("touchTap", () => this.close(), this);
  }

  override onLoad(): void {
    const { data } = this;
    if (data.type === Question.giveUp) return this.say(lang(4123), this.content, lang(4124));
    // Without a record of the hold there is nothing to withdraw from, and `earned` needs that
    // record.
    if (!GuildWarData.getTargetData(data.targetId)) return this.close();
    this.say(
      lang(4123),
      this.content,
      `累计援助收益：\u3000${this.earned(data.targetId)}，是否放弃当前援助？`,
    );
  }

  /** What the player's helping team has earned at a hold. */
  private earned(id: number): number {
    const hold = GuildWarData.getTargetData(id)!;
    // Time beyond the fatigue period earns nothing: with a period of 3600, 5000 seconds count as
    // 3600.
    const seconds = Math.min(secondsHeld(hold), strongholdOf(id)?.fatiguePeriod ?? 0);
    return GuildWarData.getHelpReward(
      seconds,
      id,
      GuildWarData.getHelpStar(GuildWarData.getHelpIdByTargetId(id)),
    );
  }

  private onYes(): void {
    const { data } = this;
    if (data.type === Question.giveUp) begin(data);
    else withdraw(data.targetId);
    this.close();
  }
}

function withdraw(id: number): void {
  // Looked up again, since the hold may have changed while the dialog was open.
  const hold = GuildWarData.getTargetData(id);
  const team = GuildWarData.getHelpIdByTargetId(id);
  // Team numbers start at 0, so only a negative one means that no team is helping.
  if (hold && team >= 0) GuildWarServices.ins.helpTeam(id, hold.owner.player.playerID, team, []);
}

register("GuildWarBackTips", GuildWarBackTips);
