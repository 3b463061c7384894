/// <summary>A field that tells how many letters are left and masks forbidden words. Its style is "counted-input".</summary>
public class CountedInput : Component
{
    public InputField input = null!;
    public ValidateInput limiter = null!;
    public Text lettersLeft = null!;

    public string Written => input.Text;

    public void Begin(string text, int limit)
    {
        input.Text = text;
        limiter.SetLimitLength(limit);
    }

    protected override void OnCreate()
    {
        limiter.OnCharactersLeft = (_, left) => lettersLeft.SetI18N("alliance_creat_panel_desc_001", left);
        input.OnEndEdit.Add(text => input.Text = CommonUtil.SentiWordsCheck(text));
    }
}
