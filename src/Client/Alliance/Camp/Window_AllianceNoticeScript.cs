/// <summary>The alliance's notice in full. Officers can write it anew.</summary>
public class Window_AllianceNoticeScript : MembersDialog
{
    static readonly Vector2 helpTip = new(0, -1.3f);

    SceneObject reading = null!;
    SceneObject writing = null!;
    CountedInput input = null!;
    ScrollRect scroll = null!;

    /// <summary>How much of the notice doesn't fit on the paper.</summary>
    float Overhang => scroll.Content!.Size.Y - scroll.Transform.Size.Y;

    protected override void bindingData()
    {
        reading = Bind<SceneObject>("Panel/Rect_Desc");
        writing = Bind<SceneObject>("Panel/Rect_Redact");
        input = Bind<CountedInput>("Panel/Rect_Redact/Message");
        scroll = Bind<ScrollRect>("Panel/Rect_Desc/Paper/Scroll");
        BindButton("Panel/Rect_Desc/Paper/Arrows/Image_UpTriangle", () => ScrollTo(0));
        // Overhang is read at the click, not at binding. With content 500 high in a view of 300 it
        // gives 200, which brings the last line to the lower edge.
        BindButton("Panel/Rect_Desc/Paper/Arrows/Image_DownTriangle", () => ScrollTo(Overhang));
        Bind<GameButton>("Panel/Image_Help").Explains("alliance_featured_tips_title_001", "alliance_featured_tips_desc_001", helpTip);
        BindButton("Panel/Rect_Desc/Buttons/GameButton_Redact", Edit);
        BindButton("Panel/Rect_Desc/Buttons/GameButton_Ok", GoBack);
        BindButton("Panel/Rect_Redact/GameButton_Save", Save);
    }

    protected override void initUI()
    {
        AllianceNoticeMarks.WasShown = true;
        // The window opens for reading, even if it was left in the middle of writing.
        SetWriting(false);
    }

    protected override void ShowAlliance()
    {
        Bind<AllianceBanner>("Panel/Banner").Show(Model.MyAllianceInfo);
        Bind<Text>("Panel/Text_Name").ShowName(Model.MyAllianceInfo.Name);
        Bind<Text>("Panel/Rect_Desc/Paper/Scroll/Content/Text").ShowTyped(PlayerText.Message(Model.MyAllianceInfo.LeagueNotice));
        // Set again at each refresh, so a change of rank shows while the window is open. A form
        // that is already open isn't closed by it.
        Bind<SceneObject>("Panel/Rect_Desc/Buttons/GameButton_Redact")
            .SetActive(Model.IsHaveJurisdiction(AllianceJurisdiction.AllianceSetting));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.ALLIANCE_CHANGE_SETTING, OnSaved);
        var arrows = Bind<SceneObject>("Panel/Rect_Desc/Paper/Arrows");
        // Checked each frame because the height of the text follows its layout, which can change
        // after ShowAlliance has set the words.
        WhileOpen.EachFrame(() => arrows.SetActive(Overhang > 0));
    }

    void ScrollTo(float y)
    {
        // Without this, the momentum of an earlier swipe would carry the text on from the place
        // set below.
        scroll.StopMovement();
        scroll.Content.SetAnchorPositionY(y);
    }

    void SetWriting(bool isWriting)
    {
        reading.SetActive(!isWriting);
        writing.SetActive(isWriting);
    }

    void Edit()
    {
        SetWriting(true);
        // The field begins with the notice as the model has it now, after the word filter and with
        // the configured length as its limit.
        input.Begin(CommonUtil.SentiWordsCheck(Model.MyAllianceInfo.LeagueNotice), Model.AllianceMessageMaxLength);
    }

    /// <summary>
    /// The copy changes only the notice and sends the other settings along as they are. The form
    /// stays open until SCLeagueChangeSetting reports success through ALLIANCE_CHANGE_SETTING.
    /// </summary>
    void Save() => Model.CSLeagueChangeSetting(Model.MyAllianceInfo.Settings with { Notice = input.Written });

    /// <summary>Not before the answer: a notice that is refused stays in its field.</summary>
    void OnSaved()
    {
        // An empty notice leaves nothing to read, so the window goes. Otherwise the page for
        // reading returns; its text comes from ShowAlliance, not from here.
        if (input.Written == "")
            GoBack();
        else
            SetWriting(false);
    }
}
