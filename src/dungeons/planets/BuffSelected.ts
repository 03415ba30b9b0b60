import type { Component } from "#kit/Component.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { above } from "#shell/start/above.ts";

interface SkillCard extends FairyRender {
  initbuff(skill: number): void;
}

/** The skills of which an expedition to the planets takes one, at most three. */
export class BuffSelected extends FairyRender {
  private readonly cards: SkillCard[] = [];

  initbuff(skills: readonly number[] | null | undefined): void {
    for (const [index, skill] of (skills ?? []).entries()) {
      this.cards[index] ??= this.cardOn(`buff${index + 1}`);
      this.cards[index].initbuff(skill);
    }
  }

  private cardOn(place: string): SkillCard {
    const card = new (above<new () => SkillCard>("buffSelectitem"))();
    card.skinName = this.ui.child(place) as Component;
    return card;
  }
}
