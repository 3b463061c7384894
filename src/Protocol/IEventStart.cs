namespace msg;

/// <summary>The answers that start a battle on the quest map, as a server fills them in: the same fields under different tags.</summary>
public interface IEventStart
{
    bool result { set; }
    int errorCode { set; }
    string battleToken { set; }
    int teamId { set; }
    DBattleTeam? battleTeam { set; }
    bool hasFamily { set; }
    DStageLevelActivityBattle? info { set; }
    int seed { set; }
    int serverSeed { set; }
}

public partial class SCStageLevelActivityBattle : IEventStart;

public partial class SCMonthBattle : IEventStart;

public partial class SCBabelBattleStart : IEventStart;

public partial class SCBeginnerQuestBattle : IEventStart;
