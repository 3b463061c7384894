namespace Kettlehelm.Servers.Game;

static class Texts
{
    /// <summary>A text of the game in the player's language; its key if there is none.</summary>
    public static string For(Player player, string key)
    {
        var language = ConfGameLanguage.array.Find(row => row.serverId == player.Human.settings?.lang)?.sn ?? nameof(ConfKey.English);
        return ConfKey.Get(key) is { } row ? (string)typeof(ConfKey).GetField(language)!.GetValue(row)! : key;
    }
}
