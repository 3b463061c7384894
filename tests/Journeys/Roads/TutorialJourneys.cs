namespace Kettlehelm.Journeys;

public sealed class TutorialJourneys : Journey
{
    const int Naming = 70002;
    const int Farewell = 430001;

    static bool IsOver => PlayerModel.Instance.finishOfflineGuide && !GuideManager.Instance.IsForceGuide;

    static int[] Checkpoints => [.. ConfGuideClient.array.Where(static step => step.signId1 == 1).Select(static step => step.sn).Order()];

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
            $"passed {Enumerable.Range(10101, 6).Count(WorldMapModel.Instance.IsPassLevel)}",
        ];

    static long[] Amounts =>
        [
            .. new[] { GameResourceID.GEM, GameResourceID.FOOD, GameResourceID.IRON, GameResourceID.HUMAN }.Select(
                PlayerModel.Instance.GetTokForInt
            ),
        ];

    [Journey]
    public void A_new_player_is_led_through_the_first_lesson_and_keeps_all_of_it()
    {
        Install();
        Arrive();
        Assert.Equal(
            Booked(static player => new long[] { player.Human.diamond, player.Human.food, player.Human.iron, player.Human.recruit }),
            Amounts
        );
        FollowGuideTo(Farewell);
        var (holdings, amounts) = (Holdings, Amounts);
        Assert.Contains("team 1 2 3 4 5", holdings);
        Assert.Contains("hero 1: 1101, rank 2, level 1", holdings);

        FollowGuideUntil(() => IsOver);
        Assert.Equal(holdings, Holdings);
        // The new level and the road's missions come on top.
        Assert.All(amounts.Zip(Amounts), static amount => Assert.InRange(amount.Second - amount.First, 0, 300));
        amounts = Amounts;
        Wait(2);
        Picture("the end");

        Restart();
        Assert.False(GuideManager.Instance.IsForceGuide);
        Assert.Equal(holdings, Holdings);
        Assert.Equal(amounts, Amounts);
        Assert.Equal((ChosenName, 2), (PlayerModel.Instance.Name, PlayerModel.Instance.Level));
    }

    [Journey]
    public void Who_leaves_goes_on_at_the_last_checkpoint()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        foreach (var checkpoint in Checkpoints)
        {
            FollowGuideTo(checkpoint);
            var (holdings, amounts) = (Holdings, Amounts);
            // Well into the part, but not as far as the next one.
            for (var done = 0; done < 4 && checkpoint is not (Naming or Farewell); done++)
            {
                var step = GuideStep;
                FollowGuideUntil(() => GuideStep != step);
            }
            Leave();
            Arrive();
            WaitUntil(() => GuideStep == checkpoint, $"the lesson goes on at {checkpoint}");
            Assert.Equal(holdings, Holdings);
            Assert.Equal(amounts, Amounts);
            if (checkpoint == GuideId.GuideStartId)
                Tap("Skip");
        }
        FollowGuideUntil(() => IsOver);
    }

    [Journey]
    public void Who_knows_the_game_is_through_in_a_dozen_taps()
    {
        Install();
        Arrive();
        Assert.InRange(SkipTo(Farewell), 1, 12);
        var holdings = Holdings;
        FollowGuideUntil(() => IsOver);
        Restart();

        Assert.Equal(holdings, Holdings);
        Assert.Contains("passed 5", holdings);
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
            (30005, 900, 1200),
            (60008, 540, 1040),
            (100003, 900, 1200),
            (100013, 540, 1040),
        ];
        foreach (var (step, width, height) in changes)
        {
            FollowGuideTo(step);
            Step($"make the window {width} wide and {height} high", () => Screen.SetPixelSize(width, height));
            Wait(0.5f);
            Picture($"{step}");
            FollowGuideUntil(() => GuideStep != step);
        }
    }

    [Journey]
    public void A_lost_battle_is_fought_again()
    {
        PicturesGuide = false;
        Install();
        Arrive();
        SkipTo(280001);
        FollowGuideTo(300001);
        var lost = Field;
        foreach (var hero in lost.getAliveHeros())
            hero.SetCurHp(1);
        foreach (var enemy in lost.enemies)
        {
            enemy.SetCurMaxHp(1_000_000);
            enemy.SetCurHp(1_000_000);
        }

        FollowGuideUntil(() => BattleManager.Instance.battleInfo is { } field && field != lost);
        FollowGuideTo(300001);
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
        SkipTo(420001);
        LoseLine();
        FollowGuideTo(Farewell);
        var holdings = Holdings;
        FollowGuideUntil(static () => GuideStep != Farewell);
        See("reconnect_title_network", seconds: 20);

        RegainLine();
        Tap("GameButton_Notarize");
        FollowGuide(Farewell);
        Assert.True(IsOver);
        Restart();
        Assert.Equal(holdings, Holdings);
    }

    [Journey]
    public void A_step_whose_target_never_shows_goes_back_to_its_checkpoint()
    {
        Tolerate("waited in vain");
        Tolerate("transform is null");
        PicturesGuide = false;
        Install();
        Arrive();
        SkipTo(120001);
        ConfGuideTarget.Get(ConfGuideClient.Get(120002)!.guideTargetId)!.pathStr1 = "Nowhere";
        FollowGuideUntil(static () => GuideStep == 120002);

        WaitUntil(static () => GuideStep == 120001, "the part begins anew", seconds: 60);
    }

    [Journey]
    public void Who_has_built_or_won_without_the_lesson_is_spared_it()
    {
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
        EngineLoop.Post(static () => AppEngine.Instance!.SceneObject.AddComponent<Window_GuideTest>());
        Tap(Named("DebugPanel/Button").Number(1));
        WaitUntil(() => IsOver, "the lesson is over");

        See("questionnaire_title");
        Restart();
        Assert.Contains("team 1 2 3 4 5", Holdings);
    }

    /// <returns>The taps that it has taken.</returns>
    int SkipTo(int checkpoint)
    {
        var taps = 0;
        foreach (var next in Checkpoints.TakeWhile(step => step < checkpoint))
        {
            FollowGuideTo(next);
            Tap(next == Naming ? "That's me" : "Skip");
            taps++;
        }
        FollowGuideTo(checkpoint);
        return taps;
    }
}
