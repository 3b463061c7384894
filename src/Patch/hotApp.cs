using System.Reflection;
using Hot_Project;

namespace hot;

/// <summary>Where the game enters the patch.</summary>
public sealed class hotApp
{
    static readonly IMessageHandler[] handlers = [new ChatHistory()];

    /// <summary>The classes that replace game methods or have start hooks.</summary>
    public List<string> GetTypeNeedFixed() =>
        [
            .. typeof(hotApp)
                .Assembly.GetTypes()
                .Where(type => type.IsDefined(typeof(ReplaceType)) || type.IsDefined(typeof(AutoInitAndRelease)))
                .Select(type => type.FullName!),
        ];

    /// <summary>Runs last, when everything is in place.</summary>
    public void Init() => InitMessageManager();

    /// <summary>The patch is about to go; the next one makes a HUD of its own.</summary>
    public void ReleaseAll()
    {
        DisposeMessageManager();
        UIFaceManager.Remove(UIFaceType.MAINMENU);
    }

    /// <summary>Binds the server messages that the patch handles; again whenever the game binds its own.</summary>
    public static void InitMessageManager() => Array.ForEach(handlers, handler => handler.Register());

    public static void DisposeMessageManager() => Array.ForEach(handlers, handler => handler.UnRigester());
}
