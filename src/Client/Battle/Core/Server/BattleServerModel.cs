using msg;

/// <summary>The record of the running battle that the server gets.</summary>
public partial class BattleServerModel : Singleton<BattleServerModel>
{
    /// <summary>The detail log: every draw and every change of a fighter, in order.</summary>
    public List<DBattleResultLog> battleResultLogList = [];

    /// <summary>Appends to the detail log. The tutorial's own battle and the developers' test fights keep none.</summary>
    public void SetBattleResultLog(int logType, params int[] values)
    {
        if (!GuideManager.Instance.IsLocalGuideBattle && !GameConfigManager.Instance.FightPveTest)
            battleResultLogList.Add(new DBattleResultLog { logType = logType, @params = [.. values] });
    }
}
