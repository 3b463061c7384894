// How an enemy dies, haunts and comes back. Every step of a death is a tween of this view, so a revival can call them all off.
public partial class EnemyItem
{
    const int DeathSound = 26;
    const int BossScream = 27;
    const int BossBurst = 28;
    /// <summary>
    /// The signs fade during the last 0.2 s before this moment: the tween in normolDead waits 0.6 -
    /// 0.2 = 0.4 s, so they reach alpha 0 just as the fog appears.
    /// </summary>
    const float FogDelay = 0.6f;

    /// <summary>
    /// Set by BeginDeath and cleared by revive. While it is true, refreshRound keeps the countdown
    /// hidden, even when a late RefreshHp calls it.
    /// </summary>
    bool isDying;

    public override void playDead()
    {
        BeginDeath();
        if (enemyData.boss)
            bossDead();
        else
        {
            Body.EnemyDeadAnim();
            MatchEffectManager.PlayDeadEffect(getSkillEndPoint());
            normolDead();
        }
        // A boss reaches normolDead only after BattleTimes.BossBurst, so his loot waits that much
        // longer than a common enemy's.
        MatchEffectManager.screenBattle!.Loot.Drop(
            enemyData,
            Transform.Position,
            BattleTimes.Fall + (enemyData.boss ? BattleTimes.BossBurst : 0)
        );
    }

    public void PlayDeadQuickly()
    {
        BeginDeath();
        Body.Vanish();
        Signs.Alpha = 0;
    }

    public override void SkillGhost() => Body.ShowGhost(true);

    public override void GhostToNormal()
    {
        Body.ShowGhost(false);
        base.GhostToNormal();
    }

    public override void revive()
    {
        // Must come first: a fade or fog still waiting would otherwise run on after the signs are
        // restored and hide them again.
        Tween.StopOf(this);
        isDying = false;
        Body.StandUp();
        Signs.Alpha = 1;
        TouchArea.SetActive(true);
        bossEff.Show(enemyData.boss);
        GhostToNormal();
    }

    void BeginDeath()
    {
        isDying = true;
        LetGo();
        TouchArea.SetActive(false);
        SetBossCenterText("");
        WeakPoint.SceneObject.SetActive(false);
        roundGroup.Hide();
        bossEff.Hide();
        cancelSelect();
        clearItemChoose();
        RemoveTauntMovie();
    }

    void bossDead()
    {
        var isBig = enemyData.Boss() == BigBoss;
        if (isBig)
            MatchEffectManager.PlayTitanDeadEffect(getSkillEndPoint());
        MatchEffectManager.PlayBossDeadStartEffect(getSkillEndPoint());
        SoundManager.Instance.PlaySound(BossScream);
        Body.BossDeadAnim();
        Tween.After(0.8f, Burst, this);
        Tween.After(BattleTimes.BossBurst, normolDead, this);

        void Burst()
        {
            SoundManager.Instance.PlaySound(BossBurst);
            // A big boss already got his own effect when bossDead began, so here he only adds the
            // sound.
            if (!isBig)
                MatchEffectManager.PlayBossDeadEffect(getSkillEndPoint());
        }
    }

    void normolDead()
    {
        SoundManager.Instance.PlaySound(DeathSound);
        Body.FadeRing();
        _ = new Tween(0.2f, t => Signs.Alpha = 1 - t, this).SetDelay(FogDelay - 0.2f);
        // The position is read when the fog appears, not when the death begins.
        Tween.After(FogDelay, () => MatchEffectManager.PlayDeadWuEffect(Transform.Position), this);
    }
}
