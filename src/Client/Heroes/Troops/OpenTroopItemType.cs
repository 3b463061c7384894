/// <summary>What a troop's card is shown for.</summary>
public enum OpenTroopItemType
{
    None = 0,
    FromEditTeam = 1,
    FromEditOther = 2,
    FromTroopsList = 3,
    FromTroopLevelUp = 4,
    FromRaid = 5,
}
