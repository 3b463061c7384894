using System.Globalization;
using System.Text.Json;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// Stands behind the game where a publisher's services would: signs in with a local account and tells about the machine. Longer answers
/// come back as calls of the game's "SDKManager", in a later frame.
/// </summary>
sealed class DesktopActivity(Task servers) : IActivity
{
    const string Game = "SDKManager";

    readonly LocalAccounts accounts = new();

    public string? Call(string method, params object[] arguments)
    {
        switch (method)
        {
            case "initsdk":
                _ = StartServices();
                break;
            case "devicelogin":
                Activity.SendToGame(Game, "OnLoginSucess", LoginMessage());
                break;
            case "ExitGame":
                EngineLoop.Quit();
                break;
            case "ShowToast":
                Toast.Show((string)arguments[0]);
                break;
            case "GetServeceUnReadMsg":
                Activity.SendToGame(Game, "GetServiceUnReadCount", "0");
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
                return CultureInfo.InstalledUICulture.TwoLetterISOLanguageName;
            case "GetAndroidId":
                return accounts.DeviceId;
            case "GetAppId" or "GetCpId":
                return "kettlehelm";
        }
        return "";
    }

    /// <summary>The game may go on once its servers answer, if they are on this machine.</summary>
    async Task StartServices()
    {
        await servers;
        Activity.SendToGame(Game, "OnInitSdkSucess");
    }

    string LoginMessage()
    {
        var account = accounts.Current;
        return JsonSerializer.Serialize(new Dictionary<string, string>
        {
            ["Token"] = account.Secret,
            ["Sign"] = account.Secret,
            ["UserId"] = account.UserId,
            ["ExtInfo"] = "",
            ["ChannelAction"] = "",
            ["ChannelId"] = "desktop",
            ["DeviceId"] = accounts.DeviceId,
            ["TimeStamp"] = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture),
            ["is_gp_bind"] = "",
            ["is_fb_bind"] = "",
            ["is_tw_bind"] = "",
            ["is_line_bind"] = "",
            ["is_naver_bind"] = "",
            ["gp_name"] = "",
            ["tw_name"] = "",
            ["fb_name"] = "",
            ["line_name"] = "",
            ["naver_name"] = "",
            ["gameCode"] = "",
            ["appsflyerId"] = "",
        });
    }
}
