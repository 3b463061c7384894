/// <summary>The sounds. There are none by name; they are played by their id.</summary>
public static class SoundNames { }
