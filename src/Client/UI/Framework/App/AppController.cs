namespace Orvex.UI;

/// <summary>Registers something once, when it is made: windows, screens or sounds.</summary>
public abstract class AppController
{
    protected AppController() => InitController();

    protected abstract void InitController();

    /// <summary>Makes the one controller of that type; later calls change nothing.</summary>
    public static void Initialize<T>()
        where T : AppController, new() => _ = SingletonProvider<T>.Singleton;
}
