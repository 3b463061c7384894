/// <summary>How the player looks to others, and the portraits, backgrounds and pins that they own.</summary>
public class PlayerAvatarModel : Singleton<PlayerAvatarModel>, IPlayerData
{
    // Who may wear a part.
    const int Owners = 2;

    readonly List<int> m_AcatarInfoList = [];

    /// <summary>Background and pin in one number, as the server keeps them.</summary>
    public long AvatarInfo { get; private set; }

    public static long Pack(int background, int pin) => (long)(pin << 16 | background) << 32;

    public void SetAvatarInfo(long value) => AvatarInfo = value;

    /// <summary>The key of the background; the plain one when none was chosen.</summary>
    public int GetAcatarBgId() => (short)(AvatarInfo >> 32) is > 0 and var background ? background : AvatarRules.FirstBackground;

    /// <summary>The key of the pin, 0 for none.</summary>
    public int GetAcatarPinId() => (int)(AvatarInfo >> 48);

    public bool IsAcatarOwned(int sn) => m_AcatarInfoList.Contains(sn);

    /// <summary>Adds to what the player owns, the oldest first.</summary>
    public void SetAcatarInfoList(List<DBuyAvatar> bought)
    {
        bought.Sort((one, other) => one.ownTime.CompareTo(other.ownTime));
        foreach (var avatar in bought)
        {
            if (!m_AcatarInfoList.Contains(avatar.avatarSn))
                m_AcatarInfoList.Add(avatar.avatarSn);
        }
    }

    public void ClearAcatarInfoList() => m_AcatarInfoList.Clear();

    /// <summary>What the player may choose of a <see cref="AvatarKind"/>: their own, the newest first, then what is free.</summary>
    public List<ConfHeadPhoto> GetConfHeadPhotos(int type) =>
        [
            .. Enumerable
                .Reverse(m_AcatarInfoList)
                .Select(static sn => ConfHeadPhoto.Get(sn))
                .OfType<ConfHeadPhoto>()
                .Where(row => row.type == type && row.ownType == Owners),
            .. ConfHeadPhoto.array.Where(row => row.type == type && row.ownType == AvatarRules.Everybodys),
        ];

    void IPlayerData.ClearData()
    {
        AvatarInfo = 0;
        ClearAcatarInfoList();
    }
}
