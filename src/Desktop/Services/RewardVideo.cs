using System.Globalization;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// Adverts for honest businesses along the road. They are ready a moment after they were asked for, fill the whole window,
/// and count as watched only when they have run to their end.
/// </summary>
sealed class RewardVideo
{
    const double SecondsToLoad = 1;
    const float SecondsASpot = 5;
    const int Spots = 3;

    readonly HashSet<string> loaded = [];

    /// <summary>Whether an advert of the unit can be shown.</summary>
    public bool IsReady(string unit) => loaded.Contains(unit);

    public void Load(string unit)
    {
        var order = ("load", unit);
        ServiceClock.Cancel(order);
        ServiceClock.CallLater(order, SecondsToLoad, () =>
        {
            loaded.Add(unit);
            Game.Tell("onAdLoaded", unit);
        });
    }

    /// <summary>Whatever happens, the game hears that the video has closed: its music waits for that.</summary>
    public void Show(string unit)
    {
        if (!loaded.Remove(unit) || ServiceDialog.Open("RewardVideo", () => Game.Tell("onRewardedVideoClosed", unit)) is not { } screen)
        {
            Game.Tell("onRewardedVideoClosed", unit);
            return;
        }
        var seconds = 0f;
        var shown = -1;
        var isDone = false;
        screen.OnClick("Close", screen.Leave);
        screen.OnClick("Done", screen.Leave);
        screen.Child("Done").SceneObject.SetActive(false);
        screen.CallEachFrame(delta =>
        {
            if (isDone)
                return;
            seconds += delta;
            var left = Spots * SecondsASpot - seconds;
            screen.SetText("Left/Text", ((int)MathF.Ceiling(MathF.Max(left, 0))).ToString(CultureInfo.InvariantCulture));
            screen.Find<Slider>("Bar").Value = seconds / (Spots * SecondsASpot);
            if (left <= 0)
            {
                isDone = true;
                screen.Child("Done").SceneObject.SetActive(true);
                foreach (var running in (string[])["Close", "Left", "Bar"])
                    screen.Child(running).SceneObject.SetActive(false);
                Game.Tell("onRewardedVideoCompleted", unit);
                return;
            }
            var spot = Math.Min((int)(seconds / SecondsASpot), Spots - 1);
            if (spot == shown)
                return;
            shown = spot;
            for (var i = 0; i < Spots; i++)
                screen.Child($"Spot{i + 1}").SceneObject.SetActive(i == spot);
        });
    }
}
