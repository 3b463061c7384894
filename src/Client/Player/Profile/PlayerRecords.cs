/// <summary>The lines of the profile: how far the player has come, and their best results.</summary>
public static class PlayerRecords
{
    const string None = "-";

    // The rows of the table HumanAttribute that tell when the later maps' lines show; the next ones count their hard levels.
    const int SecondMapLine = 17;
    const int ThirdMapLine = 19;

    static WorldMapModel Maps => WorldMapModel.Instance;

    /// <summary>The values in the order of their lines; null for a line that doesn't show yet.</summary>
    public static List<string?> Values()
    {
        var player = PlayerModel.Instance;
        var teams = EditTeamNewModel.Instance;
        teams.GetTeamData(teams.DefendTeamId).GetTeamCostAndPower(out _, out var defence);
        var showsSecond = ConfHumanAttribute.Get(SecondMapLine)?.display < Maps.CurLevelId;
        var showsThird = Maps.GetCurChapterInfo((int)Season.S3)?.CurLevelInfo?.Id >= ConfHumanAttribute.Get(ThirdMapLine)?.display;
        return
        [
            TextOf("human_attribute_desc_001", Maps.CurChapterId, Maps.CurLevelInfo?.Index ?? 0),
            $"{Maps.PassNomalLevelIds.Count}",
            $"{Maps.GetPassHardLevels(Season.S1).Count}",
            PlayerLook.Own.Alliance ?? None,
            TextOf(StrongestHero()?.name),
            $"{HomeModel.Instance.StrongholdLevel}",
            $"{defence}",
            $"{player.HighestCombo}",
            $"{player.MedalNum}",
            $"{player.HighestTrophies}",
            $"{player.RaidWins}",
            $"{player.LongestRaidWinStreak}",
            $"{player.TitansDefeated}",
            player.StrongestTitansDefeated < 1 ? None : $"{player.StrongestTitansDefeated}",
            $"{player.HighestTitanDamage}",
            $"{player.FinishingTitanStrikes}",
            showsSecond ? Place(Season.S2) : null,
            showsSecond ? HardLevels(Season.S2, SecondMapLine + 1) : null,
            showsThird ? Place(Season.S3) : null,
            showsThird ? HardLevels(Season.S3, ThirdMapLine + 1) : null,
        ];
    }

    static ConfHero? StrongestHero() =>
        PlayerModel.Instance.MostPowerfulHero is not 0 and var kind
            ? ConfHero.Get(kind)
            : HeroModel.Instance.GetAllValues().MaxBy(static hero => hero.FightNum)?.ConfHero;

    static string Place(Season map) =>
        Maps.GetCurChapterInfo((int)map) is { CurLevelInfo: { } level } chapter
            ? TextOf("human_attribute_desc_001", chapter.Index, level.Index)
            : None;

    static string HardLevels(Season map, int line) =>
        ConfHumanAttribute.Get(line) is { } row ? $"{Maps.GetPassHardLevels(map).Count}/{row.p1}" : None;
}
