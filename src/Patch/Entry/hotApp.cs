using System.Reflection;

namespace hot;

/// <summary>Where the game enters the patch.</summary>
public sealed class hotApp
{
    /// <summary>The patch is about to go; the next one makes a HUD of its own.</summary>
    public void ReleaseAll() => UIFaceManager.Remove(UIFaceType.MAINMENU);

    /// <summary>The classes that replace game methods or have start hooks.</summary>
    public List<string> GetTypeNeedFixed() =>
        [.. typeof(hotApp).Assembly.GetTypes()
            .Where(type => type.IsDefined(typeof(ReplaceType)) || type.IsDefined(typeof(AutoInitAndRelease)))
            .Select(type => type.FullName!)];
}
