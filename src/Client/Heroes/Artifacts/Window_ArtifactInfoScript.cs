public class Window_ArtifactInfoScript
{
    /// <param name="OKAllClick">With it there is a second button beside OK.</param>
    public readonly record struct Param(
        ArtifactInfoType ArtifactInfoType,
        ArtifactData? ArtifactData,
        bool IsShowLock = false,
        bool IsFromSummon = false,
        Action? OKClick = null,
        Action? OKAllClick = null
    );

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_ArtifactInfo, param);
}
