/// <summary>As <see cref="Impact_75"/>, with one try a round and data1 rescues a battle.</summary>
public class Impact_75_new : Impact_75
{
    public static new Impact_75_new Instance { get; } = new();

    protected override Talent? Find(BattleHuman owner) => Talent.OfHero(owner, BattleConstants.TALENTS_Revive_75_new);

    protected override bool Saves(Talent talent, BattleHuman owner)
    {
        if (talent.Row is not { talentRate.Length: > 0 } row || owner.GetGhost() >= row.data1 || owner.GetTalent75RoundUse())
            return false;
        owner.SetTalent75RoundUse(true);
        if (!talent.Rolls())
            return false;
        owner.SetGhost(owner.GetGhost() + 1);
        return true;
    }
}
