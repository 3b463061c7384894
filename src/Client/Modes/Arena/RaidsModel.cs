/// <summary>The opponent whom the server has found, and the fight against them that is being prepared.</summary>
public class RaidsModel : Singleton<RaidsModel>, IPlayerData
{
    /// <summary>The tournament's team; the arena is defended by a normal one.</summary>
    public const int DefTeamID = 701;

    /// <summary>Whether the last search has found somebody. After a failure the opponent before stays.</summary>
    public bool result { get; private set; }

    public int errorCode { get; private set; }

    /// <summary>The heroes are listed without their artifacts.</summary>
    public DMatchInfo? dMatchInfo { get; private set; }

    /// <summary>The opponent's team by position, with null for an empty slot.</summary>
    public List<HeroData?> teamHeroData { get; private set; } = [];

    public int teamPower { get; private set; }

    public int medalLv { get; private set; }

    public PvpBattleType pvpBattleType { get; private set; } = PvpBattleType.Raids;

    /// <summary>The level of an outpost, the log of a revenge.</summary>
    public long pvpBattleParam { get; private set; }

    /// <summary>How often a lost fight against them may still be tried again.</summary>
    public int rebattleAmount { get; set; }

    /// <summary>The attacking team that was chosen in the team editor.</summary>
    public int readyTeamId { get; set; } = 1;

    public bool HeroInToutnamentTeam(int heroID) => EditTeamNewModel.Instance.GetShowTeamData(DefTeamID).IsContainHero(heroID);

    public void SCPvpMatchResult(SCPvpMatchResult message)
    {
        result = message is { result: true, opponentInfo: not null };
        pvpBattleType = (PvpBattleType)message.pvpBattleType;
        pvpBattleParam = message.pvpBattleParam;
        if (result)
            SetOpponent(message.opponentInfo!);
        else
            errorCode = message.errorCode;
        NotificationManager.Instance.Notify(ApplicationCMD.PvpMatch);
    }

    public void ClearData() => Clear();

    void SetOpponent(DMatchInfo opponent)
    {
        medalLv = CommonUtil.CalculateMedalLv(opponent.medal);
        teamPower = MatchTeam.Power(opponent.heros);
        teamHeroData = MatchTeam.Slots(opponent.heros);
        dMatchInfo = ProtoBuf.Serializer.DeepClone(opponent);
        dMatchInfo.heros = MatchTeam.Placed(opponent.heros).ConvertAll(Reduced);
    }

    static DMatchHero Reduced(DMatchHero entry) =>
        new()
        {
            position = entry.position,
            troopSn = entry.troopSn,
            troopLevel = entry.troopLevel,
            hero = new()
            {
                id = entry.hero.id,
                confId = entry.hero.confId,
                level = entry.hero.level,
                exp = entry.hero.exp,
                rank = entry.hero.rank,
                skillLevel = entry.hero.skillLevel,
                locked = entry.hero.locked,
                talents = [.. entry.hero.talents],
            },
        };
}
