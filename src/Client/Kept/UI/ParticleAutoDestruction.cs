/// <summary>
/// Watches an effect and tells when it is over: after a fixed time or, without one, when its last particles have stopped.
/// </summary>
public class ParticleAutoDestruction : Component
{
    /// <summary>0 or less waits for the particles.</summary>
    public float exitTime = 1.5f;

    Particles[] particleSystems = [];
    Action? callback;
    string effectName = "";
    float time;
    bool autoDisable;
    bool isRunding;

    public string GetEffectName() => effectName;

    public void Play(string effectNameIn, Action? complete, bool autoDisable)
    {
        effectName = effectNameIn;
        Play(complete, autoDisable);
    }

    /// <param name="autoDisable">Switches the object off at the end.</param>
    public void Play(Action? complete, bool autoDisable)
    {
        time = exitTime;
        callback = complete;
        this.autoDisable = autoDisable;
        isRunding = true;
        SceneObject.SetActive(true);
    }

    public void Stop()
    {
        isRunding = false;
        callback?.Invoke();
        if (autoDisable)
            SceneObject.SetActive(false);
    }

    protected override void OnStart() => particleSystems = [.. SceneObject.GetComponentsBelow<Particles>()];

    protected override void OnUpdate()
    {
        if (!isRunding)
            return;
        time -= Clock.Delta;
        if (exitTime > 0 ? time <= 0 : Array.TrueForAll(particleSystems, static p => !p.IsAlive))
            Stop();
    }
}
