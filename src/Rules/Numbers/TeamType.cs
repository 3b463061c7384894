/// <summary>The ids of teams, of which each <see cref="TeamKind"/> has a hundred.</summary>
public enum TeamType : short
{
    /// <summary>The first of five; bought ones have the ids 6 to 100.</summary>
    NormalTeam = 1,
    MonthNormalTeam = 101,
    AllianceBattleDefTeam = 201,
    AllianceBattleAtkTeam = 202,

    /// <summary>More follow as 302, 303 and so on.</summary>
    MineWarFirstTeam = 301,
    QuestChampionTeam = 401,
    QuestTalentItemTeam = 501,
    BabylonTowerTeam = 601,
}
