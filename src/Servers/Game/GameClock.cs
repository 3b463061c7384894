using Kettlehelm.Servers.Storage;
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// The game's time. It follows the machine's clock, which may be wrong: set back, the game goes on from the last time that it has
/// seen; far ahead, or put right in large steps, it does so too until somebody <see cref="Accept">says</see> that the date is right.
/// Else a season would end, and take with it what was bought for it. A game master can move the date on.
/// </summary>
sealed class GameClock(TimeProvider machine) : TimeProvider
{
    /// <summary>Who comes back after a few days is believed.</summary>
    static readonly long longestLeap = TimeSpan.FromDays(7).Ticks;

    readonly Lock gate = new();

    /// <summary>How far a game master has moved the date on.</summary>
    long lead;

    /// <summary>By how much the game is ahead of a machine whose clock was set back, or behind one whose date is in doubt.</summary>
    long correction;

    /// <summary>The latest time that anybody has been told; 0 before the first.</summary>
    long last;

    public override long TimestampFrequency => machine.TimestampFrequency;

    /// <summary>The machine's date while it is too far ahead to be believed, else null.</summary>
    public DateTimeOffset? DoubtedDate
    {
        get
        {
            lock (gate)
                return last > 0 && MachineTime - last > longestLeap ? machine.GetUtcNow() : null;
        }
    }

    long MachineTime => machine.GetUtcNow().Ticks + lead;

    /// <summary>Takes up where the servers' last run has left the date.</summary>
    public void Restore(World world)
    {
        world.Do(() => lead = world.Common.Get<ClockState>().Ticks);
        lock (gate)
        {
            (last, correction) = world
                .Database.Read("SELECT seen, correction FROM clock", row => (row.GetInt64(0), row.GetInt64(1)))
                .FirstOrDefault();
        }
    }

    /// <summary>To be called with everything that is saved, so that no later start can come before it.</summary>
    public void Save(Database database)
    {
        lock (gate)
            database.Execute(
                "INSERT INTO clock (id, seen, correction) VALUES (0, $0, $1) ON CONFLICT DO UPDATE SET seen = excluded.seen, correction = excluded.correction",
                last,
                correction
            );
    }

    /// <summary>Moves the date on for good.</summary>
    public void Move(World world, TimeSpan time)
    {
        lock (gate)
        {
            lead = world.Common.Get<ClockState>().Ticks += time.Ticks;
            last += time.Ticks;
        }
    }

    /// <summary>The machine's date is right, however far it is ahead.</summary>
    public void Accept()
    {
        lock (gate)
            last = Math.Max(last, MachineTime);
    }

    public override DateTimeOffset GetUtcNow()
    {
        lock (gate)
        {
            var leap = MachineTime - last;
            if (last == 0 || leap >= 0 && leap <= longestLeap)
                correction = 0;
            else if (leap + correction < 0 || leap + correction > longestLeap)
                correction = -leap;
            last += leap + correction;
            return new DateTimeOffset(last, TimeSpan.Zero);
        }
    }

    public override long GetTimestamp() => machine.GetTimestamp();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        machine.CreateTimer(callback, state, dueTime, period);

    [ProtoContract]
    [SavedAs("ClockLead")]
    sealed class ClockState
    {
        [ProtoMember(1)]
        public long Ticks { get; set; }
    }
}
