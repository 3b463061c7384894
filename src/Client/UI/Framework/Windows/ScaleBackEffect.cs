namespace Orvex.UI;

/// <summary>How a window comes and goes. The completion carries the opening or closing on.</summary>
public interface IEffect
{
    void Show(SceneObject target, Action? onComplete, List<object> extra);
    void Hide(SceneObject target, Action? onComplete, List<object> extra);
}

/// <summary>The window grows from three quarters of its size with an overshoot; it is usable from the first moment.</summary>
public sealed class ScaleBackEffect : IEffect
{
    const float FirstSize = 0.75f;
    const float Seconds = 0.3f;

    Transform? viewRoot;
    float localScale;

    public void Show(SceneObject target, Action? onComplete, List<object> extra)
    {
        if (viewRoot == null)
        {
            viewRoot = target.Transform;
            localScale = target.Transform.LocalScale.X;
        }
        Tween.StopOf(viewRoot);
        viewRoot.LocalScale = new(FirstSize * localScale, FirstSize * localScale, 0);
        Tween
            .To(() => viewRoot.LocalScale, s => viewRoot.LocalScale = s, new(localScale), Seconds, viewRoot)
            .SetEase(Ease.OutBack)
            .SetUnscaled();
        onComplete?.Invoke();
    }

    public void Hide(SceneObject target, Action? onComplete, List<object> extra) => onComplete?.Invoke();
}
