/// <summary>The button that starts a battle. From the request until the battle opens it waits, and a blocker covers its window.</summary>
public class FightButton : Component
{
    /// <summary>Seconds until a request counts as lost.</summary>
    const float Patience = 15;

    public static readonly Color Enough = Color.Parse("#ADFF31");

    public GameButton GameButton_Fight = null!;
    public SceneObject Rect_NoUt = null!;
    public SceneObject Rect_NoUtFree = null!;
    public SceneObject Rect_Ut = null!;
    public Image Image_FightTok = null!;
    public Text Text_NeedFightTok = null!;
    public SceneObject FillTok = null!;
    public SceneObject GameButton_BeforBattleBG = null!;
    public WindowDownloadTip downloadTip = null!;

    /// <summary>When the request left that is still unanswered.</summary>
    double? sendFightTime;
    bool isFree;

    public bool IsWaiting => GameButton_BeforBattleBG.ActiveSelf;

    /// <param name="isFree">Shows no price.</param>
    public void Ready(bool isFree)
    {
        this.isFree = isFree;
        downloadTip.StopCheck();
        stopUtRotation();
    }

    /// <param name="hintsAtRefill">Marks the button when an item would bring what is lacking.</param>
    public void ShowPrice(FightEnergy energy, int price, bool hintsAtRefill)
    {
        var isShort = energy.Amount < price;
        Image_FightTok.SetSprite(IconType.Token, energy.Icon);
        Text_NeedFightTok.Content = $"{price}";
        Text_NeedFightTok.Color = isShort ? Prices.Red : Enough;
        FillTok.SetActive(hintsAtRefill && isShort && energy.CanRefill);
    }

    public void AwaitAnswer()
    {
        ShowFace(Rect_Ut);
        sendFightTime = Clock.RealTime;
    }

    /// <summary>Loads the battle that the server has granted, however late.</summary>
    public void Load(Action open)
    {
        ShowFace(Rect_Ut);
        sendFightTime = null;
        BattleEntrance.Enter(downloadProgress, LoadFailHandle, open);
    }

    public void stopUtRotation()
    {
        ShowFace(isFree ? Rect_NoUtFree : Rect_NoUt);
        sendFightTime = null;
    }

    protected override void OnUpdate()
    {
        if (Clock.RealTime - sendFightTime >= Patience)
            stopUtRotation();
    }

    protected override void OnDisable() => downloadTip.StopCheck();

    static void LoadFailHandle()
    {
        LogHub.Error("handleOnLoadAssetFinished, load fail");
        NetConnectManager.Instance.UnConnectTip();
    }

    void ShowFace(SceneObject face)
    {
        foreach (var each in new[] { Rect_NoUt, Rect_NoUtFree, Rect_Ut })
            each.SetActive(each == face);
        GameButton_BeforBattleBG.SetActive(face == Rect_Ut);
    }

    void downloadProgress(int loadedCount, int sumCount)
    {
        if (sumCount <= 0)
            return;
        if (loadedCount == 0)
            downloadTip.StartDownload();
        downloadTip.SetProgress(loadedCount, sumCount);
    }
}
