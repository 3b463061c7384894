using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The machine's clock, and whatever the game master has moved the date on by. That is saved, so time never runs back.</summary>
sealed class MovableClock(TimeProvider machine) : TimeProvider
{
    long aheadTicks;

    public override long TimestampFrequency => machine.TimestampFrequency;

    /// <summary>Takes up where the servers' last run has left the date.</summary>
    public void Restore(World world) => world.Do(() => aheadTicks = world.Common.Get<ClockState>().Ticks);

    public void Move(World world, TimeSpan time) => aheadTicks = world.Common.Get<ClockState>().Ticks += time.Ticks;

    public override DateTimeOffset GetUtcNow() => machine.GetUtcNow().AddTicks(aheadTicks);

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
