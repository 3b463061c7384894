/// <summary>Measures and changes whole effects.</summary>
public class ParticleManagers : Singleton<ParticleManagers>
{
    const string KeptAlive = "totem";

    /// <summary>Seconds until an effect is over; -1 for one without end.</summary>
    public float GetParticleTimeLength(SceneObject? effect)
    {
        // EffectObject sets its timer only for times above 0, so both 0 and -1 leave an effect
        // without a timed end.
        if (effect == null)
            return 0;
        var length = 0f;
        foreach (var particles in effect.GetComponentsBelow<Particles>())
        {
            if (!particles.Enabled || particles is { Rate: <= 0, Burst: <= 0 })
                continue;
            // A single endless loop makes the whole effect endless, unless the effect's own name
            // contains the kept word; then its loops are measured like the rest.
            if (particles.Loop && !effect.Name.Contains(KeptAlive))
                return -1;
            var lifetime = particles.Lifetime.Y;
            var life = particles.Rate <= 0 ? lifetime : Math.Max(particles.Duration, lifetime);
            // With delay 0.5, duration 2, lifetime 3 and a rate above 0: 0.5 + 3 + 2 = 5.5. The
            // longest one counts.
            length = Math.Max(length, particles.StartDelay + life + particles.Duration);
        }
        return length + (effect.GetComponentBelow<ClipPlayer>()?.Clips.LastOrDefault()?.Length ?? 0);
    }

    /// <summary>Makes an effect's particles larger and faster by a factor.</summary>
    public void ParticleScaleChange(SceneObject effectGameObject, float value)
    {
        // Multiplies the present values, so calls add up: 2 and then 2 again gives 4 times.
        foreach (var particles in effectGameObject.GetComponentsBelow<Particles>(includeInactive: true))
        {
            particles.Speed *= value;
            particles.StartSize *= value;
            particles.Gravity *= value;
        }
    }

    public void ParticleColorChange(SceneObject effectGameObject, Color color)
    {
        foreach (var particles in effectGameObject.GetComponentsBelow<Particles>(includeInactive: true))
            particles.StartColor = color;
    }
}
