/// <summary>Sits on every pooled effect: starts it when it is shown and gives it back to its pool when it is over.</summary>
public class EffectObject : Component
{
    const int NotSet = -1;

    readonly List<Particles> particleSystem = [];
    float time;
    int curOrderLayer = NotSet;

    /// <summary>Lifts all pictures of the effect by an order, once in its life. -1 changes nothing.</summary>
    public void setParticleSystemSortingLayerByActor(int Order)
    {
        if (curOrderLayer != NotSet || Order == NotSet)
            return;
        curOrderLayer = Order;
        foreach (var renderer in SceneObject.GetComponentsBelow<Renderer>(includeInactive: true))
            renderer.SortingOrder += Order;
    }

    public void setParticleSystemSortingLayerByActor2(int Order)
    {
        foreach (var renderer in SceneObject.GetComponentsBelow<Renderer>())
            renderer.SortingOrder = Order;
    }

    protected override void OnCreate()
    {
        particleSystem.AddRange(SceneObject.GetComponentsBelow<Particles>());
        time = ParticleManagers.Instance.GetParticleTimeLength(SceneObject);
    }

    protected override void OnEnable()
    {
        foreach (var particles in particleSystem)
        {
            particles.Stop();
            particles.Clear();
            particles.Play();
        }
        if (time > 0)
            CallLater(ResourceEffectEnd, time);
    }

    void ResourceEffectEnd()
    {
        if (SceneObject.ActiveSelf)
            PoolInstantiater.UnSpawn(true, SceneObject, "", false);
    }
}
