/** The data of a skill cell. */
export class SkillItemRenderData {
  constructor(
    readonly id: number,
    readonly level: number,
    readonly icon?: string,
  ) {}
}
