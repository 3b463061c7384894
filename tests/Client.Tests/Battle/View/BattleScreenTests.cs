/*
 * Plays battles on the real battle screen and checks what the player would see and what remains
 * afterwards. Most tests go through Show, which hands a BattleStart to the server model, opens the
 * screen and runs the clock, and then act on components found below Root. The battle manager, the
 * screens and the pools are shared by the process, so the screen has to be hidden between battles
 * and before the base class cleans up. Checks depend on how far Run has moved the clock, so its
 * durations are part of what is tested.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

public sealed class BattleScreenTests : ShippedContentTest
{
    public BattleScreenTests()
    {
        // The camera and both controllers must exist before a screen is opened. The controllers
        // are made for what their constructors set up, so the instances themselves are dropped.
        new SceneObject("Camera").AddComponent<Camera>();
        _ = new WindowController();
        _ = new ScreenController();
    }

    static BattleManager Battle => BattleManager.Instance;

    /// <summary>
    /// Usable only between Show and HideScreen; outside that span there may be no screen or no view
    /// to take it from.
    /// </summary>
    static SceneObject Root => ScreenManager.GetScreen(ScreenType.BATTLE_SCREEN)!.ViewRoot!;

    static Transform Numbers => Root.Transform.Find("hurtTextGroup")!;

    public override void Dispose()
    {
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        base.Dispose();
    }

    [Fact]
    public void Battles_of_every_type_are_shown_and_leave_nothing_behind()
    {
        // The first round fills the pools and makes whatever is made only once, so the count after
        // it is the baseline. The second round uses the same seeds, so a higher count means that a
        // battle left objects behind.
        PlayEveryType();
        var objects = ObjectsOutsidePools();
        PlayEveryType();

        Assert.Equal(objects, ObjectsOutsidePools());
        // Objects waiting in a pool are its children and must be switched off, or they would still
        // be drawn and updated.
        Assert.DoesNotContain(PoolManager.SingleTon.Transform.Children, static stored => stored.SceneObject.ActiveSelf);
        Assert.False(Battle.IsInBattle);
        Assert.Null(MatchEffectManager.EffectGroup);
    }

    [Fact]
    public void The_question_about_giving_up_goes_when_the_battle_ends_below_it()
    {
        Show(Level());
        ScreenManager.GetScreen(ScreenType.BATTLE_SCREEN)!.OnBack();
        Run();
        Assert.True(WindowManager.IsOpen(WindowType.Window_TwiceNotarizeNoModal));

        // The battle ends while the question is still open, with no answer given.
        Battle.finishBattle(false);
        Run();
        Assert.False(WindowManager.IsOpen(WindowType.Window_TwiceNotarizeNoModal));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_revival_calls_off_a_death_and_the_loot_is_counted_once(bool isBoss)
    {
        Show(Level());
        var view = Root.GetComponentBelow<EnemyItem>()!;
        view.enemyData.boss = isBoss;
        view.enemyData.boxAmount = 2;
        view.enemyData.MaterialAmount = 120;
        // Each death is cut off after half a second by a revival. If both deaths paid, the
        // counters would show 4 boxes and 240 material instead of 2 and 120.
        for (var death = 0; death < 2; death++)
        {
            view.playDead();
            Run(0.5f);
            view.revive();
        }
        view.hurtEffect(0);
        Run(4);

        var figure = Assert.Single(view.Body.npcGroup.SceneObject.GetComponentsBelow<Figure>());
        // A figure caught halfway through its death must get back its plain colour, lose any
        // effect material and be fully opaque again.
        Assert.Equal((Color.White, null), (figure.Color, figure.Material));
        Assert.Equal([1, 1], [view.Signs.Alpha, view.Body.Ring.Alpha]);
        var loot = Root.GetComponentBelow<LootCounters>()!;
        Assert.Equal(["2", "120"], [loot.boxAmount.Content, loot.resAmount.Content]);
    }

    [Fact]
    public void Numbers_start_one_after_the_other_and_a_word_floats_only_once_at_a_time()
    {
        Show(Level());
        var view = Root.GetComponentBelow<EnemyItem>()!;
        for (var damage = 1; damage <= 12; damage++)
            view.commonHurt(damage, "Strong", DamageUI.strengthSkin, atWeakPoint: false);

        // The hits only queue their texts; nothing floats until the clock moves.
        Assert.Empty(Floating());
        Run(0.1f);
        Assert.Equal(["1", "Strong"], Words());
        Run(1);
        // Twelve numbers and one "Strong": the word came with each hit but is shown once while it
        // still floats.
        Assert.Equal(13, Floating().Count);
        // Splits the heights into numbers (false) and the word (true), measured in the space of
        // their common parent. Even the lowest number must be more than 40 units above the word.
        var heights = Floating()
            .ToLookup(static text => text.Content == "Strong", static text => Numbers.ToLocal(text.Transform.Position).Y);
        Assert.True(heights[false].Min() > heights[true].Single() + 40);
        Run(2);
        Assert.Empty(Floating());

        static List<Text> Floating() => Numbers.SceneObject.GetComponentsBelow<Text>();

        static List<string> Words() => Floating().ConvertAll(static text => text.Content);
    }

    [Fact]
    public void The_gauge_of_a_level_stays_spent_until_its_reset_is_over()
    {
        Show(Level());
        var gauge = Root.GetComponentBelow<S2SkillSlider>()!;
        gauge.Init(ConfSkill.array[0].sn, maxAcount: 5);
        Run(1.1f);
        // The first argument is what is still missing: 0 of 5 left means a full gauge, which
        // switches its animation on.
        gauge.UpdatePower(0, 5);
        Run(1.1f);
        Assert.True(gauge.SliderValueImgAnim.ActiveSelf);

        gauge.ResetPower();
        // This update comes during the reset, so the gauge shows 5 left and not 3. Once 1.1
        // seconds have passed, the next update counts again and shows 4.
        gauge.UpdatePower(3, 5);
        Assert.Equal("5", gauge.LeftAcount.Content);
        Run(1.1f);
        gauge.UpdatePower(4, 5);
        Assert.Equal("4", gauge.LeftAcount.Content);
    }

    [Fact]
    public void Every_fighter_has_a_tip_that_stays_on_the_screen_without_a_hole_in_its_texts()
    {
        for (var seed = 0; seed < 12; seed++)
        {
            Show(Starts.OfType(seed % 2 == 0 ? BattleType.PVP : BattleType.QUEST_BABYLONTOWER, new Random(seed)));
            foreach (var fighter in Battle.battleInfo!.getAliveHerosHuman().Concat(Battle.battleInfo.getAliveEnemiesHuman()))
            {
                // Only an enemy built from a monster row gets the monster tip; the player's heroes
                // and opposing heroes share the hero tip.
                var held = fighter is BattleEnemy { confMonster: not null }
                    ? ApplicationCMD.BATTLE_MONSTER_TIP
                    : ApplicationCMD.BATTLE_HERO_TIP;
                NotificationManager.Instance.NotifyImmediate(held, fighter);
                // Single also proves that each new tip replaces the one before it.
                var tip = Assert.Single(Root.GetComponentsBelow<FighterTip>());
                // The tip's upper edge is its anchored position plus its scaled height. A brace
                // left in a text means a placeholder that found no value.
                Assert.InRange(tip.Transform.AnchoredPosition.Y + tip.Transform.Size.Y * tip.Transform.LocalScale.Y, -960, 960);
                Assert.DoesNotContain(tip.SceneObject.GetComponentsBelow<Text>(), static text => text.Content.Contains('{'));
            }
            ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        }
    }

    static BattleStart Level() => Starts.Level(BattleType.STAGE_LEVEL, 10101, new DBattleTeam { battleHero = [Starts.Hero(1101, 3)] });

    static void Show(BattleStart start)
    {
        // The model must hold the start before the screen opens on it. The three seconds let the
        // view appear, which Root and the tests rely on.
        BattleServerModel.Instance.Take(start);
        ScreenBattle.Open(start.LevelId);
        Run(3);
    }

    static void PlayEveryType()
    {
        foreach (var type in BattleKinds.Types)
        {
            Show(Starts.OfType(type, new Random(type)));
            var player = new Random(type);
            // Twenty moves, one a second. A battle may still be going on when the screen is
            // hidden, so leaving early is covered too.
            for (var second = 0; second < 20; second++)
            {
                AutoPlayer.Play(player);
                Run(1);
            }
            ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
            Run();
        }
    }

    /// <summary>
    /// Counts scene objects by their Transforms, inactive ones included. The roots of pools and
    /// sounds are left out because they keep objects on purpose.
    /// </summary>
    static int ObjectsOutsidePools() =>
        Scene
            .Roots.Where(static root => root.GetComponent<PoolManager>() == null && root.GetComponent<SoundManager>() == null)
            .Sum(static root => root.SceneObject.GetComponentsBelow<Transform>(includeInactive: true).Count);
}
