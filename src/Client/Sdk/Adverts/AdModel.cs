/// <summary>How many videos the player has used today, as the server counts them.</summary>
public class AdModel : Singleton<AdModel>, IPlayerData
{
    /// <summary>By <see cref="AdType"/>; a type that was never reported has no entry.</summary>
    public readonly Dictionary<int, int> adDic = [];

    /// <summary>Whether the day's videos of the type are used up.</summary>
    public bool IsUsedUp(AdType type, int limit) => adDic.TryGetValue((int)type, out var used) && used == limit;

    public void SCHumanAdinfoUpdate(SCHumanAdinfoUpdate? message)
    {
        if (message == null)
        {
            LogHub.Error("SCHumanAdinfoUpdate error null");
            return;
        }
        foreach (var info in message.adinfo)
            adDic[info.adType] = info.useNum;
    }

    void IPlayerData.ClearData() => adDic.Clear();
}
