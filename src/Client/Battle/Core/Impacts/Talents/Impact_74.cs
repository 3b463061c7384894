/// <summary>The resistance: as the mana shield, but against common attacks too, and not against items and levels.</summary>
public class Impact_74 : Impact_71
{
    public static new Impact_74 Instance { get; } = new();

    protected override Talent? Find(BattleHuman owner) => Talent.OfHero(owner, BattleConstants.TALENTS_Resist_74);
}
