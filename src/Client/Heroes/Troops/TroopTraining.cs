/// <summary>What a troop gets from using up others. The servers reckon the same way.</summary>
public class TroopTraining
{
    readonly TroopData troop;

    public TroopTraining(TroopData troop, List<TroopData> cards)
    {
        this.troop = troop;
        Cap = CapOf(troop);
        Exp = cards.Sum(static card => card.ConfTroopsUpLevel?.supplyExp ?? 0);
        Walk = LevelWalk.Of(troop.Level, Cap, troop.Exp + Exp, NeededAt);
    }

    /// <summary>0 without any.</summary>
    public static int BarracksLevel => HomeModel.Instance.GetMaxLevelBuilding(eBuildingType.Magic)?.level ?? 0;

    public int Cap { get; }

    public int Exp { get; }

    public LevelWalk Walk { get; }

    public int Level => troop.Level + Walk.Levels;

    /// <summary>As far as the barracks can train it; without them it stays where it is.</summary>
    public static int CapOf(TroopData troop) =>
        ConfToopsFormula.Get(BarracksLevel) is not { } row
            ? troop.Level
            : Math.Min(
                troop.ConfTroops.maxLevel,
                troop.Star switch
                {
                    1 => row.star1MaxLevel,
                    2 => row.star2MaxLevel,
                    3 => row.star3MaxLevel,
                    _ => row.star4MaxLevel,
                }
            );

    /// <summary>0 from the cap on.</summary>
    public int NeededAt(int level) => level < Cap ? troop.LevelRow(level)?.upgradeExp ?? 0 : 0;
}
