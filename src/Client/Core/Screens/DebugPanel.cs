/// <summary>Plain texts and buttons over everything else, for developers. Places count from the screen's upper left corner.</summary>
public class DebugPanel
{
    /// <summary>
    /// Parent of all labels and buttons, so switching its object hides or shows them together.
    /// </summary>
    readonly Transform root;

    public DebugPanel(SceneObject owner)
    {
        var canvas = new SceneObject("DebugPanel", owner.Transform);
        // The highest sorting order a short can hold, 32767, puts the panel above canvases with a
        // lower one.
        canvas.AddComponent<Canvas>().SortingOrder = short.MaxValue;
        canvas.AddComponent<CanvasScaler>();
        canvas.AddComponent<CanvasRaycaster>();
        root = canvas.Transform;
    }

    public void Show(bool visible) => root.SceneObject.SetActive(visible);

    public Text AddLabel(Rect place, string text, Color color, float fontSize)
    {
        var label = new SceneObject("Label", root).AddComponent<Text>();
        label.Content = text;
        label.Color = color;
        label.FontSize = fontSize;
        label.Align = TextAlign.UpperLeft;
        // Clicks pass through a label to whatever lies under it.
        label.RaycastTarget = false;
        Place(label.Transform, place);
        return label;
    }

    /// <summary>Answers the button's text.</summary>
    public Text AddButton(Rect place, string text, Action onClick)
    {
        var button = new SceneObject("Button", root);
        // The image is the surface that takes the click, and the Click component on the same
        // object runs the action.
        button.AddComponent<Image>().Color = new Color(0.2f, 0.2f, 0.2f, 0.8f);
        button.AddComponent<Click>().Action = onClick;
        Place(button.Transform, place);

        var label = new SceneObject("Label", button.Transform).AddComponent<Text>();
        label.Content = text;
        label.FontSize = 25;
        label.Wrap = false;
        // Only the background image is to be hit, not the text that covers it.
        label.RaycastTarget = false;
        label.Transform.Fill();
        return label;
    }

    static void Place(Transform transform, Rect place)
    {
        // With anchors and pivot in the upper left corner, y grows upwards from there, so Place
        // turns it round: a rect at (10, 20) gets the anchored position (10, -20).
        transform.AnchorMin = transform.AnchorMax = transform.Pivot = new Vector2(0, 1);
        transform.AnchoredPosition = new Vector2(place.X, -place.Y);
        transform.Size = place.Size;
    }

    class Click : Component, IPointerClick
    {
        /// <summary>
        /// Set by AddButton right after the component is added, before any click can arrive.
        /// </summary>
        public Action Action = null!;

        public void OnPointerClick(PointerEvent e) => Action();
    }
}
