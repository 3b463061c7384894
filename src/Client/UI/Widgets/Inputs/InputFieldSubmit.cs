/// <summary>Lets the Enter key send the text of a field that may have several lines. The text stays; who listens may empty it.</summary>
public class InputFieldSubmit : Component
{
    InputField input = null!;

    public UIEvent<string> onSubmit { get; } = new();

    protected override void OnCreate()
    {
        input = GetComponent<InputField>() ?? throw new InvalidOperationException($"'{Name}' has no text field to submit.");
        input.LineType = LineType.MultiLineNewline;
    }

    protected override void OnEnable() => input.CheckCharacter += Check;

    protected override void OnDisable() => input.CheckCharacter -= Check;

    char Check(string text, int index, char added)
    {
        if (added != '\n')
            return added;
        onSubmit.Invoke(text);
        return '\0';
    }
}
