/// <summary>A pooled effect that stays with a fighter until it is taken off.</summary>
public class UnitMark(Func<SceneObject?> spawn)
{
    SceneObject? effect;

    public bool IsShown => effect != null;

    public void Show(bool isShown = true)
    {
        if (isShown == IsShown)
            return;
        MatchEffectManager.Release(effect);
        effect = isShown ? spawn() : null;
    }

    public void Hide() => Show(false);
}
