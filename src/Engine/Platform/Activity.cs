namespace Orvex.Engine;

/// <summary>
/// The program around the game that offers services by name: sign-in, payment, notices. It answers a call at once with a text or nothing;
/// what takes longer comes back later as a call of an operation on a named scene object.
/// </summary>
public interface IActivity
{
    /// <param name="arguments">Texts and 32-bit integers.</param>
    string? Call(string method, params object[] arguments);
}

/// <summary>The way between the game and the program around it.</summary>
public static class Activity
{
    /// <summary>Null until the desktop has one.</summary>
    public static IActivity? Current { get; set; }

    /// <summary>Calls an operation of a scene object by name, in the next frame. Callable from any thread.</summary>
    public static void SendToGame(string sceneObject, string operation, string? argument = null) =>
        EngineLoop.Post(() =>
        {
            if (SceneObject.Find(sceneObject) is not { } target || !target.Call(operation, argument))
                LogHub.Warning($"Nobody on '{sceneObject}' answers '{operation}'.");
        });
}
