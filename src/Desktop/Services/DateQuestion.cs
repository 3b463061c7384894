using System.Globalization;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// Asks whether the machine's date is right when it lies far ahead of the last visit. Until somebody says so, the game goes on from that
/// visit: with a wrong date, all that has an end would end. A machine can also wake from a long sleep in the middle of the game.
/// </summary>
static class DateQuestion
{
    const float SecondsBetweenLooks = 30;

    /// <summary>The player has heard of the date that is in doubt now.</summary>
    static bool wasAsked;

    /// <summary>Asks before the login, and from then on whenever a date comes into doubt.</summary>
    /// <param name="goOn">Runs after the answer, or at once when nothing is in doubt.</param>
    public static async Task Ask(ServiceState.Account account, Action goOn)
    {
        var dates = await ServerCall.Read(ServerCall.Near("/date")).ConfigureAwait(false);
        EngineLoop.Post(() =>
        {
            Show(dates, account, goOn);
            LookLater(account);
        });
    }

    static void LookLater(ServiceState.Account account)
    {
        ServiceClock.Cancel(typeof(DateQuestion));
        ServiceClock.CallLater(typeof(DateQuestion), SecondsBetweenLooks, () => Background.Follow(Look(account)));
    }

    static async Task Look(ServiceState.Account account)
    {
        var dates = await ServerCall.Read(ServerCall.Near("/date")).ConfigureAwait(false);
        EngineLoop.Post(() =>
        {
            if (dates == "")
                wasAsked = false;
            else if (!wasAsked && !ServiceDialog.IsAnyOpen)
                Show(dates, account, static () => { });
            LookLater(account);
        });
    }

    static void Show(string? dates, ServiceState.Account account, Action goOn)
    {
        if (dates?.Split(' ') is not [var doubted, var lastVisit] || ServiceDialog.Open("DateQuestion", goOn) is not { } dialog)
        {
            goOn();
            return;
        }
        wasAsked = true;
        dialog.SetText("Question", Game.Text("date_question", Day(doubted), Day(lastVisit)));
        dialog.OnClick("Wrong", dialog.Leave);
        dialog.OnClick("Right", () =>
        {
            dialog.Close();
            Background.Follow(Confirm(account, goOn));
        });
    }

    static async Task Confirm(ServiceState.Account account, Action goOn)
    {
        var word = new
        {
            userId = account.UserId,
            token = account.Secret,
            signature = LocalServers.Sign(account.UserId),
        };
        await ServerCall.Post(ServerCall.Near("/date/right"), word).ConfigureAwait(false);
        EngineLoop.Post(goOn);
    }

    static string Day(string milliseconds)
    {
        var day = DateTimeOffset.FromUnixTimeMilliseconds(long.Parse(milliseconds, CultureInfo.InvariantCulture)).ToLocalTime();
        return day.ToString("M", LanguageManager.Instance.Numbers) + day.ToString(" yyyy", CultureInfo.InvariantCulture);
    }
}
