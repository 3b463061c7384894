/// <summary>The bar of a hero or an ordinary enemy: health, shield and up to three stacks of power. A change ends the last.</summary>
public class HpUI : FighterBar
{
    /// <summary>A stack that isn't full never looks full.</summary>
    const float NearlyFull = 0.95f;
    const float MinNum = 0.001f;
    const float LowHealth = 0.25f;

    public Image ShieldImage = null!;
    public Image PowerImage2 = null!;
    public Image PowerImage3 = null!;
    public Image PowerFullImage = null!;
    public Text Text_PowerStack = null!;

    /// <summary>Lies over the health while little of it is left. Only heroes have one.</summary>
    public Image? LowHpImage;

    /// <summary>An enemy's health is written out only in the test mode.</summary>
    public Text? CenterText;

    int shieldHp;
    int power2;
    int power3;
    int manaStack = 1;
    Tween? hpChange;
    Tween? powerChange;

    /// <summary>
    /// With MaxHp 1000, 250 is still low and 251 isn't. A fighter at 0 isn't low, so the overlay
    /// goes when he falls.
    /// </summary>
    public bool IsLow => Hp > 0 && Hp <= MaxHp * LowHealth;

    /// <summary>Enough for a cast; further stacks may still be filling.</summary>
    public bool IsFullPower => MaxPower > 0 && Power >= MaxPower;

    bool IsFull => IsFullPower && (manaStack == 1 || power3 >= MaxPower);

    public override void init(float hp, float maxHp, float power, float maxPower, int manaStack)
    {
        // The stacks are set before base.init, because that ends in refreshUI4Init, which already
        // draws them. A count of 0 becomes 1, a single stack.
        this.manaStack = Math.Max(manaStack, 1);
        shieldHp = power2 = power3 = 0;
        base.init(hp, maxHp, power, maxPower, manaStack);
    }

    public override void setNewHp(float newHp, int newShieldHp)
    {
        if (IsDead || newHp == Hp && newShieldHp == shieldHp)
            return;
        hpChange?.Stop(complete: true);
        // At a loss from 800 to 500 of 1000, with no end cut off, the bar jumps to 0.5 and the
        // ghost slides there from 0.8; at a gain the two swap parts.
        SetShare(newHp < Hp ? HpImage : HpGhost, HpShare(newHp));
        if (newShieldHp < shieldHp)
            SetShare(ShieldImage, HpShare(newShieldHp));
        Hp = newHp;
        shieldHp = newShieldHp;
        // The three calls share hpChange, so only one slide runs. A picture already at its share
        // is passed over, like the one that has just jumped; if a later one must move, it first
        // brings the earlier slide to its end.
        changeWidth(ref hpChange, ShieldImage, HpShare(shieldHp));
        changeWidth(ref hpChange, HpImage, HpShare(Hp));
        changeWidth(ref hpChange, HpGhost, HpShare(Hp));
        ShowHealth();
    }

    public override void setPower(float newPower, int power2, int power3)
    {
        // SetStack compares old with new, so the fields are written only afterwards. With a single
        // stack, power2 and power3 are ignored and stay 0.
        if (manaStack > 1)
        {
            SetStack(PowerImage3, this.power3, power3);
            SetStack(PowerImage2, this.power2, power2);
            this.power2 = power2;
            this.power3 = power3;
        }
        SetStack(PowerImage, Power, newPower);
        Power = newPower;
        ShowPowerState();
    }

    public override void PowerSilence(bool isSilence)
    {
        if (isSilence == IsSilence)
            return;
        IsSilence = isSilence;
        ShowPowerState();
    }

    /// <summary>Begins the pulse of a full bar anew, so that those of all heroes keep time.</summary>
    public void ResetPowerAnim()
    {
        PowerFullImage.SceneObject.SetActive(false);
        ShowPowerState();
    }

    public override void setDead()
    {
        // The health must fall before IsDead is set, since setNewHp does nothing for the dead.
        // Power keeps its value and is only greyed.
        setNewHp(0, 0);
        IsDead = true;
        ShowPowers();
        ShowPowerState();
    }

    public override void revive(float hp, float power)
    {
        IsDead = false;
        Hp = hp;
        Power = power;
        shieldHp = 0;
        refreshUI4Init();
    }

    public void ReviveColor()
    {
        IsDead = false;
        ShowPowerState();
    }

    protected override void refreshUI4Init()
    {
        // A slide still running would overwrite the shares that are drawn here.
        hpChange?.Stop();
        base.refreshUI4Init();
        SetShare(ShieldImage, HpShare(shieldHp));
        ShowHealth();
        ShowPowerState();
    }

    protected override void ShowPowers()
    {
        powerChange?.Stop();
        base.ShowPowers();
        SetShare(PowerImage2, PowerShare(power2));
        SetShare(PowerImage3, PowerShare(power3));
    }

    static void changeWidth(ref Tween? running, Image image, float share)
    {
        if (Math.Abs(ShareOf(image) - share) <= MinNum)
            return;
        running?.Stop(complete: true);
        running = Slide(image, share);
    }

    void SetStack(Image stack, float old, float value)
    {
        if (value == old)
            return;
        // Power 980 of 1000 is a share of 0.98 and is drawn as 0.95; only 1000 and more give 1.
        var share = PowerShare(value) is var exact and < 1 ? Math.Min(exact, NearlyFull) : 1;
        powerChange?.Stop(complete: true);
        // The stacks share one PowerGhost and one powerChange, so the slide of one stack is
        // brought to its end before another's begins.
        SetShare(value < old ? stack : PowerGhost, share);
        changeWidth(ref powerChange, value < old ? PowerGhost : stack, share);
    }

    void ShowHealth()
    {
        if (HpText != null)
            HpText.Content = Number(Hp);
        if (LowHpImage != null)
            SetShare(LowHpImage, IsLow ? HpShare(Hp) : 0);
        if (CenterText != null)
            CenterText.Content = GameConfigManager.Instance.TestPattern ? $"{Number(Hp)}/{Number(MaxHp)}" : "";
    }

    void ShowPowerState()
    {
        PowerFullImage.SceneObject.SetActive(IsFull && !IsDead);
        PowerGhost.SceneObject.SetActive(!IsFull && !IsSilence && !IsDead);
        foreach (var image in new[] { PowerImage, PowerImage2, PowerImage3, PowerFullImage })
            Grey(image, IsSilence || IsDead);
        RefreshManaStackText();
    }

    /// <summary>
    /// Power 1000 with 1000 and 400 in the other stacks and a MaxPower of 1000 gives 2.4, cut to
    /// x2. IsFullPower also keeps a MaxPower of 0 out of the division.
    /// </summary>
    void RefreshManaStackText() =>
        Text_PowerStack.Content = manaStack > 1 && IsFullPower ? $"x{(int)((Power + power2 + power3) / MaxPower)}" : "";
}
