/// <summary>
/// Names a chapter box's four states; None, being 0, is the default.
/// </summary>
public enum ChapterBoxState
{
    None,
    Lock,
    Unlock,
    Receive,
}
