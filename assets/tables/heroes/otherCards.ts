/** A card that is not a hero. It cannot be raised and cannot join a lineup. */
export interface OtherCard {
  id: number;
  name: string;
  /** 0 means that it fits every camp. */
  camp: number;
  star: number;
}

/** Spirits can replace any hero with the same camp and star as material for raising another hero. */
export const spirits = ["现代", "征服", "帝国", "上古", "史前", "未来"].flatMap((name, index) =>
  [4, 5].map((star) => spirit(index + 1, index + 1, name, star)),
);
spirits.push(...[4, 5].map((star) => spirit(9, 0, "万能", star)));

function spirit(digit: number, camp: number, name: string, star: number): OtherCard {
  return { id: digit * 10_000 + star * 100, name: `${name}战魂`, camp, star };
}

/** The super weapons, in order. */
export const weapons = ["地毯轰炸", "车载火箭", "史前英灵", "天基武器", "反物质炮"];

/** Cards that only appear in fights: the monster of the tutorial, and the super weapons. */
export const figures: OtherCard[] = [
  { id: 99_999, name: "深渊魔像", camp: 6, star: 5 },
  ...weapons.map((name, index) => ({ id: 1_000_000 + index, name, camp: 0, star: 5 })),
];
