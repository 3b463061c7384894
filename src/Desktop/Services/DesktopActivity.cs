/*
 * Answers the game's calls, which name a method and pass its arguments by position. The first Call
 * creates the accounts, store and invitations, and a switch then hands each request to one of the
 * helpers. Short answers are the returned string, while longer ones reach the game through
 * Game.Tell under a message name. The order matters at login: initsdk leads to StartServices,
 * which waits for the servers and takes the usual account, and devicelogin then works with the
 * current one.
 */
using System.Globalization;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// Stands behind the game where a publisher's services would: signs in with a local account, sells, shows adverts and notices, and tells
/// about the machine. Longer answers come back as calls of the game's "SDKManager", in a later frame.
/// </summary>
/// <param name="servers">Done when the game's servers answer, if they are on this machine.</param>
/// <param name="flashWindow">Asks for the player's attention.</param>
sealed class DesktopActivity(Task servers, Action flashWindow) : IActivity
{
    readonly EventLog events = new();
    readonly RewardVideo video = new();
    readonly Notices notices = new(flashWindow);
    /// <summary>
    /// This and the next two stay null until the first Call runs Open, so code that uses them has
    /// to be reached through Call.
    /// </summary>
    LocalAccounts accounts = null!;
    Store store = null!;
    Invitations invitations = null!;

    /// <summary>The system's language, in two letters.</summary>
    public string Language { get; init; } = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;

    public string? Call(string method, params object[] arguments)
    {
        if (accounts == null)
            Open();
        switch (method)
        {
            case "initsdk":
                // Not awaited, so the game gets its empty string at once and hears of success
                // later through Game.Tell.
                Background.Follow(StartServices());
                break;
            case "devicelogin":
                // The account in question is fixed now, but the login message is put together only
                // when the question about the date is settled.
                Background.Follow(DateQuestion.Ask(accounts!.Current, () => Game.Tell("OnLoginSucess", accounts.LoginMessage())));
                break;
            case "bindThirdUser":
                accounts!.Bind((int)arguments[0]);
                break;
            case "unbindThirdUser":
                accounts!.Unbind((int)arguments[0]);
                break;
            case "switchUser":
                accounts!.Switch();
                break;
            case "ReqZephPay":
                store.AskForPayment(Text(4), Text(5), Text(9));
                break;
            case "GetGoodsPriceList":
                store.TellPrices(Text(0));
                // The game asks when it has entered the server, which is the time to get what a lost connection has kept back.
                store.Settle();
                break;
            case "loadAd":
                video.Load(Text(0));
                break;
            case "isAdValid":
                // The game gets text, not a bool, so the lower-case spelling is part of the
                // answer.
                return video.IsReady(Text(0)) ? "true" : "false";
            case "ShowAd":
                video.Show(Text(0));
                break;
            case "LocalPushOnce":
                notices.AddOnce((int)arguments[0], Text(2), Text(3), (int)arguments[4]);
                break;
            case "CancelLocalPushOnce":
                notices.Cancel(isDaily: false, (int)arguments[0]);
                break;
            case "CancelAllLocalPushOnce":
                notices.CancelAll(isDaily: false);
                break;
            case "StartLocalPushEveryDay":
                // The order differs from the game's: argument 5 goes first, then 0 and 1, then the
                // two texts.
                notices.AddDaily((int)arguments[5], (int)arguments[0], (int)arguments[1], Text(3), Text(4));
                break;
            case "CancelLocalPushEveryDay":
                notices.Cancel(isDaily: true, (int)arguments[0]);
                break;
            case "CancelAllLocalPushEveryDay":
                notices.CancelAll(isDaily: true);
                break;
            case "GetInviteCode":
                Background.Follow(invitations.GetCode());
                break;
            case "CheckInviteInfo":
                Background.Follow(invitations.Use(Text(0)));
                break;
            case "ShowSysShare":
                Device.Clipboard.Text = Text(1);
                Toast.Show(Game.Text("service_share_copied"));
                break;
            case "ShowToast":
                Toast.Show(Text(0));
                break;
            case "ExitGame":
                EngineLoop.Quit();
                break;
            case "GetServeceUnReadMsg":
                // The count goes out as a message; the call itself still returns an empty string.
                Game.Tell("GetServiceUnReadCount", "0");
                break;
            case "SDKUserFAQ" or "SDKUserLocalFAQ":
                ShowPage("questions");
                break;
            case "SDKPresentOnlineChat":
                ShowPage("support");
                break;
            case "SDKUserProfile":
                ShowPage("account");
                break;
            case "goMarket":
                ShowPage("rate");
                break;
            case "SDKReportServer":
                accounts!.NotePlayer(Text(2), Text(3));
                events.Add(method, arguments);
                break;
            case "SDKSendGameEvent"
            or "SDKTrackGameEvent"
            or "submitData"
            or "CurrencyChange"
            or "sceneComplete"
            or "SubScriptToTopic"
            or "UnSubScriptToTopic":
                events.Add(method, arguments);
                break;
            case "GetOs":
                return Device.Platform.ToString();
            case "GetOsVersion":
                return Device.OperatingSystemVersion;
            case "GetModel":
                return Device.Model;
            case "GetCountry":
                return RegionInfo.CurrentRegion.TwoLetterISORegionName;
            case "GetLanguage":
                // By default this comes from CurrentUICulture, which Program leaves alone when it
                // makes CurrentCulture invariant.
                return Language;
            case "GetAndroidId":
                return accounts!.DeviceId;
            case "GetAppId" or "GetCpId":
                return "kettlehelm";
        }
        // Commands that break out of the switch end here, and so does a method name that no case
        // knows: it is ignored without an exception.
        return "";

        // Counts from zero, so Text(4) is the fifth argument. A null passes the cast, but a boxed
        // number throws InvalidCastException, as does anything but an int in the (int) casts
        // above.
        string Text(int place) => (string)arguments[place];
    }

    void Open()
    {
        // Made first because Invitations takes it, and because Call looks at this field alone to
        // tell whether all three exist.
        accounts = new LocalAccounts();
        store = new Store();
        invitations = new Invitations(accounts);
    }

    async Task StartServices()
    {
        // Set before the wait, so that it already holds while the servers are still being looked
        // for.
        ServerTrouble.GameIsUp = true;
        // Passes at once if the servers aren't on this machine, since KeepRunning then returns
        // straight away. After a real wait, the rest may run on a pool thread instead of the main
        // one.
        await servers.ConfigureAwait(false);
        // Comes before the success messages, so an account has been taken by the time the game
        // hears that it may go on.
        accounts!.TakeUsual();
        Game.Tell("OnInitSdkSucess");
        Game.Tell("OnMopubInitSdkSuccess", "1");
    }

    static void ShowPage(string name)
    {
        // The name becomes the fragment of one help page: "rate" opens /help#rate. The address is
        // made for each call, as the servers' port can change while the game runs.
        if (!Device.OpenAddress(ServerCall.Near("/help#" + name).AbsoluteUri))
            Toast.Show(Game.Text("service_no_browser"));
    }
}
