using Orvex.Net;

/// <summary>Gives the player another name: for nothing while there are free changes left, then for gems.</summary>
public class Window_ChangeNameScript : DialogWindow
{
    /// <param name="Name">Stands in the field at first; empty for the name that the player has.</param>
    public readonly record struct Param(string? Name);

    NameField nameField = null!;
    Text Text_Free = null!;
    Text Text_Tok = null!;
    GameButton GameButton_Notarize = null!;
    GameButton GameButton_TokNotarize = null!;

    /// <summary>The name that has been sent, until the server has answered.</summary>
    public static string? Name { get; set; }

    public static int Price => ConfConstants.Int("PLAYER_NAME_CHANGE_COST");

    string? FirstName => (Data as Param?)?.Name;

    public static void Open(string? name = null) => WindowManager.ShowWindow(WindowType.Window_ChangeName, new Param(name));

    protected override void bindingData()
    {
        nameField = Bind<NameField>("Rect_Name");
        nameField.Changed += ShowButtons;
        Text_Free = Bind<Text>("Image/Text_Free");
        Text_Tok = Bind<Text>("Rect_Button/GameButton_TokNotarize/Price/Text");
        GameButton_Notarize = BindButton("Rect_Button/GameButton_Notarize", () => Confirm(Send));
        GameButton_TokNotarize = BindButton("Rect_Button/GameButton_TokNotarize", () => Confirm(AskForGems));
        BindButton("Rect_Button/GameButton_Cancel", closeUI);
        nameField.InputField_Name.OnSubmit.Add(_ =>
            (GameButton_Notarize.SceneObject.ActiveSelf ? GameButton_Notarize : GameButton_TokNotarize).ExecuteClickEvent()
        );
    }

    protected override void initUI()
    {
        var free = PlayerModel.Instance.FreeCnTimes;
        Text_Free.SetI18N("commander_name_change_desc_001", free);
        Text_Free.SceneObject.SetActive(free > 0);
        GameButton_Notarize.SceneObject.SetActive(free > 0);
        GameButton_TokNotarize.SceneObject.SetActive(free < 1);
        Prices.Show(Text_Tok, Price);
        nameField.Show(FirstName);
        nameField.InputField_Name.Focus();
    }

    void ShowButtons()
    {
        var isNew = nameField.Typed.Trim() != PlayerModel.Instance.Name;
        GameButton_Notarize.SetButtonEnable(isNew);
        GameButton_TokNotarize.SetButtonEnable(isNew);
    }

    /// <summary>Every dialog takes this window's place, so the name is handed on.</summary>
    void Confirm(Action<string> goOn)
    {
        var name = nameField.Typed.Trim();
        if (nameField.Check(afterRefusal: () => Open(name)))
            goOn(name);
    }

    void AskForGems(string name)
    {
        var first = FirstName;
        Prices.AskGems(Price, () => Send(name), comeBack: () => Open(first));
    }

    static void Send(string name)
    {
        Name = name;
        Net.Send(new CSChangeName { name = name }, true);
    }
}
