/*
 * Fights battles through the screen, from the way in to the result and the way out. Some journeys
 * come in as a player does, with FightLevel, EnterLevel or Attack; others hand a start from MadeUp
 * to BattleServerModel and call OpenBattle. AwaitTurn stands between moves, because the board
 * takes a new one only when its tiles rest. To make a battle long, short or lost, journeys change
 * the shared tables ConfMonster and ConfConstants in place, and do so before the battle opens.
 * Outcomes are checked against the models and, through Booked, against what the servers have
 * recorded.
 */
extern alias servers;

using System.Numerics;
using msg;
using Orvex.Engine;
using CampaignState = servers::Kettlehelm.Servers.Game.CampaignState;

namespace Kettlehelm.Journeys;

public sealed class BattleJourneys : Journey
{
    const int Arrows = 601;
    const int Tonic = 603;
    const int Harpoon = 621;

    [Journey]
    public void A_level_is_fought_with_tips_and_items_and_won()
    {
        Start(Gm.Level(12), Gm.Hero(4101, 30), Gm.Hero(3101, 30), Gm.Pass(10104), Gm.Item(Arrows, 5), Gm.Item(Tonic, 5));
        FieldTheStrongest([Arrows, Tonic]);
        // Kept from before the fight, so that the gain can be compared with the number in the
        // result window.
        var gems = PlayerModel.Instance.GetTokForInt(GameResourceID.GEM);
        FightLevel(10105);

        Tap("kezhiObj");
        See("Elements");
        Picture("elements");
        Tap("KezhiTip");
        Tap("Materials");
        See("battle_loot_tip");
        Picture("what the counters count");
        Tap("SkillTip");
        Hold(AnyEnemy, () =>
        {
            See("MonsterTip");
            Picture("monster");
        });
        // A tip lasts as long as the finger is down: it is looked for inside Hold and must be gone
        // after it.
        Hold(HeroAt(1), () => See("HeroTip"));
        SeeNo("HeroTip");
        Tap(HeroAt(1));
        // A tap on a hero who is not charged yet must cast nothing.
        Assert.Equal(0, Field.skillAmount);
        Tap(AnyEnemy);
        Assert.NotNull(Field.selectedEnemy);
        Picture("target");

        // Everyone is still at full health, so the tonic is refused and none is spent.
        Tap("BattleItem2/BattleItemClick");
        See("Nobody is hurt");
        Picture("nobody is hurt");
        TapAt(Screen.Size * new Vector2(0.5f, 0.78f));
        SeeNo("BattleItemTip");
        var carried = ReadNumber("BattleItem1/Amount");
        Tap("BattleItem1/BattleItemClick");
        Picture("aiming");
        // Calls off the aiming. The count was read before this, so if the broken-off aim had cost
        // an arrow, the check below would find two gone and not one.
        Back();
        SeeNo("BattleItemTip");
        Tap("BattleItem1/BattleItemClick");
        Tap(AnyEnemy);
        Assert.Equal(carried - 1, ReadNumber("BattleItem1/Amount"));

        AwaitTurn();
        Tap("BattleItem1/BattleItemClick");
        // Switching to automatic play while aiming has to end the aiming too; the second tap gives
        // the board back to the player.
        Tap("autoBtn");
        SeeNo("BattleItemTip");
        Tap("autoBtn");
        Assert.False(Match3Manager.isAutoBattle);

        Tap("autoBtn");
        Back();
        // Automatic play is on and the pause window is open. The tick must not move, or the battle
        // would go on behind the window.
        var tick = BattleManager.Instance.Scheduler.Tick;
        Wait(10);
        Assert.Equal(tick, BattleManager.Instance.Scheduler.Tick);
        Tap("Rect_Sound/Music");
        // Only the music has been switched off; the sounds are a setting of their own and stay on.
        Assert.Equal((false, true), (PlayerModel.Instance.MusicSetting, PlayerModel.Instance.SoundSetting));
        Tap("Keep fighting");
        Step("skip the sign", SkipSign);
        See("VICTORY");
        Wait(6);
        Picture("loot");
        // They come from the boss and from the road's mission.
        Assert.Equal(PlayerModel.Instance.GetTokForInt(GameResourceID.GEM) - gems, ReadNumber(Named("Scroll_Items/Text_Num").Number(1)));
        Tap("Next");
        See(LevelOnMap(10106));
        Assert.False(BattleManager.Instance.IsInBattle);
    }

    [Journey]
    public void A_boss_is_stunned_a_hero_is_healed_and_the_level_is_given_up()
    {
        Start(Gm.Level(12), Gm.Hero(4101, 40), Gm.Hero(3101, 40), Gm.Pass(10209), Gm.Item(Arrows, 5), Gm.Item(Tonic, 5));
        // The boss must live until three cards of one move have met his weak point.
        foreach (var monster in ConfLevelData.Get(10210)!.enemyListEnd)
            ConfMonster.Get(monster)!.hp *= 10;

        FieldTheStrongest([Arrows, Tonic]);
        FightLevel(10210);
        PlayUntil(static () => Field.getAllEnemies().Exists(static enemy => enemy.IsWeaked), "the boss is stunned");
        Picture("stunned");
        Tap("autoBtn");
        AwaitTurn();
        Hold(AnyEnemy, () => See("battle_tips_weak_point"));

        // The living hero with the smallest share of health left, so that the tonic surely has
        // something to heal. The cast makes the share a fraction; whole numbers would turn nearly
        // every share into 0.
        var hurt = Field.GetAllHerosData_Unnull().Where(static hero => hero.hp > 0).MinBy(static hero => hero.hp / (float)hero.getMaxHp())!;
        var health = hurt.hp;
        Tap("BattleItem2/BattleItemClick");
        Tap(HeroAt(hurt.position));
        Assert.True(hurt.hp > health);

        var carried = ReadNumber("BattleItem1/Amount");
        Tap("BattleItem1/BattleItemClick");
        // A tap on the tip itself uses the item as well, without choosing an enemy first.
        Tap("BattleItemTip");
        Assert.Equal(carried - 1, ReadNumber("BattleItem1/Amount"));

        AwaitTurn();
        Back();
        Tap("Leave");
        See(LevelOnMap(10210));
    }

    [Journey]
    public void Who_is_tapped_while_tiles_fall_casts_when_they_rest()
    {
        Start(Gm.Level(12), Gm.Hero(3101, 30), Gm.Item(Arrows, 5));
        // They must outlive the moves that charge him.
        foreach (var monster in ConfMonster.array)
            monster.hp *= 50;
        FieldTheStrongest([Arrows]);
        FightLevel(10101);
        while (!Field.getAliveHeros().Exists(static hero => hero.IsReadyToCast))
        {
            Swap();
            AwaitTurn();
        }
        // His light reaches over the tiles, but takes none of their touches.
        foreach (var tile in SysModel.Instance.cellArr)
        {
            // Takes a point just inside the lower edge of each tile, in the middle of its width. A
            // hero who answered there would steal touches meant for the board.
            var area = tile.Transform.OnScreen();
            Assert.Null(Hand.ReceiverAt(new(area.Center.X, area.Min.Y + 5))?.GetComponent<BattleHero>());
        }
        // Who lets him wait is told once what to do.
        while (!Sees("Card/Hand"))
        {
            // The charged hero is left untapped on purpose, until the hand appears that points to
            // him.
            Swap();
            AwaitTurn();
        }
        Picture("he waits");
        See("battle_hero_waits");
        var hero = Field.getAliveHeros().Find(static hero => hero.IsReadyToCast)!;
        Swap();
        // Proves that the tiles are still moving when the tap comes. On a resting board the hero
        // would cast at once, and the journey would show nothing about waiting.
        Assert.False(SysModel.Instance.CanOperate);
        Tap(HeroAt(hero.position));
        WaitUntil(() => !hero.IsReadyToCast, "he casts");
        SeeNo("Card/Hand");

        AwaitTurn();
        Swap();
        // The same for an item: its tip has to open though the board can't be operated yet.
        Assert.False(SysModel.Instance.CanOperate);
        Tap("BattleItem1/BattleItemClick");
        See("BattleItemTip");
        Back();
    }

    [Journey]
    public void While_the_board_plays_by_itself_every_tap_is_answered()
    {
        Start(Gm.Level(12), Gm.Item(Arrows, 5));
        foreach (var monster in ConfMonster.array)
            monster.hp *= 100;
        FieldTheStrongest([Arrows]);
        FightLevel(10101);
        Tap("autoBtn");
        // An item, a hero and a tile: the three things a player might touch. The plain name
        // becomes a Target like the others, as the array needs one common type.
        foreach (var refused in new[] { "BattleItem1/BattleItemClick", HeroAt(1), Target.Of<MatchItem>().Number(1) })
        {
            Tap(refused);
            See("battle_auto_plays");
            Picture("refused");
            Frames(1.2f);
        }
        Tap("kezhiObj");
        // An open tip halts the battle even while the board plays by itself.
        var tick = BattleManager.Instance.Scheduler.Tick;
        Wait(5);
        Assert.Equal(tick, BattleManager.Instance.Scheduler.Tick);
        // The first Back closes the tip only. It takes the second to bring up the window with
        // Leave.
        Back();
        SeeNo("KezhiTip");
        Back();
        Tap("Leave");
    }

    [Journey]
    public void A_level_is_reached_from_the_map_and_fought_twice()
    {
        Start(Gm.Level(12), Gm.Hero(4101, 30), Gm.Hero(3101, 30));
        FieldTheStrongest(items: []);
        FightLevel(10101);
        PlayToTheEnd();
        See("VICTORY");

        Tap("Replay");
        // A replay that is broken off before the fight must leave the result window usable, so
        // that it can be asked for again.
        Back();
        Tap("Replay");
        Fight();
        PlayToTheEnd();
        Tap("Next");
        See(LevelOnMap(10102));
    }

    [Journey]
    public void A_beaten_team_stands_up_for_gems_once_and_then_gives_up()
    {
        Start(Gm.Level(12), Gm.Gems(100), Gm.Pass(10209));
        FightLevel(10210);
        PlayToTheEnd();
        // Read from the button and not written down here, so that the check of the servers' gems
        // holds for whatever price is configured.
        var price = ReadNumber("GameButton_Fight/Price");
        Tap("Stand up");
        Tap("GameButton_Confirm");
        SeeNo("DEFEAT");
        Assert.Equal(100 - price, Booked(player => player.Human.diamond));

        AwaitTurn();
        Picture("risen");
        PlayToTheEnd();
        Tap("Stand up");
        // What is left of the 100 gems doesn't pay for a second rise, so the way leads to the
        // shop.
        Tap("insufficient_gems_panel_btn_001");
        // Single makes the journey fail if the shop shows none or more than one of these offers.
        Tap(Target.Of<ShopVipItemScript>().Find().Single().GetComponent<ShopVipItemScript>()!.GameButton_Get);
        See("Window_BuyVipScript/Get");
        SeeNo("invite_rect");
        Back();
        Tap("Toggle_FEATURED");
        Tap(Target.Of<ShopGiftItemScript>().Number(1));
        Tap("Window_BuyGiftBagScript/GameButton_Buy");
        Tap("insufficient_gems_panel_btn_001");
        Tap("Window_ShopScript/gameButton_Close");
        Tap("Give up");
        See("Window_PveGiveUpAd");
        Back();
        Tap("My heroes");
        See("Window_HeroListScript");
        Assert.False(BattleManager.Instance.IsInBattle);
    }

    [Journey]
    public void A_beaten_player_reads_what_they_lacked()
    {
        Start(Gm.Level(12), Gm.FullEnergy, Gm.Hero(4901), Gm.Hero(1401), Gm.Hero(1501), Gm.Hero(3101));
        // Fifty times the health makes sure that the player loses, and one relation for all
        // monsters makes the advice on colours predictable.
        foreach (var monster in ConfMonster.array)
            (monster.hp, monster.relation) = (50 * monster.hp, 1);
        // From call to call one thing about the team or its play changes, and the advice has to
        // change with it: few heroes, a full line that never casts, the same line playing by
        // itself, and last 3101 in the place of 1301.
        LoseWith([1101, 4901], TextOf("defeat_advice_partner", TextOf("hero_name_4901")));
        LoseWith([1101], "defeat_advice_room");
        LoseWith([1101, 1201, 1301, 1401, 1501], "defeat_advice_skills");
        LoseWith([1101, 1201, 1301, 1401, 1501], "defeat_advice_grow", playsItself: true);
        // Only blue beats red.
        LoseWith([1101, 1201, 3101, 1401, 1501], "defeat_advice_colour", playsItself: true);
    }

    [Journey]
    public void A_victory_leads_on_through_a_new_level_to_the_question_of_beds()
    {
        Start(Gm.Hero(4101, 30), Gm.Hero(3101, 30), Gm.Pass(10105), Gm.Recruits(1000));
        FieldTheStrongest(items: []);
        var level = PlayerModel.Instance.Level;
        // One point short of the next level, so that the experience of this single victory is
        // enough to reach it.
        OnServers("bring a new level near", player => player.Human.exp = PlayerModel.Instance.MaxExp - 1);
        FightLevel(10106);
        PlayToTheEnd();
        See("LEVEL UP");
        // News may have brought another one.
        Assert.InRange(PlayerModel.Instance.Level, level + 1, level + 2);

        Tap("Next");
        See("Window_PlayerLevelUpScript");
        Back();
        See("No bed for recruits");
        Tap("Train");
        Assert.True(ScreenManager.IsOpen(ScreenType.HOME_SCREEN));
    }

    [Journey]
    public void A_video_doubles_what_a_first_victory_has_paid()
    {
        Start(Gm.Veteran, Gm.Level(45), Gm.Food(0), Gm.Iron(0));
        // The veteran has passed this level before. Taken from the servers' list, it pays once
        // more as a first victory.
        OnServers("forget a level", player => player.Get<CampaignState>().Passed.Remove(10201));
        FieldTheStrongest(items: []);
        FightLevel(10201);
        PlayToTheEnd();
        Wait(3);
        // Food and iron began at 0, so these sums are what the victory has paid, and twice as much
        // is expected after the video.
        var (food, iron) = Booked(player => (player.Human.food, player.Human.iron));
        Tap("GameButton_AD");
        WatchVideo();

        See($"x{2 * food}");
        Assert.Equal((2 * food, 2 * iron), Booked(player => (player.Human.food, player.Human.iron)));
        SeeNo("GameButton_AD");

        Tap(Target.Of<HeroOrTroopForBattleResult>().Number(1));
        See("Window_HeroInfoScript");
        Back();
        Tap(Target.Of<HeroOrTroopForBattleResult>().Number(2));
        See("Window_TroopInfoScript");
        Back();
        Tap(Target.Of<ItemForBattleResultScript>().Number(2));
        Picture("an item's tip");
    }

    [Journey]
    public void A_duel_is_lost_to_the_clock_and_the_next_one_is_fled()
    {
        Start(Gm.Level(12), Gm.Building((int)eBuildingType.Watchtower, 1), Gm.FullEnergy);
        Tap("Button_Arena");
        Tap("Find an opponent");
        WhileItRuns(() =>
        {
            Attack();
            See(TextOf("battle_clock_limit", 5));
        });
        Hold(AnyEnemy, () => See("HeroTip"));
        // Jumps to 20 seconds before the configured end. The rest passes as usual, so that the
        // warning and the final sign can be watched.
        LetPass(seconds: ConfConstants.Int("INIT_PVP_BATTLE_TIME") - 20);
        Tap("Duel/Clock");
        See("battle_clock_tip");
        Tap("SkillTip");
        See("pvp_ten_panel", seconds: 20);
        Picture("last seconds");
        See(ResultSign("battle_report_lose_tips_001"), seconds: 20);
        See("defeat_advice_time");
        Assert.Equal(2, RaidsModel.Instance.rebattleAmount);

        Tap("Rematch");
        Attack();
        Tap("freeBtn");
        Tap("Leave");
        // Fleeing has its own sign, different from the one for time that ran out.
        See(ResultSign("battle_report_lose_tips_005"));
        Picture("fled");
        Tap("Next");
        See("Find an opponent");
    }

    [Journey]
    public void Whoever_has_felled_the_last_enemy_has_won_though_the_clock_runs_out()
    {
        Start();
        // Each of these battles has a clock that could turn a victory into a defeat.
        foreach (var type in new[] { BattleType.PVP, BattleType.ALLIANCE_BATTLE, BattleType.MINE_BATTLE, BattleType.ALLIANCE_TITAN })
        {
            var start = MadeUp(type);
            // The opponents are copies of the player's own team with 1 health, and the titan has 1
            // as well, so that the last enemy soon falls.
            BattleServerModel.Instance.Take(
                start with
                {
                    Opponents = start.Team!.battleHero.ConvertAll(static hero => Starts.Opposing(hero, hp: 1)),
                    TitanHp = 1,
                }
            );
            OpenBattle();
            WhileItRuns(() =>
            {
                // Stops in the narrow gap where no enemy is left but the battle has not been
                // closed yet. Only if the clock runs out here is it shown that the victory counts
                // for more.
                PlayUntil(static () => Field.waveAmount == 1 && Field.enemies.Count > 0 && Field.IsRoundOver(), "the last enemy falls");
                LetPass(minutes: 10);
                Picture($"type {type}, the clock has run out");
                WaitUntil(static () => BattleManager.Instance.IsBattleEnd, "the battle ends");
            });
            Assert.True(BattleServerModel.Instance.IsWin());
            Wait(2);
            Picture($"type {type}, won");
            Step("leave the battle", BattleExits.GoHome);
        }
    }

    [Journey]
    public void A_long_duel_raises_the_damage_with_every_round()
    {
        Start(Gm.Level(12), Gm.Building((int)eBuildingType.Watchtower, 1), Gm.FullEnergy);
        Tap("Button_Arena");
        Tap("Find an opponent");
        // Beginners don't last the usual ten rounds.
        ConfConstants.Get("INIT_PVP_BUFF_ROUND_NUM")!.value = "1";
        Attack();
        Swap();
        AwaitTurn();
        // The limit is one round, so the first must pass without the sign. It shows with the
        // second, with 110 in its text.
        SeeNo("pvp_increase_dmg");
        Swap();
        See(Target.Containing(TextOf("shop_recharge_gems_more_001", 110)));
        Picture("the damage rises");
    }

    [Journey]
    public void Harpoons_are_counted_and_the_titan_outlasts_the_clock()
    {
        Start(Gm.Veteran, Gm.Building((int)eBuildingType.HunterLodge, 1), Gm.Item(Harpoon, 1));
        Tap("Button_Alliance");
        Tap("Titans");
        Tap("Attack");
        Tap("Attack");
        Fight();
        Tap("HarpoonHitGroup");
        See("battle_harpoon_used_title");
        // Chooses the button by the item it carries, since its place in the row isn't fixed here.
        Tap(Target.Of<BattleItem>(static button => button.sn == Harpoon));
        Tap(AnyEnemy);
        See("1/5");

        // As in the duel, jumps close to the end and lets the last 20 seconds run. The titan is
        // still alive then, and the damage done must be shown all the same.
        LetPass(seconds: ConfConstants.Int("TITAN_BATTLE_TIME") - 20);
        See("Titan/CountDownTime", seconds: 20);
        Picture("last seconds");
        See("Window_AllianceTitanHuntResultScript", seconds: 20);
        Assert.True(ReadNumber("Panel/Damage") > 0);
    }

    [Journey]
    public void Every_kind_of_battle_opens_with_its_own_clocks_and_gauges()
    {
        Start();
        foreach (var type in BattleKinds.Types)
        {
            BattleServerModel.Instance.Take(MadeUp(type));
            OpenBattle();
            AwaitTurn();
            // Comparing both sides checks two things at once: the gauge is there for its own kind
            // of battle and absent from the others.
            Assert.Equal(type is BattleType.ALLIANCE_TITAN, Sees("Titan/Time"));
            Assert.Equal(type is BattleType.ALLIANCE_BATTLE, Sees("allianceBattle"));
            Assert.Equal(
                type
                    is BattleType.STAGE_LEVEL
                        or BattleType.QUEST_ACTIVITY_LEVEL
                        or BattleType.QUEST_MONTH_RACE
                        or BattleType.QUEST_BABYLONTOWER,
                Sees("waveObj")
            );
            Assert.Equal(type is BattleType.QUEST_MONTH_RACE or BattleType.QUEST_BABYLONTOWER, Sees("MonthRace/Time"));
            ReadTips(
                type switch
                {
                    BattleType.ALLIANCE_BATTLE => ["allianceBattle/Gauge"],
                    BattleType.QUEST_MONTH_RACE => ["MonthRace/Image"],
                    BattleType.QUEST_BABYLONTOWER => ["S2_GameObj/Gauge", "Start1", "Blessings"],
                    _ => [],
                }
            );
            PlayBySelf();
            // The skill is cast only once a gauge is full, which is why MadeUp gives a war's
            // defenders enough health to last until then.
            if (type == BattleType.ALLIANCE_BATTLE)
                WaitUntil(static () => Sees("BattleAllianceSkillNameBg"), "the war's skill is cast", seconds: 120);

            Frames(8);
            Picture($"type {type}");
            Step("leave the battle", BattleExits.GoHome);
        }
    }

    /// <summary>
    /// An event's level is one of its own kind, and the tower's has all its skills. A war's defenders are the player's own heroes, so
    /// that they live until their gauge is full.
    /// </summary>
    static BattleStart MadeUp(int type)
    {
        // With the type as its seed, each kind of battle gets the same start in every run.
        var start = Starts.OfType(type, new Random(type));
        if (type == BattleType.ALLIANCE_BATTLE)
            return start with { Opponents = start.Team!.battleHero.ConvertAll(static hero => Starts.Opposing(hero, hp: 1500)) };
        // Find gives null when no row fits, and the level is then needed only for event battles.
        // For those a matching row must exist in ConfActiveInfo.
        var level = type switch
        {
            BattleType.QUEST_MONTH_RACE => ConfActiveInfo.array.Find(static row => row.activeMainType == 2),
            BattleType.QUEST_BABYLONTOWER => ConfActiveInfo.array.Find(static row => row is { activeMainType: 4, battleSkill2: > 0 }),
            _ => ConfActiveInfo.array.Find(static row => row.activeMainType == 1),
        };
        // An event battle gets a start built anew for its own level. The team and the blessings
        // are carried over from the made-up one, as the new start would otherwise lack those
        // blessings.
        return BattleKinds.Of(type) is EventBattle
            ? Starts.Level(type, level!.sn, start.Team!) with
            {
                Blessings = start.Blessings,
            }
            : start;
    }

    void ReadTips(params string[] gauges)
    {
        foreach (var gauge in gauges)
        {
            Tap(gauge);
            Picture(gauge.Replace('/', ' '));
            // Closes the tip again, so that it doesn't cover the next gauge.
            Tap("SkillTip");
        }
    }

    void Attack()
    {
        Tap("Attack");
        AwaitBattle();
    }

    // The sign is gone before the screen would come to rest.
    void SkipSign()
    {
        Assert.True(FramesUntil(static () => SceneObject.Find("JumpEndFigure") != null, seconds: 600));
        PointerInput.Move(Screen.Size / 2);
        PointerInput.Press(Screen.Size / 2);
        // Keeps press and release apart, so that the game can notice the finger going down before
        // it is lifted.
        Frames(0.05f);
        PointerInput.Release(Screen.Size / 2);
        // The limit is short on purpose: one second on top of the time the servers may take to
        // answer.
        Assert.True(FramesUntil(static () => Sees("Window_BattleResultScript"), 1 + (float)Machine.AnswerSeconds));
    }

    void WatchVideo()
    {
        See("RewardVideo/Done", seconds: 20);
        Tap("RewardVideo/Done");
    }

    /// <summary>These heroes never cast.</summary>
    void LoseWith(int[] kinds, string advice, bool playsItself = false)
    {
        var heroes = HeroModel.Instance.GetAllValues();
        var line = kinds.Select(
            (kind, place) => new DTeamItem { positionId = place + 1, heroId = heroes.First(hero => hero.ConfHero.sn == kind).ID }
        );
        // Saves the team by a direct message, without going through the team window.
        Send(new CSSaveTeam { teams = [new() { teamType = 1, items = [.. line] }] });
        EnterLevel(10101);
        if (playsItself)
            PlayToTheEnd();
        // After PlayToTheEnd the battle is over and this loop has nothing to do. Otherwise tiles
        // are swapped and no hero is ever tapped, so charged heroes keep waiting until the team is
        // beaten.
        while (!BattleManager.Instance.isBattleFinish())
        {
            Swap();
            AwaitTurn();
        }
        See(advice);
        Picture($"lost with {kinds.Length}");
        Tap("Give up");
        See("Window_PveGiveUpAd");
        Back();
        Tap("My heroes");
        GoHome();
    }
}
