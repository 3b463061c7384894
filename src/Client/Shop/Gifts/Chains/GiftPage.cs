/// <summary>The tab of one offer of a chain: its picture once it is on sale, until then the time to wait.</summary>
public abstract class GiftPage
{
    const float ChosenHeight = 133;
    const float OtherHeight = 120;
    const float OtherScale = 0.8f;

    protected readonly Image pageBg;

    readonly ChainGiftWindow window;
    readonly SceneObject pageGo;
    readonly Transform frontTf;
    readonly Text text;
    readonly int pageIndex;

    /// <param name="pageIndex">Counted from 1.</param>
    protected GiftPage(ChainGiftWindow window, SceneObject pageGo, int pageIndex)
    {
        this.window = window;
        this.pageGo = pageGo;
        this.pageIndex = pageIndex;
        pageBg = pageGo.Transform.Bind<Image>("Background");
        frontTf = pageGo.Transform.Bind<Transform>("Background/Image");
        text = pageGo.Transform.Bind<Text>("Label");
        pageGo.Transform.BindButton("Background", OnClickButton);
    }

    /// <param name="openTime">In milliseconds on the server's clock; 0 when nothing is announced.</param>
    public void SetPageText(long openTime) =>
        text.Content = openTime > 0 ? TimeHelper.ToTimeText10((int)Math.Max(0, Countdown.SecondsUntil(openTime))).TrimEnd() : "";

    /// <param name="activetePage">How many tabs are open.</param>
    public void SelectPage(int selectPage, int activetePage)
    {
        var isOpen = pageIndex <= activetePage;
        var isChosen = pageIndex == selectPage;
        text.SceneObject.SetActive(!isOpen);
        frontTf.SceneObject.SetActive(isOpen);
        ShowBackground(isOpen);
        frontTf.LocalScale = new(isChosen ? 1 : OtherScale);
        pageBg.Transform.Size = pageBg.Transform.Size with { Y = isChosen ? ChosenHeight : OtherHeight };
        if (!isChosen)
            return;
        window.selectEffectTf.SetParent(pageGo.Transform, keepWorld: false);
        window.selectEffectTf.LocalPosition = Vector3.Zero;
    }

    protected abstract void ShowBackground(bool isOpen);

    void OnClickButton()
    {
        if (window.SelectPage(pageIndex))
            window.UpdateGiftData();
    }
}
