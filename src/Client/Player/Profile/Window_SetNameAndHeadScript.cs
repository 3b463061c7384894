/// <summary>The player's profile: badge, name and records, in front of the pages of the settings.</summary>
public class Window_SetNameAndHeadScript : SettingsWindow
{
    ProfileHead head = null!;
    GameButton GameButton_Change = null!;

    protected override int TapsToTestMode => 5;

    protected override void bindingData()
    {
        base.bindingData();
        head = Bind<ProfileHead>("Rect_Info/Head");
        GameButton_Change = BindButton("Rect_Info/Head/GameButton_Change", ChangeAvatar);
        BindButton("Rect_Info/Head/GameButton_EditName", static () => Window_ChangeNameScript.Open());
        BindButton("Rect_Setting/GameButton_AccountCenter", static () => SDKManager.Instance?.ShowZephUserCenter());
        BindButton("Rect_Support/GameButton_Support", static () => SDKManager.Instance?.ShowSingleFaq());
        BindButton("Rect_Support/GameButton_Faq", static () => SDKManager.Instance?.ShowLocalFaq());
    }

    protected override void initUI()
    {
        base.initUI();
        head.ShowOwn();
        // Rows and values are paired by position, so the order of the children must match that of
        // PlayerRecords.Values(). Zip stops at the shorter side, and a null value hides its row.
        foreach (var (line, value) in Bind<Transform>("Rect_Info/Records/View/Content").Children.Zip(PlayerRecords.Values()))
        {
            line.SceneObject.SetActive(value != null);
            line.Bind<Text>("Text_Info").ShowName(value);
        }
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.CHANGE_PLAYER_INFO, () => head.Text_Name.ShowName(Player.Name));
        WhileOpen.Add(ApplicationCMD.SCHumanUpdate, head.ShowOwn);
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Hides the picker that ChangeAvatar opens, because its callbacks act on this window's
        // head and button.
        WindowManager.HideWindow(WindowType.Window_SetHead);
    }

    void ChangeAvatar()
    {
        // The first callback previews a pick on this head. It starts from head.Look, the look
        // shown at that moment, so a pick adds to the ones before it. The second callback gives
        // the button back, which stays disabled until then.
        Window_SetHeadScript.Open(
            new(sn => head.Show(head.Look.With(ConfHeadPhoto.Get(sn))), () => GameButton_Change.SetButtonEnable(true))
        );
        GameButton_Change.SetButtonEnable(false);
    }
}
