/// <summary>What can't be had yet stays well to read: only its picture and its name step back.</summary>
static class LockedLook
{
    static readonly Color LockedName = Color.Parse("#A79CC8");
    static readonly Color Name = Color.Parse("#FFF3DC");

    public static void Show(bool isLocked, Image picture, Text name)
    {
        picture.Color = Color.White.WithAlpha(isLocked ? 0.5f : 1);
        name.Color = isLocked ? LockedName : Name;
    }
}
