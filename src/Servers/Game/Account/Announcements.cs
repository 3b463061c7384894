using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What the operators tell everybody, also while the servers run. Each player reads it once.</summary>
sealed class Announcements : Domain
{
    public static void Add(World world, string title, string text) => Add(world, title, text, Time.Week);

    /// <summary>Adds one for those who are playing now.</summary>
    public static void AddToast(World world, string text) => Add(world, "", text, Time.Minute);

    /// <summary>What was said before a player came is no news to them.</summary>
    public override void Create(Player player) =>
        player.Get<AnnouncementState>().LastRead = player.World.Database.Find<long>("SELECT max(number) FROM announcement");

    public override void Tick(Player player)
    {
        if (!player.IsListening)
            return;
        var state = player.Get<AnnouncementState>();
        var news = player.World.Database.Read(
            "SELECT number, title, text FROM announcement WHERE number > $0 AND until > $1 ORDER BY number",
            row => (Number: row.GetInt64(0), Title: row.GetString(1), Text: row.GetString(2)),
            state.LastRead,
            player.World.Now
        );
        foreach (var (number, title, text) in news)
        {
            player.Send(
                new SCInformMsg
                {
                    channel = title.Length > 0 ? InformChannel.Dialog : InformChannel.Toast,
                    title = title,
                    content = text,
                }
            );
            state.LastRead = number;
        }
    }

    static void Add(World world, string title, string text, long lasts) =>
        world.Database.Execute("INSERT INTO announcement (title, text, until) VALUES ($0, $1, $2)", title, text, world.Now + lasts);

    [ProtoContract]
    [SavedAs("Announcements")]
    sealed class AnnouncementState
    {
        /// <summary>The number of the last one.</summary>
        [ProtoMember(1)]
        public long LastRead { get; set; }
    }
}
