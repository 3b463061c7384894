using Orvex.Net;

/// <summary>
/// Lets the player try the tiles for those who can't tell colours apart. The switch acts at once; only "OK" keeps it beyond this login.
/// </summary>
public class Window_ColorBlindnessScript : DialogWindow
{
    SceneObject Rect_MusicSwitch = null!;
    SceneObject Rect_MatchItem_Color = null!;
    SceneObject Rect_MatchItem_Nomarl = null!;

    static bool IsOn => PlayerModel.Instance.ColorBlindnessSetting;

    protected override void bindingData()
    {
        Rect_MusicSwitch = Bind<SceneObject>("content/Rect_GameObject/GameButton_Select/Rect_MusicSwitch");
        Rect_MatchItem_Color = Bind<SceneObject>("content/Rect_MatchItem_Color");
        Rect_MatchItem_Nomarl = Bind<SceneObject>("content/Rect_MatchItem_Nomarl");
        BindButton("content/Rect_GameObject/GameButton_Select", OnSelectHandler);
        BindButton("content/gameButton_OK", OnOKHandler);
        BindButton("content/Rect_Top/gameButton_Close", OnCloseHandler);
    }

    protected override void initUI()
    {
        Rect_MusicSwitch.SetActive(IsOn);
        Rect_MatchItem_Color.SetActive(IsOn);
        Rect_MatchItem_Nomarl.SetActive(!IsOn);
    }

    void OnSelectHandler()
    {
        PlayerModel.Instance.SetColorBlindness(!IsOn);
        initUI();
    }

    void OnOKHandler()
    {
        SettingsReport.Send(new CSSetConfig { colorblind = IsOn });
        OnCloseHandler();
    }

    void OnCloseHandler() => WindowManager.HideWindow(Id, true);
}
