public partial class PlayerModel
{
    public int PveEnergy { get; set; }

    /// <summary>
    /// Kept for display and LimitOf; neither SetPveEnergy nor AddPveEnergy holds the energy to it.
    /// </summary>
    public int Max_PveEnergy { get; set; }

    public int RaidEnergy { get; set; }

    public int Max_RaidEnergy { get; set; }

    public int BossEnergy { get; set; }

    public int Max_BossEnergy { get; set; }

    /// <summary>The tower's energy.</summary>
    public int BTEnergy { get; set; }

    // When the server adds the next one, in server milliseconds.

    public long Last_PveEnergy_Time { get; set; }

    public long Last_RaidEnergy_Time { get; set; }

    public long Last_BossEnergy_Time { get; set; }

    public long Last_BTEnergy_Time { get; set; }

    /// <summary>
    /// The plain setters raise no event, so a login can set many values quietly. UpDateTokNum tells
    /// the listeners itself after calling one.
    /// </summary>
    public void SetPveEnergy(int value) => PveEnergy = value;

    public void SetMaxPveEnergy(int value) => Max_PveEnergy = value;

    public void SetRaidEnergy(int value) => RaidEnergy = value;

    public void SetMaxRaidEnergy(int value) => Max_RaidEnergy = value;

    public void SetBossEnergy(int value) => BossEnergy = value;

    public void SetMaxBossEnergy(int value) => Max_BossEnergy = value;

    public void SetBTEnergy(int value) => BTEnergy = value;

    /// <summary>
    /// A negative time is stored as 0, here and in the three setters below: -1 becomes 0.
    /// </summary>
    public void SetLastPveEnergyTime(long value) => Last_PveEnergy_Time = Math.Max(0, value);

    public void SetLastRaidEnergyTime(long value) => Last_RaidEnergy_Time = Math.Max(0, value);

    public void SetLastBossEnergyTime(long value) => Last_BossEnergy_Time = Math.Max(0, value);

    public void SetLastBTEnergyTime(long value) => Last_BTEnergy_Time = Math.Max(0, value);

    /// <summary>Takes the cap of the player's level.</summary>
    public void RefreshPveEnergyMax()
    {
        // Reads the current Level, so a new level must be set before this is called. A level
        // without a row gives a cap of 0.
        Max_PveEnergy = ConfHuman.Get(Level)?.pveEnergy ?? 0;
        EventHelper.Instance.Do(OnTokenChange);
    }

    // Additions may exceed the cap.

    public void AddPveEnergy(int num)
    {
        // Taking more than there is gets reported and cut down to what is left: with 3 in hand, -5
        // would give -2, so num becomes -3 and the energy ends at 0.
        if (PveEnergy + num < 0)
        {
            EventHelper.DoException("PveEnergy值减成负了");
            num = -PveEnergy;
        }
        PveEnergy += num;
        // Raised after the change, so that listeners read the new amount.
        EventHelper.Instance.Do(OnTokenChange);
    }

    public void AddRaidEnergy(int num)
    {
        // Stops at 0 without the report that AddPveEnergy makes: 2 and -5 give 0.
        RaidEnergy = Math.Max(0, RaidEnergy + num);
        EventHelper.Instance.Do(OnTokenChange);
    }

    public void AddBossEnergy(int num)
    {
        // The same floor as for raid energy; a positive num is added in full, even past
        // Max_BossEnergy.
        BossEnergy = Math.Max(0, BossEnergy + num);
        EventHelper.Instance.Do(OnTokenChange);
    }
}
