using System.Text.Json;

/// <summary>What the publisher's services tell of a sign-in. A key that is missing makes the whole message unreadable.</summary>
class LoginMessage
{
    readonly JsonElement root;

    LoginMessage(JsonElement root) => this.root = root;

    public string UserId => this["UserId"];

    /// <summary>Checked by the lobby at a fresh sign-in.</summary>
    public string Token => this["Token"];

    /// <summary>Sent instead of the token when a sign-in is repeated.</summary>
    public string Sign => this["Sign"];

    public string this[string key] => root.GetProperty(key).ToString();

    /// <summary>Null for a text that is no such message.</summary>
    public static LoginMessage? Read(string? text)
    {
        string[] keys =
        [
            "Token",
            "UserId",
            "ExtInfo",
            "ChannelAction",
            "ChannelId",
            "DeviceId",
            "TimeStamp",
            "Sign",
            "is_gp_bind",
            "is_fb_bind",
            "is_tw_bind",
            "is_line_bind",
            "is_naver_bind",
            "gp_name",
            "tw_name",
            "fb_name",
            "line_name",
            "naver_name",
            "gameCode",
        ];
        var message = ReadObject(text) is { } root && keys.All(key => root.TryGetProperty(key, out _)) ? new LoginMessage(root) : null;
        if (message == null)
            LogHub.Error("The publisher's sign-in message can't be read.");
        return message;
    }

    /// <summary>Null for a text that is no JSON object.</summary>
    public static JsonElement? ReadObject(string? text)
    {
        try
        {
            using var document = JsonDocument.Parse(text ?? "");
            return document.RootElement.ValueKind == JsonValueKind.Object ? document.RootElement.Clone() : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
