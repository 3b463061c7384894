/// <summary>
/// Holds the floating messages of one kind. A message that comes within a second of the last one is dropped, so that a burst of equal
/// errors shows once.
/// </summary>
public abstract class DriftHolder<TItem> : Component
    where TItem : DriftItem
{
    /// <summary>The message that is copied, switched off in the template.</summary>
    public SceneObject? Group_Message;
    public Transform? MessageTra;

    const double ClickIntervalTime = 1;

    /// <summary>A younger message may belong to the window that opens.</summary>
    const double OldSeconds = 0.3;

    readonly List<TItem> itemList = [];
    double clickTime = double.NegativeInfinity;

    public bool isClickCD => Clock.UnscaledTime - clickTime < ClickIntervalTime;

    /// <summary>Takes all messages away at once.</summary>
    public void ClearTra()
    {
        itemList.Clear();
        EngineUtil.ClearChildrenImmediate(MessageTra!);
        SceneObject.SetActive(false);
    }

    public void ClearOld()
    {
        if (Clock.UnscaledTime - clickTime > OldSeconds)
            ClearTra();
    }

    /// <summary>Adds a message at the given height; `init` fills it and gets the action that ends it.</summary>
    protected void Open(float tipHeight, Action<TItem, Action> init)
    {
        if (isClickCD)
            return;
        clickTime = Clock.UnscaledTime;
        foreach (var older in (Transform.Parent ?? Transform).SceneObject.GetComponentsBelow<DriftItem>(includeInactive: false))
            older.MakeRoom();
        MessageTra!.LocalPosition = new(0, tipHeight, 0);
        var item = CanvasHelper.AddChild<TItem>(MessageTra.SceneObject, Group_Message)!;
        item.Transform.LocalPosition = new(0, -100, 0);
        itemList.Add(item);
        item.SceneObject.SetActive(true);
        init(item, () => RemoveOne(item));
    }

    protected void Drop(Predicate<TItem> match)
    {
        foreach (var item in itemList.FindAll(match))
        {
            itemList.Remove(item);
            Destroy(item.SceneObject);
        }
    }

    /// <summary>The newest message takes the holder with it, unless another one came meanwhile.</summary>
    void RemoveOne(TItem item)
    {
        if (itemList.Count == 0 || !ReferenceEquals(itemList[^1], item))
            return;
        itemList.Clear();
        EngineUtil.SetFrameOut(1, () =>
        {
            if (this != null && itemList.Count == 0)
                ClearTra();
        });
    }
}

public class Window_DriftMessageScript : DriftHolder<DriftMessageItem>
{
    /// <summary>Between a screen's title and the usual dialog, so that a message hides neither.</summary>
    const float UsualHeight = 560;

    /// <summary>Above the enemies and their countdowns.</summary>
    const float BattleHeight = 700;

    static float Place => ScreenManager.IsOpen(ScreenType.BATTLE_SCREEN) ? BattleHeight : UsualHeight;

    /// <param name="isKey">The text is a key that is shown in the player's language.</param>
    public void OnOpen(string? context, float tipHeight, bool isKey)
    {
        var text = isKey ? TextOf(context) : context;
        Open(tipHeight == 0 ? Place : tipHeight, (item, end) =>
        {
            // Said again, it takes the place of the first.
            Drop(older => older != item && older.Text_MessageInfo!.Content == text);
            item.InitInfo(text, end);
        });
    }
}

public class Window_DriftImageMessageScript : DriftHolder<DriftImageMessageItem>
{
    public void OnOpen(string? context, string numtext, string img, float tipHeight, bool isKey) =>
        Open(tipHeight, (item, end) => item.InitInfo(isKey ? TextOf(context) : context, numtext, img, end));
}

public class Window_DriftItemMessageScript : DriftHolder<DriftItemMessageItem>
{
    public void OnOpen(string iconName, string numText, float tipHeight) =>
        Open(tipHeight, (item, end) => item.InitInfo(iconName, numText, end));
}
