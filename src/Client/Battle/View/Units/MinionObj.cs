/// <summary>A minion's icon and thin bar beside his owner.</summary>
public class MinionObj : Component, IMinionUnit, SkillPoint
{
    const float HurtSeconds = 0.3f;

    static readonly Color red = new(1, 0, 0);

    public Image BodyImage = null!;
    public Image HeroHpImage = null!;
    public Image EnemyHpImage = null!;
    public ClipPlayer animation = null!;
    public MinionObjAnim AnimObj = null!;

    /// <summary>
    /// Set by Init, which must run before RefreshHp or SetDead, since both read it to choose the
    /// owner's or the enemy's bar.
    /// </summary>
    BattleMinionData Data = null!;

    public void Init(BattleMinionData minion)
    {
        Data = minion;
        SceneObject.SetActive(true);
        BodyImage.SetSprite(IconType.Buff, minion.Config.icon);
        HeroHpImage.SceneObject.SetActive(!minion.IsEnemy);
        EnemyHpImage.SceneObject.SetActive(minion.IsEnemy);
        RefreshHp();
        NormalBody();
        // Turns the fill back to white and its phase to 0 before the clip starts; otherwise the
        // red that SetDead leaves would tint the next appearance.
        AnimObj.Init();
        animation.Play("minionStart");
    }

    public Vector3 getSkillStartPoint() => Transform.Position;

    /// <summary>
    /// The cast comes before the division, so 30 of 40 gives 0.75 and not 0. Health below zero or
    /// above the maximum still gives a share from 0 to 1.
    /// </summary>
    public void RefreshHp() => SetHp(Math.Clamp((float)Data.hp / Data.getMaxHp(), 0, 1));

    public void ShowWhiteColor()
    {
        BodyImage.Color = red;
        Tween.After(HurtSeconds, NormalBody, this);
    }

    /// <summary>The clip ends with <see cref="GoBackPos"/>.</summary>
    public void AttackAction() => animation.Play("minionAtkAnim");

    public void GoBackPos() => animation.Play("minionAnim");

    /// <summary>The clip ends with <see cref="DeadAnimEnd"/>.</summary>
    public void SetDead()
    {
        SetHp(0);
        // Shows only as far as the clip raises ColorFillPhase, which AnimObj applies in its late
        // update.
        AnimObj.FillColor = red;
        animation.Play("minionDeadAnim");
    }

    public void DeadAnimEnd() => BattlePreLoadRes.unSpawnMinionItem(this);

    void NormalBody() => BodyImage.Color = Color.White;

    void SetHp(float share) => FighterBar.SetShare(Data.IsEnemy ? EnemyHpImage : HeroHpImage, share);
}
