/// <summary>Where each kind of battle is fought.</summary>
public static class Battlefields
{
    public static ConfBattleMap? Of(int battleType, int levelId) =>
        battleType switch
        {
            BattleType.STAGE_LEVEL => ConfBattleMap.Get(ConfLevelInfo.Get(levelId)?.battlefield ?? 0),
            BattleType.PVP => ConfBattleMap.Get(RankOfPlayer().battlefield),
            BattleType.ALLIANCE_TITAN => ConfBattleMap.Get(BattleServerModel.Instance.TitanBattlefield),
            BattleType.ALLIANCE_BATTLE => ConfBattleMap.Get(ConfConstants.Int("ALLIANCE_WAR_BATTLE_MAP")),
            BattleType.MINE_BATTLE => ConfBattleMap.Get(ConfConstants.Int("MINEWAR_BATTLE_MAP")),
            _ => ConfBattleMap.Get(ConfActiveInfo.Get(levelId)?.battlefield ?? 0),
        };

    /// <summary>For a level of whichever kind; a titan's is in no table of levels.</summary>
    public static ConfBattleMap? OfLevel(int levelId) =>
        Of(BattleType.STAGE_LEVEL, levelId) ?? Of(BattleType.QUEST_ACTIVITY_LEVEL, levelId) ?? Of(BattleType.ALLIANCE_TITAN, levelId);

    static ConfRaidRank RankOfPlayer()
    {
        var ranks = ConfRaidRank.array;
        return ranks[Math.Clamp(PlayerModel.Instance.MedalLevel, 1, ranks.Count) - 1];
    }
}
