/*
 * Keeps the look that is being tried on in the ProfileHead at the top, and sends nothing until
 * Done. A tab calls ShowMenu, which empties the list and fills it with that kind of part. A tap on
 * a cell calls TryOn, which swaps one part of the look and redraws badge and cells. Done starts
 * the slide out and sends the look if it differs from the worn one; the end of the slide closes
 * the window, and OnClose resets the state and tells the caller.
 */
using Orvex.Net;

/// <summary>Lets the player try faces, backgrounds and pins on, and sends their choice when they are done.</summary>
public class Window_SetHeadScript : BoundWindow
{
    /// <param name="ac">Gets the key of each part that is tried on.</param>
    /// <param name="ac2">Runs when the window closes.</param>
    public readonly record struct Param(Action<int>? ac, Action? ac2);

    /// <summary>
    /// Keyed by red dot type. BindMenu fills it, and OnOpen and OnClose go through it, so a new tab
    /// needs no change there.
    /// </summary>
    readonly Dictionary<int, RedDot> dots = [];
    ProfileHead head = null!;
    UTweenPosition slide = null!;
    ScrollRect list = null!;
    Toggle facesTab = null!;
    SceneObject Text_Dest = null!;
    AvatarKind menu;
    /// <summary>
    /// Set from Done until OnClose. It stops a second request, and a try after the look has been
    /// sent.
    /// </summary>
    bool isLeaving;

    /// <summary>It slides out first.</summary>
    public override bool IsAutoClose => false;

    Param param => Data as Param? ?? default;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_SetHead, param);

    public override void OnBack() => Done();

    protected override void bindingData()
    {
        head = Bind<ProfileHead>("Rect_Top");
        slide = Bind<UTweenPosition>("Rect_Bottom/UT");
        list = Bind<ScrollRect>("Rect_Bottom/UT/List");
        Text_Dest = Bind<SceneObject>("Rect_Bottom/UT/Text_Dest");
        facesTab = BindMenu(Bind<Toggle>("Rect_Bottom/UT/Toggle_Menu/Item1"), AvatarKind.Portrait, RedDotType.HeadAvatars);
        BindMenu(Bind<Toggle>("Rect_Bottom/UT/Toggle_Menu/Item2"), AvatarKind.Background, RedDotType.HeadBackgrounds);
        BindMenu(Bind<Toggle>("Rect_Bottom/UT/Toggle_Menu/Item3"), AvatarKind.Pin, RedDotType.HeadPins);
        BindButton("Rect_Bottom/UT/GameButton_GetMore", GetMore);
        BindButton("Rect_Bottom/UT/GameButton_Done", Done);
    }

    protected override void initUI()
    {
        head.ShowOwn();
        facesTab.SetQuietly(true);
        ShowMenu(AvatarKind.Portrait);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        foreach (var (type, dot) in dots)
            WhileOpen.ShowRedDot(type, dot);
        slide.PlayForward();
    }

    protected override void OnLaterOpen()
    {
        if (SDKManager.IsDriftScreen)
            EngineUtil.TouchComponent<DriftScreenBottomHelper>(ViewRoot!).UpdateDrift();
    }

    protected override void OnClose()
    {
        base.OnClose();
        isLeaving = false;
        // Left in place, closeUI would run at the end of the next slide in and shut a window that
        // is opened again.
        slide.onFinished -= closeUI;
        // Clears the dots of all the tabs, also of those that the player didn't look at.
        foreach (var type in dots.Keys)
            RedDotManager.Instance.SetPoint(type, 0);
        EventHelper.Instance.Do(param.ac2);
    }

    Toggle BindMenu(Toggle tab, AvatarKind type, int dot)
    {
        dots[dot] = tab.Transform.Bind<RedDot>("RedDotItem");
        tab.OnValueChanged.Add(isOn =>
        {
            if (isOn)
                ShowMenu(type);
        });
        return tab;
    }

    void ShowMenu(AvatarKind type)
    {
        menu = type;
        // Fill reuses the cells it finds, and pins need another cell class than faces and
        // backgrounds. Cells left from the last tab would be taken for the new one, so they must
        // be gone before ShowCells counts them.
        EngineUtil.ClearChildrenImmediate(list.Content!);
        ShowCells();
        list.VerticalPosition = 1;
    }

    void ShowCells()
    {
        List<ConfHeadPhoto?> rows = [.. PlayerAvatarModel.Instance.GetConfHeadPhotos((int)menu)];
        Text_Dest.SetActive(rows.Count == 0);
        // The null row is the "no pin" cell, last in the list. It is added after the check for an
        // empty list, so a player without pins sees the text alone.
        if (menu == AvatarKind.Pin && rows.Count > 0)
            rows.Add(null);
        AvatarCell.Fill(
            list.Content!,
            menu == AvatarKind.Pin ? HeadPinItemScript.GetHeadPinItemScript : HeadItemScript.GetHeadItemScript,
            rows,
            head.Look,
            TryOn
        );
    }

    void TryOn(ConfHeadPhoto? part)
    {
        if (isLeaving)
            return;
        head.Show(head.Look.With(part));
        // Taking the pin off has no key to report, so the caller isn't told.
        if (part != null)
            param.ac?.Invoke(part.sn);
        // Not ShowMenu, which would rebuild the cells and jump back to the top of the list.
        ShowCells();
    }

    void GetMore()
    {
        if (ApplicationModel.Instance.GetSwitch(SwitchConstants.AVATAR_SHOP_FUNC_OPEN) != "1")
        {
            Dialogs.TellClosed();
            return;
        }
        var again = param;
        Window_ShopScript.Open(OpenShopType.Featured, () =>
        {
            WindowManager.ShowWindow(WindowType.Window_SetNameAndHead);
            Open(again);
        });
        WindowManager.ShowWindow(WindowType.Window_BuyHead);
    }

    void Done()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        slide.PlayBackward();
        slide.onFinished += closeUI;
        var look = head.Look;
        // Background and pin are compared together in their packed form. For an unchanged look
        // only the request is skipped; the slide out has already begun.
        if (look.SelctSn == PlayerModel.Instance.ImageId && look.AvatarInfo == PlayerAvatarModel.Instance.AvatarInfo)
            return;
        LogHub.Info($"ChangeAvatar {look.SelctSn} {look.SelctBgSn} {look.SelctPinSn}");
        Net.Send(new CSChangeAvatar { avatarSn = look.SelctSn, avatarInfo = look.AvatarInfo }, true);
    }
}
