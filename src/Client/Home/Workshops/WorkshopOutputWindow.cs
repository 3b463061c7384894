/// <summary>What a batch has brought: each kind is presented in its own window first, then all of them show as cards.</summary>
public abstract class WorkshopOutputWindow(int infoWindow, int workshopWindow) : DialogWindow
{
    protected const int MostCards = 16;

    /// <param name="Keys">One for each unit.</param>
    public readonly record struct Param(List<int> Keys);

    /// <summary>
    /// Keys not yet presented, without repeats. GoOn takes them one by one, and the "OK to all"
    /// action empties the queue.
    /// </summary>
    Queue<int> waiting = [];
    SceneObject content = null!;

    /// <summary>The player has said yes to the last one, and not just closed its window.</summary>
    bool wantsNext;

    protected ScrollViewLoop List => Bind<ScrollViewLoop>("Content/List");

    protected override void bindingData()
    {
        content = Bind<SceneObject>("Content");
        BindButton("Content/GameButton_Confirm", closeUI).SetMusicIndex(2);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Only the presentation drops repeats: keys 5, 5, 7 are presented as 5 and then 7, while
        // ShowCards still gets all three.
        waiting = new(DataAs<Param>().Keys.Distinct());
        // Starts as true so that the first one is presented without a yes before it.
        wantsNext = true;
        content.SetActive(false);
        // Polled, because an info window can also be closed without calling back. GoOn then
        // notices that it is gone.
        WhileOpen.EachFrame(GoOn);
    }

    /// <param name="okAll">Null for the last one.</param>
    protected abstract void Present(int key, Action ok, Action? okAll);

    protected abstract void ShowCards(List<int> keys);

    void GoOn()
    {
        // Active content is the end state until the next opening. Before that, nothing moves on
        // while an info window is up.
        if (content.ActiveSelf || WindowManager.IsActive(infoWindow))
            return;
        // If the player just closed the info window, wantsNext is still false. The remaining keys
        // are then skipped and the cards come at once.
        if (wantsNext && waiting.TryDequeue(out var key))
        {
            // Reset before presenting, so that only the OK of this window can ask for the next
            // one.
            wantsNext = false;
            // The count is read after the dequeue. With 5 and 7 waiting, 5 gets the action that
            // clears the queue and 7 gets null. After a clear the next pass finds nothing to
            // dequeue and shows the cards.
            Present(key, OnInfoOK, waiting.Count > 0 ? waiting.Clear : null);
            return;
        }
        content.SetActive(true);
        ShowCards(DataAs<Param>().Keys);
    }

    void OnInfoOK()
    {
        wantsNext = true;
        // In the tutorial the first OK ends it all: this window and the workshop behind it close,
        // and the guide advances without the cards being shown.
        if (!GuideManager.Instance.IsGuide)
            return;
        closeUI();
        WindowManager.HideWindow(workshopWindow);
        GuideManager.Instance.Next();
    }
}

public class Window_BuildTrainHeros() : WorkshopOutputWindow(WindowType.WINDOW_HEROINFO, WindowType.Window_BuildTrain)
{
    protected override void Present(int key, Action ok, Action? okAll) =>
        Window_HeroInfoScript.Open(HeroOf(key), OpenHeroInfoType.FromBuildTrain, ok, okAll);

    protected override void ShowCards(List<int> keys) =>
        new LoopList<HeroItem_New, int>(
            List,
            MostCards,
            static list => HeroItem_New.GetHeroItem(list),
            static (card, key) => card.IniUI(HeroOf(key), OpenHeroInfoType.FromBattleResult, showteam: false)
        ).Show(keys);

    static HeroData HeroOf(int key)
    {
        var hero = new HeroData();
        hero.InitDataBySn(key, 1, 1);
        return hero;
    }
}

public class Window_BuildFurnaceArtifacts() : WorkshopOutputWindow(WindowType.Window_ArtifactInfo, WindowType.Window_BuildFurnace)
{
    protected override void Present(int key, Action ok, Action? okAll) =>
        Window_ArtifactInfoScript.Open(new(ArtifactInfoType.AIT_One, ArtifactOf(key), OKClick: ok, OKAllClick: okAll));

    protected override void ShowCards(List<int> keys) =>
        new LoopList<ArtifactItem1Script, int>(
            List,
            MostCards,
            static list => ArtifactItem1Script.GetArtifactItem2(list),
            static (card, key) => card.SetData(ArtifactOf(key), isShowTeam: false)
        ).Show(keys);

    static ArtifactData ArtifactOf(int key)
    {
        var artifact = new ArtifactData();
        artifact.SetArtifactDataBySn(key, 0);
        return artifact;
    }
}
