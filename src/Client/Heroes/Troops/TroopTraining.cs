/// <summary>What a troop gets from using up others.</summary>
public class TroopTraining
{
    readonly TroopData troop;

    public TroopTraining(TroopData troop, List<TroopData> cards)
    {
        this.troop = troop;
        Cap = CapOf(troop);
        Exp = cards.Sum(static card => TroopRules.Worth(card.ConfTroops, card.Level));
        Walk = LevelWalk.Of(troop.Level, Cap, troop.Exp + Exp, NeededAt);
    }

    /// <summary>0 without any.</summary>
    public static int BarracksLevel => HomeModel.Instance.GetMaxLevelBuilding(eBuildingType.Magic)?.level ?? 0;

    public int Cap { get; }

    public int Exp { get; }

    public LevelWalk Walk { get; }

    public int Level => troop.Level + Walk.Levels;

    /// <summary>As far as the barracks can train it; without them it stays where it is.</summary>
    public static int CapOf(TroopData troop) => BarracksLevel > 0 ? TroopRules.LevelCap(troop.ConfTroops, BarracksLevel) : troop.Level;

    /// <summary>0 from the cap on.</summary>
    public int NeededAt(int level) => level < Cap ? TroopRules.Needed(troop.ConfTroops, level) : 0;
}
