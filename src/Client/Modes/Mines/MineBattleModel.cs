/// <summary>The mine war as the client knows it.</summary>
public class MineBattleModel : Singleton<MineBattleModel>, IPlayerData
{
    /// <summary>The pages around the wanted one that a request asks for.</summary>
    const int PagesBefore = 10;

    /// <summary>The mine war that is announced or runs; null without one.</summary>
    public DMineActivity? mineActivity { get; set; }

    public List<DMineTeamInfo> mMineTeamList { get; set; } = [];

    /// <summary>The mine level whose list is shown.</summary>
    public int curMineLv = 1;

    /// <summary>1 sorts by power, 2 by time.</summary>
    public int curSortType = 1;

    /// <summary>The page that the mine list shows; 0 until it was shown.</summary>
    public int mineListCurPage;

    /// <summary>What the list shows is out of date.</summary>
    public bool isForceUpdate;

    /// <summary>The request on its way follows a battle: its answer must not open the list.</summary>
    public bool battleResultReqMineData;

    /// <summary>The team that the player fights for the mines with.</summary>
    public int currentJoinBattleTeamId;

    /// <summary>The holder of the mine that is about to be attacked.</summary>
    public DMineMatchInfo? mMineMatchInfo;

    /// <summary>Why he is attacked.</summary>
    public MineBattleType mineBattleType = MineBattleType.Mine;

    /// <summary>The server has switched the mine war off.</summary>
    public bool IsMineWarSwitch() => ApplicationModel.Instance.GetSwitch(SwitchConstants.MINEWAR_SPECIAL_CONTROL) == "1";

    /// <summary>The server has switched off calling teams back.</summary>
    public bool IsMineWarCallBackSwitch() => ApplicationModel.Instance.GetSwitch(SwitchConstants.MINEWAR_CALLBACK_SPECIAL_CONTROL) == "1";

    /// <summary>Asks for the mines around a page.</summary>
    public void RequestMineInfo(int page, bool needToFirst, bool isWait, bool battleRequestData)
    {
        battleResultReqMineData = battleRequestData;
        isForceUpdate = false;
        var request = new CSMineInfos
        {
            level = curMineLv,
            page = needToFirst ? 1 : Math.Max(page - PagesBefore, 1),
            sortType = curSortType,
            firstPage = needToFirst,
        };
        Orvex.Net.Net.Send(request, isWait);
    }

    /// <summary>Null for a team that isn't open yet.</summary>
    public DMineTeamInfo? GetDMineTeamInfo(int teamId) => mMineTeamList.Find(team => team.teamId == teamId);

    void IPlayerData.ClearData()
    {
        mineActivity = null;
        mMineTeamList = [];
        mMineMatchInfo = null;
    }

    public int GetEnergyByTeamId(int teamId) => GetDMineTeamInfo(teamId)?.energy ?? 0;

    /// <summary>Takes over the records of teams that are new or have changed.</summary>
    public void UpdateTeams(IEnumerable<DMineTeamInfo> teams)
    {
        foreach (var team in teams)
        {
            var index = mMineTeamList.FindIndex(known => known.teamId == team.teamId);
            if (index < 0)
                mMineTeamList.Add(team);
            else
                mMineTeamList[index] = team;
            NotificationManager.Instance.Notify(ApplicationCMD.REFRESH_MINE_ENERGY);
        }
    }
}
