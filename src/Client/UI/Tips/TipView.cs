/// <summary>What the views of tips share: they pop up beside what they explain and stay on the screen.</summary>
public abstract class TipView : Component
{
    const float PopSeconds = 0.2f, FirstScale = 0.85f;

    protected void PopUp()
    {
        Tween.StopOf(this);
        Transform.LocalScale = new(FirstScale);
        Tween.To(() => Transform.LocalScale, v => Transform.LocalScale = v, Vector3.One, PopSeconds, this).SetEase(Ease.InOutBack);
    }

    /// <summary>Puts the tip at a place of the scene, but no further from the middle than so much.</summary>
    protected void Place(Vector2 position, float widest)
    {
        Transform.Position = new(position, 0);
        Transform.AnchoredPosition = Transform.AnchoredPosition with { X = Math.Clamp(Transform.AnchoredPosition.X, -widest, widest) };
    }

    protected static string TextOf(string? key, params object[] args) => LanguageManager.Instance.GetLanguageText(key, args) ?? "";
}
