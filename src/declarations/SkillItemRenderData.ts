/** What a skill cell shows. */
export class SkillItemRenderData {
  constructor(
    readonly id: number,
    readonly level: number,
    readonly icon?: string,
  ) {}
}
