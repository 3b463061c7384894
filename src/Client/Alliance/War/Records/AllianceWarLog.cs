/// <summary>One attack of a war.</summary>
[Orvex.HotfixAttribute]
public class AllianceWarLog(AllianceWarInfo war)
{
    public long AttackerId { get; private set; }
    public long DefenderId { get; private set; }
    public float Point { get; private set; }
    public long CreateTime { get; private set; }

    /// <summary>Null for one who is no longer on the map.</summary>
    public WarMemberInfo? AttackMemberInfo => war.Member(AttackerId);

    public WarMemberInfo? DefenderMemberInfo => war.Member(DefenderId);

    public void SetAllianceWarLog(DWarLog record)
    {
        AttackerId = record.attackerId;
        DefenderId = record.defenderId;
        Point = record.point;
        CreateTime = record.createTime;
    }
}
