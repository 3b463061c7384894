/// <summary>A team's name, which turns into a field to type in when it is tapped.</summary>
public class EditTeamChangeName : Component
{
    public GameButton Button_Name = null!;
    public InputField InputField_Name = null!;
    public ValidateInput ValidateInput_Name = null!;
    public Text Text_NameCharactersLeft = null!;

    Action<string>? changeNameCallback;
    Func<string>? currentName;

    /// <param name="changeName">Gets another name, with its forbidden words masked.</param>
    public void OnOpen(Action<string> changeName, Func<string> name)
    {
        OnClose();
        changeNameCallback = changeName;
        currentName = name;
    }

    /// <summary>What is being typed is dropped.</summary>
    public void OnClose()
    {
        changeNameCallback = null;
        currentName = null;
        ActivateInputField(false);
    }

    protected override void OnCreate()
    {
        Button_Name.onEnableClick.Add(OnClickName);
        InputField_Name.OnEndEdit.Add(OnEndEdit);
        ValidateInput_Name.OnCharactersLeft = OnNameCharactersLeft;
    }

    void OnClickName() => ActivateInputField(true);

    void ActivateInputField(bool isTyping)
    {
        InputField_Name.SceneObject.SetActive(isTyping);
        Text_NameCharactersLeft.SceneObject.SetActive(false);
        if (!isTyping)
            return;
        InputField_Name.Text = currentName?.Invoke() ?? "";
        InputField_Name.Focus();
        InputField_Name.SelectAll();
        ValidateInput_Name.SetLimitLength(ConfConstants.Int("ADD_TEAM_NAME_CHARACTER"));
    }

    void OnNameCharactersLeft(int length, int left)
    {
        Text_NameCharactersLeft.SceneObject.SetActive(left <= ConfConstants.Int("ADD_TEAM_NAME_CHARACTER_LEFT"));
        Text_NameCharactersLeft.SetI18N("alliance_creat_panel_desc_001", left);
    }

    void OnEndEdit(string text)
    {
        ActivateInputField(false);
        // The name that a team has by its number isn't stored for being looked at.
        if (text != currentName?.Invoke())
            changeNameCallback?.Invoke(CommonUtil.SentiWordsCheck(text.Trim()));
    }
}
