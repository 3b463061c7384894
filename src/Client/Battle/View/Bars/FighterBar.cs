using System.Globalization;

/// <summary>
/// What the bars of all fighters share. A loss shows at once and a pale ghost follows it; at a gain the ghost leads and the bar follows.
/// Every picture fills a share of its track, so a bar may have any width.
/// </summary>
public abstract class FighterBar : Component
{
    protected const float ChangeTime = 0.5f;

    const float SameRate = 0.0001f;

    public Image HpImage = null!;
    public Image HpGhost = null!;

    /// <summary>Covers the right end, for the part of the maximum that was cut away.</summary>
    public Image CutBlock = null!;
    public Image PowerImage = null!;
    public Image PowerGhost = null!;

    /// <summary>Hidden for a fighter without power.</summary>
    public SceneObject PowerTrack = null!;
    public Text? HpText;

    float b2HpRate = 1;

    public float Hp { get; protected set; }

    public float MaxHp { get; private set; }

    public float Power { get; protected set; }

    public float MaxPower { get; private set; }

    public bool IsDead { get; protected set; }

    protected bool IsSilence { get; set; }

    public static float ShareOf(Image image) => image.Transform.AnchorMax.X;

    public static void SetShare(Image image, float share)
    {
        image.Transform.AnchorMax = image.Transform.AnchorMax with { X = share };
        image.Enabled = share > 0;
    }

    public virtual void init(float hp, float maxHp, float power, float maxPower, int manaStack)
    {
        Hp = hp;
        MaxHp = maxHp;
        Power = power;
        MaxPower = maxPower;
        IsDead = IsSilence = false;
        b2HpRate = 1;
        CutBlock.Enabled = false;
        refreshUI4Init();
    }

    public void UpdateMaxHpValue(float value) => MaxHp = value;

    /// <summary>Cuts the end off the bar.</summary>
    /// <param name="rate">What is left of the fighter's own maximum.</param>
    public void Set2BHpRate(float rate)
    {
        if (Math.Abs(rate - b2HpRate) < SameRate)
            return;
        b2HpRate = rate;
        CutBlock.Enabled = rate < 1;
        CutBlock.Transform.AnchorMin = CutBlock.Transform.AnchorMin with { X = rate };
        Hp = Math.Min(Hp, MaxHp);
        refreshUI4Init();
    }

    /// <summary>The power bar has another size: the same power fills another part of it.</summary>
    public void RefreshPowerMana(float maxPower)
    {
        MaxPower = maxPower;
        ShowPowers();
    }

    public abstract void setNewHp(float newHp, int newShieldHp);

    public abstract void setPower(float newPower, int power2, int power3);

    public abstract void PowerSilence(bool isSilence);

    public abstract void setDead();

    public abstract void revive(float hp, float power);

    /// <summary>Draws everything at once.</summary>
    protected virtual void refreshUI4Init()
    {
        PowerTrack.SetActive(MaxPower > 0);
        SetShare(HpImage, HpShare(Hp));
        SetShare(HpGhost, HpShare(Hp));
        ShowPowers();
    }

    /// <summary>All of the power at once, as full as it is.</summary>
    protected virtual void ShowPowers()
    {
        SetShare(PowerImage, PowerShare(Power));
        SetShare(PowerGhost, PowerShare(Power));
    }

    protected static string Number(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    protected float HpShare(float value) => MaxHp > 0 ? Math.Clamp(value / MaxHp, 0, 1) * b2HpRate : 0;

    protected float PowerShare(float value) => MaxPower > 0 ? Math.Clamp(value / MaxPower, 0, 1) : 0;

    protected static Tween Slide(Image image, float share)
    {
        var from = ShareOf(image);
        return new Tween(ChangeTime, t => SetShare(image, float.Lerp(from, share, t)), image).SetEase(Ease.Linear);
    }

    protected static void Grey(Image image, bool isGrey) => image.Material = isGrey ? AssetManager.Instance.GraySharedMaterial : null;
}
