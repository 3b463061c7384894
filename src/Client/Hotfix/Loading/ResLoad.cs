namespace Orvex;

/// <summary>Holds the loader that is in use.</summary>
public static class ResLoad
{
    static IResLoad? current;

    public static void Set(IResLoad? loader) => current = loader;

    public static Stream? GetStream(string name) =>
        (current ?? throw new InvalidOperationException("There is no loader for the patch.")).GetStream(name);
}
