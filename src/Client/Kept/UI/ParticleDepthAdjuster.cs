/// <summary>Draws particles in the order of a canvas.</summary>
public class ParticleDepthAdjuster : AutoPlay
{
    public Canvas? m_baseBg;

    public override void Play() => RefreshDepth(SceneObject);

    public void RefreshDepth(SceneObject target)
    {
        if (m_baseBg == null)
        {
            LogHub.Warning("ParticleDepthAdjuster base bg is null.");
            return;
        }
        // Copies the canvas's order as it is now, to inactive particles too; if the canvas changes
        // its order later, this must be called again.
        foreach (var particles in target.GetComponentsBelow<Particles>(includeInactive: true))
            particles.SortingOrder = m_baseBg.SortingOrder;
    }
}
