using Orvex.Net;

/// <summary>The two things that the server tells the first tutorial: its battles, and whether it has taken over.</summary>
public class SCGuideHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCNewPlayerBattle>(OnSCNewPlayerBattle);
        Bind<SCComleteNewGuide>(OnSCComleteNewGuide);
    }

    public void OnSCNewPlayerBattle(object obj)
    {
        var battles = (SCNewPlayerBattle)obj;
        GuideOfflineManager.Instance.battleList = battles.info;
        GuideOfflineManager.Instance.battleResultList = battles.results;
        if (GuideDataManager.IsUseLocalData)
            GuideDataManager.RecoverMapLevelGuideData();
    }

    public void OnSCComleteNewGuide(object obj)
    {
        if (obj is SCComleteNewGuide { result: false } refusal)
            LogHub.Error($"新手引导完成返回错误:{refusal.errorCode}");
        GuideDataManager.Instance.OnSCCompleteGuide(obj);
    }
}
