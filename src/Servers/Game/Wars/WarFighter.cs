using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>One member on the war's map: the team that defends their place, and the attacks they have made.</summary>
[ProtoContract]
sealed class WarFighter
{
    /// <summary>The part of their worth that only the blow which fells them brings.</summary>
    const int BonusPercent = 40;

    [ProtoMember(1, IsRequired = true)]
    public DLeagueMember Member { get; set; } = new();

    /// <summary>The defenders, each with the health he has left.</summary>
    [ProtoMember(2)]
    public List<DMatchHero> Heroes { get; } = [];

    /// <summary>The points that felling them brings, from full health on.</summary>
    [ProtoMember(3)]
    public int Worth { get; set; }

    [ProtoMember(4)]
    public WarStatus Status { get; set; }

    /// <summary>Who has locked them or fights them.</summary>
    [ProtoMember(5)]
    public long Attacker { get; set; }

    /// <summary>When the status ends by itself.</summary>
    [ProtoMember(6)]
    public long Until { get; set; }

    [ProtoMember(7)]
    public int Falls { get; set; }

    [ProtoMember(8)]
    public int Attacks { get; set; }

    /// <summary>A hero attacks once in a war.</summary>
    [ProtoMember(9)]
    public List<int> SpentHeroes { get; } = [];

    /// <summary>They have left the alliance; their defenders stay.</summary>
    [ProtoMember(10)]
    public bool HasLeft { get; set; }

    /// <summary>How often a warden means to attack.</summary>
    [ProtoMember(11)]
    public int PlannedAttacks { get; set; }

    /// <summary>When a warden takes the next step; 0 after the last one.</summary>
    [ProtoMember(12)]
    public long NextMove { get; set; }

    public long Id => Member.humanId;

    public int FullHealth => Heroes.Sum(HeroRules.Health);

    /// <summary>The points that the remaining health holds.</summary>
    public int Points => (int)Math.Ceiling((double)(Worth - FullBonus) * Heroes.Sum(hero => hero.hp) / FullHealth);

    public int Bonus => Status == WarStatus.Down ? 0 : FullBonus;

    int FullBonus => Worth * BonusPercent / 100;

    /// <summary>Puts these heroes in their place, in full health. An empty team changes nothing.</summary>
    public void Post(List<DMatchHero> heroes)
    {
        if (heroes.Count == 0)
            return;
        Heroes.Clear();
        Heroes.AddRange(heroes);
        Heal();
    }

    public void Heal() => Heroes.ForEach(hero => hero.hp = HeroRules.Health(hero));

    public void Hold(WarStatus status, long attacker, long until)
    {
        Status = status;
        Attacker = attacker;
        Until = until;
    }

    public void Free() => Hold(WarStatus.Free, 0, 0);

    /// <summary>Ends an attack on them, and answers the points it has brought. Nobody comes out of it healthier.</summary>
    public int Suffer(Func<DMatchHero, int> healthLeft, long time)
    {
        var before = Points + Bonus;
        foreach (var hero in Heroes)
            hero.hp = Math.Clamp(healthLeft(hero), 0, hero.hp);
        if (Heroes.Exists(hero => hero.hp > 0))
            Free();
        else
            Hold(WarStatus.Down, 0, time + RestAfter(++Falls));
        return before - Points - Bonus;
    }

    /// <summary>Each fall keeps them down for longer, up to the table's last row.</summary>
    static long RestAfter(int falls) => (ConfAllianceWarRevive.array.Take(falls).LastOrDefault()?.reviveTime ?? 0) * Time.Second;
}
