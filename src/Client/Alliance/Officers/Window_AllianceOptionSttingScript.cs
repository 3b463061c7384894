/// <summary>Changes what the founder has chosen, the notice, and whether the alliance goes to war.</summary>
public class Window_AllianceOptionSttingScript : MembersDialog
{
    static readonly Vector2 helpTip = new(0, -1.3f);

    AllianceForm form = null!;
    CountedInput notice = null!;
    Toggle war = null!;
    /// <summary>
    /// The settings as they were when the window was filled. Save passes them along with the new
    /// ones.
    /// </summary>
    AllianceSettings settings = new();

    protected override void bindingData()
    {
        form = Bind<AllianceForm>("Panel/Form");
        notice = Bind<CountedInput>("Panel/Rect_Message");
        war = Bind<Toggle>("Panel/War/Switch");
        Bind<GameButton>("Panel/Image_Help").Explains("alliance_featured_tips_title_001", "alliance_featured_tips_desc_001", helpTip);
        BindButton("Panel/GameButton_Confirm", Save);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Save does not close the window; the server's confirmation does, so the input stays if
        // none comes.
        WhileOpen.Add(ApplicationCMD.ALLIANCE_CHANGE_SETTING, GoBack);
    }

    protected override void initUI()
    {
        // The form, the notice and the war switch are all filled from this one reading, which Save
        // later uses as the state before the change.
        settings = Model.MyAllianceInfo.Settings;
        form.Fill(settings);
        notice.Begin(settings.Notice, Model.AllianceMessageMaxLength);
        war.SetQuietly(settings.IsWar);
    }

    void Save()
    {
        // The form knows nothing of the notice and the war switch, so they are added to a copy of
        // what it gives. If it gives nothing, nothing is sent.
        if (form.Read() is { } written)
            Model.CSLeagueChangeSetting(written with { Notice = notice.Written, IsWar = war.IsOn }, settings);
    }
}
