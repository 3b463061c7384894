/// <summary>A level of the campaign.</summary>
public sealed class CampaignBattle : BattleKind
{
    /// <summary>The level whose victory the marketing counts.</summary>
    const int CountedLevel = 10206;

    public override int Type => BattleType.STAGE_LEVEL;

    public override string ComboColumn => nameof(ConfCombos.CombobonusRate);

    public override bool CanWait => true;

    /// <summary>True when it is won for the first time.</summary>
    public static bool PassLevel(int levelId, bool isFirst)
    {
        // The row is looked up for a first win only, so a repeated win and an unknown level both
        // give null: nothing is counted and the result is false. The level is marked as passed
        // either way.
        var level = isFirst ? ConfLevelInfo.Get(levelId) : null;
        if (level != null)
            MissionAnalytics.Won(level);

        WorldMapModel.Instance.SetPassLevel(levelId);
        return level != null;
    }

    public override CommonLevelInfo? LevelInfo(int levelId) =>
        ConfLevelInfo.Get(levelId) is { } level ? new CommonLevelInfo().Init(level) : null;

    public override LevelSkills SkillsOf(int levelId) =>
        ConfLevelInfo.Get(levelId) is { } level ? new(level.battleSkill, level.battleSkill2, level.manaMax) : default;

    public override ConfBattleMap? Battlefield(int levelId) => ConfBattleMap.Get(ConfLevelInfo.Get(levelId)?.battlefield ?? 0);

    public override void FreeBattle(BattleStart start)
    {
        // A plot battle leads home, unless a forced guide is running; every other level leads back
        // to its chapter.
        if (ConfLevelInfo.Get(start.LevelId) is { plotBattle: 1 } && !GuideManager.Instance.IsForceGuide)
            BattleExits.GoHome();
        else
            BackToChapter(start.LevelId);
    }

    /// <summary>
    /// IsPassLevel is read before PassLevel marks the level; the other way round no win would count
    /// as the first. A loss stops at reply.win and records nothing.
    /// </summary>
    public override bool Keep(SCBattleResult reply) =>
        reply.win && PassLevel((int)reply.targetId, isFirst: !WorldMapModel.Instance.IsPassLevel((int)reply.targetId));

    public override void ShowResult(SCBattleResult reply, bool isFirst)
    {
        // Someone who fled goes straight back to the chapter, without a result window or a step of
        // the guide.
        if (IsFled)
        {
            BackToChapter((int)reply.targetId);
            return;
        }
        if (reply.win)
            WorldMapModel.Instance.CheckStoryResDownload();

        var guide = GuideManager.Instance;
        // A local guide battle gets no result window, but the battle screen is still put away and
        // the guide moves on.
        if (!guide.IsLocalGuideBattle)
        {
            Window_BattleResultScript.Open(BattleResultData.Of(reply) with { IsFirst = isFirst });
            if (reply is { win: true, targetId: CountedLevel })
                SDKManager.Instance?.SendSDKTrackGameEvent("custom_pve", "pass_map_1_5", "1");
        }
        BattleExits.ShowScreen(false);
        if (guide.IsGuide)
            guide.Next();
    }

    static void BackToChapter(int levelId) => Jumps.JumpMapChapter(WorldMapModel.Instance.GetLevelInfo(levelId)?.ChapterId ?? 0);
}
