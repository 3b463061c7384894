/*
 * Follows the battle pass through its seasons: levels bought with gems, the paid pass and its
 * second rewards, tasks, the end of a season and the points carried into the next. The journeys
 * act by taps and then compare the screen, the client's Pass and the servers' own figures, which
 * Booked reads. States that would take long to play are written by OnServers between Leave and
 * Arrive, so that the player's next login brings them. BuyLevel and Collect are the repeated taps
 * and need the rewards page open.
 */
extern alias servers;

using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

public sealed class PassJourneys : Journey
{
    /// <summary>
    /// Asks the model at each use, so after a change of season it gives the new one. What must
    /// outlast that change is copied first, as season is below.
    /// </summary>
    static BattlePassData Pass => BattlePassModel.Instance.BattlePassData!;

    [Journey(EndedBy = Interruption.Midnight)]
    public void Gems_climb_the_track_and_the_bought_pass_pays_a_second_reward()
    {
        // Nothing is advertised on the first day.
        Start(Gm.Level(8), Gm.Gems(100));
        Leave();
        LetPass(days: 1);
        ArriveAt("Window_BattlePassOpenScript");
        Tap("GameButton_Go");
        GoHome();
        Tap("Button_Buy");
        See("The Wayfarer's Pass");
        GoHome();
        Tap("Button_BattlePass");
        Tap("Rewards");
        BuyLevel();
        Wait(3);
        // Of the 100 gems 20 are left, so the level has cost 80.
        Assert.Equal((1, 20), (Pass.Level, Booked(player => player.Human.diamond)));
        Assert.Equal(1, RedDotManager.Instance.GetPoint(RedDotType.BattlePass_Rewards));
        Picture("a level reached");
        Collect();
        SeeNo("Collect");

        // The gems left do not pay for another level, so the confirmation leads to the gem panel
        // and from there to the shop.
        BuyLevel();
        Tap("insufficient_gems_panel_btn_001");
        Tap("Window_ShopScript/gameButton_Close");
        See("Buy the next level");

        Tap("GameButton_Activate");
        Tap("$9.99");
        PayAtCheckout();
        GoHome();
        Tap("Button_BattlePass");
        SeeNo("GameButton_Activate");
        Tap("Rewards");
        // The level already collected from pays once more, now that the pass is bought.
        Collect();
        // After the purchase of the level there were 20 gems, so the pass and the rewards have
        // added 400.
        Assert.Equal(420, Booked(player => player.Human.diamond));
        Picture("both rewards taken");
        Tap("Rect_Bottom/Rect_Content");
        Assert.Contains("10", Read("Rect_Content/Text_Value"));
        GoHome();

        Tap("Button_BattlePass");
        ScrollTo("Collect");
        Tap("Collect");
        Wait(2);
        Assert.Equal(30, Pass.Exp);
        See("30/100");
    }

    [Journey]
    public void A_frame_that_is_owned_already_is_paid_in_gems_and_the_track_says_so()
    {
        const int frame = 104;
        const int level = 15;
        Start(Gm.Level(8), Gm.Gems(0));
        Leave();
        OnServers("the player owns the frame, and has come far with a bought pass", player =>
        {
            // The frame is entered as owned before the pass is set to level 15, paid, so that the
            // reward of that level is one the player has.
            player.Get<Served.HistoryState>().Record.buyAvatar.Add(new() { avatarSn = frame });
            var pass = Served.PassState.Of(player).Pass;
            (pass.payFlag, pass.level) = (1, level);
        });
        Arrive();
        GoHome();
        Tap("Button_BattlePass");
        Tap("Rewards");
        var row = Target.Of<BattlePassRewardsItem2>(row => row.Text_Level.Content == $"{level}");
        See(row);
        Picture("gems in place of the frame");
        // Other rows may show the same word, so the button is sought beside the row of level 15.
        Tap(Named("Claim").Near(row));
        See("x250");
        Back();
        // The journey began with no gems, so the whole sum comes from this one reward.
        Assert.Equal(250, Booked(player => player.Human.diamond));

        // Scrolls to level 6, which is 15 less 9, and remembers the text below the list. A day
        // passing under the open window must not change it.
        ScrollTo(Target.Of<BattlePassRewardsItem2>(row => row.Text_Level.Content == $"{level - 9}"));
        var milestone = Read("Rect_Content/Text_Value");
        LetPass(hours: 24);
        Assert.Equal(milestone, Read("Rect_Content/Text_Value"));
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_last_level_is_the_top_at_once_and_leaves_what_was_done_to_the_next_season()
    {
        Start(Gm.Level(8), Gm.Gems(1000));
        var last = Pass.GetBattlepassLevelInfos()[^1].Level;
        var points = 0;
        Leave();
        OnServers("the player has come to the last level but one, and done two steps of a task", player =>
        {
            var pass = Served.PassState.Of(player).Pass;
            (pass.level, pass.exp) = (last - 1, 40);
            // A task is a chain in which nextQuestId names the following step. Progress equal to
            // both objectives together completes two steps at once, and points keeps the sum of
            // their rewards for the check at the end.
            var first = ConfBattlepassQuest.Get(pass.questInfo[0].questSn)!;
            var second = ConfBattlepassQuest.Get(first.nextQuestId)!;
            pass.questInfo[0].process = first.objectiveValue + second.objectiveValue;
            points = first.rewardExpCount + second.rewardExpCount;
        });
        Arrive();
        GoHome();
        Tap("Button_BattlePass");
        Tap("Rewards");
        Tap("Buy the next level");
        // The price is read from the button before the tap, as the window does not outlast it.
        var left = 1000 - ReadNumber("Window_TwiceTokenConfirm1Script/GameButton_Confirm");
        Tap("Window_TwiceTokenConfirm1Script/GameButton_Confirm");
        See("ui_battlepass_expbar_txt_maxlevel");
        Assert.Equal(left, Booked(player => player.Human.diamond));
        Picture("the top");
        Tap("Tasks");
        See("pass_top_reached");
        SeeNo("GameButton_Complete");
        Picture("no more tasks");
        GoHome();

        // On the day between two seasons too, the player sees where they stand.
        foreach (var hours in new[] { 24, (int)(Countdown.SecondsUntil(Pass.EndTime) / 3600) - 23 })
        {
            // Both spans are worked out before the first one passes. With 200 hours left they are
            // 24 and 177, together 201, which ends within the hour after the season's close.
            LetPass(hours: hours);
            GoHome();
            Tap("Button_BattlePass");
            See(Target.Of<BattlePassRewardsItem2>(row => row.Text_Level.Content == $"{last}"));
            SeeNo("Window_BattlePassTwiceNotarizeScript");
        }
        Picture("between two seasons");
        LetPass(hours: 24);
        // The two steps could not be collected at the top, so their points have to appear in the
        // new season.
        See($"+{points}");
    }

    [Journey]
    public void A_season_ends_under_the_open_window_and_the_next_brings_the_points_left_over()
    {
        Start(Gm.Level(8));
        BuyGems("$0.99");
        Tap("Button_BattlePass");
        var season = Pass.Sn;
        // Whole hours left plus one: with 200.5 hours to go, 201 pass, so the season ends while
        // the window stays open.
        LetPass(hours: (int)(Countdown.SecondsUntil(Pass.EndTime) / 3600) + 1);
        See("Over");
        SeeNo("GameButton_Activate");
        Tap("Tasks");
        See("This journey has come to its end.");
        LetPass(hours: 24);
        See("+30");
        Tap("GameButton_Notarize");
        See("30/100");
        // The 30 points must belong to the following season, not to the old one shown again.
        Assert.Equal(season + 1, Pass.Sn);
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void Who_answers_after_a_season_has_ended_buys_nothing_that_is_over()
    {
        Start(Gm.Level(8), Gm.Gems(500));
        Tap("Button_BattlePass");
        Tap("GameButton_Activate");
        Tap("$9.99");
        // The season ends between the choice of the price and the payment, so the money arrives
        // too late for it.
        LetPass(hours: (int)(Countdown.SecondsUntil(Pass.EndTime) / 3600) + 1);
        PayAtCheckout();
        See("This journey is over, so your pass counts for the next one.");
        Picture("paid too late");
        Tap("OK");
        GoHome();

        LetPass(hours: 24);
        GoHome();
        var gems = Gems;
        Tap("Button_BattlePass");
        // The late payment counts for this season, so there is nothing left to activate.
        SeeNo("GameButton_Activate");
        Tap("Rewards");
        Tap("Buy the next level");
        // The question about the price stays open for 28 days. Confirming it then must take no
        // gems, which the last line checks.
        LetPass(days: 28);
        Tap("Window_TwiceTokenConfirm1Script/GameButton_Confirm");
        See("This journey has come to its end.");
        GoHome();
        Assert.Equal(gems, Gems);
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_video_is_one_of_a_fridays_tasks()
    {
        Start(Gm.Level(8));
        LetPass(hours: 48);
        GoHome();
        Tap("Button_BattlePass");
        Picture("the video's task");
        Tap("Watch/Text_OK");
        See("RewardVideo/Done", seconds: 20);
        Tap("RewardVideo/Done");
        Tap("Collect");
        See("Done");
        See("20/100");
        Assert.Equal(0, RedDotManager.Instance.GetPoint(RedDotType.BattlePass_Challengs));
        Picture("a task done");
    }

    /// <summary>
    /// Does not check that the purchase succeeds, so it serves the case of too few gems as well.
    /// </summary>
    void BuyLevel()
    {
        Tap("Buy the next level");
        Tap("Window_TwiceTokenConfirm1Script/GameButton_Confirm");
    }

    /// <summary>
    /// Waits for the milestone window and lets it stand for three seconds before going back, so the
    /// caller is on the rewards page again.
    /// </summary>
    void Collect()
    {
        Tap("Collect");
        See("Milestone reached!");
        Wait(3);
        Back();
    }
}
