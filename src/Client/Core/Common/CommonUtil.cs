using System.Globalization;

/// <summary>Small services that many windows share.</summary>
public static partial class CommonUtil
{
    public static string GettOSShippedAssetsPath() => Folders.Shipped;

    public static string GettOSPersistentDataPath() => Folders.Data;

    /// <summary>Where the program itself lies.</summary>
    public static string GetOSDataPath() => AppContext.BaseDirectory;

    /// <summary>Every path of a file that came with the program passes here before it is opened.</summary>
    public static string GetOSFilePath(string filePath) => filePath;

    public static int CreateRandSeed() => Guid.NewGuid().ToString().GetHashCode();

    /// <summary>The client's own number for a purchase: the time, and digits that make it unlike any other.</summary>
    public static string CreateOrderNo()
    {
        var seed = CreateRandSeed();
        var time = DeviceClock.Now.ToString("yyMMddHHmmssms", CultureInfo.InvariantCulture);
        return $"{time}{new System.Random(seed).Next(1000, 10000)}{new System.Random(seed - 1).Next(10, 99)}";
    }

    /// <summary>A version like 1.2.3 as the number 1002003.</summary>
    public static long GetClientVersion(string version)
    {
        var parts = version.Split('.').Select(part => $"{int.Parse(part, CultureInfo.InvariantCulture):D3}");
        return long.Parse(string.Concat(parts), CultureInfo.InvariantCulture);
    }

    /// <summary>The margins that a cut-out in the screen takes, at the top (X) and at the bottom (Y); zero without one.</summary>
    public static Vector2 GetSafeAreaValue() => CutOut.Exists ? new(CutOut.Margins.Top, CutOut.Margins.Bottom) : Vector2.Zero;

    /// <summary>Tells the server that the player has seen what a red dot pointed at.</summary>
    public static void ClearRedPoint(int type) => Orvex.Net.Net.Send(new CSClearRedPoint { type = type }, false);

    /// <summary>"Rank: 12", with a hyphen for no rank.</summary>
    public static string SetGlobalRankFormat(int rank) =>
        TextOf("raids_rank_panel_desc_004", rank == 0 ? "-" : rank.ToString(CultureInfo.InvariantCulture));

    /// <summary>How many seconds a reward of so many stars takes to appear.</summary>
    public static float GetDropAniTime(int star) => star is < 3 or > 5 ? 0 : ConfConstants.Float($"DROP_ITEM_TIME_{star}_STAR", 0.5f);

    /// <summary>The sound with which a reward of so many stars appears.</summary>
    public static int GetItemStarSound(int star) =>
        star switch
        {
            3 => SoundType.MUSIC_Rare_Reward,
            4 => SoundType.MUSIC_Epic_Reward,
            _ => SoundType.MUSIC_Item_Appear,
        };

    /// <summary>The cap of the tower's energy.</summary>
    public static int GetMaxBTEnergy() => ConfConstants.Int("TOWER_ENERGY_MAX_NUM", 10);
}
