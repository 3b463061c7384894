using System.Globalization;
using System.Text.RegularExpressions;

// What the publisher learns of the game. Nothing is repeated or kept: a report without a listener is gone.
public partial class SDKManager
{
    public void InitCrashReportSDK()
    {
        if (!GameConfigManager.Instance.HideSDKLogin)
            CrashReports.Start(GameConfigManager.Instance.CrashReportDebugMode);
    }

    /// <summary>Sends an event of the analytics tables. In its JSON text, \u escapes become the characters they stand for.</summary>
    public void SendEvent(string key, int sn, string type, string des)
    {
        var text = Escape().Replace(des, match => ((char)Convert.ToInt32(match.Groups[1].Value, 16)).ToString());
        SendDefinedEvent(key, Text(sn), type, text);
    }

    /// <summary>Sends the event of a tutorial step, if it has one.</summary>
    public void SendEvent(int sn)
    {
        if (ConfGuideData.GetConfig(sn, out var row))
            SendDefinedEvent(row.key, Text(sn), row.type, "");
    }

    public void SendDefinedEvent(string eventId, string eventItemId, string eventItemAttr, string eventAction)
    {
        var player = PlayerModel.Instance;
        CallKnownAndroid(
            "SDKSendGameEvent",
            GlobalConstants.ClientVersion,
            player.SdkId ?? "",
            Text(player.ID),
            -1,
            player.Level,
            HomeModel.Instance.StrongholdLevel,
            -1,
            AllianceModel.Instance.MyAllianceInfo is { } alliance ? Text(alliance.Id) : "",
            Text(player.ID),
            eventId,
            "",
            eventAction,
            eventItemAttr,
            player.PlayerShrotId,
            player.IsVip ? 1 : -1
        );
    }

    /// <summary>Describes the player, at a login, a new level or a payment.</summary>
    /// <param name="paramInt">One of the EVENT_ numbers of <see cref="SDKConstants"/>.</param>
    public void SubmitData(int paramInt, string payAmount, string payCurrency, string payGoodsName, string payTransId)
    {
        var player = PlayerModel.Instance;
        CallKnownAndroid(
            "submitData",
            Text(player.Gem),
            Text(HomeModel.Instance.StrongholdLevel),
            Text(player.createTime),
            GlobalConstants.ClientVersion,
            AllianceModel.Instance.MyAllianceInfo?.Name ?? "",
            player.Uid ?? "",
            Text(player.ID),
            player.Name ?? "",
            Text(player.Level),
            player.IsVip ? "1" : "-1",
            GlobalConstants.ZoneId,
            GlobalConstants.ZoneName,
            payAmount,
            payCurrency,
            payGoodsName,
            payTransId,
            Text(player.totalCost),
            paramInt
        );
    }

    /// <summary>The player has entered the game.</summary>
    public void SendSDKReportServer()
    {
        var player = PlayerModel.Instance;
        CallKnownAndroid("SDKReportServer", "1", Text(player.ID), player.Name ?? "", Text(player.Level));
    }

    /// <summary>The player has got or spent gems.</summary>
    public void CurrencyChange(int changeValue, string goodsName)
    {
        SendSDKTrackGameEvent("custom_money_change", changeValue > 0 ? "oil_get" : "oil_cost", Text(Math.Abs((long)changeValue)));
        CallAndroid("CurrencyChange", Text(changeValue), Text(PlayerModel.Instance.Level), goodsName);
    }

    public void BattleLevelComplete(string levelName) => CallKnownAndroid("sceneComplete", levelName);

    static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    [GeneratedRegex(@"\\u([0-9a-f]{4})", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Escape();
}
