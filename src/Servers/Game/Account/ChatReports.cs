/*
 * Checks each report that a client sends, stores a valid one in the database and answers either
 * way.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Keeps what players report of each other, for whoever runs the servers: the last report of each about each.</summary>
sealed class ChatReports : Domain
{
    const int Reasons = 4;
    const int Taken = 0;
    const int Refused = 1;

    public ChatReports() => On<CSReportChat>(Report);

    static void Report(Player player, CSReportChat report)
    {
        var world = player.World;
        // The length pattern also fails on null, so missing words are refused while empty ones
        // pass. Nobody can report themselves, and the world is asked about the target only once
        // the cheaper checks hold.
        var isValid =
            report is { reportType: >= 1 and <= Reasons, chatContent.Length: <= Limits.ChatLine }
            && report.targetId != player.Id
            && world.Exists(report.targetId);
        if (isValid)
            world.Database.Execute(
                "INSERT OR REPLACE INTO report (player, reporter, reason, words, time) VALUES ($0, $1, $2, $3, $4)",
                report.targetId,
                player.Id,
                report.reportType,
                report.chatContent,
                world.Now
            );
        player.Send(new SCReportChat { ret = isValid ? Taken : Refused });
    }
}
