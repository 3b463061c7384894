/// <summary>Widens a button for a long label.</summary>
public class UIButtonResize : Component
{
    const float Inset = 20;

    Text? label;

    protected override void OnCreate()
    {
        // Searched once, inactive objects included; without a label the button keeps its size.
        label = SceneObject.GetComponentBelow<Text>(includeInactive: true);
        if (label != null)
        {
            label.Transform.OffsetMin = new(Inset, 0);
            label.Transform.OffsetMax = new(-Inset, 0);
        }
    }

    protected override void OnEnable()
    {
        // Goes by the count of characters, not their drawn width: 10 give 350, 11 give 390. Text
        // set later counts only at the next enable.
        if (label != null && label.Content != "")
            Transform.Size = Transform.Size with
            {
                X = label.Content.Length switch
                {
                    > 20 => 450,
                    > 15 => 420,
                    > 10 => 390,
                    _ => 350,
                },
            };
    }
}
