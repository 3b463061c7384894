/*
 * Spends the energy for the road on the levels of the first three maps. FollowRoad asks NextLevel
 * what to play, walks to its chapter, and then takes an outpost, sweeps or fights. Defeats are
 * kept in the shared list of the day, and through Dares they steer NextLevel away from levels that
 * are too hard. The loop goes on until no level is left or the next one costs more energy than
 * there is.
 */
namespace Kettlehelm.Journeys;

// The three maps.
public sealed partial class MonthPlayer
{
    const int SweepTicket = 5005;

    /// <summary>
    /// OfType drops the rows for which the model has no chapter.
    /// </summary>
    static IEnumerable<ChapterInfo> Chapters =>
        ConfChapterList
            .array.Select(static row => WorldMapModel.Instance.GetChapterInfo(row.sn))
            .OfType<ChapterInfo>()
            .Where(static chapter => chapter is { MapId: >= 1 and <= 3, CanEnter: true });

    static IEnumerable<LevelInfo> Levels =>
        Chapters.SelectMany(static chapter => chapter.GetNomalLevelInfoList().Concat(chapter.GetHardLevelInfoList()));

    /// <summary>What a level pays tells how hard it is.</summary>
    static int Worth(LevelInfo level) => ConfDrops.Get(level.ConfLevelInfo.dropID)?.exp ?? 0;

    /// <summary>The easiest new level. When that has beaten the player, they gather strength on a won one until tomorrow.</summary>
    LevelInfo? NextLevel()
    {
        var open = Levels.Where(static level => level.LevelState == LevelState.Unlock).OrderBy(Worth).ToList();
        // Enough means two open levels that were each lost twice, not one bad fight. Then, or when
        // no open level may be tried, the choice falls on the best-paying normal level already
        // won. There a single defeat today is enough to rule a level out.
        var hasHadEnough = open.Count(level => !Dares(level.Id)) >= TriesADay;
        return (hasHadEnough ? null : open.Find(level => Dares(level.Id)))
            ?? Levels
                .Where(level =>
                    level is { LevelState: LevelState.Pass, LevelType: LevelType.Normal, LevelMode: LevelMode.Nomal }
                    && !defeats.Contains(level.Id)
                )
                .MaxBy(Worth);
    }

    void FollowRoad()
    {
        // NextLevel is asked again each round, since a win opens levels and a defeat closes them.
        while (NextLevel() is { } level && Me.PveEnergy >= level.ConfLevelInfo.energy)
        {
            var chapter = WorldMapModel.Instance.GetChapterInfo(level.ChapterId)!;
            var (normal, hard) = chapter.GetLavelInfos(level.Index);
            GoTo(chapter);
            // A hard level has no spot of its own on the map: the normal one is tapped, and the
            // window behind it offers both.
            Tap(LevelOnMap(normal));
            if (level.LevelType == LevelType.Pvp)
            {
                TakeOutpost(level);
                continue;
            }
            // A 0 means that there is no hard twin, and so no choice to make.
            if (hard != 0)
                Tap(level.Id == hard ? "Item2/Background" : "Item1/Background");
            Tap("To battle");
            // A sweep needs a ticket, free beds and its button on show. Otherwise the level is
            // fought.
            if (Count(SweepTicket) > 0 && HasBeds && Sees("GameButton_AutoFight"))
                Sweep(level);
            else
                FightLevel(level.Id, MainTeamId);
            Did(level.LevelMode == LevelMode.Hard ? Feature.HardLevels : Feature.Campaign);
        }
    }

    void GoTo(ChapterInfo chapter)
    {
        Tap("Button_World");
        if (WorldMapModel.Instance.CurMapId != chapter.MapId)
            Tap($"Season {chapter.MapId}");
        WaitUntil(() => WorldMapModel.Instance.CurMapId == chapter.MapId, "its map shows");
        EnterChapter(chapter.Id);
    }

    void Sweep(LevelInfo level)
    {
        Tap("GameButton_AutoFight");
        // The count begins at one, hence the minus one. With 5 tickets, 23 energy and a price of
        // 6, Math.Min(5, 3) - 1 gives two taps for three sweeps.
        for (var more = Math.Min(Count(SweepTicket), Me.PveEnergy / level.ConfLevelInfo.energy) - 1; more > 0; more--)
            Tap("GameButton_AddNum");
        Tap("GameButton_Use");
        See("Window_BattleResultScript");
        GoHome();
    }

    /// <summary>
    /// This goes straight to PlayBattle without FightLevel, so it has to note the defeat and go
    /// home by itself.
    /// </summary>
    void TakeOutpost(LevelInfo level)
    {
        Tap("Take it back");
        Tap("Attack");
        Agree();
        if (PlayBattle())
            Did(Feature.Outposts);
        else
            defeats.Add(level.Id);
        GoHome();
    }
}
