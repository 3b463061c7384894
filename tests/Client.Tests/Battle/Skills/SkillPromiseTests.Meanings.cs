/*
 * Turns the wording of a skill's promise into the numbers that a battle really yields. Measure
 * picks a recipe by the words and returns one value for each # in their order, so that they can be
 * compared with the promise. The recipes cast the impact through Cast or Blows on the shared foe,
 * caster, foes and friends, and read health, mana or attack before and after. Values are worked
 * out from left to right on the same fighters, so what one helper leaves behind meets the next,
 * unless that one calls Begin to start over.
 */
using static BattleUtils;
using static ImpactType;
using static SelectTargetType;

// What the words mean: each is tried in a battle, where the caster meets their equals.
public sealed partial class SkillPromiseTests
{
    /// <summary>
    /// One percent is 10,000 points, so rounding to whole points hardly shows in a percentage.
    /// </summary>
    const int Health = 1_000_000;
    const int FullBar = 1000;

    /// <summary>So many casts show the mean of a damage, and so many a chance.</summary>
    const int Dice = 200;
    /// <summary>
    /// A chance of 50% has a standard error of about 1.1 points over 2000 tries, against 3.5 over
    /// 200.
    /// </summary>
    const int ManyDice = 2000;

    /// <summary>Whom the impact meets, if it is a hostile one; else it meets the caster.</summary>
    BattleHuman foe = null!;
    BattleHuman caster = null!;
    List<BattleHuman> foes = [];
    List<BattleHuman> friends = [];

    /// <summary>The values behind a line's words, in which # stands for each; null if nobody knows the words.</summary>
    double[]? Measure(string words) =>
        words switch
        {
            "#% damage" => [Power()],
            "#% damage, #% more against #" => [Power(), .. Favourite(Damage)],
            "#% damage, #% more against # and none against #" =>
            [
                Power(),
                .. Favourite(Damage),
                foes.Find(foe => Damage(foe) == 0)!.relation,
            ],
            "#% damage; jumps on at half strength with a #% chance, up to # times" => Jumps(),
            "#% damage; jumps on at half strength with a #% chance, up to # times, and each hit gives all allies #% mana" =>
            [
                .. Jumps(),
                PowerOfJump(),
            ],
            "#% damage, #% less with each jump" => FadingJumps(),
            "#% damage, and up to #% on top the fuller its mana" => Rise(() => foe.power = FullBar),
            "#% damage, #% of that while it has #% health or more" =>
            [
                AtHealth(1),
                100 * AtHealth(100) / AtHealth(1),
                HealthFrom(foe, Power),
            ],
            "#% damage, #% of that at #% health or more, and #% on top against #" =>
            [
                AtHealth(1),
                100 * AtHealth(100) / AtHealth(1),
                HealthFrom(foe, Power),
                .. Extra(),
            ],
            "#% damage, #% of that below #% health" => [AtHealth(100), 100 * AtHealth(1) / AtHealth(100), HealthFrom(foe, Power)],
            "#% damage, and #% on top for each fallen ally" => Rise(() => friends[^1].hp = 0),
            "#% damage, and #% on top for each fallen foe" => Rise(() => foes[^1].hp = 0),
            "#% damage, and #% on top for each spell it lost or allies carry, at most #%" => RiseBySpells(() => Buff(IMPACT_NO_EFFECT)),
            "#% damage, and #% on top for each harmful spell on allies, at most #%" => RiseBySpells(() => Debuff(IMPACT_NO_EFFECT)),
            "#% damage, and up to #% on top the more health the striker lacks" => Rise(() => caster.hp = 1),
            "#% damage, and #% on top for each of the striker's bees" => Rise(() => Summon(caster, ConfMinion.Get(impact.data1))),
            "#% damage with a #% chance to hit" => [Power(), Share(Blows(impact, foe, ManyDice), static damage => damage > 0)],
            "#% damage with a #% chance to ignore its guards" => [Power(), PiercedGuards()],
            "takes #% of the health that is left" => [Percent(Damage(foe), Health)],

            "fire for # damage in all" or "poison for # damage in all" => [Loss()],
            "fire for # damage in all, # more each time it is lit again, at most #" => [Loss(), Loss(casts: 2) - Loss(), Loss(casts: 20)],
            "embers for # damage a turn, # more each time they are lit again, up to # more" =>
            [
                Loss(turns: 1),
                Loss(turns: 1, casts: 2) - Loss(turns: 1),
                Loss(turns: 1, casts: 20) - Loss(turns: 1),
            ],
            "#% of full health lost every # turns" => [Percent(Loss(turns: 2), Health), Loss(turns: 1) == 0 ? 2 : 1],
            "sparks every turn, #% stronger on #" => Sparks(),
            "on fire: # damage a turn" or "poisoned: # damage a turn" or "stung: # damage a turn" => [Loss(turns: 1)],
            "sparks: #% of the caster's attack a turn" => [Percent(Loss(turns: 1), caster.atk)],

            "#% less attack" or "#% less attack; healing renews it" => [-Change(AttackOf)],
            "#% less defence; healing renews it" => [-Change(DefenceOf)],
            "#% of blows miss" => [Misses(isCommon: true)],
            "#% of special skills miss" or "#% of all attacks miss" or "#% chance to dodge a special skill's damage" => [Misses()],
            "#% chance that a blow does only # damage" => Scratches(),
            "#% of their healing goes to the caster" => [StolenHealing()],
            "mana #% slower" => [-Change(static h => getAddPower(h, FullBar))],
            "full mana overflows, for #% of the caster's attack as damage and #% of the mana" => Overflow(),
            "#% of the mana it gathers goes to the thief, #% more each turn, at most #%" => StolenMana(),
            "attack # turn later" => [Gain(() => ((BattleEnemy)foe).round)],
            "takes #% of full mana" => [Percent(TakenMana(), FullBar)],
            "# less full health, but never below #% of it" => HealthCut(),

            "heals #% of full health" => [Percent(Healing(), Health)],
            "heals #% a turn" => [Percent(Healing(turns: 1), Health)],
            "heals #% of full health in all" => [Percent(Healing(turns: impact.buffTime), Health)],
            "heals #% of full health; the rest becomes a shield of up to #%" => [Percent(Healing(), Health), Shield()],
            "heals #% of the damage dealt" => [Percent(Healing(Blow(Health / 2)), Health / 2)],
            "revived with #% health" => [Revival()],
            "after a fall, back up once with #% health" => [SecondLife()],
            "pays #% of full health, unless below #%" =>
            [
                -Percent(Gain(() => caster.hp), Health),
                HealthFrom(caster, () => Gain(() => caster.hp)),
            ],
            "#% mana for each foe felled, #% for each minion" => [Percent(Spoils(Health), FullBar), Percent(Spoils(Health / 100), FullBar)],
            "# mana for each foe felled, # for each minion" => [Spoils(Health), Spoils(Health / 100)],
            "gives #% of full mana" or "#% mana a turn" => [Percent(PowerAfter(impact.buffTime > 0 ? 1 : 0), FullBar)],

            "#% more attack" => [Change(AttackOf)],
            "#% more attack, and #% on top with every attack" => [Change(AttackOf), Growth(AttackOf, Strike)],
            "#% more attack for the whole battle, up to # times" => Stacks(),
            "#% more attack for each good spell carried" =>
            [
                Change(AttackOf, then: () => Give(caster, Buff(IMPACT_NO_EFFECT))) - Change(AttackOf),
            ],
            "#% more attack with tiles" => [Change(AttackWithTilesOf)],
            "#% more attack with tiles against foes with less health" => [Change(AttackWithTilesOf, () => foe.hp = 1)],
            "#% more attack against foes with more health" => [Change(AttackOf, () => caster.hp = 1)],
            "#% more chance of a critical hit" => [Gain(() => GetCritNum(caster))],
            "tiles do #% more damage" => [StrongerTiles(static (before, _, _) => before)],
            "tiles add #% of a plain hit for each hero of their colour" => [StrongerTiles(static (_, plain, heroes) => plain * heroes)],
            "tiles heal #% of their damage" => [HealingTiles()],
            "#% more healing" => [Change(h => getCureMax(h, Row(RECOVER, rate: 50), 1))],
            "special skills count as # levels higher" => [Gain(caster.getSkillLevel)],
            "the bar is full at # mana" => [AfterCast(() => caster.maxPower)],
            "# mana for a blow thrown back, # more for each further one in a turn" => PowerOfRebounds(),

            "#% more defence" => [Change(DefenceOf)],
            "#% more defence, and #% on top for each of the next # blows" => RisingDefence(),
            "#% more defence against special skills" => [Change(static h => getDef(h, true, 0))],
            "armour of strength # against #" => Armour(),
            "#% less damage taken" => [100 - Percent(AfterCast(() => Blows(Blow(1000), caster, 1, by: foe)[0]), 1000)],
            "throws #% of all damage back" => [AfterCast(() => ThrownBack(foe))],
            "throws #% of a blow back, more often the stronger it is" =>
            [
                AfterCast(() => Enumerable.Range(0, Dice).Max(_ => ThrownBack(foe))),
            ],
            "throws # special skills back at #%" => Mirror(),
            "takes no damage and throws #% of it back" => [AfterCast(() => ThrownBack(foe))],
            "takes no damage and throws #% of it back for each of its stars" => [AfterCast(() => ThrownBack(foe)) / caster.confStar],
            "hatches # grubs" => [AfterCast(() => caster.MinionList.Count)],
            _ => null,
        };

    // ---- Blows, in percent of a plain one

    double Power() => PowerOf(Damage(foe));

    /// <summary>
    /// The foe keeps this health afterwards, since Blows puts back what it found.
    /// </summary>
    double AtHealth(int percent)
    {
        foe.hp = Health / 100 * percent;
        return Power();
    }

    /// <summary>Damage grows with a power of the percentage.</summary>
    double PowerOf(double damage)
    {
        // Finds the exponent from two known blows and inverts it. If 100% does 100 and 200% does
        // 400, the exponent is 2, and a damage of 900 means 100 * 9^(1/2) = 300%. Both are struck
        // at foe, whoever took the damage given.
        var (plain, doubled) = (Mean(Blows(Row(HURT, rate: 100), foe)), Mean(Blows(Row(HURT, rate: 200), foe)));
        return 100 * Math.Pow(damage / plain, 1 / Math.Log2(doubled / plain));
    }

    /// <summary>Of those blows that hit.</summary>
    double Damage(BattleHuman at) => Mean(Blows(impact, at));

    /// <summary>
    /// The change is not undone, so it also holds for whatever is measured next.
    /// </summary>
    double[] Rise(Action change)
    {
        var before = Power();
        change();
        return [before, Power() - before];
    }

    double[] RiseBySpells(Func<ConfImpact> spell)
    {
        var rise = Rise(() => Give(friends[0], spell()));
        // Twenty more spells should reach the limit. The last value is the whole power, not the
        // gain: with 100%, 20% for each spell and a limit of 200%, the result is 100, 20, 200.
        for (var i = 0; i < 20; i++)
            Give(friends[0], spell());
        return [.. rise, Power()];
    }

    /// <summary>What is added against one colour, and which it is.</summary>
    double[] Extra()
    {
        var power = AtHealth(1);
        // All foes go down to the same 1%, so that a rule about health favours none of them and
        // the colour alone decides.
        foes.ForEach(static foe => foe.hp = Health / 100);
        var favourite = foes.MaxBy(Damage)!;
        return [PowerOf(Damage(favourite)) - power, favourite.relation];
    }

    double PiercedGuards()
    {
        // Measured before the guard goes up. Afterwards a blow that still does more than half of
        // this has ignored the guard.
        var damage = Damage(foe);
        Give(foe, Buff(DEF_BUFF, rate: 300, change: static row => row.buffGroup2 = 4));
        return Share(Blows(impact, foe, ManyDice), blow => blow > damage / 2);
    }

    double[] Jumps()
    {
        // The chance is the share of casts with more than one blow, and the longest chain less its
        // first blow gives the limit. That limit shows just if some cast reaches it: at 50% and
        // three jumps, about 250 of 2000 do.
        var chains = Chains(ManyDice);
        var jumps = chains.FindAll(static blows => blows.Length > 1);
        // Half strength is checked here, as the words have no # for it; a ratio between 0.47 and
        // 0.53 passes.
        Assert.Equal(0.5, jumps.Average(static blows => blows[1]) / chains.Average(static blows => blows[0]), 0.03);
        return
        [
            PowerOf(chains.Average(static blows => blows[0])),
            Percent(jumps.Count, chains.Count),
            jumps.Max(static blows => blows.Length - 1),
        ];
    }

    double PowerOfJump()
    {
        // Starts from no mana and shares the gain among the blows: 150 mana after three blows is
        // 5% of a bar for each.
        caster.power = 0;
        var blows = Chains(1)[0].Length;
        return Percent(caster.power, FullBar * blows);
    }

    double[] FadingJumps()
    {
        foes.ForEach(foe => Give(foe, Buff(IMPACT_NO_EFFECT)));
        var chains = Chains(Dice);
        // Each chain needs a second blow, or the index throws. A first blow of 200 and a second of
        // 160 give 20% less.
        var (first, second) = (chains.Average(static blows => blows[0]), chains.Average(static blows => blows[1]));
        return [PowerOf(first), 100 - Percent(second, first)];
    }

    /// <summary>The blows of each cast, one after the other.</summary>
    List<int[]> Chains(int dice)
    {
        List<int[]> chains = [];
        for (var i = 0; i < dice; i++)
        {
            // Without this, the entries of earlier casts would count as blows of this chain. The
            // dice are not reseeded, so the chains differ.
            Log.Clear();
            foes.ForEach(static foe => foe.hp = Health);
            Cast(kind: targetKind);
            chains.Add([.. Entries(BattleLogType.Hurt).Select(static entry => entry[3])]);
        }
        return chains;
    }

    // ---- On foes

    /// <summary>How much more one colour suffers than the others, and which it is.</summary>
    double[] Favourite(Func<BattleHuman, double> suffering)
    {
        // ToDictionary throws on a repeated key, so the foes must all differ in colour. The gain
        // is relative to foe, who must be of an ordinary colour: 1500 against its 1000 gives 50%.
        var byColour = foes.ToDictionary(static foe => foe.relation, suffering);
        var favourite = byColour.MaxBy(static pair => pair.Value);
        return [Percent(favourite.Value, byColour[foe.relation]) - 100, favourite.Key];
    }

    /// <summary>The foe's, over so many turns.</summary>
    double Loss(int? turns = null, int casts = 1)
    {
        // Starting over lets results be subtracted: 4000 lost after two casts less 3000 after one
        // means 1000 more for the second.
        Begin();
        for (var i = 0; i < casts; i++)
            Cast();
        // Without a number of turns, the spell runs for its own buffTime.
        PassRounds(turns ?? impact.buffTime);
        return Health - foe.hp;
    }

    /// <summary>With an attack that leaves nothing to rounding.</summary>
    double[] Sparks()
    {
        caster.atk = Health / 100;
        foes.ForEach(foe => Cast(foe));
        PassRounds(1);
        // Reads what is missing from full health, so the foes must come in unhurt.
        return Favourite(static foe => Health - foe.hp);
    }

    /// <summary>The percentage of the foe's attacks that do nothing to the caster.</summary>
    double Misses(bool isCommon = false)
    {
        // The spell may sit on the striking foe or on the caster who dodges; either way the foe
        // strikes the caster, and blows without damage count as misses.
        Cast();
        return Share(Blows(Row(HURT, rate: 100), caster, ManyDice, by: foe, isCommon), static damage => damage == 0);
    }

    double[] Scratches()
    {
        Cast();
        // A plain blow of 1000 does 1000, so anything less is a scratch and the smallest is its
        // damage. If 30% of blows do 1, the result is 30 and 1.
        var blows = Blows(Blow(1000), caster, ManyDice, by: foe);
        return [Share(blows, static damage => damage < 1000), blows.Min()];
    }

    double StolenHealing()
    {
        Cast();
        // Both have room to be healed; the 1 point that the caster starts with adds just 0.0002%.
        caster.hp = foe.hp = 1;
        foe.recover(Health / 2, out _);
        return Percent(caster.hp, Health / 2);
    }

    double TakenMana()
    {
        // A full bar makes sure that there is enough to take.
        foe.power = FullBar;
        Cast();
        return FullBar - foe.power;
    }

    double[] Overflow()
    {
        Cast();
        // Filled after the cast, so that the loss of mana and health comes from the round that
        // follows.
        foe.power = FullBar;
        PassRounds(1);
        return [Percent(Health - foe.hp, caster.getAtk()), Percent(FullBar - foe.power, FullBar)];
    }

    double[] StolenMana()
    {
        Cast();
        var first = Stolen();
        PassRounds(1);
        var second = Stolen();
        // Three rounds after the cast the share should have reached its limit. Shares of 20, 30
        // and 40 give 20, 10 more each turn, and at most 40.
        PassRounds(2);
        return [first, second - first, Stolen()];

        double Stolen()
        {
            // From an empty bar, whatever is missing from the half bar added went to the thief.
            foe.power = 0;
            foe.addPower(FullBar / 2);
            return 100 - Percent(foe.power, FullBar / 2);
        }
    }

    double[] HealthCut()
    {
        Cast();
        var cut = Health - foe.getMaxHp();
        // With a full health of four cuts, four more casts would take everything, so what is left
        // is the floor. A cut of 1000 makes it 4000, and 200 left means 5%.
        foe.maxHp = 4 * cut;
        foe.SetCurMaxHp(0);
        for (var i = 0; i < 4; i++)
            Cast();
        return [cut, Percent(foe.getMaxHp(), foe.maxHp)];
    }

    // ---- On friends

    double Healing(ConfImpact? blow = null, int turns = 0)
    {
        // The caster's 1 point stays in the result, but is just 0.0001% of full health.
        caster.hp = 1;
        Cast(with: blow);
        PassRounds(turns);
        return caster.hp;
    }

    double Shield()
    {
        // At full health the healing has nowhere to go but into the shield, and nine casts should
        // fill it to its limit.
        caster.hp = Health;
        for (var i = 0; i < 9; i++)
            Cast();
        return Percent(caster.shieldHp, Health);
    }

    double Revival()
    {
        var fallen = friends[0];
        fallen.hurt(Health, out _, out _);
        fallen.KillNoMovie();
        // Uses the impact's own target kind, since the default would pick the caster instead of
        // the fallen friend.
        Cast(kind: targetKind);
        return Percent(fallen.hp, Health);
    }

    double SecondLife()
    {
        Cast();
        // No kill follows the deadly blow: the spell must have raised him by the time hurt
        // returns.
        caster.hurt(Health, out _, out _);
        return Percent(caster.hp, Health);
    }

    /// <summary>The caster's power after a blow that fells a foe, or only its minion.</summary>
    double Spoils(int damage)
    {
        Begin();
        // A smaller blow is meant for a minion with 1 health, so its reward is measured and not
        // the foe's.
        if (damage < Health)
            Summon(foe, MinionRow(hp: 1));
        Cast(with: Blow(damage));
        // Returned as it stands, so the caster must start without mana.
        return caster.power;
    }

    double PowerAfter(int turns)
    {
        Cast();
        PassRounds(turns);
        return caster.power;
    }

    double[] Stacks()
    {
        var first = Change(AttackOf);
        // Makes 21 casts in all, enough to pass the limit; 10% after one and 50% at the end mean
        // five times.
        var all = Change(AttackOf, then: () => Enumerable.Range(0, 20).ToList().ForEach(_ => Cast()));
        return [first, all / first];
    }

    /// <summary>The gain must be the same against all colours, for one hero of the tile's colour as for two.</summary>
    /// <param name="whole">Made of the tile's damage before, of that on a neutral colour, and of the number of heroes.</param>
    double StrongerTiles(Func<double, double, int, double> whole)
    {
        List<double> gains = [];
        foreach (var heroes in new[] { 1, 2 })
        {
            Begin();
            var before = foes.ConvertAll(foe => Tile(foe, heroes));
            // The median stands for a neutral colour, as strong and weak colours lie at the two
            // ends.
            var plain = before.Order().ElementAt(foes.Count / 2);
            Cast(kind: SELECT_ENEMY_ALL);
            // With a plain hit of 100 and two heroes, 60 more damage is 30% if the gain is counted
            // per hero.
            gains.AddRange(foes.Zip(before, (foe, damage) => Percent(Tile(foe, heroes) - damage, whole(damage, plain, heroes))));
        }
        // A wider spread means that the words describe the gain wrongly, so no mean is given for
        // it.
        Assert.InRange(gains.Max() - gains.Min(), 0, 3);
        return gains.Average();
    }

    double HealingTiles()
    {
        Cast();
        caster.hp = 1;
        var damage = Tile(foe, heroes: 1);
        // Tile strikes 200 times, so the healing is divided by that. Starting at 1, a health of
        // 20,001 is 100 a tile, or 10% of a mean damage of 1000.
        return Percent((caster.hp - 1) / (double)Dice, damage);
    }

    /// <summary>The mean damage of a tile in the caster's colour.</summary>
    static double Tile(BattleHuman at, int heroes)
    {
        // Tiles before and after a cast meet the same dice, so their difference is the spell's
        // doing.
        Reseed();
        var before = at.hp;
        // Health is put back just after the last strike, so the target must outlive all 200.
        for (var i = 0; i < Dice; i++)
            new TileStrike(Model, (BattleEnemy)at, new(0, 0, Hero.relation), [.. Heroes.Take(heroes)]).Resolve();
        var damage = before - at.hp;
        at.hp = before;
        return damage / (double)Dice;
    }

    double[] PowerOfRebounds()
    {
        Cast();
        Give(caster, Buff(HURT_REBOUND, rate: 10));
        ThrownBack(foe);
        var first = caster.power;
        // No round passes between the two, so this counts as a further rebound in the same turn.
        // With 10 mana first and 25 in the end, 25 - 2 * 10 = 5 more.
        ThrownBack(foe);
        return [first, caster.power - 2 * first];
    }

    double[] RisingDefence()
    {
        // One blow gives the step, twenty give the limit, and their ratio is the number of blows
        // that count: 20% / 5% = 4.
        var growth = Growth(DefenceOf, Struck);
        return [Change(DefenceOf), growth, Growth(DefenceOf, () => Enumerable.Range(0, 20).ToList().ForEach(_ => Struck())) / growth];

        void Struck() => caster.hurt(1, out _, out _);
    }

    /// <summary>What comes on top of a value. Some points do as well, but they only count with the weakest.</summary>
    double Growth(Func<BattleHuman, double> value, Action then)
    {
        // Both changes start a battle of their own, so what they share cancels out: 35% with the
        // later action less 30% without it leaves 5%.
        return Change(value, MakeStrong, then) - Change(value, MakeStrong);

        void MakeStrong() => caster.atk = caster.def = Health;
    }

    double[] Armour()
    {
        Cast();
        // The armour counts against one colour, so the colour with the highest defence is the one
        // meant.
        var colour = Enumerable.Range(1, colours.Length).MaxBy(colour => GetElementDef(caster, colour, 0));
        return [GetElementDef(caster, colour, 0), colour];
    }

    double[] Mirror()
    {
        Cast();
        // Tries each foe and then strikes again with the best, so the mirror must outlast these
        // blows.
        var thrown = foes.MaxBy(ThrownBack)!;
        return [thrown.relation, ThrownBack(thrown)];
    }

    // ---- What all of them use

    double AttackOf(BattleHuman h) => getAtk(h, true, true, h == foe ? caster : foe);

    /// <summary>
    /// Takes foe as the opponent without asking who h is, so it suits the caster and his friends.
    /// </summary>
    double AttackWithTilesOf(BattleHuman h) => getAtk(h, false, true, foe);

    static double DefenceOf(BattleHuman h) => getDef(h, false, 0);

    static double Percent(double part, double whole) => 100 * part / whole;

    /// <summary>
    /// Misses are left out, and if nothing hits the mean is 0 instead of an exception; the words
    /// about no damage to a colour rely on that.
    /// </summary>
    static double Mean(double[] blows) => blows.Where(static damage => damage > 0).DefaultIfEmpty().Average();

    /// <summary>
    /// Unlike in Mean, misses stay in the total here.
    /// </summary>
    static double Share(double[] blows, Func<double, bool> which) => Percent(blows.Count(which), blows.Length);

    static void PassRounds(int count)
    {
        for (var i = 0; i < count; i++)
            PassRound();
    }

    /// <summary>The lowest percentage of health that counts as healthy.</summary>
    static double HealthFrom(BattleHuman patient, Func<double> value)
    {
        // Halves the range until the bounds meet, which needs a value that switches once. With a
        // limit at 50% it tries 50, 25, 37, 43, 46, 48 and 49, and returns 50.
        var (low, healthy) = (0, 100);
        var whole = At(healthy);
        while (healthy - low > 1)
        {
            var middle = (low + healthy) / 2;
            // A tenth allows for scatter, and Abs for values below zero, such as health paid. If
            // the value at full health is 0, nothing passes and 100 comes back.
            if (Math.Abs(At(middle) - whole) < Math.Abs(whole) * 0.1)
                healthy = middle;
            else
                low = middle;
        }
        return healthy;

        double At(int percent)
        {
            patient.hp = Health / 100 * percent;
            return value();
        }
    }

    double AfterCast(Func<double> value)
    {
        Cast();
        return value();
    }

    /// <summary>
    /// The cast to double picks the other overload; without it this method would call itself
    /// forever.
    /// </summary>
    double AfterCast(Func<int> value) => AfterCast(() => (double)value());

    /// <summary>
    /// Does not start over, so whatever the fighters already carry stays in both readings.
    /// </summary>
    double Gain(Func<long> value)
    {
        var before = value();
        Cast();
        return value() - before;
    }

    double Gain(Func<int> value) => Gain(() => (long)value());

    /// <summary>By how many percent a value of the one whom the impact meets changes.</summary>
    double Change(Func<BattleHuman, double> value, Action? given = null, Action? then = null)
    {
        Begin();
        // Comes before the first reading, so it is part of both; the later action affects just the
        // second. A value that goes from 200 to 260 gives 30%.
        given?.Invoke();
        var met = isOnFoes ? foe : caster;
        var before = value(met);
        Cast();
        then?.Invoke();
        return Percent(value(met), before) - 100;
    }

    void Strike() => Resolve(caster, OnEnemies(SELECT_ENEMY_ONE, Blow(1)), foe);

    /// <summary>The percentage of a blow on the caster that comes back to the foe who struck it.</summary>
    double ThrownBack(BattleHuman by)
    {
        by.hp = Health;
        // With a blow of 1000, a loss of 300 is 30%. The striker was put at full health first, so
        // repeated calls do not add up.
        Resolve(by, OnEnemies(SELECT_ENEMY_ONE, Blow(1000)), caster);
        return Percent(Health - by.hp, 1000);
    }

    /// <summary>The damage of many blows; those that miss do none.</summary>
    double[] Blows(ConfImpact row, BattleHuman at, int dice = Dice, BattleHuman? by = null, bool isCommon = false)
    {
        // Each series meets the same dice, so two of them differ by their rows and spells and not
        // by luck.
        Reseed();
        var skill = OnEnemies(SELECT_ENEMY_ONE, row);
        var before = at.hp;
        var blows = new double[dice];
        for (var i = 0; i < dice; i++)
        {
            // The caster strikes at his own skill level, anybody else at level 1.
            Resolve(by ?? caster, skill, at, isCommon, level: by == null ? caster.getSkillLevel() : 1);
            blows[i] = before - at.hp;
            // Just the health is put back; spells that a blow leaves behind stay for the next.
            at.hp = before;
        }
        return blows;
    }

    /// <summary>The impact alone, on the foe or on the caster, perhaps behind a blow.</summary>
    void Cast(BattleHuman? at = null, int? kind = null, ConfImpact? with = null)
    {
        var skill = with == null ? NewSkill() : OnEnemies(SELECT_ENEMY_ONE, with);
        // The side comes from the impact, while the default kinds keep it to one foe or to the
        // caster himself.
        skill = isOnFoes ? skill.OnEnemies(kind ?? SELECT_ENEMY_ONE, impact) : skill.OnFriends(kind ?? SELECT_MINE_ONE, impact);
        Resolve(caster, skill, at ?? foe, level: caster.getSkillLevel());
    }
}
