/// <summary>The words of a question. When they are few, its panel shrinks, and what stands above and below them comes nearer.</summary>
public sealed class QuestionWords : Component
{
    const float MostSpared = 120;

    [Stored]
    Text words = null!;

    [Stored]
    Transform ground = null!;

    string? shown;
    float room;
    float spared;

    protected override void OnCreate() => room = Transform.Size.Y;

    protected override void OnLateUpdate()
    {
        if (ReferenceEquals(words.Content, shown))
            return;
        shown = words.Content;
        Spare(Math.Clamp(room - words.PreferredSize.Y, 0, MostSpared));
    }

    void Spare(float height)
    {
        var gain = new Vector2(0, height - spared);
        spared = height;
        Transform.Size -= gain;
        ground.Size -= gain;
        foreach (var other in Transform.Parent!.Children)
            if (other != ground && other != Transform && other.AnchorMin == other.AnchorMax)
                other.AnchoredPosition += gain / (other.LocalPosition.Y > Transform.LocalPosition.Y ? -2 : 2);
    }
}
