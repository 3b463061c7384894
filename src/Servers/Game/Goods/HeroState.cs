using ProtoBuf;

namespace Kettlehelm.Servers.Game;

[ProtoContract]
[SavedAs("HeroBag")]
sealed class HeroState : RecordBag<DHero>
{
    [ProtoMember(1)]
    public override List<DHero> Records { get; } = [];

    [ProtoMember(2)]
    public int LastId { get; set; }

    /// <summary>A new hero of the kind, at the start of its way; null when there is no such kind or no room.</summary>
    public DHero? Add(int kind)
    {
        if (ConfHero.Get(kind) is not { } row || Records.Count >= Limits.Heroes)
            return null;
        var hero = new DHero
        {
            id = ++LastId,
            confId = kind,
            level = 1,
            rank = Math.Max(1, row.title),
            skillLevel = 1,
            isNew = true,
        };
        Records.Add(hero);
        return hero;
    }

    /// <summary>As far as a hero of this kind can grow.</summary>
    public static void Raise(DHero hero, int level, int rank)
    {
        var row = ConfHero.Get(hero.confId)!;
        hero.rank = Math.Max(hero.rank, Math.Min(rank, row.maxTitle));
        hero.level = Math.Max(1, Math.Min(level, row.titleLv.ElementAtOrDefault(hero.rank - 1)));
    }

    protected override int KeyOf(DHero hero) => hero.id;

    protected override msg_base News(List<DHero> added, List<DHero> changed, List<int> removed) =>
        new SCHeroUpdate
        {
            add = added,
            mod = changed,
            del = removed,
        };
}
