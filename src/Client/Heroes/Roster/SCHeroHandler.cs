using Orvex.Net;

/// <summary>Keeps the player's heroes as the server has them.</summary>
public class SCHeroHandler : MessageHandler
{
    public override void Register()
    {
        Bind(MsgDef.SCHeroInit, OnSCHeroInit);
        Bind(MsgDef.SCHeroUpdate, OnSCHeroUpdate);
        Bind(MsgDef.SCSaveDefendHeroTeam, OnSCSaveDefendHeroTeam);
        Bind(MsgDef.SCHeroLock, OnSCHeroLock);
        Bind(MsgDef.SCLearnTalent, OnSCLearnTalent);
    }

    public void OnSCHeroInit(object message)
    {
        var heroes = ((SCHeroInit)message).hero.FindAll(static hero => hero.confId != 0).ConvertAll(ToHero);
        HeroModel.Instance.Load([.. heroes.Select(static hero => hero.ID)], [.. heroes]);
        RedDotManager.Instance.SetPoint(RedDotType.Hero, heroes.Count(static hero => hero.IsNew), 0);
    }

    public void OnSCHeroUpdate(object message)
    {
        var update = (SCHeroUpdate)message;
        var store = HeroModel.Instance;
        foreach (var hero in update.add.ConvertAll(ToHero))
        {
            store.Add(hero.ID, hero);
            if (hero.IsNew)
                RedDotManager.Instance.SetPoint(RedDotType.Hero, 1, 1);
        }
        foreach (var id in update.del)
            store.Remove(id);
        foreach (var hero in update.mod.ConvertAll(ToHero))
            store.UpdateData(hero.ID, hero);
    }

    public void OnSCSaveDefendHeroTeam(object message)
    {
        var answer = (SCSaveDefendHeroTeam)message;
        if (answer.result)
            EditTeamNewModel.Instance.DefendTeamId = answer.teamId;
        else
            LogHub.Error($"OnSCSaveDefendHeroTeam-----Error{answer.errorCode}");
    }

    /// <summary>The lock shows when the changed hero arrives.</summary>
    public void OnSCHeroLock(object message) { }

    public void OnSCLearnTalent(object message)
    {
        var answer = (SCLearnTalent)message;
        if (!answer.result)
        {
            LogHub.Error($"天赋升级错误,errorCode = {answer.errorCode}");
            return;
        }
        TipManager.HideTalentInfoTip();
        NotificationManager.Instance.Notify(ApplicationCMD.TalentWindowRefresh);
    }

    static HeroData ToHero(DHero hero)
    {
        var data = new HeroData();
        data.InitData(hero);
        return data;
    }
}
