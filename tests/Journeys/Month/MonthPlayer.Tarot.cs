namespace Kettlehelm.Journeys;

// The tarot, with the keys that cost nothing.
public sealed partial class MonthPlayer
{
    static ActivityModel Tarot => ActivityModel.Instance;

    void TurnTarot()
    {
        if (!Tarot.IsTarotOn || Tarot.gainKeyNum < 1 || !HasBeds)
            return;
        Tap("Button_Tarot");
        if (Sees("Lay the cards"))
            LayCards();
        if (Sees("Shuffle"))
            Tap("Shuffle");
        Wait(3);
        if (Sees("Window_TarotGainDiamond"))
            Tap("OK");
        WaitUntil(() => ReadNumber("GameButton_Flop/Count") > 0, "the key has landed");
        Tap("GameButton_Flop");
        See("Window_SummonBoxGetReward");
        Did(Feature.Tarot);
    }

    /// <summary>The first rewards of each group. The window remembers them from one day to the next.</summary>
    void LayCards()
    {
        var wanted = Tarot.GetRewardGroupDict().Values.SelectMany(static group => group.items.Take(group.selectCount));
        foreach (var reward in wanted.Select(static reward => reward.sn).Except(Tarot.GetSelectRewardList()).ToList())
        {
            TapOnMap($"Reward{reward}/Card");
            if (Sees("Mind your stores"))
                Tap("Confirm");
        }
        Tap("Lay the cards");
    }
}
