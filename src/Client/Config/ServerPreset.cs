/// <summary>A developer's servers, as GameConfig.json lists them.</summary>
public sealed class ServerPreset
{
    public string Name = "";
    public string Ip = "";

    /// <summary>Null keeps the address that the game has; so does the next.</summary>
    public string? ChatIp;
    public string? ContentAddress;
}
