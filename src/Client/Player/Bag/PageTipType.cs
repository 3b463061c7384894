/// <summary>From where an item's tip was opened; it tells something else in each place.</summary>
public enum PageTipType
{
    Common = 0,
    Inventory = 1,
    EditTeam = 2,
}
