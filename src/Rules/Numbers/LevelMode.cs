/// <summary>
/// Tells normal levels from hard ones; an unset value is None, 0.
/// </summary>
public enum LevelMode
{
    None,
    Nomal,
    Hard,
}
