/// <summary>The artifacts that have come out of the furnace.</summary>
public class Window_BuildFurnaceArtifacts() : WorkshopOutputWindow(WindowType.Window_ArtifactInfo, WindowType.Window_BuildFurnace)
{
    public readonly record struct Param(List<int> ArtifactIds);

    /// <summary>
    /// This is the list from the server's message itself, not a copy, so changing it would change
    /// the message too.
    /// </summary>
    protected override List<int> Keys => DataAs<Param>().ArtifactIds;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_BuildFurnaceArtifacts, param);

    /// <summary>
    /// okAll may be null and is handed on as it is, so the info window has to cope without it.
    /// </summary>
    protected override void Present(int key, Action ok, Action? okAll) =>
        Window_ArtifactInfoScript.Open(new(ArtifactInfoType.AIT_One, ArtifactOf(key), OKClick: ok, OKAllClick: okAll));

    /// <summary>
    /// The cards are bound to keys, and the artifact's data is built only when a card is filled.
    /// </summary>
    protected override void InitScrollView() =>
        new LoopList<BuildFurnaceArtifactItemScript, int>(
            List,
            MostCards,
            BuildFurnaceArtifactItemScript.AddTo,
            UpdateArtifactItemInfo
        ).Show(Keys);

    static void UpdateArtifactItemInfo(BuildFurnaceArtifactItemScript card, int key) => card.SetData(ArtifactOf(key));

    /// <summary>
    /// The keys name kinds of artifacts, not pieces the player owns, so the data is built anew for
    /// each call. Two equal keys give two separate objects.
    /// </summary>
    static ArtifactData ArtifactOf(int key)
    {
        var artifact = new ArtifactData();
        artifact.SetArtifactDataBySn(key, 0);
        return artifact;
    }
}
