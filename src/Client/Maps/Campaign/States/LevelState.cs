/// <summary>
/// Names a level's four states; None, being 0, is the default.
/// </summary>
public enum LevelState
{
    None,
    Lock,
    Unlock,
    Pass,
}
