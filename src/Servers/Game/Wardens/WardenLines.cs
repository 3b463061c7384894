namespace Kettlehelm.Servers.Game;

/// <summary>What wardens write, in the language of the player who will read it. The texts of each kind are numbered from 1 on.</summary>
static class WardenLines
{
    public static string Greeting(Player newcomer) =>
        Line(newcomer, "warden_greeting_", newcomer.World.Now / Time.Second).Replace("{0}", newcomer.Human.name);

    /// <param name="number">Counting it up brings every remark before one comes again.</param>
    public static string Remark(Player reader, long number) => Line(reader, "warden_remark_", number);

    public static string Letter(Player reader, long writer) => Line(reader, "warden_letter_", writer);

    static string Line(Player reader, string kind, long number)
    {
        var count = 1;
        while (ConfKey.Get(kind + (count + 1)) != null)
            count++;
        return Texts.For(reader, kind + (1 + number % count));
    }
}
