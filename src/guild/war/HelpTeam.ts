/** The six heroes chosen to help a hold, in their order. */
export class HelpTeam {
  static readonly size = 6;
  private readonly heroes: { id: string; star: number }[] = [];

  get ids(): string[] {
    return this.heroes.map(({ id }) => id);
  }

  get stars(): number {
    return this.heroes.reduce((sum, { star }) => sum + star, 0);
  }

  get isFull(): boolean {
    return this.heroes.length === HelpTeam.size;
  }

  has(id: string): boolean {
    return this.heroes.some((hero) => hero.id === id);
  }

  add(id: string, star: number): void {
    if (!this.isFull && !this.has(id)) this.heroes.push({ id, star });
  }

  /** Removes a hero. The others move up. */
  remove(id: string): void {
    const index = this.heroes.findIndex((hero) => hero.id === id);
    if (index >= 0) this.heroes.splice(index, 1);
  }
}
