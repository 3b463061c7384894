/// <summary>What an event on the map is.</summary>
public enum QuestMainType
{
    None,
    ActiveLevel,
    MonthRace,
    Season,
    BabylonTower,
    Newbie,
}
