/// <summary>Gives the effect that its object belongs to back to the pool some time after each showing.</summary>
public class EffectAnimation : Component
{
    public float DestroyTime;

    protected override void OnEnable() => CallLater(GiveBack, DestroyTime);

    protected override void OnDisable() => CancelCalls();

    void GiveBack()
    {
        if (Transform.Parent is { } effect)
            PoolInstantiater.UnSpawn(true, effect.SceneObject, "", false);
    }
}
