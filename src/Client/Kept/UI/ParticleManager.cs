/// <summary>An effect that can be stopped by its name, and tells when it is over.</summary>
public class ParticleManager : Component
{
    const string NoId = "ParticleManager";
    const int FirstNumber = 10;

    static readonly Dictionary<string, ParticleManager> particleMap = [];
    static int nextNumber = FirstNumber;

    /// <summary>Drawn in this order.</summary>
    public int Order;
    public string Id = NoId;

    /// <summary>Seconds in which the longest of its parts sends out particles.</summary>
    public float Dunration =>
        Parts.Where(static p => p is { Rate: > 0 } or { Burst: > 0 }).Select(static p => p.Duration).DefaultIfEmpty().Max();

    List<Particles> Parts => SceneObject.GetComponentsBelow<Particles>(includeInactive: true);

    public static void Stop(string id)
    {
        if (!particleMap.TryGetValue(id, out var manager))
            return;
        manager.Stop();
        manager.Clear();
    }

    public static void ClearAll()
    {
        foreach (var manager in particleMap.Values.ToArray())
            manager.Clear();
        particleMap.Clear();
    }

    /// <param name="onComplete">Not called for a loop.</param>
    /// <param name="modal">Keeps clicks away until the end.</param>
    public void Play(Action? onComplete, bool loop, bool modal)
    {
        foreach (var particles in Parts)
        {
            particles.Stop(withChildren: false);
            particles.Play(withChildren: false);
        }
        var blocker = modal ? SceneObjectUtil.AddModalBlocker(LayerManager.GetLayerContainer(LayerType.EffectLayer), null, 0.7f) : null;
        if (blocker != null)
            blocker.SceneObject.SetActive(true);
        if (loop || Dunration <= 0)
            return;
        TimerManager.Add(Id, Dunration, Dunration, 1, 1000).OnComplete += () =>
        {
            Stop();
            Clear();
            if (blocker != null)
                blocker.SceneObject.SetActive(false);
            onComplete?.Invoke();
        };
    }

    public void Stop() => Parts.ForEach(static p => p.Stop(withChildren: false));

    /// <summary>Ends the effect for good.</summary>
    public void Clear()
    {
        TimerManager.Remove(Id);
        particleMap.Remove(Id);
        Destroy(SceneObject);
    }

    protected override void OnStart()
    {
        foreach (var renderer in SceneObject.GetComponentsBelow<Renderer>(includeInactive: true))
            renderer.SortingOrder = Order;
        if (Id == NoId)
            Id += nextNumber++;
        particleMap.TryAdd(Id, this);
    }
}
