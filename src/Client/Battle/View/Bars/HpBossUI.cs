/// <summary>The wide bar of a big boss. It has no shield and no stacks, and each of its pictures moves by itself.</summary>
public class HpBossUI : FighterBar
{
    public Text CenterText = null!;

    float deadPower;

    /// <summary>Stands in place of the health until it is empty again.</summary>
    public void SetCenterText(string text)
    {
        CenterText.Content = text;
        HpText!.Enabled = text == "";
    }

    public override void setNewHp(float newHp, int newShieldHp)
    {
        if (IsDead || newHp == Hp)
            return;
        Change(HpImage, HpGhost, HpShare(newHp), isLoss: newHp < Hp);
        Hp = newHp;
        ShowHealth();
    }

    public override void setPower(float newPower, int power2, int power3)
    {
        if (IsDead || newPower == Power)
            return;
        Change(PowerImage, PowerGhost, PowerShare(newPower), isLoss: newPower < Power);
        Power = newPower;
        PowerSilence(IsSilence);
    }

    public override void PowerSilence(bool isSilence)
    {
        IsSilence = isSilence;
        PowerGhost.SceneObject.SetActive(!isSilence && Power < MaxPower);
        Grey(PowerImage, isSilence);
    }

    public override void setDead()
    {
        if (IsDead)
            return;
        deadPower = Power;
        Hp = Power = 0;
        refreshUI4Init();
        IsDead = true;
    }

    /// <summary>He comes back with the power that he died with.</summary>
    public override void revive(float hp, float power)
    {
        Power = IsDead ? deadPower : power;
        IsDead = false;
        Hp = hp;
        refreshUI4Init();
    }

    protected override void refreshUI4Init()
    {
        foreach (var image in new[] { HpImage, HpGhost, PowerImage, PowerGhost })
            Tween.StopOf(image);
        base.refreshUI4Init();
        ShowHealth();
    }

    static void Change(Image bar, Image ghost, float share, bool isLoss)
    {
        Tween.StopOf(bar);
        Tween.StopOf(ghost);
        SetShare(isLoss ? bar : ghost, share);
        Slide(isLoss ? ghost : bar, share);
    }

    void ShowHealth() => HpText!.Content = $"{Number(Hp)} / {Number(MaxHp)}";
}
