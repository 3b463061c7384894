/// <summary>Limits a text field to a length in which characters beyond ASCII count double, and puts one blank for several.</summary>
public class ValidateInput : Component
{
    /// <summary>Below 1 for none.</summary>
    public int m_LimitLength = 24;

    /// <summary>Gets the length so far and what is left.</summary>
    public Action<int, int>? OnCharactersLeft;

    InputField? input;

    public void SetLimitLength(int limit)
    {
        m_LimitLength = limit;
        Tell(input == null ? 0 : GetLength(input.Text));
    }

    public static int GetLength(string text) => TextRules.LengthOf(text);

    protected override void OnCreate()
    {
        input = GetComponent<InputField>();
        if (input == null)
            return;
        input.CheckCharacter += (text, _, added) => m_LimitLength < 1 || GetLength(text) < m_LimitLength ? added : '\0';
        input.OnValueChanged.Add(OnChanged);
    }

    void OnChanged(string text)
    {
        // Blanks that go before the caret take it along.
        var caret = JoinBlanks(text[..input!.CaretPosition]).Length;
        text = JoinBlanks(text);
        Tell(GetLength(text));
        input.Text = text;
        input.CaretPosition = caret;
    }

    static string JoinBlanks(string text) => System.Text.RegularExpressions.Regex.Replace(text, @"\s+", " ");

    void Tell(int length) => OnCharactersLeft?.Invoke(length, Math.Max(m_LimitLength - length, 0));
}
