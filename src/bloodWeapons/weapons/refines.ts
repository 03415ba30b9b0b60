import type { BloodRefineAttribute, OwnedBloodEquip } from "#declarations/BloodEquipData.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** How an attribute compares with the saved one. */
export enum Change {
  higher,
  lower,
  saved,
  none,
}

/** A row of the refine dialog. Type 1 is a saved attribute, type 2 a new one. */
export interface RefineRowData {
  type: 1 | 2;
  /** Undefined if the new attribute is not known yet. */
  refineData?: BloodRefineAttribute;
  max: number;
  state: Change;
  /** The progress of the refinements, from 0 to 3. */
  progressId: number;
  /** The difference from the saved value. */
  changeValue?: number;
}

const washOf = ({ defId }: BloodRefineAttribute) => JsonTableMgr.getByKey(ConfigType.bloodAttrWash, defId);
const maxOf = (attribute: BloodRefineAttribute) => Number(washOf(attribute)?.attrMax ?? 0);
const isAtMax = (attribute: BloodRefineAttribute) => attribute.val >= maxOf(attribute);

const stages = 4;

function stageOf(attribute: BloodRefineAttribute, refineTime: number): number {
  const most = Number(washOf(attribute)?.maxNum ?? 1);
  if (refineTime > most) return stages - 1;
  return Math.max(0, Math.ceil((stages * refineTime) / most) - 1);
}

function differenceOf(attribute: BloodRefineAttribute, saved: readonly BloodRefineAttribute[]): number {
  const before = saved.find(
    ({ attrId, valueType }) => attrId === attribute.attrId && valueType === attribute.valueType,
  );
  if (!before) return 0;
  const difference = attribute.val - before.val;
  return attribute.valueType === 1 ? difference : difference / 10;
}

type Refines = Pick<OwnedBloodEquip, "refineData">;

export function savedRows({ refineData }: Refines): RefineRowData[] {
  const { attrs = [], refineTime = 0 } = refineData ?? {};
  return attrs.map((attribute) => ({
    type: 1,
    refineData: attribute,
    max: maxOf(attribute),
    state: Change.saved,
    progressId: stageOf(attribute, refineTime),
  }));
}

/** The rows of the last refinement's result. Before a refinement, only the locked attributes are known. */
export function outcomeRows({ refineData }: Refines, locked: readonly number[]): RefineRowData[] {
  const { attrs = [], unSaveAttrs = [], refineTime = 0 } = refineData ?? {};
  if (!unSaveAttrs.length)
    return attrs.map((attribute, place) => {
      const progressId = stageOf(attribute, refineTime);
      const open = { type: 2, max: 0, state: Change.none, progressId } as const;
      return locked.includes(place) ? { ...open, refineData: attribute, max: maxOf(attribute) } : open;
    });
  return unSaveAttrs.map((attribute) => {
    const changeValue = differenceOf(attribute, attrs);
    return {
      type: 2,
      refineData: attribute,
      max: maxOf(attribute),
      state: changeValue > 0 ? Change.higher : changeValue < 0 ? Change.lower : Change.none,
      progressId: stageOf(attribute, refineTime),
      changeValue,
    };
  });
}

/** Says why a refinement with these locked attributes would be useless. */
export function objectionTo({ refineData }: Refines, locked: readonly number[]): string | undefined {
  const { attrs = [], unSaveAttrs = [] } = refineData ?? {};
  const kept = locked.flatMap((place) => attrs[place] ?? []);
  if (kept.some(isAtMax)) return "当前锁定的属性已达到最大值";
  if (unSaveAttrs.some((target) => kept.some(({ defId }) => defId === target.defId) && isAtMax(target)))
    return "当前锁定的属性的目标值已达到最大值";
  return undefined;
}
