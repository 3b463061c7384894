/// <summary>Where players type their name. It warns of forbidden words, and counts the last letters. Its style is "name-field".</summary>
public class NameField : Component
{
    const int FewLeft = 4;

    public InputField InputField_Name = null!;
    public ValidateInput limiter = null!;
    public Text Text_Left = null!;
    public GameButton GameButton_No = null!;

    [TextKey]
    public string leftKey = "";

    public event Action? Changed;

    public string Typed => InputField_Name.Text;

    bool IsForbidden => TextRules.HasForbiddenWord(Typed);

    /// <summary>The least number of characters, and the greatest width.</summary>
    static int[] Limits => ConfConstants.Ints("PLAYER_NAME_CHARACTER_NUMBER");

    /// <param name="name">Empty for the one that the player has.</param>
    public void Show(string? name)
    {
        InputField_Name.Text = string.IsNullOrEmpty(name) ? PlayerModel.Instance.Name ?? "" : name;
        limiter.OnCharactersLeft = OnCharactersLeft;
        limiter.SetLimitLength(Limits[1]);
    }

    /// <summary>Trims what was typed, and tells the player if it won't do as a name.</summary>
    public bool Check(Action? afterRefusal = null)
    {
        InputField_Name.Text = Typed.Trim();
        var fault =
            Typed.Length < Limits[0] ? TextOf("invalit_name_error_desc_003")
            : IsForbidden ? TextOf("invalit_name_error_desc_001")
            : null;
        if (fault != null)
            Dialogs.Tell("invalit_name_error_title_001", fault, afterRefusal);
        return fault == null;
    }

    protected override void OnCreate() => GameButton_No.onEnableClick.Add(ExplainWarning);

    void OnCharactersLeft(int used, int left)
    {
        GameButton_No.SceneObject.SetActive(IsForbidden);
        Text_Left.Content = TextOf(leftKey, left);
        // A letter beyond ASCII takes the room of two, and the last one may go over the edge.
        if (left > 0 && used > Typed.Length)
            Text_Left.Content += $" {TextOf("player_accents_left", (left + 1) / 2)}";
        Text_Left.SceneObject.SetActive(left < FewLeft);
        Changed?.Invoke();
    }

    void ExplainWarning()
    {
        TipManager.ShowCommonTip("", TextOf("invalit_name_error_desc_002"), GameButton_No.Beside(new(-0.5f, -0.8f)), 0.5f);
    }
}
