/*
 * Spends summons pool by pool: `Summon` asks `ButtonFor` what a pool offers, taps through the pull
 * and its rewards, goes home and asks again, until the answer is null or the hero bag is full.
 */
namespace Kettlehelm.Journeys;

// The gates: every free pull and token, and gems only for ten heroes at once.
public sealed partial class MonthPlayer
{
    const int ArtifactGate = 60001;

    void Summon()
    {
        foreach (var pool in new[] { PoolKey.Free, PoolKey.Hero, PoolKey.Troop, ArtifactGate }.Select(ConfSummonGroups.Get))
        {
            // Asked anew after each pull, because a pull uses up tokens, free turns, gems or beds;
            // these falling counts are what ends the loop.
            while (HasBeds && ButtonFor(pool!) is { } button)
            {
                Tap("Button_Summon");
                TapOnMap(Target.Of<SummonListItem>(card => card.TitleText.Content == TextOf(pool!.name)));
                Tap(button);
                if (button == "TenBtn")
                    Tap("GameButton_Confirm");
                See("NameText");
                if (button == "TenBtn")
                {
                    Tap("ClickBtn");
                    Tap("Skip all");
                }
                Tap("Window_SummonShowList/GameButton_Confirm");
                GoHome();
                Did(Feature.Summons);
            }
        }
    }

    /// <summary>
    /// Tokens and free turns come before gems. A pool that the model doesn't know gives null, and
    /// null &gt; 0 is false.
    /// </summary>
    static string? ButtonFor(ConfSummonGroups pool) =>
        pool.TokenPulls() > 0 || SummonModel.Instance.Find(pool.sn)?.leftFreeTimes > 0 ? "FreeBtn"
        : pool.sn == PoolKey.Hero && Me.Gem >= pool.diamond10Cost ? "TenBtn"
        : null;
}
