/// <summary>What one of the best hunters has done in a hunt that is over.</summary>
public class MemberDamageInfo
{
    public long MemberId { get; private set; }
    public string MemberName { get; private set; } = "";
    public int Damage { get; private set; }

    public void SetMemberDamageInfo(DLeagueBossTopPlayer record)
    {
        MemberId = record.humanId;
        MemberName = record.name ?? "";
        Damage = record.damage;
    }
}
