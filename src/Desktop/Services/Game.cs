using System.Text.Json;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>The way back to the game: its operations are called by name, in a later frame.</summary>
static class Game
{
    const string Listener = "SDKManager";

    public static void Tell(string operation, string? argument = null) => Activity.SendToGame(Listener, operation, argument);

    public static void Tell(string operation, object argument) => Tell(operation, JsonSerializer.Serialize(argument));

    public static string Text(string key, params object[] values) => LanguageManager.Instance.GetLanguageText(key, values) ?? key;
}
