/// <summary>One effect that <see cref="GfxManager"/> plays: loads it, shows it, lets it fade, and is used again.</summary>
public class GfxPlayer : INoKeyPoolObj
{
    /// <summary>
    /// Keeps m_scale above zero, because reset divides by it.
    /// </summary>
    const float SmallestScale = 0.0001f;
    const float EndlessFade = 0.2f;
    const float FadeShare = 0.2f;

    /// <summary>
    /// The particles whose scale OnLoaded has multiplied; stays empty at scale 1.
    /// </summary>
    Particles[] scaled = [];
    SceneObject? m_obj;
    Transform? m_bindRoot;
    Vector3 m_offset;
    Vector3 m_RotatEuler;
    string m_fileName = "";
    float m_scale = 1;
    float m_duration;
    float m_suriveTime;
    float m_limitLife;
    int m_sibling;
    bool m_bInfinite;

    public int m_id { get; private set; }

    public bool isFadeoutting { get; private set; }

    /// <summary>Stopped before its time, the effect lets its last particles fly on.</summary>
    public bool enableFadeout { get; set; }

    /// <param name="duration">Seconds; 0 plays until it is stopped.</param>
    internal void Init(
        int id,
        string fileName,
        AssetType assetType,
        Transform? bindTo,
        int sibling,
        Vector3 offset,
        Vector3 euler,
        float duration,
        float scale
    )
    {
        m_id = id;
        m_fileName = fileName;
        m_bindRoot = bindTo;
        m_sibling = sibling;
        m_offset = offset;
        m_RotatEuler = euler;
        m_scale = MathF.Max(scale, SmallestScale);
        m_suriveTime = duration;
        m_duration = duration;
        m_bInfinite = duration <= 0;
        // Comes last, since OnLoaded reads the fields set above.
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>(fileName, assetType, OnLoaded);
    }

    internal void Stop()
    {
        // A second call must not set m_limitLife anew, or the fade would start over.
        if (isFadeoutting)
            return;
        if (m_obj != null && enableFadeout && (m_bInfinite || m_suriveTime > 0))
            foreach (var particles in m_obj.GetComponentsBelow<Particles>(includeInactive: true))
                particles.Stop(withChildren: false);
        isFadeoutting = true;
        // A timed effect fades for a fifth of its duration, but no longer than the time it has
        // left: of 5 seconds, stopped with 3 left, it fades for 1; stopped with 0.4 left, for 0.4.
        // If the time has run out, nothing is left to fade and the next Age returns false.
        m_limitLife = m_bInfinite ? EndlessFade : MathF.Min(m_duration * FadeShare, m_suriveTime);
    }

    /// <summary>False when the effect is over.</summary>
    internal bool Age(float deltaTime)
    {
        if (isFadeoutting)
            return (m_limitLife -= deltaTime) > 0;
        // Still returns true in the frame in which the time runs out; the fade branch above
        // reports the end on a later call.
        if (!m_bInfinite && (m_suriveTime -= deltaTime) <= 0)
            Stop();
        return true;
    }

    public void reset()
    {
        // Needs the name and callback that Init loaded with, so that a pending load does not reach
        // a player that is used again.
        AssetManager.Instance.CancelAsyncLoad(m_fileName, OnLoaded);
        // Undoes the scaling of OnLoaded, so it must run before m_scale goes back to 1 and the
        // list is emptied.
        foreach (var particles in scaled)
            if (particles != null)
                particles.Transform.LocalScale /= m_scale;
        EngineObject.Destroy(m_obj);
        m_obj = null;
        m_bindRoot = null;
        scaled = [];
        m_scale = 1;
        m_suriveTime = 0;
        m_limitLife = 0;
        m_bInfinite = false;
        isFadeoutting = false;
    }

    void OnLoaded(LoadAssetItem item)
    {
        if (item.Obj is not SceneObject template)
        {
            LogHub.Error($"gfx {m_fileName} created failed !");
            // This leaves no time and no endless flag, so the next Age calls Stop and the one
            // after returns false, upon which GfxManager removes the player.
            reset();
            return;
        }
        m_obj = template.Copy(m_bindRoot);
        if (m_scale != 1)
            scaled = [.. m_obj.GetComponentsBelow<Particles>(includeInactive: true)];
        foreach (var particles in scaled)
            particles.Transform.LocalScale *= m_scale;
        m_obj.Transform.LocalPosition = m_offset;
        m_obj.Transform.LocalAngles = m_RotatEuler;
        // The sibling index only has a meaning under the given parent; an effect on its own skips
        // it.
        if (m_bindRoot != null)
            m_obj.Transform.SiblingIndex = m_sibling;
    }
}
