/// <summary>How the last hunt has ended.</summary>
public class AllianceTitanResult
{
    static readonly string[] levelStr = "I II III IV V VI VII VIII IX X XI XII XIII XIV XV XVI XVII XVIII XIX XX".Split(' ');

    int m_ReducedLevel;

    public AllianceTitanInfo Titan { get; private set; } = new();
    public TitanState State { get; private set; }
    public int Reason { get; private set; }

    /// <summary>The player's grade, in the server's words.</summary>
    public string ScoreRank { get; private set; } = "";

    /// <summary>Of all hunters together.</summary>
    public int Damage { get; private set; }
    public List<MemberDamageInfo> MemberDamageInfoList { get; } = [];
    public DDropInfo? DropInfo { get; private set; }

    /// <summary>How good the loot is, as a Roman number.</summary>
    public string ReducedLevel => levelStr.ElementAtOrDefault(m_ReducedLevel - 1) ?? "";

    /// <summary>It has fallen, and the player had a part in that.</summary>
    public bool IsVictory => State == TitanState.Defeated && Reason is TitanEnd.Slain or TitanEnd.AlsoSlain;

    public void SetAllianceTitanResult(SCLeagueBossResultMsg message)
    {
        Titan = new()
        {
            Id = message.bossId,
            CurHp = message.bossHp,
            HarpoonAttackNum = message.harpoonAttackNum,
            HarpoonNumConfig = message.harpoonNumConfig,
        };
        State = (TitanState)message.status;
        Reason = message.reason;
        ScoreRank = message.scoreRank ?? "";
        m_ReducedLevel = message.reducedLevel;
        Damage = message.damage;
        DropInfo = message.drops;
        foreach (var record in message.players)
        {
            var hunter = new MemberDamageInfo();
            hunter.SetMemberDamageInfo(record);
            MemberDamageInfoList.Add(hunter);
        }
    }
}
