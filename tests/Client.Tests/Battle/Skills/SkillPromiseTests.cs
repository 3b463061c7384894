/*
 * Checks skill texts against battles: each line a player may read is parsed for its numbers, the
 * skill is cast in a fresh arena, and the two are compared. Both facts choose a hero or monster
 * row, store its battle setup in enter and pass its skill to Hold, which walks the three impact
 * sets and then each impact. Fault judges one line, replaying the battle through Begin, Turns and
 * Measure. State travels in fields, so enter and isMonster must be set before Hold, and impact and
 * line before Fault. Faults gather in broken, and one run reports them together.
 */
using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>What players read about a skill is what its cast does: each number, in each window that tells it.</summary>
public sealed partial class SkillPromiseTests : ArenaTest
{
    /// <summary>An effect of fewer percent isn't worth its line. Damage counts in percent of its caster's health.</summary>
    const int LeastThatCounts = 4;

    /// <summary>Until the last damage over turns has ended.</summary>
    const int ManyRounds = 5;

    /// <summary>
    /// The order matters: a fighter's relation is the index plus one, so green is 2. Value must
    /// list the same words.
    /// </summary>
    static readonly string[] colours = ["red", "green", "blue", "purple", "gold"];

    readonly SortedSet<string> broken = [];

    /// <summary>
    /// Run by each Begin, not once, so it has to build the same battle every time.
    /// </summary>
    Action<BattleStart> enter = static _ => { };
    string owner = "";
    bool isMonster;

    // What is read just now, and of which impact
    string line = "";
    ConfImpact impact = null!;
    int targetKind;
    bool isOnFoes;

    [Fact]
    public void A_heros_skill_does_what_it_promises()
    {
        foreach (var row in ConfHero.array.Where(static hero => !hero.IsExpCard))
        {
            // The four corners of rank and skill level.
            foreach (var (rank, skillLevel) in new[] { (1, 1), (1, row.skillMaxLv), (row.maxTitle, 1), (row.maxTitle, row.skillMaxLv) })
            {
                enter = start =>
                    start.Team!.battleHero[0] = new()
                    {
                        sn = row.sn,
                        position = 1,
                        rank = rank,
                        level = rank == 1 ? 1 : row.titleLv[rank - 1],
                        skillLevel = skillLevel,
                    };
                Hold($"{TextOf(row.name)}, rank {rank}, skill level {skillLevel}", ConfSkill.Get(row.specialSkill)!);
            }
        }
        Assert.True(broken.Count == 0, string.Join('\n', broken));
    }

    [Fact]
    public void A_monsters_skill_does_what_it_promises()
    {
        // Makes Begin cast from the enemy side, and Hold take the numbers as they are rounded for
        // monsters.
        isMonster = true;
        foreach (var row in ConfMonster.array.Where(static monster => monster is { specialSkill: > 0, monsterLv: 0 or 99 }))
        {
            enter = start => start.Waves[0].monsters[0].sn = row.sn;
            Hold($"{TextOf(row.name)}, skill level {row.skillLv}", ConfSkill.Get(row.specialSkill)!);
        }
        Assert.True(broken.Count == 0, string.Join('\n', broken));
    }

    void Hold(string of, ConfSkill skill)
    {
        owner = of;
        ImpactSet[] sets = [.. Enumerable.Range(1, 3).Select(number => ImpactSet.Of(skill, number))];
        // Each of the three sets must do strictly more damage than the one before: 100, 100, 150
        // is a fault because the first two are equal.
        if (skill.skillType is SkillType.Growing or SkillType.ByBars)
        {
            double[] damages = [.. sets.Select(DamageOf)];
            if (damages[0] >= damages[1] || damages[1] >= damages[2])
                broken.Add($"{owner}: \"{TextOf(skill.skillDes[0])}\" It does {string.Join(", ", damages)} damage.");
        }
        foreach (var set in sets)
        {
            // A few hostile ones are for one's own side.
            foreach (var (row, kind) in set.OnEnemies)
                Hold(row, kind, isHostile: kind != SelectTargetType.RANDOM_OWN_SIDE);
            foreach (var (row, kind) in set.OnFriends)
                Hold(row, kind, isHostile: false);
        }
    }

    void Hold(ConfImpact row, int kind, bool isHostile)
    {
        if (row.impactDes == "")
            return;
        (impact, targetKind, isOnFoes, line) = (row, kind, isHostile, "");
        // Has to come before the next line, as Begin chooses the caster. The line is still empty
        // here, so the first foe becomes the target.
        var health = Begin();
        var (level, attack) = (caster.getSkillLevel(), caster.getAtk());
        int[][] told =
        [
            isMonster ? ImpactNumbers.RoundedOnce(row, level, attack) : ImpactNumbers.RoundedEachRound(row, level, attack),
            ImpactNumbers.InBattle(row, level, attack, extraHurts: isMonster),
        ];
        // The spread runs Signs at once, in the battle just begun, and its cast comes after level
        // and attack have been read. Texts that agree are checked once.
        string[] lines = [.. told.Select(numbers => TextOf(row.impactDes, [.. numbers])), .. Signs()];
        foreach (var words in lines.Distinct())
        {
            line = words;
            if (Fault(health) is { } fault)
                broken.Add($"{owner}: \"{line}\" {fault}");
        }
    }

    /// <summary>What the tip of a fighter who carries the impact tells of it, written as the other lines are.</summary>
    IEnumerable<string> Signs()
    {
        Cast();
        // The prefix and the full stop give a tip the form that Line reads: "Loses 10" becomes
        // "Sign: loses 10."
        return (isOnFoes ? foe : caster)
            .buffs.Where(buff => buff.conf == impact && impact.buffTip != "")
            .Select(buff => buff.GetDesc(buff.TargetHuman!))
            .Select(static sign => $"Sign: {char.ToLowerInvariant(sign[0])}{sign[1..]}.");
    }

    string? Fault(long health)
    {
        var parts = Line().Match(line).Groups;
        // Turns plays a whole battle, so it runs only if the text names a duration.
        if (parts["turns"].Success && Turns() is var lasted && parts["turns"].Value != $"{lasted}")
            return $"It lasts {lasted} turns.";

        var effect = parts["effect"].Value;
        double[] promised = [.. Value().Matches(effect).Select(static value => Number(value.Value))];
        if (promised.Length == 0)
            return null;
        if (WeightOf(effect, health) < LeastThatCounts)
            return "It hardly counts.";

        // Turns may have used up the last battle, so the effect is measured in a new one.
        Begin();
        // With its numbers masked, "20% damage" becomes "#% damage", and one case in Measure
        // serves every value. A result may be off by 2 or by 4 percent of the promise, whichever
        // is more: by 2 for 30, by 4 for 100.
        return Measure(Value().Replace(effect, "#")) is not { } done ? $"Add to {nameof(Measure)} what this means."
            : promised.Zip(done).All(static pair => Math.Abs(pair.First - pair.Second) <= Math.Max(2, pair.First * 0.04)) ? null
            : $"It does {string.Join(", ", done.Select(static value => $"{value:0.#}"))}.";
    }

    /// <summary>In percent. A boss has so much more health than a hero that its own is no measure.</summary>
    double WeightOf(string effect, long health)
    {
        var strength = Strength().Match(effect).Groups;
        if (strength["percent"] is { Success: true, Value: var percent })
            return Number(percent);
        // With a buffTime of 3, "30 damage a turn" weighs as 90 points. An effect told in neither
        // percent nor points returns 100, and so passes as heavy enough.
        var turns = strength["eachTurn"].Success ? impact.buffTime : 1;
        return strength["points"] is { Success: true, Value: var points } && !isMonster ? Percent(Number(points) * turns, health) : 100;
    }

    /// <summary>How long the impact stays.</summary>
    int Turns()
    {
        Begin();
        Cast();
        var turns = 0;
        // Counts the rounds until nobody on either side carries the buff; an impact that leaves
        // none gives 0.
        for (; Sides.All(true).Concat(Sides.All(false)).Any(fighter => fighter.buffs.Exists(buff => buff.conf == impact)); turns++)
            PassRound();
        return turns;
    }

    /// <summary>Of one whole cast, with all that it leaves behind.</summary>
    double DamageOf(ImpactSet set)
    {
        Begin();
        var skill = NewSkill();
        (skill.targetEnemy, skill.impactEnemy, skill.targetFriend, skill.impactFriend) = set;
        Resolve(caster, skill, foe, level: caster.getSkillLevel());
        PassRounds(ManyRounds);
        // Begin gave each foe the same Health, so what is missing from it is the damage.
        return foes.Sum(static foe => Health - foe.hp);
    }

    /// <summary>A battle against others with the caster's values, all in the best of health. Returns the caster's own.</summary>
    long Begin()
    {
        Open(vary: enter);
        caster = isMonster ? Enemy : Hero;
        (friends, foes) = ([.. Sides.All(isMonster).Skip(1)], [.. Sides.All(!isMonster)]);
        // The first foe whose colour the line doesn't name.
        foe = foes.Find(foe => !line.Contains(colours[foe.relation - 1]))!;
        // Read before the loop replaces it: WeightOf needs the caster's real health, while the
        // battle uses the common one.
        var health = caster.maxHp;
        foreach (var fighter in foes.Concat(friends).Append(caster))
        {
            (fighter.atk, fighter.def) = (caster.atk, caster.def);
            fighter.hp = fighter.maxHp = Health;
            (fighter.power, fighter.maxPower) = (0, FullBar);
            // Without talents, the skill alone accounts for the numbers.
            fighter.TalentsSkillId = 0;
        }
        return health;
    }

    /// <summary>
    /// A colour counts as its relation, so "blue" gives 3 and can be compared like any number.
    /// </summary>
    static double Number(string value) =>
        Array.IndexOf(colours, value) is >= 0 and var colour ? colour + 1 : double.Parse(value, CultureInfo.InvariantCulture);

    static string TextOf(string key, params object[] values) => LanguageManager.Instance.GetLanguageText(key, values);

    /// <summary>
    /// The head is lazy so that the optional group gets the duration: "Poison, 2 turns: 10 damage a
    /// turn." yields 2 and "10 damage a turn". A greedy head would swallow it.
    /// </summary>
    [GeneratedRegex(@"^[^:]+?(, (?<turns>\d+) turns?)?: (?<effect>.+)\.$")]
    private static partial Regex Line();

    /// <summary>
    /// The word boundaries keep "reduced" from being read as red.
    /// </summary>
    [GeneratedRegex(@"\d+|\b(red|green|blue|purple|gold)\b")]
    private static partial Regex Value();

    [GeneratedRegex(@"(?<percent>\d+)%|(?<points>\d+) (damage|less full health)(?<eachTurn> a turn)?")]
    private static partial Regex Strength();
}
