namespace msg;

/// <summary>What the answers have in common that start a battle against waves of monsters.</summary>
public interface ILevelStart
{
    bool result { get; }
    string battleToken { get; }
    int teamId { get; }
    int seed { get; }
    int serverSeed { get; }
    bool hasFamily { get; }
    DBattleTeam? battleTeam { get; }

    /// <summary>Null when the answer lacks it, as even an accepting one may.</summary>
    ILevelBattle? Level { get; }
}

public partial class SCStageLevelBattle : ILevelStart
{
    ILevelBattle? ILevelStart.Level => info;
}

public partial class SCStageLevelActivityBattle : ILevelStart
{
    ILevelBattle? ILevelStart.Level => info;
}

public partial class SCMonthBattle : ILevelStart
{
    ILevelBattle? ILevelStart.Level => info;
}

public partial class SCBabelBattleStart : ILevelStart
{
    ILevelBattle? ILevelStart.Level => info;
}

public partial class SCBeginnerQuestBattle : ILevelStart
{
    ILevelBattle? ILevelStart.Level => info;
}
