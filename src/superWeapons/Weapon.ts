/*
 * Joins a weapon's number with its id, its record from the server and its table rows. The record
 * is read once, in the constructor, while the rows are looked up on each access.
 */
import type { ArtifactInfo } from "#schema/Artifact_proto.ts";
import { NewGodWeaponService } from "./NewGodWeaponService.ts";

/** A super weapon with the table rows of its present levels. For a locked weapon, these are the first ones. */
export class Weapon {
  readonly id: number;
  readonly record: ArtifactInfo | undefined;

  constructor(readonly number: number) {
    this.id = service().convertsId(number)!;
    this.record = service().getGodWeaponsById(this.id);
  }

  get row() {
    return service().getunLockConfigById(this.id);
  }
  get levelRow() {
    // For weapon 3 without a record, the key is 30_001, its level 1.
    return service().getLevelConfigById(this.record?.levelId ?? 10_000 * this.number + 1);
  }
  get skillRow() {
    return service().getSkillConfigById(this.record?.skillId ?? 1000 * this.number + 1);
  }
  get refineRow() {
    // Refinements start at 0, unlike levels and skills, so weapon 3 begins at 3000.
    return service().getRefineConfigById(this.record?.refineId ?? 1000 * this.number);
  }

  get level(): number {
    return Number(this.levelRow?.lv ?? 1);
  }
  /**
   * Row 3004 of weapon 3 gives level 4.
   */
  get skillLevel(): number {
    return (this.skillRow?.id ?? 0) - 1000 * this.number;
  }
  get refineLevel(): number {
    return (this.refineRow?.id ?? 0) - 1000 * this.number;
  }
}

const service = () => NewGodWeaponService.instance;
