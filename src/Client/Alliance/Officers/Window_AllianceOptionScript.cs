/// <summary>The officers' menu: settings, labels and the letters of those who want to join.</summary>
public class Window_AllianceOptionScript : MembersDialog
{
    /// <summary>
    /// Filled once by Add while binding; ShowAlliance goes through it to match each button to the
    /// player's rights.
    /// </summary>
    readonly List<(GameButton Button, AllianceJurisdiction Right)> entries = [];

    protected override void bindingData()
    {
        // Settings and labels hang on the same right, while the letters need the right to invite.
        Add(Bind<GameButton>("Panel/Items/Settings"), AllianceJurisdiction.AllianceSetting, WindowType.Window_AllianceOptionStting);
        Add(Bind<GameButton>("Panel/Items/Labels"), AllianceJurisdiction.AllianceSetting, WindowType.Window_AllianceOptionLabel);
        Add(Bind<GameButton>("Panel/Items/Letters"), AllianceJurisdiction.Invite, WindowType.Window_AllianceApplyForList);
    }

    protected override void ShowAlliance()
    {
        foreach (var (button, right) in entries)
        {
            // Worked out anew at each call, since the rights depend on the player's present rank.
            // The button's resulting state is then handed to its SettingButtonItem, so that the
            // two agree.
            button.SetButtonEnable(Model.IsHaveJurisdiction(right));
            button.GetComponent<SettingButtonItem>()!.SetButtonEnable(button.IsButtonEnable);
        }
        Bind<RedDot>("Panel/Items/Letters/RedDot").RefreshPoint(Model.MyAllianceData.GetMemberRequestCount());
    }

    /// <summary>
    /// An entry without the right stays visible and clickable, but its click gives an error tip.
    /// With the right, the window opens with this menu's id, so that going back leads here.
    /// </summary>
    void Add(GameButton button, AllianceJurisdiction right, int window)
    {
        entries.Add((button, right));
        button.onEnableClick.Add(() => WindowMemoryManager.ShowWindow(Id, null, window, null));
        button.onUnEnableClick.Add(static () => AllianceNotificationModel.Instance.ShowErrorTip(AllianceError.Error7));
    }
}
