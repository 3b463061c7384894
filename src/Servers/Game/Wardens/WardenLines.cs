namespace Kettlehelm.Servers.Game;

/// <summary>What wardens write, in the language of the player who will read it. The texts of each kind are numbered from 1 on.</summary>
static class WardenLines
{
    public static string Greeting(Player newcomer) =>
        Line(newcomer, "warden_greeting_", newcomer.World.Now / Time.Second).Replace("{0}", newcomer.Human.name);

    /// <summary>What somebody says now, if anything: now and then a remark, and each of them before one comes again.</summary>
    /// <param name="first">With which remark they have begun there.</param>
    public static string? RemarkDue(ISmallTalk talk, Player listener, long first)
    {
        var now = listener.World.Now;
        if (now < talk.NextLine)
            return null;
        var isFirstVisit = talk.NextLine == 0;
        talk.NextLine = now + Dice.Between(8, 25) * Time.Minute;
        return isFirstVisit ? null : Line(listener, "warden_remark_", first + talk.Lines++);
    }

    public static string Letter(Player reader, long writer) => Line(reader, "warden_letter_", writer);

    static string Line(Player reader, string kind, long number)
    {
        var count = 1;
        while (ConfKey.Get(kind + (count + 1)) != null)
            count++;
        return Texts.For(reader, kind + (1 + number % count));
    }
}
