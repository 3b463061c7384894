/// <summary>A minion's icon and thin bar beside his owner.</summary>
public class MinionObj : Component, IMinionUnit, SkillPoint
{
    const float HurtSeconds = 0.3f;

    public Image BodyImage = null!;
    public Image HeroHpImage = null!;
    public Image EnemyHpImage = null!;
    public ClipPlayer animation = null!;

    BattleMinionData Data = null!;

    public void Init(BattleMinionData minion)
    {
        Data = minion;
        SceneObject.SetActive(true);
        BodyImage.SetSprite(IconType.Buff, minion.Config.icon);
        BodyImage.Color = Color.White;
        HeroHpImage.SceneObject.SetActive(!minion.IsEnemy);
        EnemyHpImage.SceneObject.SetActive(minion.IsEnemy);
        RefreshHp();
        animation.Play("minionStart");
    }

    public Vector3 getSkillStartPoint() => Transform.Position;

    public void RefreshHp() => ShowHealth(Math.Clamp((float)Data.hp / Data.getMaxHp(), 0, 1));

    public void ShowWhiteColor()
    {
        BodyImage.Color = new(1, 0, 0);
        Tween.After(HurtSeconds, () => BodyImage.Color = Color.White, this);
    }

    public void AttackAction() => animation.Play("minionAtkAnim");

    /// <summary>The clip ends with <see cref="DeadAnimEnd"/>.</summary>
    public void SetDead()
    {
        ShowHealth(0);
        animation.Play("minionDeadAnim");
    }

    public void DeadAnimEnd() => BattlePreLoadRes.unSpawnMinionItem(this);

    void ShowHealth(float share) => FighterBar.SetShare(Data.IsEnemy ? EnemyHpImage : HeroHpImage, share);
}
