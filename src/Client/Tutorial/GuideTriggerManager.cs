/// <summary>
/// Decides whether a moment of the game has a guide, and which one. A caller gives IsHasGuide the
/// kind of moment with the values that describe it, and the first row of the trigger table that
/// fits supplies the guide's id. The shared flag lets the alive-hero trigger succeed just once
/// while it stays set; the other types keep no memory.
/// </summary>
public enum GuideTriggerType
{
    BattleWave = 1,
    BattleAliveHero = 2,
    FightResult = 3,
    EnterNewChapter = 4,
    ReachCityLevel = 5,
    BeforeFight = 6,
}

/// <summary>Knows which moments of the game have a guide.</summary>
public static class GuideTriggerManager
{
    /// <summary>A team that dwindles is spoken of once in a session.</summary>
    public static bool IsAlreadyTriggerAliveHeroGuide;

    /// <summary>Only the values that the type needs are looked at.</summary>
    public static bool IsHasGuide(
        GuideTriggerType triggerType,
        out int guideId,
        int levelId = 0,
        int chapterId = 0,
        int cityLevel = 0,
        int wave = 0,
        int aliveHeroNum = 0
    )
    {
        guideId = 0;
        if (ConfTriggerGuide.array.Find(row => row.Type == (int)triggerType && Fits(row)) is not { } trigger)
            return false;
        if (triggerType == GuideTriggerType.BattleAliveHero)
        {
            // Asked after the row search, so a count that fits no row doesn't use up the one
            // chance.
            if (IsAlreadyTriggerAliveHeroGuide)
                return false;
            IsAlreadyTriggerAliveHeroGuide = true;
        }
        guideId = trigger.guideId;
        return true;

        bool Fits(ConfTriggerGuide row) =>
            triggerType switch
            {
                GuideTriggerType.BattleWave => row.levelId == levelId && row.wave == wave,
                GuideTriggerType.BattleAliveHero => row.levelId == levelId && row.aliveHeroNum == aliveHeroNum,
                GuideTriggerType.FightResult or GuideTriggerType.BeforeFight => row.levelId == levelId,
                GuideTriggerType.EnterNewChapter => row.chapterId == chapterId,
                GuideTriggerType.ReachCityLevel => row.cityLevel == cityLevel,
                _ => false,
            };
    }
}
