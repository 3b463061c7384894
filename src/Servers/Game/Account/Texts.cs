using System.Globalization;

namespace Kettlehelm.Servers.Game;

static class Texts
{
    /// <summary>A text of the game in the player's language; its key if there is none.</summary>
    public static string For(Player player, string key) => In(LanguageOf(player), key);

    /// <summary>Null for a player without one.</summary>
    public static ConfGameLanguage? LanguageOf(Player player) =>
        ConfGameLanguage.array.Find(row => row.serverId == player.Human.settings?.lang);

    /// <summary>What opens a dialog in the player's game.</summary>
    public static SCInformMsg Dialog(Player player, string title, string text, params object[] values) =>
        new()
        {
            channel = InformChannel.Dialog,
            title = For(player, title),
            content = string.Format(CultureInfo.InvariantCulture, For(player, text), values),
        };

    /// <param name="language">Null for English.</param>
    public static string In(ConfGameLanguage? language, string key) =>
        ConfKey.Get(key) is { } row ? (string)typeof(ConfKey).GetField(language?.sn ?? nameof(ConfKey.English))!.GetValue(row)! : key;
}
