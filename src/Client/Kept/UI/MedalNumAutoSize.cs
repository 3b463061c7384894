/// <summary>Makes room for the digits of a medal count.</summary>
public class MedalNumAutoSize : Component
{
    const float Digit = 27.5f;
    const float Edge = 5;

    public Text? nameText;

    public void ReSize()
    {
        var width = nameText!.Content.Length * Digit + Edge;
        nameText.Transform.Size = nameText.Transform.Size with { X = width };
        if (nameText.GetComponent<LayoutElement>() is { } element)
            element.PreferredWidth = width;
    }
}
