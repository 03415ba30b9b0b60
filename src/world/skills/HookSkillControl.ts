import { ConfigType } from "#declarations/ConfigType.ts";
import { frames } from "#engine/frames.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { Action, type ActionLike } from "../engine/Action.ts";
import { type Entity, EntityComponent } from "../engine/Entity.ts";
import { HookSkill } from "./HookSkill.ts";

/** Lets a unit use one skill at a time. */
export class HookSkillControl extends EntityComponent {
  /** Undefined until a skill from the tables was set. */
  skill?: HookSkill;
  private readonly attackAction = new Action();

  /** Does nothing if the id is not in the tables. */
  createSkill(skillId: number, skinId = 0): void {
    const row = JsonTableMgr.getByKey(ConfigType.skillActive, skillId);
    if (!row) return;
    const skill = new HookSkill(this.world, row, skinId);
    skill.onOver = () => this.attackAction.result();
    this.skill = skill;
  }

  /** Uses the skill on some units. The returned action ends when the skill is over. */
  kill(targets: readonly Entity[]): ActionLike {
    const handle = this.attackAction.start();
    if (this.skill) this.skill.start(this.node, targets);
    else frames.beforeDraw(() => handle === this.attackAction.curLike && this.attackAction.result());
    return handle;
  }
}
