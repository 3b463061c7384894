using Orvex.Net;

/// <summary>Plays the server's part while the first tutorial runs on local data.</summary>
public partial class GuideOfflineManager : Singleton<GuideOfflineManager>
{
    /// <summary>The battles of the tutorial's levels; null until the server has sent them.</summary>
    public List<DStageLevelBattle>? battleList;

    /// <summary>Null while the battles are missing; they are asked for then.</summary>
    public SCStageLevelBattle? GetSCStageLevelBattle(int teamId, int levelId)
    {
        if (battleList == null)
        {
            LogHub.Warning("The tutorial's battles have not come yet.");
            Net.Send(new CSNewPlayerBattle(), true);
            return null;
        }
        return new()
        {
            result = true,
            teamId = teamId,
            info = battleList.Find(battle => battle.levelId == levelId),
        };
    }
}
