extern alias servers;
using Rewards = servers::Kettlehelm.Servers.Game.Rewards;

namespace Kettlehelm.Journeys;

public sealed class TarotJourneys : Journey
{
    static ActivityModel Tarot => ActivityModel.Instance;

    [Journey]
    public void The_tarot_is_played_from_the_choice_to_the_last_card()
    {
        Start(Gm.Level(12));
        Tap("Button_Tarot");
        Pick(301, 302);
        Assert.Equal([301], Tarot.GetSelectRewardList());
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
        Assert.Equal(0, Tarot.currentFlopCount);

        WatchVideo();
        Turn();
        Tap("Rect_Gem/GemBtn");
        See("Window_ShopScript");
        OnServers("gems come", player => Rewards.Grant(player, new() { diamond = 200 }, default));
        Back();
        Tap("Window_TarotGainDiamond/GameButton_OK");
        See("All keys earned!");
        See("x3");
        for (var key = 0; key < 3; key++)
            Turn();
        LetPass(hours: 1);
        WatchVideo();
        Turn();
        See("Text_Complete");
        Picture("the last card");
        Assert.Equal(5, Tarot.openSns.Count(sn => sn > 0));
    }

    [Journey]
    public void Reward_icons_fly_and_only_the_last_reports()
    {
        Start(Gm.Level(12));
        var landed = 0;
        CommonFlyManager.Instance.Play(new(-1, -2, 0), new(1, 2, 0), BonusType.Item, 8001, 2, showCount: 3, () => landed++);
        Assert.Equal(0, landed);
        Wait(2);
        Assert.Equal(1, landed);
    }

    void Pick(params int[] rewards)
    {
        foreach (var reward in rewards)
        {
            ScrollTo($"Reward{reward}/Card");
            Tap($"Reward{reward}/Card");
        }
    }

    void WatchVideo()
    {
        Tap("GameButton_Play");
        See("Collect", 60);
        Tap("Collect");
        WaitUntil(() => Read("GameButton_Flop/Count") == "x1", "the key has landed");
    }

    void Turn()
    {
        Tap("GameButton_Flop");
        See("Window_SummonBoxGetReward");
        Wait(3);
        Tap("Collect");
    }
}
