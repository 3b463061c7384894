/// <summary>The serious log lines in red over everything, and the button that wipes them away.</summary>
public class OutLogScreen
{
    private readonly Text text;

    /// <summary>
    /// Builds its own canvas under the parent. The text is always made, the button only when asked
    /// for.
    /// </summary>
    public OutLogScreen(Transform parent, bool withButton)
    {
        var root = new SceneObject("OutLog", parent);
        root.AddComponent<Canvas>().SortingOrder = short.MaxValue;
        root.AddComponent<CanvasScaler>();
        root.AddComponent<CanvasRaycaster>();
        text = AddText(root.Transform, "", Color.Parse("#FF0000"));
        text.Align = TextAlign.UpperLeft;
        text.Transform.Fill();
        // The text fills the whole canvas, so as a raycast target it would catch the clicks meant
        // for what lies below.
        text.RaycastTarget = false;
        if (!withButton)
            return;

        var button = AddText(root.Transform, "Clear", Color.White);
        // Anchors and pivot share the upper left corner, so the 50 by 30 button sits there at any
        // screen size.
        button.Transform.AnchorMin = button.Transform.AnchorMax = button.Transform.Pivot = new Vector2(0, 1);
        button.Transform.Size = new Vector2(50, 30);
        button.SceneObject.AddComponent<ClearButton>();
    }

    /// <summary>
    /// Replaces the whole content, so the caller passes every line that is to stay visible.
    /// </summary>
    public void Refresh(string lines) => text.Content = lines;

    private static Text AddText(Transform parent, string content, Color color)
    {
        var text = new SceneObject("Text", parent).AddComponent<Text>();
        text.Content = content;
        text.Color = color;
        text.FontSize = 20;
        return text;
    }

    private class ClearButton : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent e) => OutLog.ClearScreen();
    }
}
