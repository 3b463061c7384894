using System.Globalization;
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Tells every player once that the servers have had to go back to an older copy of their data.</summary>
sealed class Rescue : Domain
{
    const long LongestNews = 30 * Time.Day;

    readonly HashSet<long> waiting = [];

    public static void Note(World world, DateTime copied) =>
        world.Do(() =>
        {
            var state = world.Common.Get<RescueState>();
            state.Since = world.Now;
            state.Copied = new DateTimeOffset(copied).ToUnixTimeMilliseconds();
            state.Told.Clear();
        });

    public override void Enter(Player player)
    {
        var state = player.World.Common.Get<RescueState>();
        if (state.Since > 0 && player.World.Now < state.Since + LongestNews && !state.Told.Contains(player.Id))
            waiting.Add(player.Id);
    }

    /// <summary>Later than the login, during which nobody would see it.</summary>
    public override void Tick(Player player)
    {
        if (!waiting.Remove(player.Id))
            return;
        var state = player.World.Common.Get<RescueState>();
        state.Told.Add(player.Id);
        player.Tell("rescue_title", "rescue_text", MomentOf(player, state.Copied));
    }

    static string MomentOf(Player player, long time)
    {
        var moment = DateTimeOffset.FromUnixTimeMilliseconds(time).ToLocalTime();
        var day = moment.ToString("M", CultureInfo.GetCultureInfo(player.Human.settings?.lang ?? "en"));
        return day + moment.ToString(", HH:mm", CultureInfo.InvariantCulture);
    }

    [ProtoContract]
    [SavedAs("Rescue")]
    sealed class RescueState
    {
        /// <summary>0 while there was never any need.</summary>
        [ProtoMember(1)]
        public long Since { get; set; }

        /// <summary>When the copy was made.</summary>
        [ProtoMember(2)]
        public long Copied { get; set; }

        [ProtoMember(3)]
        public List<long> Told { get; } = [];
    }
}
