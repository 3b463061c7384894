// Power for the special skill, in one bar or in three that fill one after another.
public abstract partial class BattleHuman
{
    /// <summary>For <see cref="addPowerMovie"/>: only redraw the bar.</summary>
    public const int RedrawPower = -44444;

    public int power;
    public int power2;
    public int power3;

    /// <summary>The size of one bar; 0 for a fighter who has none.</summary>
    public int maxPower;

    /// <summary>The number of bars: 1 or 3.</summary>
    public int ManaStack = 1;

    int powerLevel;

    /// <summary>How often a blow has given him power in this round.</summary>
    public int RoundHitReflectNum { get; set; }

    /// <summary>His first bar is full, and nothing silences him.</summary>
    public bool IsReadyToCast => isFullPower() && !silence;

    public int getPower() => power;

    public int getMaxPower() => maxPower;

    /// <summary>The first bar is full.</summary>
    public bool isFullPower() => maxPower >= 1 && power >= maxPower;

    /// <summary>The full bars with which he cast his last skill.</summary>
    public int GetPowerLevel() => powerLevel;

    public void SetManaStack(int level) => ManaStack = Math.Max(level, 1);

    public void SetRoundHitReflectNum(int value) => RoundHitReflectNum = value;

    /// <summary>Gains what a thief leaves of it; a bar that is full then may burn him at once.</summary>
    public void addPower(int amount)
    {
        AddPowerNoCheckBuff(amount);
        if (isFullPower())
            Impact_44.Instance.CheckAddPowerBuff(this);
    }

    public void AddPowerNoCheckBuff(int amount) => AddPowerNoMovie(Impact_105.Instance.Execute(this, amount));

    public void AddPowerNoMovie(int amount)
    {
        if (!IsStanding || maxPower == 0 || this.IsFullPowerMax())
            return;
        if (ManaStack == 1)
            power = Math.Min(power + amount, maxPower);
        else if (ManaStack == 3)
            AddPowerStack3(amount);
        Log(BattleLogType.AddPower, amount, power);
        BattleTrace.Info($"获得能量; monser:{IsEnemy}, addPower:{amount}, power:{power}, powerMax:{maxPower}, confId:{confSn}");
    }

    public void reducePower(int amount)
    {
        if (power == 0)
            return;
        if (ManaStack == 1)
            power = Math.Max(power - amount, 0);
        else if (ManaStack == 3)
            ReducePowerStack3(amount);
        Log(BattleLogType.ReducePower, amount, power);
        BattleTrace.Info($"减少能量; monser:{IsEnemy}, addPower:{amount}, power:{power}, confId:{confSn}");
    }

    public void clearPower()
    {
        powerLevel = this.GetStackLevel();
        power = power2 = power3 = 0;
        GetUI()?.clearPower();
    }

    /// <summary>Gives the bar the size of his row again.</summary>
    public virtual void ResetMaxPowerConf() { }

    /// <summary>Shows a gain, and before it a thief's share of it. With 0 the bar jumps to his power.</summary>
    public void addPowerMovie(int amount)
    {
        if (amount != RedrawPower)
            PlayStealManaAction();
        AddPowerM(amount == RedrawPower ? 0 : amount);
        Impact_44.Instance.FullPowerEffect(this);
    }

    /// <summary>Shows a gain; with 0 the bar jumps to his power.</summary>
    public virtual void AddPowerM(int amount) { }

    public virtual void reducePowerMovie()
    {
        GetUI()?.setPower(power);
        GetUI()?.clearPowerFullEffect();
    }

    /// <summary>A gain of power with a golden light.</summary>
    public void Effect1Action(int amount)
    {
        CurrentBattle.View?.ShowReviveHeroEffect(this);
        addPowerMovie(amount);
    }

    void AddPowerStack3(int amount)
    {
        power += amount;
        if (power > maxPower)
            FillBars(power + power2 + power3);
        power2 = Math.Min(power2, maxPower);
        power3 = Math.Min(power3, maxPower);
    }

    void ReducePowerStack3(int amount)
    {
        power3 -= amount;
        if (power3 < 0)
            FillBars(power + power2 + power3);
    }

    void FillBars(int total)
    {
        power = Math.Clamp(total, 0, maxPower);
        power2 = Math.Clamp(total - maxPower, 0, maxPower);
        power3 = Math.Clamp(total - 2 * maxPower, 0, maxPower);
    }
}
