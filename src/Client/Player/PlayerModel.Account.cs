// Who the player is to the publisher's services. These values are never logged.
public partial class PlayerModel
{
    public string? SdkId { get; set; }

    public string? Uid { get; set; }

    public string? AppflyerId { get; set; }

    public string? token { get; set; }

    public string? extInfo { get; set; }

    public string? channelAction { get; set; }

    public string? channelId { get; set; }

    public string? appId { get; set; }

    public string? cpId { get; set; }

    public string? deviceId { get; set; }

    /// <summary>From the lobby's answer.</summary>
    public string? lobbyToken { get; set; }

    /// <summary>From the game server's answer; sent again to come back and to the chat server.</summary>
    public string? loginToken { get; set; }

    public void SetSdkId(string value) => SdkId = value;

    public void SetUid(string value) => Uid = value;

    public void SetToken(string value) => token = value;

    public void SetExtInfo(string value) => extInfo = value;

    public void SetChannelAction(string value) => channelAction = value;

    public void SetChannelId(string value) => channelId = value;

    public void SetAppId(string value) => appId = value;

    public void SetCpId(string value) => cpId = value;

    public void SetDeviceId(string value) => deviceId = value;

    public void SetLobbyToken(string value) => lobbyToken = value;

    public void SetLoginToken(string value) => loginToken = value;
}
