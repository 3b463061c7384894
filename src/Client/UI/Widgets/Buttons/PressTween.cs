/// <summary>How buttons change their size when they are touched.</summary>
static class PressTween
{
    /// <summary>Takes the target to a scale; the owner's last one is dropped. Goes on while the game's time stands still.</summary>
    public static void ScaleTo(Component owner, Transform target, Vector3 scale, float duration)
    {
        Tween.StopOf(owner);
        Tween.To(() => target.LocalScale, s => target.LocalScale = s, scale, duration, owner).SetEase(Ease.InOutCirc).SetUnscaled();
    }
}
