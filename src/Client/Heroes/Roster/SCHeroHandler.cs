/*
 * Turns the server's hero messages into changes of the player's stores and into windows. Register
 * binds each message type to its method, which casts the message itself. The list messages pass
 * through Known, which drops records without a table row, and then fill HeroModel and the red dot.
 * Answers to the player's own requests go through IsGranted, which reports a refusal; only a
 * granted one opens or refreshes windows. The hero data itself changes with SCHeroUpdate, not with
 * those answers.
 */
using Orvex.Net;

/// <summary>Keeps the player's heroes as the server has them.</summary>
public class SCHeroHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCHeroInit>(OnSCHeroInit);
        Bind<SCHeroUpdate>(OnSCHeroUpdate);
        Bind<SCSaveDefendHeroTeam>(OnSCSaveDefendHeroTeam);
        Bind<SCHeroUpgrade>(OnSCHeroUpgrade);
        Bind<SCHeroUpgradeRank>(OnSCHeroUpgradeRank);
        Bind<SCHeroLock>(OnSCHeroLock);
        Bind<SCBuyHeroBag>(OnSCBuyHeroBag);
        Bind<SCLearnTalent>(OnSCLearnTalent);
        Bind<SCResolveHero>(OnSCResolveHero);
        Bind<SCResetHeroTalent>(OnSCResetHeroTalent);
        Bind<SCHeroGrowUp>(OnSCHeroGrowUp);
        // These three answers share one method that does nothing, so that they have a handler.
        Bind<SCSaveHeroTeam>(OnSCSaveHeroTeam);
        Bind<SCSaveHeroTeamNew>(OnSCSaveHeroTeam);
        Bind<SCSaveHeroTeamCancel>(OnSCSaveHeroTeam);
    }

    public void OnSCHeroInit(object message)
    {
        var heroes = Known(((SCHeroInit)message).hero);
        // Ids and heroes are matched by position, so both lists must come from the same filtered
        // one.
        HeroModel.Instance.Load([.. heroes.Select(static hero => hero.ID)], [.. heroes]);
        // Sets the count outright, while OnSCHeroUpdate raises it by one for each new hero.
        RedDotManager.Instance.SetPoint(RedDotType.Hero, heroes.Count(static hero => hero.IsNew));
    }

    public void OnSCHeroUpdate(object message)
    {
        var update = (SCHeroUpdate)message;
        var store = HeroModel.Instance;
        foreach (var hero in Known(update.add))
        {
            store.Add(hero.ID, hero);
            if (hero.IsNew)
                RedDotManager.Instance.SetPoint(RedDotType.Hero, 1, RedDotManager.Raise);
        }
        // Removal comes after adding and before changes, so an id that is both added and deleted
        // in one message ends up gone.
        foreach (var id in update.del)
            store.Remove(id);
        foreach (var hero in Known(update.mod))
            store.UpdateData(hero.ID, hero);
    }

    public void OnSCSaveDefendHeroTeam(object message)
    {
        var answer = (SCSaveDefendHeroTeam)message;
        // The defending team changes only once the server has accepted it; a refusal is logged and
        // the old id stays.
        if (answer.result)
            EditTeamNewModel.Instance.DefendTeamId = answer.teamId;
        else
            LogHub.Error($"OnSCSaveDefendHeroTeam-----Error{answer.errorCode}");
    }

    /// <summary>Teams come with messages of their own.</summary>
    public void OnSCSaveHeroTeam(object message) { }

    /// <summary>The lock shows when the changed hero arrives.</summary>
    public void OnSCHeroLock(object message) => IsGranted(((SCHeroLock)message).result);

    // The next three answers come before their updates: the stores still have what was before.

    public void OnSCHeroUpgrade(object message)
    {
        var answer = (SCHeroUpgrade)message;
        if (IsGranted(answer.result))
            SCHeroUpgradeSucceed(ToHero(answer.upgradeHero!));
        // Runs after a refusal too, as it does for the rank and the hero beds.
        MainUIModel.Instance.SetCheckMapEffect();
    }

    public void OnSCHeroUpgradeRank(object message)
    {
        var answer = (SCHeroUpgradeRank)message;
        if (IsGranted(answer.result))
            SCHeroUpgradeRankSucceed(answer);
        MainUIModel.Instance.SetCheckMapEffect();
    }

    public void OnSCBuyHeroBag(object message)
    {
        if (IsGranted(((SCBuyHeroBag)message).result))
            Window_ExtenHeroBagScript.Open();
        MainUIModel.Instance.SetCheckMapEffect();
    }

    /// <summary>The first tutorial, which plays without the server, brings an answer of its own.</summary>
    public static void SCHeroUpgradeRankSucceed(SCHeroUpgradeRank answer)
    {
        var hero = ToHero(answer.upgradeHero!);
        // The store still has the hero as he was, since his update comes later. If he isn't there,
        // the new hero stands for both and the result shows no difference.
        var before = HeroModel.Instance[hero.ID] ?? hero;
        // The result window opens from the callback handed to the animation. It holds both heroes
        // itself, because by then the store may already have the new one.
        Window_HeroAnimationScriptNew.Open(
            new(hero, null, Window_HeroAscendedScript.ReqBaseDatas, OpenHeroAnimationType.HeroAscended, () =>
                Window_HeroAscendResultScript.Open(new(hero, before))
            )
        );
        WindowManager.HideWindow(WindowType.WINDOW_HEROLEVELUP);
    }

    public void OnSCLearnTalent(object message)
    {
        var answer = (SCLearnTalent)message;
        if (!IsGranted(answer.result, $"天赋升级错误,errorCode = {answer.errorCode}"))
            return;
        TipManager.HideTalentInfoTip();
        NotificationManager.Instance.Notify(ApplicationCMD.TalentWindowRefresh);
    }

    public void OnSCResolveHero(object message)
    {
        var answer = (SCResolveHero)message;
        if (!IsGranted(answer.result, $"分解英雄错误,errorCode = {answer.errorCode}"))
            return;
        // The list of heroes to break up is told to refresh before the window with the returned
        // goods opens.
        NotificationManager.Instance.Notify(ApplicationCMD.HeroBreakUpWindowRefresh);
        ShowReturned(FromType.FROM_RESOLVE_HERO, answer.dropInfo);
    }

    public void OnSCResetHeroTalent(object message)
    {
        var answer = (SCResetHeroTalent)message;
        if (!IsGranted(answer.result, $"天赋重置错误,errorCode = {answer.errorCode}"))
            return;
        NotificationManager.Instance.Notify(ApplicationCMD.TalentWindowRefresh);
        ShowReturned(FromType.FROM_RESET_HERO_TALENT, answer.dropInfo);
        WindowManager.HideWindow(WindowType.Window_TalentReset);
    }

    public void OnSCHeroGrowUp(object message) => HeroModel.Instance.SCHeroGrowUp((SCHeroGrowUp)message);

    static void SCHeroUpgradeSucceed(HeroData hero)
    {
        // Has to be read now, as in the ascension: once the update arrives, the old values are
        // gone from the store.
        var before = HeroModel.Instance[hero.ID] ?? hero;
        WindowManager.HideWindow(WindowType.WINDOW_HEROLEVELUP);
        Window_HeroAnimationScriptNew.Open(
            new(hero, Window_HeroLevelUpScript.ReturnHeroDatas, null, OpenHeroAnimationType.HeroLevelUp, () =>
                Window_HeroLevelUpResult.Open(new(before, hero))
            )
        );
    }

    static void ShowReturned(FromType from, DDropInfo? drop)
    {
        // A missing drop and an empty one are treated alike: no reward window opens.
        if (drop is { bonus.Count: > 0 })
            Window_ChapterBoxGetRewardScript.Open(from, drop);
    }

    /// <summary>Tells the player when it isn't.</summary>
    static bool IsGranted(bool result, string? complaint = null)
    {
        if (result)
            return true;
        if (complaint != null)
            LogHub.Error(complaint);
        // The player sees the refusal whether or not there was a complaint to log.
        Dialogs.Refused();
        return false;
    }

    /// <summary>One hero whom the tables don't know must not cost the player all others.</summary>
    static List<HeroData> Known(List<DHero> records)
    {
        // Records with key 0 are left out without a word, unknown keys are logged and left out.
        // For keys 0, 5 and 999, with only 5 in the table, one hero returns and 999 is logged. A
        // lookup gives an empty group for a missing key, so empty lists work too.
        var byKnown = records.Where(static record => record.confId != 0).ToLookup(static record => ConfHero.Get(record.confId) != null);
        foreach (var unknown in byKnown[false])
            LogHub.Error($"There is no hero {unknown.confId}.");
        return [.. byKnown[true].Select(ToHero)];
    }

    /// <summary>
    /// Throws KeyNotFoundException through InitData when the table lacks the hero. Known filters
    /// such records beforehand; the upgrade answers call this directly.
    /// </summary>
    static HeroData ToHero(DHero hero)
    {
        var data = new HeroData();
        data.InitData(hero);
        return data;
    }
}
