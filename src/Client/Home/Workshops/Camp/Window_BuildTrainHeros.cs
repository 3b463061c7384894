/// <summary>The heroes who have come out of a training yard.</summary>
public class Window_BuildTrainHeros() : WorkshopOutputWindow(WindowType.WINDOW_HEROINFO, WindowType.Window_BuildTrain)
{
    public readonly record struct Param(List<int> HeroIds);

    protected override List<int> Keys => DataAs<Param>().HeroIds;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_BuildTrainHeros, param);

    protected override void Present(int key, Action ok, Action? okAll) =>
        Window_HeroInfoScript.Open(HeroOf(key), OpenHeroInfoType.FromBuildTrain, ok, okAll);

    /// <summary>
    /// One card for each key, so a kind that was trained twice appears twice.
    /// </summary>
    protected override void InitScrollView() =>
        new LoopList<BuildTrainHeroItemScript, int>(List, MostCards, BuildTrainHeroItemScript.AddTo, UpdateHeroItemInfo).Show(Keys);

    static void UpdateHeroItemInfo(BuildTrainHeroItemScript card, int key) => card.SetData(HeroOf(key));

    /// <summary>
    /// The key is a hero's configured sn, not the id of one the player owns. The data is built
    /// afresh for display on each call, and the player's own heroes are neither searched nor
    /// changed.
    /// </summary>
    static HeroData HeroOf(int key)
    {
        var hero = new HeroData();
        hero.InitDataBySn(key, 1, 1);
        return hero;
    }
}
