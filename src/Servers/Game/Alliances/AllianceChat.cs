using System.Text.Json;
using Kettlehelm.Servers.Chat;

namespace Kettlehelm.Servers.Game;

/// <summary>An alliance's own channel: what its members say, and what happens to it.</summary>
static class AllianceChat
{
    const int NamedAttackers = 3;

    public static void Say(Alliance alliance, Player member, string text) =>
        Post(alliance, ChatLog.UserOf(member), text, ChatRules.PlayerLine);

    /// <param name="type">A row of the table AllianceNotice.</param>
    /// <param name="parameters">Shown as they are, in every language.</param>
    public static void Report(Alliance alliance, string type, params object[] parameters) =>
        Post(alliance, new DZChatUserInfo { name = "" }, JsonSerializer.Serialize(new { type, @params = parameters }), ChatRules.EventLine);

    /// <summary>Names those who have done the most against a titan or in a war.</summary>
    public static void Praise(Alliance alliance, string type, IEnumerable<(string Name, int Damage)> attackers) =>
        Report(
            alliance,
            type,
            [
                .. attackers
                    .Where(attacker => attacker.Damage > 0)
                    .OrderByDescending(attacker => attacker.Damage)
                    .Take(NamedAttackers)
                    .Select(attacker => new { name = attacker.Name, damage = attacker.Damage }),
            ]
        );

    static void Post(Alliance alliance, DZChatUserInfo sender, string text, uint type) =>
        ChatLog.Post(
            alliance.World,
            ChatRooms.OfAlliance(alliance.Id),
            sender,
            text,
            type,
            alliance.Record.Members.ConvertAll(member => member.humanId)
        );
}
