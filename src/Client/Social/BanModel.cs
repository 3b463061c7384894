/// <summary>What the player may not do.</summary>
public class BanModel : Singleton<BanModel>, IPlayerData
{
    readonly Dictionary<int, DBaninfo> bans = [];

    /// <summary>Takes over the bans of the message; each replaces an older one of its type.</summary>
    public void SCHumanBaninfoUpdate(SCHumanBaninfoUpdate message)
    {
        foreach (var ban in message.baninfos)
            bans[ban.banType] = ban;
    }

    /// <summary>The last ban of that type, also when it is over.</summary>
    public DBaninfo? GetBanInfo(BanType type) => bans.GetValueOrDefault((int)type);

    public bool IsBan(BanType type) =>
        GetBanInfo(type) is { } ban && (ban.banTime == BanRules.Forever || ban.banTime > TimeHelper.GetCurrentUTC());

    /// <summary>The text that tells the player why they may not, and for how long.</summary>
    public string GetBanReason(BanType type)
    {
        var key = type switch
        {
            BanType.ACCOUNT => "reconnect_message_server_banned_001",
            BanType.CHARGE => "message_banned_from_purchase",
            _ => "message_banned_from_chat",
        };
        var reason = GetBanInfo(type)?.banReason ?? "";
        if (GetBanInfo(type) is { banTime: not BanRules.Forever } ban)
        {
            var left = ban.banTime - TimeHelper.GetCurrentUTC();
            if (left <= 0 && type != BanType.ACCOUNT)
                reason = "";
            else if (left > 0 && type != BanType.RANK)
                reason += TextOf(
                    "reconnect_message_server_banned_time_remaining",
                    TimeHelper.ToTimeText7((int)Math.Min(left / 1000, int.MaxValue))
                );
        }
        var text = TextOf(key, reason);
        LogHub.Info("ban reason ======" + text);
        return text;
    }

    void IPlayerData.ClearData() => Clear();
}
