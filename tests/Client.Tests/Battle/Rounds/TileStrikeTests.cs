/*
 * Checks what a cleared tile does to the enemy in its column and to the heroes of its colour. Most
 * tests call Clear, which sends the board's result to the battle, and then look at hit points,
 * power or the logged draws. Only the test of the factors resolves a TileStrike directly, to leave
 * the rest of the round out. Settle is called where the end of the round matters, since deaths and
 * the enemies' own gain of power come after the strike.
 */
using static ImpactType;

public class TileStrikeTests : RoundTest
{
    [Fact]
    public void All_tiles_of_a_step_strike_the_foremost_enemy_and_the_next_step_reaches_the_one_behind()
    {
        Begin();
        Enemy.hp = 1;

        Clear(Red, 0, 0);
        // Both tiles go to the first enemy though one would do: his hit points are 0 at once, but
        // he is dead only after Settle, so the fifth behind him is still untouched.
        Assert.Equal((0, Hp, false), (Enemy.hp, Enemies[4].hp, Enemy.dead));
        Settle();
        Assert.True(Enemy.dead);

        Clear(Red, 0);
        Assert.InRange(Enemies[4].hp, 1, Hp - 1);
    }

    [Fact]
    public void A_tile_gives_power_to_its_living_heroes_twice_as_much_in_an_empty_column_and_to_the_struck_enemy()
    {
        Begin(static monster => (monster.manaPool, monster.boss) = (1000, monster.relation == 5 ? 2 : 0));
        Array.ForEach(Heroes, static hero => hero.maxPower = 1000);

        Clear(Red, 1, EmptyColumn);

        // The tile in column 1 gives 100 and the one in the empty column 200, together 300. Only
        // the struck enemy gains, 75.
        Assert.Equal([300, 0, 0, 0, 0], Heroes.Select(static hero => hero.power));
        Assert.Equal([0, 75, 0, 0, 0], Enemies.Select(static enemy => enemy.power));

        // Each turn gives some to all but the greatest bosses.
        Settle();
        // The turn adds 75 to each of the first four, so the struck one has 150. The fifth has
        // boss 2 and gets nothing.
        Assert.Equal([75, 150, 75, 75, 0], Enemies.Select(static enemy => enemy.power));
    }

    /// <summary>
    /// The artifact's values count in thousandths: 500 adds a half. A critical hit alone doubles
    /// the damage, and with 500 on top it makes 2.5.
    /// </summary>
    [Theory]
    [InlineData(6, 0, 0, 0, 0, 1.5)]
    [InlineData(1, 100, 0, 0, 0, 2)]
    [InlineData(1, 100, 500, 0, 0, 2.5)]
    [InlineData(1, 0, 0, 500, 0, 1.5)]
    [InlineData(1, 0, 0, 0, 500, 1.5)]
    public void A_tile_strikes_harder_in_a_combo_by_a_critical_hit_and_with_an_artifact(
        int combo,
        int chance,
        int critical,
        int element,
        int cards,
        double factor
    )
    {
        Begin(static monster => monster.hp = 1_000_000);
        Hero.atk = 10 * Attack;
        var plain = Strike(combo: 1);

        Hero.CritAdd = chance;
        var artifact = Equip(Hero);
        artifact.CritDamageValue = critical;
        // Colours start at 1 and this array at 0.
        artifact.ElementalDamage[Red - 1] = element;
        artifact.AttackDamageValue = cards;

        Assert.Equal(factor, Strike(combo) / plain, tolerance: 0.01);

        static double Strike(int combo)
        {
            // Both strikes start from the same seed, so their quotient shows the tested factor and
            // not the luck of the draws.
            Reseed();
            Model.curComboNum = combo;
            var before = Enemy.hp;
            new TileStrike(Model, Enemy, new(0, 0, Red), [Hero]).Resolve();
            return before - Enemy.hp;
        }
    }

    [Fact]
    public void A_colour_without_a_hero_deals_one_damage_and_a_dead_hero_strikes_without_a_roll_to_hit()
    {
        // Dropping the first hero leaves red without anyone and makes the green hero Heroes[0],
        // who is then dead.
        Begin(vary: static start => start with { Team = new() { battleHero = start.Team!.battleHero[1..] } });
        Heroes[0].hp = 0;
        Reseed();

        Clear(Red, 0);
        Assert.Equal(Hp - 1, Enemy.hp);
        Assert.Empty(Draws);

        Clear(Green, 1);
        // IS_HIT_GRID is drawn once here, whereas the tile of a living hero in SimulatorTests
        // draws it twice.
        Assert.Equal([BattleRandomType.IS_HIT_GRID.reason, BattleRandomType.GRID_ATTACK.reason], Draws);
        Assert.True(Enemies[1].hp < Hp - 1);
    }

    /// <summary>
    /// In both rows the enemy keeps his 10 hit points. The counter returns 50 percent of those 10,
    /// so Hero loses 5, however hard the tile struck.
    /// </summary>
    [Theory]
    [InlineData(PROTECT_RED, 0)]
    [InlineData(PROTECT_RED + 5, 5)]
    public void A_guarded_element_does_no_harm_and_a_counter_gives_back_its_share_of_what_the_enemy_had(int guard, int struckBack)
    {
        Begin(monster => monster.defSkill = OnFriends(SelectTargetType.SELECT_MINE_ONE, Buff(guard, rate: 50, num: 50, data1: 50)).sn);
        Enemy.hp = 10;

        Clear(Red, 0);

        Assert.Equal((10, Hp - struckBack), (Enemy.hp, Hero.hp));
    }

    [Fact]
    public void Enemies_who_share_their_damage_take_equal_parts()
    {
        Begin();
        Give(Enemies[0], Buff(HURT_SHARE));
        Give(Enemies[2], Buff(HURT_SHARE));

        Clear(Red, 0);

        // Only the first enemy is struck, yet the third loses just as much; those without the buff
        // lose nothing.
        Assert.Equal([Enemy.hp, Hp, Enemy.hp, Hp, Hp], HpOf(Enemies));
        Assert.True(Enemy.hp < Hp);
    }

    [Theory]
    [InlineData(0, 1, 3, 46)]
    [InlineData(4, 1, 3, 77)]
    [InlineData(0, 10, 12, 40)]
    public void A_card_flies_longer_from_further_down_and_faster_in_a_long_combo(int row, int combo, int tiles, int ticks)
    {
        var flight = new TroopFlight(new(0, row, Red), null, tiles, combo) { Card = "", PowerHeroes = [] };

        Assert.InRange(flight.Ticks, ticks - 2, ticks + 2);
        Assert.Equal((0, 1), (flight.WayAt(0), flight.WayAt(1)));
    }
}
