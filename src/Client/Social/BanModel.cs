/// <summary>What the player may not do.</summary>
public class BanModel : Singleton<BanModel>
{
    private readonly Dictionary<int, DBaninfo> bans = [];

    /// <summary>Takes over the bans of the message; each replaces an older one of its type.</summary>
    public void SCHumanBaninfoUpdate(SCHumanBaninfoUpdate message)
    {
        foreach (var ban in message.baninfos)
            bans[ban.banType] = ban;
    }

    /// <summary>The ban of that type, or null when there is none or it is over.</summary>
    public DBaninfo? GetBan(int banType) =>
        bans.TryGetValue(banType, out var ban) && (ban.banTime == -1 || ban.banTime > TimeHelper.GetCurrentUTC()) ? ban : null;
}
