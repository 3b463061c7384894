/// <summary>
/// Tells a selected item from an unselected one; None is the default, 0.
/// </summary>
public enum WarTeamItemState
{
    None,
    Select,
}
