/// <summary>The kinds of battle, as messages and records number them.</summary>
public static class BattleType
{
    public const int STAGE_LEVEL = 1;
    public const int PVP = 2;
    public const int ALLIANCE_TITAN = 3;
    public const int QUEST_ACTIVITY_LEVEL = 4;
    public const int QUEST_MONTH_RACE = 5;
    public const int ALLIANCE_BATTLE = 6;
    public const int MINE_BATTLE = 7;
    public const int QUEST_BABYLONTOWER = 8;
    public const int NEWBIE_BATTLE = 9;
}
