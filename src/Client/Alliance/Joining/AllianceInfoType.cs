/// <summary>
/// Picks the form of Window_AllianceInfoScript: War shows the war points and offers no way to join,
/// None shows no war points.
/// </summary>
public enum AllianceInfoType
{
    None,
    War,
}
