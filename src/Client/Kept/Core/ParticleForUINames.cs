/// <summary>The particle effects of the UI. There are none yet.</summary>
public static class ParticleForUINames { }
