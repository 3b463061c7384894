/*
 * Leads new players through the first lesson and disturbs it: the game dies, the line is lost,
 * windows change shape, battles are lost, taps are held or come too early. The journeys steer by
 * the numbers of the guide's steps: FollowGuideTo and FollowGuideUntil play the lesson up to a
 * point, and GoOnAt makes the servers believe that the player had come to a checkpoint. Holdings,
 * Amounts and Gains are snapshots of the client's models, taken before a disturbance and compared
 * after it. Holdings must stay equal, while Gains may grow but not shrink.
 */
namespace Kettlehelm.Journeys;

public sealed class TutorialJourneys : Journey
{
    /// <summary>
    /// This is a step's type, whereas the constants below up to Farewell are numbers of steps.
    /// </summary>
    const int Talk = 1;
    const int FreeFight = 20006;
    const int Naming = 70002;
    const int Farm = 100021;
    const int FirstSummon = 120004;
    const int SecondSummon = 160003;
    const int FirstResult = 210002;
    const int SecondLevel = 230001;
    const int Farewell = 310001;
    const int MostMinutes = 7;

    /// <summary>
    /// Both are needed: the lesson may be marked as finished while a forced step still holds the
    /// player.
    /// </summary>
    static bool IsOver => PlayerModel.Instance.finishOfflineGuide && !GuideManager.Instance.IsForceGuide;

    /// <summary>
    /// The first tile on the board above level 1, or null while there is none.
    /// </summary>
    static MatchItem? NewBomb => SysModel.Instance.cellArr.Find(static tile => tile.Level > 1);

    /// <summary>None of these may ever shrink.</summary>
    static int[] Gains =>
        [
            HomeModel.Instance.GetBuildings().Sum(static building => 1 + building.level),
            Enumerable.Range(1, 5).Count(HeroModel.Instance.ContainsKey),
            HeroModel.Instance[1]!.Dhero is var pim ? pim.rank * 100 + pim.level : 0,
            Enumerable.Range(10101, 6).Count(WorldMapModel.Instance.IsPassLevel),
            EditTeamNewModel.Instance.GetTeamHeroList(1).Count(static hero => hero != null),
        ];

    /// <summary>What the lesson gives, as the game knows it.</summary>
    static string[] Holdings =>
        [
            $"named {PlayerModel.Instance.Name}",
            .. HomeModel
                .Instance.GetBuildings()
                .Select(static each => $"building {each.buildingId}: {each.config!.sn} on {each.gridId}")
                .Order(),
            .. HeroModel
                .Instance.GetAllValues()
                .Select(static each => each.Dhero)
                .Select(static hero => $"hero {hero.id}: {hero.confId}, rank {hero.rank}, level {hero.level}")
                .Order(),
            $"team {string.Join(' ', EditTeamNewModel.Instance.GetTeamHeroList(1).Select(static hero => hero?.Dhero.id))}",
            .. MissionModel
                .Instance.GetAllValues()
                .Where(static mission => !mission.IsLevel && mission.ConfTask.taskGroupSort == 1)
                .Select(static mission => $"quest {mission.MissionSn}: {mission.Progress}")
                .Order(),
            .. MissionModel.Instance.boxMissonDic.Values.Select(static box => $"box {box.type}: {box.progress}").Order(),
            $"passed {Enumerable.Range(10101, 6).Count(WorldMapModel.Instance.IsPassLevel)}",
        ];

    /// <summary>
    /// The order matters: the first journey compares these one by one with the servers' diamond,
    /// food, iron and recruit.
    /// </summary>
    static long[] Amounts =>
        [
            .. new[] { GameResourceID.GEM, GameResourceID.FOOD, GameResourceID.IRON, GameResourceID.HUMAN }.Select(
                PlayerModel.Instance.GetTokForInt
            ),
        ];

    [Journey(EndedBy = Interruption.News)]
    public void A_new_player_is_led_through_the_first_lesson_and_keeps_all_of_it()
    {
        Install();
        Arrive();
        Assert.Equal(
            Booked(static player => new long[] { player.Human.diamond, player.Human.food, player.Human.iron, player.Human.recruit }),
            Amounts
        );
        LosesNothing(Farm, FirstSummon);
        var cards = Target.Of<SummonCardItem>().Find().ConvertAll(static card => card.Transform.OnScreen().Center.X);
        // One of the cards must lie in the middle of the screen, to within a pixel.
        Assert.Contains(cards, static place => MathF.Abs(place - Screen.Size.X / 2) < 1);
        LosesNothing(SecondLevel, Farewell);
        // Taken at the farewell, before the lesson is closed, so that the comparison below shows
        // whether its end takes anything away.
        var (holdings, amounts) = (Holdings, Amounts);
        Assert.Contains("team 1 2 3 4 5", holdings);
        Assert.Contains("hero 5: 3401, rank 1, level 1", holdings);

        FollowGuideUntil(() => IsOver);
        Assert.Equal(holdings, Holdings);
        // The new level and the road's missions come on top.
        Assert.All(amounts.Zip(Amounts), static amount => Assert.InRange(amount.Second - amount.First, 0, 300));
        // Taken anew, since the end has just added to them; from here until after the restart they
        // must stay exactly the same.
        amounts = Amounts;
        Wait(2);
        Picture("the end");

        Restart();
        Assert.False(GuideManager.Instance.IsForceGuide);
        Assert.Equal(holdings, Holdings);
        Assert.Equal(amounts, Amounts);
        Assert.Equal((ChosenName, 1), (PlayerModel.Instance.Name, PlayerModel.Instance.Level));
    }

    [Journey]
    public void Who_skips_the_talk_and_whose_game_dies_at_every_step_loses_no_more_than_a_running_fight()
    {
        TolerateUnseenHud();
        PicturesGuide = false;
        SkipsTalk = true;
        Install();
        Arrive();
        var checkpoint = 0;
        // The steps at which the game has already died. Each is left once; without this the loop
        // would kill the game at the same step again after every return to a checkpoint.
        HashSet<int> left = [];
        while (true)
        {
            FollowGuideUntil(() => GuideStep == Farewell || GuideStep > 0 && !left.Contains(GuideStep));
            if (GuideStep == Farewell)
                break;
            left.Add(GuideStep);
            var step = ConfGuideClient.Get(GuideStep)!;
            // Grows only: a step whose signId1 is lower than one already met doesn't move the
            // expected checkpoint back.
            checkpoint = Math.Max(checkpoint, step.signId1);
            // All four are read before the kill, as the models are filled anew on arrival.
            var (name, gains, before, goods) = (PlayerModel.Instance.Name, Gains, Holdings, Amounts);
            Kill();
            Arrive();
            WaitUntil(() => IsBetween(checkpoint, GuideStep), $"the lesson goes on at {checkpoint}");
            Assert.Equal(name, PlayerModel.Instance.Name);
            // Gains are compared number by number. Hero 1 counts as rank * 100 + level, so that
            // rising in rank is a gain even when the level starts over: rank 1, level 20 is 120,
            // and rank 2, level 1 is 201.
            Assert.All(gains.Zip(Gains), static gain => Assert.True(gain.First <= gain.Second));
            // Only at a talk or in a battle must everything be exactly as before. At other steps
            // something may have been granted just as the game died, so there the check of the
            // gains has to do.
            if (step is not ({ type: Talk } or { IsBattleGuide: 1 }))
                continue;
            Assert.Equal(before, Holdings);
            Assert.Equal(goods, Amounts);
        }
        var holdings = Holdings;
        Assert.Contains("passed 3", holdings);
        Kill();
        // The day passes while the game is dead, which gives the mine time to fill up for the last
        // check.
        LetPass(days: 1);
        Arrive();
        FollowGuideUntil(() => IsOver);
        Assert.Equal(holdings, Holdings);
        Assert.True(HomeModel.Instance.GetBuildings().Exists(static mine => mine.buildingType == eBuildingType.Mine && mine.IsResFull));
    }

    [Journey]
    public void A_quick_reader_is_free_after_a_few_minutes()
    {
        PicturesGuide = false;
        TakesTime = true;
        Install();
        Arrive();
        // Unscaled time, so that a battle shown at another speed doesn't falsify the measure; the
        // limit is 7 * 60 = 420 seconds.
        var start = Clock.UnscaledTime;
        FollowGuideUntil(() => IsOver);
        Assert.InRange(Clock.UnscaledTime - start, 0, MostMinutes * 60);

        GoHome();
        Tap("Summon");
        Picture("the gates from the first on");
        // The list of gates must stand at its very top, with one unit to spare.
        Assert.Equal(0, Target.Of<SummonViewMask>().Find()[0].GetComponent<SummonViewMask>()!.Content.AnchoredPosition.Y, 1f);
    }

    [Journey]
    public void Who_holds_what_is_to_be_tapped_gets_on_as_well()
    {
        PicturesGuide = false;
        HoldsTaps = 3;
        Install();
        Arrive();
        FollowGuideUntil(() => IsOver);
    }

    [Journey]
    public void Who_left_at_a_checkpoint_that_is_gone_goes_on_at_the_next_and_has_more()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        foreach (
            var (left, next) in new[]
            {
                (100020, 100409),
                (100030, 100409),
                (120001, 120002),
                (220001, 220002),
                (270001, 280001),
                (270005, 280001),
            }
        )
            GoOnAt(left, next);
        FollowGuideUntil(() => IsOver);
        Assert.Contains("team 1 2 3 4 5", Holdings);
    }

    [Journey]
    public void A_new_bomb_that_is_tapped_before_anybody_explains_it_goes_off()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        FollowGuideTo(30003);
        // At 30005 the bomb comes into being; the tap has to fall before the guide explains it,
        // and must bring on 30006 all the same.
        FollowGuideUntil(static () => GuideStep == 30005);
        WaitUntil(static () => NewBomb != null, "the bomb is made");
        TapAt(NewBomb!.Transform.OnScreen().Center);
        WaitUntil(static () => GuideStep == 30006, "it has gone off");
    }

    [Journey]
    public void Taps_hurry_the_show_of_the_first_summons()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        FollowGuideTo(FirstSummon);
        FollowGuideUntil(static () => WindowManager.CurrentWindow == WindowType.Window_SummonShow);
        // Five taps, each after 0.2 seconds, take about one second in all; the whole list must
        // then be open within one second more.
        for (var taps = 0; taps < 5; taps++)
        {
            Wait(0.2f);
            TapAt(Screen.Size / 2);
        }
        WaitUntil(static () => WindowManager.IsOpen(WindowType.Window_SummonShowList), "all is shown", seconds: 1);
    }

    [Journey]
    public void The_back_key_closes_what_lies_over_the_lesson()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        FollowGuideTo(FreeFight);
        Tap("kezhiObj");
        See("battle_elements_title");
        Back();
        SeeNo("battle_elements_title");
        BackTwice(() => Picture("no way out"));

        FollowGuideTo(Naming);
        // An empty name is refused with a box, and the back key must close that box alone: the
        // lesson goes on from the naming afterwards.
        Type("InputField_Name", "");
        Tap("GameButton_ConFirm");
        See("invalit_name_error_title_001");
        Back();
        SeeNo("invalit_name_error_title_001");

        FollowGuideTo(SecondSummon);
        BackTwice(() => Picture("no way back"));

        // It doesn't threaten with the fight that has been won.
        FollowGuideTo(FirstResult);
        BackTwice(() => Assert.True(Sees("guide_no_way_back")));
    }

    [Journey]
    public void The_hand_follows_when_the_window_changes_its_shape()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        (int Step, int Width, int Height)[] changes =
        [
            (20002, 900, 1200),
            (20007, 540, 1040),
            (30001, 900, 1200),
            (30005, 540, 1040),
            (60008, 900, 1200),
            (100003, 540, 1040),
            (100004, 900, 1200),
        ];
        // The shapes alternate between a broad one, 900 by 1200, and a narrow one, 540 by 1040. A
        // size stays until the next change, so the steps between are played in it too.
        foreach (var (step, width, height) in changes)
        {
            FollowGuideTo(step);
            Step($"make the window {width} wide and {height} high", () => Screen.SetPixelSize(width, height));
            Wait(0.5f);
            Picture($"{step}");
            // The picture alone proves nothing: leaving the step shows that the hand still points
            // at something that can be tapped.
            FollowGuideUntil(() => GuideStep != step);
        }
    }

    [Journey]
    public void Who_plays_on_under_a_box_sees_for_a_moment_that_it_comes_first()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        FollowGuideTo(20004);
        See("Got it");
        var darkness = SceneObject.Find("MaskBg")!.GetComponent<HollowOutMask>()!;
        // Under a box the darkness is all but invisible, with an alpha of at most 0.1. A tap
        // beside the box brings it to 0.5 or more, and two seconds later it must have faded again.
        Assert.InRange(darkness.Color.A, 0, 0.1f);
        TapAt(Screen.Size * new Vector2(0.5f, 0.15f));
        See("guide_first_this");
        Picture("first this");
        Assert.InRange(darkness.Color.A, 0.5f, 1);
        Wait(2);
        Assert.InRange(darkness.Color.A, 0, 0.1f);
    }

    [Journey]
    public void A_lost_battle_is_fought_again()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        GoOnAt(280001);
        FollowGuideTo(300001);
        AwaitTurn();
        Hold(Target.Of<BattleHero>().Number(1), () => See("HeroTip"));
        // Kept to tell the next battle from this one: the wait below ends only when another battle
        // object has taken its place.
        var lost = Field;
        foreach (var hero in lost.getAliveHeros())
            hero.SetCurHp(1);
        // With heroes at 1 point and enemies at a million, the defeat is certain, however the
        // guide plays.
        foreach (var enemy in lost.enemies)
        {
            enemy.SetCurMaxHp(1_000_000);
            enemy.SetCurHp(1_000_000);
        }
        FollowGuideUntil(() => BattleManager.Instance.battleInfo is { } field && field != lost);
        FollowGuideTo(300001);
        // The new battle must begin with the whole team, not with the survivors of the lost one.
        Assert.Equal(5, Field.getAliveHeros().Count);
        Picture("once more");
        FollowGuideTo(310001);
        Assert.True(WorldMapModel.Instance.IsPassLevel(10103));
    }

    [Journey]
    public void The_lesson_needs_no_line_until_its_end_and_a_lost_end_comes_again()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        // Has to come before the line is lost, since it reports to the servers and logs in again.
        GoOnAt(280001);
        LoseLine();
        FollowGuideTo(Farewell);
        // What the client believes without a line. After the restart the same must come back from
        // the servers, which shows that nothing done offline was lost.
        var holdings = Holdings;
        FollowGuideUntil(static () => GuideStep != Farewell);
        See("reconnect_title_network", seconds: 20);

        RegainLine();
        Tap("GameButton_Notarize");
        // The farewell could not be booked without the line, so it is played a second time, and
        // only then is the lesson over.
        FollowGuide(Farewell);
        Assert.True(IsOver);
        Restart();
        Assert.Equal(holdings, Holdings);
    }

    [Journey]
    public void Who_has_come_further_in_a_longer_lesson_keeps_what_they_had()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        // Step 370001 lies beyond Farewell, 310001, where the lesson ends. The player must be free
        // on arrival and have what belongs to that point: rank 2 for hero 1 and four levels
        // passed, one more than the lesson itself gives.
        Step("he ascended there", static () => GuideManager.Instance.SendGuideInfoToServer(370001));
        Leave();
        Arrive();
        WaitUntil(() => IsOver, "the lesson is over");
        Assert.Contains("hero 1: 1101, rank 2, level 1", Holdings);
        Assert.Contains("passed 4", Holdings);
    }

    [Journey]
    public void A_step_whose_target_never_shows_goes_back_to_its_checkpoint()
    {
        // Both messages are bound to appear, as the journey breaks a target on purpose.
        Tolerate("waited in vain");
        Tolerate("transform is null");
        PicturesGuide = false;
        Install();
        Arrive();
        GoOnAt(100001);
        // Changes the table in memory while the game runs, so it must come after GoOnAt and before
        // the guide reaches 100021.
        ConfGuideTarget.Get(ConfGuideClient.Get(100021)!.guideTargetId)!.pathStr1 = "Nowhere";
        FollowGuideUntil(static () => GuideStep == 100021);

        WaitUntil(static () => GuideStep == 100011, "the part begins anew", seconds: 60);
    }

    [Journey]
    public void Who_has_built_or_won_without_the_lesson_is_spared_it()
    {
        // The level is passed before the game first asks for the lesson, so none may begin, and
        // the level still counts.
        Install(Gm.Pass(10101));
        ComeBack();
        Assert.False(GuideManager.Instance.IsGuide);
        Assert.Contains("passed 1", Holdings);
    }

    [Journey]
    public void A_tester_quits_the_lesson_in_a_battle_and_has_what_it_gives()
    {
        Install();
        Arrive();
        FollowGuideTo(20002);
        // Handed to the engine's loop, so that the component is added there and not from the
        // journey itself.
        EngineLoop.Post(static () => AppEngine.Instance!.SceneObject.AddComponent<Window_GuideTest>());
        Tap(Named("DebugPanel/Button").Number(1));
        WaitUntil(() => IsOver, "the lesson is over");

        See("questionnaire_title");
        Restart();
        Assert.Contains("team 1 2 3 4 5", Holdings);
    }

    /// <summary>Some steps need nobody, so the game may be past the first of them when it shows.</summary>
    static bool IsBetween(int checkpoint, int step)
    {
        // Accepts the checkpoint itself and up to three steps after it along nextId. If the chain
        // ends earlier or the row doesn't exist, next is null and equals no step, so the answer is
        // no.
        var next = ConfGuideClient.Get(checkpoint);
        for (var steps = 0; steps < 3 && next != null && next.sn != step; steps++)
            next = ConfGuideClient.Get(next.nextId);
        return next?.sn == step;
    }

    /// <summary>None of the steps between them shows a price.</summary>
    void LosesNothing(int from, int to)
    {
        FollowGuideTo(from);
        var goods = Amounts;
        FollowGuideTo(to);
        // Each amount may grow without limit but must not fall below what it was at the first
        // step.
        Assert.All(goods.Zip(Amounts), static good => Assert.InRange(good.Second, good.First, long.MaxValue));
    }

    /// <summary>As if the player had come that far and left.</summary>
    void GoOnAt(int checkpoint) => GoOnAt(checkpoint, checkpoint);

    void GoOnAt(int left, int next)
    {
        // The checkpoint only takes effect at a login, so the player leaves and arrives again
        // before the guide is looked at.
        Step($"go on at {left}", () => GuideManager.Instance.SendGuideInfoToServer(left));
        Leave();
        Arrive();
        WaitUntil(() => IsBetween(next, GuideStep), $"the lesson goes on at {next}");
    }
}
