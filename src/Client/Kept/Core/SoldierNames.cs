/// <summary>The pictures of troops in battle.</summary>
public static class SoldierNames
{
    public const string battle_army_blue = "battle_army_blue";
    public const string battle_army_gold = "battle_army_gold";
    public const string battle_army_green = "battle_army_green";
    public const string battle_army_purple = "battle_army_purple";
    public const string battle_army_red = "battle_army_red";
}
