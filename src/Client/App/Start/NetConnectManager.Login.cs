/*
 * Builds the login message and sends it. OnConnect picks DoLogin or DoSdkLogin by the stored login
 * type; both take the common fields from NewLogin, add their own, send, and then set the
 * heartbeat.
 */
using System.Text.Json;

namespace Orvex.Net;

public sealed partial class NetConnectManager
{
    /// <summary>Logs in with the account name and password of a developer.</summary>
    void DoLogin()
    {
        var login = NewLogin(PlayerModel.Instance.Uid, password);
        // Falls back to "en" when the row or its serverId is missing.
        login.language = ConfLanguageMapping.Get("en")?.serverId ?? "en";
        login.country = "zh-CN";
        login.os = "Android";
        login.osv = DeviceInfo.getOSVersion();
        login.deviceGuid = Device.UniqueId;
        // No SDK is asked here, so the identifiers it would supply go out empty.
        login.gpsAdid = login.androidId = login.adid = login.deviceModel = "";
        Net.Send(login, true);
        NetManager.Instance.SetHeartBeat();
    }

    /// <summary>Logs in with what the publisher and the lobby have answered.</summary>
    void DoSdkLogin()
    {
        var player = PlayerModel.Instance;
        var sdk = SDKManager.Instance!;
        sdk.SendSDKTrackGameEvent("custom_loss", "login_begin", "1");
        // The lobby's token takes the place that the password has in DoLogin.
        var login = NewLogin(player.Uid, player.lobbyToken);
        login.language = CommonUtil.GetLanguageFromSDK();
        login.country = sdk.GetCountry();
        login.os = sdk.GetOs();
        login.osv = sdk.GetOsVersion();
        login.deviceGuid = player.deviceId;
        login.channelId = player.channelId;
        login.gpsAdid = sdk.GetGpsAdid();
        login.androidId = sdk.GetAndroidId();
        login.adid = sdk.GetAdjustAdid();
        login.deviceModel = sdk.GetModel();
        Net.Send(login, true);
        NetManager.Instance.SetHeartBeat();
    }

    /// <summary>
    /// The member names become the JSON keys, so renaming the uid parameter would change the
    /// message. Nulls are written too: uid 7 with no secret gives
    /// {"uid":"7","token":null,"fbId":null}.
    /// </summary>
    static CSLogin NewLogin(string? uid, string? secret) =>
        new()
        {
            loginStr = JsonSerializer.Serialize(
                new
                {
                    uid,
                    token = secret,
                    fbId = (string?)null,
                }
            ),
            clientVersion = GlobalConstants.ClientVersion,
            device = "Desktop",
            deviceType = DeviceInfo.deviceModel,
            deviceVersion = DeviceInfo.operatingSystem,
            platformType = GameConfig.PlatformType,
            clientType = DeviceInfo.PlatformType,
            clientMac = DeviceInfo.GetMacAddress(),
            modelVersion = DeviceInfo.GetModelVersion(),
            packageName = RunPlatformHelper.PackageName,
            idfa = "",
            idfv = "",
        };
}
