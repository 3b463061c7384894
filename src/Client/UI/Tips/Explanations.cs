/// <summary>Buttons that only explain what they show.</summary>
public static class Explanations
{
    /// <param name="offset">From the button to its tip, in units of the scene.</param>
    public static void Explains(this GameButton button, [TextKey] string titleKey, [TextKey] string textKey, Vector2 offset) =>
        button.onEnableClick.Add(() => TipManager.ShowCommonTip(TextOf(titleKey), TextOf(textKey), button.Beside(offset)));

    /// <summary>A place in the scene, seen from the component's object.</summary>
    public static Vector2 Beside(this Component element, Vector2 offset) =>
        new Vector2(element.Transform.Position.X, element.Transform.Position.Y) + offset;
}
