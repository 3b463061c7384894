/// <summary>
/// What a batch has brought: each kind is presented in its own window first, then all of them show as cards. A single one has been seen by
/// then.
/// </summary>
public abstract class WorkshopOutputWindow(int infoWindow, int workshopWindow) : DialogWindow
{
    protected const int MostCards = 16;

    Queue<int> waiting = [];
    SceneObject content = null!;

    /// <summary>The player has said yes to the last one, and not just closed its window.</summary>
    bool wantsNext;

    protected ScrollViewLoop List => Bind<ScrollViewLoop>("Content/List");

    /// <summary>One for each unit.</summary>
    protected abstract List<int> Keys { get; }

    protected override void bindingData()
    {
        content = Bind<SceneObject>("Content");
        BindButton("Content/GameButton_Confirm", closeUI).SetMusicIndex(2);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        waiting = new(Keys.Distinct());
        wantsNext = true;
        content.SetActive(false);
        WhileOpen.EachFrame(GoOn);
    }

    /// <param name="okAll">Null for the last one.</param>
    protected abstract void Present(int key, Action ok, Action? okAll);

    protected abstract void InitScrollView();

    void GoOn()
    {
        if (content.ActiveSelf || WindowManager.IsActive(infoWindow))
            return;
        if (wantsNext && waiting.TryDequeue(out var key))
        {
            wantsNext = false;
            Present(key, OnInfoOK, waiting.Count > 0 ? waiting.Clear : null);
            return;
        }
        if (Keys.Count == 1)
        {
            closeUI();
            return;
        }
        content.SetActive(true);
        InitScrollView();
    }

    void OnInfoOK()
    {
        wantsNext = true;
        if (!GuideManager.Instance.IsGuide)
            return;
        closeUI();
        WindowManager.HideWindow(workshopWindow);
        GuideManager.Instance.Next();
    }
}
