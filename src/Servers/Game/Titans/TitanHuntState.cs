using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>An alliance's titan, and how far it has come on the ladder of titans.</summary>
[ProtoContract]
[SavedAs("TitanHunt")]
sealed class TitanHuntState
{
    /// <summary>The one that is hunted or was hunted last. Its next time is when it escapes, or when the next one comes.</summary>
    [ProtoMember(1)]
    public DLeagueBoss? Titan { get; set; }

    [ProtoMember(2)]
    public long Arrival { get; set; }

    /// <summary>The step of the ladder from which the next titan comes; 0 is the lowest.</summary>
    [ProtoMember(3)]
    public int Step { get; set; }

    public bool IsOn => Titan?.status == (int)TitanState.Hunted;

    /// <summary>Of all blows together.</summary>
    public int Damage => Titan?.events.Sum(blow => blow.damage) ?? 0;

    public void Strike(Player hunter, int damage, long time)
    {
        var human = hunter.Human;
        Titan!.hp -= damage;
        Titan.events.Add(
            new DLeagueBossEvent
            {
                humanId = hunter.Id,
                name = human.name,
                damage = damage,
                logTime = time,
                imageId = human.imageId,
                medal = human.medal,
                avatarInfo = human.avatarInfo,
            }
        );
    }

    /// <summary>Everybody who has hurt the titan, the strongest first.</summary>
    public List<DLeagueBossTopPlayer> Hunters() =>
        (Titan?.events ?? [])
            .GroupBy(blow => blow.humanId)
            .Select(blows => new DLeagueBossTopPlayer
            {
                humanId = blows.Key,
                name = blows.Last().name,
                damage = blows.Sum(blow => blow.damage),
            })
            .Where(hunter => hunter.damage > 0)
            .OrderByDescending(hunter => hunter.damage)
            .ToList();
}
