/*
 * Plays the weekly tarot from the choice of rewards to the last card, and checks that midnight, a
 * restart or missing gem tasks do not break it. Pick chooses the rewards, which are then laid and
 * shuffled; after that each turned card costs a key, earned by a video or by gaining gems.
 * WatchVideo earns one key, and Turn or TurnByHand spends one and goes through FinishTurn. Gems
 * are granted, and the task setting changed, on the servers' side through the alias.
 */
extern alias servers;
using Rewards = servers::Kettlehelm.Servers.Game.Rewards;

namespace Kettlehelm.Journeys;

public sealed class TarotJourneys : Journey
{
    static ActivityModel Tarot => ActivityModel.Instance;

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_tarot_is_played_from_the_choice_to_the_last_card()
    {
        Start(Gm.Level(12));
        Command(Gm.Food((int)PlayerModel.Instance.Max_Food));
        Tap("Button_Tarot");
        Tap("Lay the cards");
        See("tarot_choose_all");
        Pick(301, 302);
        // 302 was tapped as well but must not be taken: there is room for only one reward of the
        // 300s.
        Assert.Equal([301], Tarot.GetSelectRewardList());
        // Three of the 200s and five of the 100s join the 301, which makes nine and completes the
        // choice.
        Pick(201, 202, 203, 103, 104, 105, 106, 101);
        Tap("commander_information_btn_001");
        Picture("all are picked");
        Tap("Lay the cards");
        Tap("GameButton_Record");
        See("Window_TarotRewardsRecord");
        Back();
        Tap("Shuffle");
        See("GameButton_Flop");
        Tap("GameButton_Flop");
        // Without a key the tap must turn nothing.
        Assert.Equal(0, Tarot.currentFlopCount);

        WatchVideo();
        // The gems arrive while the reward is still on screen, and their own window must come up
        // once it is closed.
        Turn(meanwhile: () => GiveGems(5));
        Tap("Window_TarotGainDiamond/GameButton_OK");
        See("5/10");
        Tap("Rect_Gem/GemBtn");
        See("Window_ShopScript");
        // With the 5 from before this makes 200 gained gems, which earn the last key. Three are
        // then in hand for the loop below.
        GiveGems(195);
        Back();
        Tap("Window_TarotGainDiamond/GameButton_OK");
        See("All keys earned!");
        See("x3");
        for (var key = 0; key < 3; key++)
            TurnByHand();
        // Kept to compare after the restart: the same rewards must lie in the same places.
        var turned = TurnedCards();
        Picture("turned by hand");
        Tap("GameButton_Record");
        Picture("the record");
        Back();
        Restart();
        Tap("Button_Tarot");
        Picture("after a new start");
        Assert.Equal(turned, TurnedCards());
        LetPass(hours: 1);
        WatchVideo();
        Turn();
        See("Text_Complete");
        Picture("the last card");
        // One card by the first video, three by hand and one by the second video.
        Assert.Equal(5, Tarot.openSns.Count(sn => sn > 0));
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void Without_gem_tasks_only_videos_give_keys()
    {
        Start(Gm.Level(12));
        // This is the servers' own table and outlives the journey, so the value is put back in the
        // finally block even when a check fails.
        var tasks = servers::ConfConstants.Get("TAROT_DIAMOND_TASKS")!;
        var usual = tasks.value;
        try
        {
            tasks.value = "";
            // The player leaves and returns so that the client hears of the changed setting.
            Leave();
            ComeBack();
            Tap("Button_Tarot");
            Pick(301, 201, 202, 203, 103, 104, 105, 106, 107);
            Tap("Lay the cards");
            Tap("Shuffle");
            See("tarot_suit_task_video_txt");
            WatchVideo();
            Picture("videos only");
            Turn();
            // One card is turned, out of two keys that can be had without gem tasks.
            Assert.Equal((1, 2), (Tarot.currentFlopCount, Tarot.sumFlopCount));
        }
        finally
        {
            tasks.value = usual;
        }
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void Midnight_takes_nothing_from_a_player_who_is_choosing()
    {
        // On Sunday, so that a new week's tarot begins.
        Beginning = new(2027, 3, 7, 23, 50, 0, TimeSpan.Zero);
        Start(Gm.Level(12));
        Tap("Button_Tarot");
        Pick(301, 201, 202, 203, 103, 104, 105, 106, 107);
        // Moves to five seconds before midnight. At 23:50:00 the day is 85,800 seconds old, so
        // 86,395 - 85,800 = 595 seconds pass; the wait of ten then crosses midnight with the
        // choice made but not yet sent.
        LetPass(seconds: 86_395 - PlayerInfoModel.Instance.CurrentTimestamp % 86_400);
        Wait(10);
        Tap("Lay the cards");
        See("Window_TarotDrawCard");
    }

    [Journey]
    public void Reward_icons_fly_and_only_the_last_reports()
    {
        Start(Gm.Level(12));
        var landed = 0;
        // Three icons fly, yet the callback must run once, and not before the flight.
        CommonFlyManager.Instance.Play(new(-1, -2, 0), new(1, 2, 0), BonusType.Item, 8001, 2, showCount: 3, () => landed++);
        Assert.Equal(0, landed);
        Wait(2);
        Assert.Equal(1, landed);
    }

    /// <summary>
    /// Rewards are tapped in the order given, which matters where a later one is to be turned down.
    /// </summary>
    void Pick(params int[] rewards)
    {
        foreach (var reward in rewards)
        {
            ScrollTo($"Reward{reward}/Card");
            Tap($"Reward{reward}/Card");
        }
    }

    /// <summary>
    /// Call it with no key in hand: it waits for the count to read "x1", which a key left over
    /// would turn into "x2".
    /// </summary>
    void WatchVideo()
    {
        Tap("GameButton_Play");
        See("Collect", 60);
        Tap("Collect");
        WaitUntil(() => Read("GameButton_Flop/Count") == "x1", "the key has landed");
    }

    /// <summary>
    /// Granted as a reward on top of what the player holds, whereas Gm.Gems sets the total.
    /// </summary>
    void GiveGems(int gems) => OnServers("gems come", player => Rewards.Grant(player, new() { diamond = gems }, default));

    /// <summary>The card that turns is the one that was tapped.</summary>
    void TurnByHand()
    {
        // A place in the layout identifies the card before and after it turns. The last one still
        // face down is taken.
        var tapped = Cards().Last(static card => card.reverseSideGo.ActiveSelf).Transform.LocalPosition;
        Tap(Target.Of<TarotDrawCardItem>(card => card.Transform.LocalPosition == tapped));
        FinishTurn();
        Assert.True(Cards().Single(card => card.Transform.LocalPosition == tapped).frontSideGo.SceneObject.ActiveSelf);
    }

    /// <summary>What has been won, and where it lies.</summary>
    static Dictionary<Vector3, string> TurnedCards() =>
        Cards()
            .Where(static card => card.frontSideGo.SceneObject.ActiveSelf)
            .ToDictionary(static card => card.Transform.LocalPosition, static card => card.frontSideGo.nameText!.Content);

    static IEnumerable<TarotDrawCardItem> Cards() =>
        Target.Of<TarotDrawCardItem>().Find().Select(static card => card.SceneObject.GetComponent<TarotDrawCardItem>()!);

    /// <summary>
    /// Uses the button, so the game picks the card; TurnByHand taps a chosen one instead.
    /// </summary>
    void Turn(Action? meanwhile = null)
    {
        Tap("GameButton_Flop");
        FinishTurn(meanwhile);
    }

    /// <summary>
    /// Whatever is passed in runs while the reward window is open, before it is closed.
    /// </summary>
    void FinishTurn(Action? meanwhile = null)
    {
        See("Window_SummonBoxGetReward");
        meanwhile?.Invoke();
        Wait(3);
        Tap("OK");
    }
}
