/// <summary>What the views of tips share: they pop up beside what they explain and stay on the screen.</summary>
public abstract class TipView : Component
{
    const float PopSeconds = 0.2f;
    const float FirstScale = 0.85f;
    public const float ScreenMargin = 20;
    const float MiddleBand = 20;

    /// <summary>The tip goes, whoever sends it away.</summary>
    public virtual void OnClose() { }

    // Whoever placed the tip, however long its texts are and whatever shape the window takes meanwhile.
    protected override void OnLateUpdate()
    {
        if (Transform.Parent is not { } screen)
            return;
        var room = Vector2.Max((screen.Size - Transform.Size) / 2 - new Vector2(ScreenMargin), Vector2.Zero);
        var middle = Transform.AnchoredPosition + (new Vector2(0.5f) - Transform.Pivot) * Transform.Size;
        Transform.AnchoredPosition += Vector2.Clamp(middle, -room, room) - middle;
    }

    protected void PopUp()
    {
        SceneObject.GetComponentBelow<TipTail>()?.PointAt(PointerInput.Touched);
        Tween.StopOf(this);
        Transform.LocalScale = new(FirstScale);
        Tween.To(() => Transform.LocalScale, v => Transform.LocalScale = v, Vector3.One, PopSeconds, this).SetEase(Ease.InOutBack);
    }

    /// <summary>Fits the tip to its content and puts it at a place of the scene, but no further from the middle than so much.</summary>
    protected void Place(Vector2 position, float widest = float.MaxValue)
    {
        Layout.Rebuild(Transform);
        Transform.Position = new(position, 0);
        Transform.AnchoredPosition = Transform.AnchoredPosition with { X = Math.Clamp(Transform.AnchoredPosition.X, -widest, widest) };
    }

    /// <summary>Moves the tip up or down, off what opened it; one that is in the middle already stays.</summary>
    protected void StepTowardsMiddle(float step)
    {
        var height = Transform.AnchoredPosition.Y;
        if (MathF.Abs(height) >= MiddleBand)
            Transform.AnchoredPosition -= new Vector2(0, MathF.CopySign(step, height));
    }

    protected static void ShowUnlessEmpty(Text text, string? content)
    {
        text.SceneObject.SetActive(!string.IsNullOrEmpty(content));
        text.Content = content ?? "";
    }
}
