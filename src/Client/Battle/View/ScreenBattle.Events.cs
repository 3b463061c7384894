// What the screen follows on the event bus: turns, banners, tips and the tutorial.
public partial class ScreenBattle
{
    public const int CastGuide = GuideId.Guide_20007;
    public const int ItemGuide = GuideId.Guide_1030001;
    public const int ItemTargetGuide = GuideId.Guide_1030002;

    /// <summary>The item and the level with which the tutorial shows how items are used.</summary>
    public const int GuideItem = GuideId.Guide_BattleItemId;

    const int ItemGuideLevel = 10201;
    const int FirstComboSound = 11;
    const int ComboSounds = 9;
    const float Darkness = 0.32f;
    const float BoardFade = 2.5f;
    const float SecondsToThrow = 0.5f;

    /// <summary>Automatic play was on when the battle ended.</summary>
    bool playedByItself;

    /// <summary>
    /// OnOpen calls this before Battle.Open, so the handlers are in place for whatever the battle
    /// announces while it opens. It must follow the check of the battle's kind, as OnUpdate reads
    /// Kind in each frame.
    /// </summary>
    void FollowBattle()
    {
        WhileOpen.EachFrame(OnUpdate);
        WhileOpen.Add(ApplicationCMD.COMBO_PLAY, ComboPlay);
        WhileOpen.Add(ApplicationCMD.COMBO_STOP, comboUI.playStopAnim);
        WhileOpen.Add(ApplicationCMD.BG_ROAD_START_RUN, StartRunBg);
        WhileOpen.Add(ApplicationCMD.NPC_REFRESH_FINISH, onRefreshFinish);
        WhileOpen.Add(ApplicationCMD.PLAYER_OPERATE_TURN, onLockOpen);
        WhileOpen.Add(ApplicationCMD.PLAYER_CLOSE_TURN, onLockClose);
        WhileOpen.Add(ApplicationCMD.SHOW_BATTLE_SKILL_NAME, onShowHeroSkillName);
        WhileOpen.Add(ApplicationCMD.SHOW_BATTLE_ALLIANCE_SKILL_NAME, onShowAllianceSkillName);
        WhileOpen.Add(ApplicationCMD.SHOW_BATTLE_STAGE_VISIBLE, onShowStage);
        WhileOpen.Add(ApplicationCMD.SHOW_BATTLE_VorD, onBattleEndText);
        WhileOpen.Add(ApplicationCMD.OnWindowOpen, EndDusk);
        WhileOpen.Add(ApplicationCMD.BATTLE_RESULT_SHOW, onShowBattleResult);
        WhileOpen.Add(ApplicationCMD.REVIVAL_UNANSWERED, OnRevivalUnanswered);
        WhileOpen.Add(ApplicationCMD.BATTLE_MONSTER_TIP, onShowMonsterTip);
        WhileOpen.Add(ApplicationCMD.BATTLE_HERO_TIP, onShowHeroTip);
        WhileOpen.Add(ApplicationCMD.STOP_PVP_BATTLE_UPDATE, OnStopped);
        WhileOpen.Add(ApplicationCMD.AutoBattleNew, autoBtn.UpdateAutoButton);
        WhileOpen.Add(ApplicationCMD.Guide_HideBattleMatch, HideBattleMatch);
        WhileOpen.Add(ApplicationCMD.OpenBattleTips, OpenBattleTips);
    }

    void OnUpdate()
    {
        // Worked out anew in each frame, so closing the tip or the window is enough to let the
        // battle go on. It is set before Match3Manager's update so that the board's step already
        // sees it. A kind that cannot wait is not paused.
        Battle.IsPaused = Kind.CanWait && (elementTip.ActiveSelf || WindowManager.IsActive(WindowType.Window_TwiceNotarizeNoModal));
        Match3Manager.OnUpdate();
        DamageUIManager.Instance.OnUpdate();
    }

    void ComboPlay(object? count)
    {
        // A notice without a whole number falls back on the count that SysModel holds.
        var combo = count as int? ?? SysModel.ComboNum;
        comboUI.play(combo);
        // The clamp keeps the id within 11 to 19: a combo of 1 plays 11, a combo of 4 plays 14,
        // and from 9 upwards it stays at 19.
        PlaySound(FirstComboSound + Math.Clamp(combo, 1, ComboSounds) - 1);
    }

    void StartRunBg()
    {
        HideFighterTips();
        bgMap.Run();
        // The board is darkened as at the end of a turn, because no move is taken while the
        // background runs.
        onLockClose();
    }

    void onRefreshFinish(object? wave)
    {
        // The first wave clears the board without GuideTurn, which onLockOpen runs at the start of
        // a turn.
        if (wave is 1)
            Darken(0);
        if (wave is 2 && GuideManager.Instance.Id == GuideId.Guide_200010)
            GuideManager.Instance.Next();
    }

    void OnStopped()
    {
        DefeatReason.Find();
        // Must be read before the button is set to off, or GoOn would have nothing to restore
        // after a revival.
        playedByItself = Match3Manager.isAutoBattle;
        autoBtn.Set(false);
    }

    static void OnRevivalUnanswered()
    {
        Dialogs.Toast("reconnect_message_sign_error_desc");
        Battle.OfferRevivalAgain();
    }

    void onLockClose()
    {
        Darken(Darkness);
        castReminder.OnMove();
    }

    void onLockOpen()
    {
        // The tutorial waits until the board is clear again; the reminder to cast starts at once.
        Darken(0).OnComplete(GuideTurn);
        castReminder.OnTurn();
    }

    Tween Darken(float alpha)
    {
        // Ends the fade that is still running on this image, so that two tweens don't write its
        // colour by turns. The new one starts from the colour reached so far, which avoids a jump.
        Tween.StopOf(matchBgBlack);
        var color = matchBgBlack.Color.WithAlpha(alpha);
        return Tween.To(() => matchBgBlack.Color, now => matchBgBlack.Color = now, color, BattleTimes.TurnOpening, matchBgBlack);
    }

    void onShowHeroSkillName(object? key) => heroSkillName.Show((string)key!);

    void onShowAllianceSkillName(object? key)
    {
        // Kinds that don't name unseen skills still show the skill of the level's rounds. If that
        // skill is not configured, its name is null and doesn't match the key.
        if (Kind.NamesUnseenSkills || (string)key! == ConfSkill.Get(BattleServerModel.Instance.Start!.LevelSkills.Round)?.name)
            allianceSkillName.Show((string)key!);
    }

    void onShowStage(object? choice)
    {
        HideFighterTips();
        // The notice carries a list of exactly four: the third says whether there is a target, the
        // fourth is the item's slot. Any other shape, null included, gives no slot and no target.
        var slot = choice is List<object> and [_, _, _, BattleItemSlot chosen] ? chosen : null;
        StageGroup.Show(slot, hasTarget: choice is List<object> and [_, _, true, _]);
        foreach (var button in battleItemList)
            button.ShowChosen(slot);
    }

    void onShowMonsterTip(object? fighter)
    {
        HideFighterTips();
        // No tip opens while StageGroup is up, but the tips shown before are hidden in either
        // case.
        if (fighter is BattleEnemy monster && !StageGroup.SceneObject.ActiveSelf)
            monsterTip.OnUpdate(monster);
    }

    void onShowHeroTip(object? fighter)
    {
        HideFighterTips();
        if (StageGroup.SceneObject.ActiveSelf)
            return;
        if (fighter is BattleHeroData hero)
            heroTip.OnUpdate(hero);
        else if (fighter is BattleEnemy opponent)
            heroTip.OnUpdateEnemy(opponent);
    }

    void HideFighterTips()
    {
        heroTip.SetPoolX();
        monsterTip.SetPoolX();
    }

    /// <summary>A tap beside the enemies takes back what was chosen last.</summary>
    static void OnClickOther(SceneObject _)
    {
        if (Battle.battleInfo?.itemChoose != null)
            Battle.battleInfo.clearTap();
        else
            Battle.battleInfo?.clearTarget();
    }

    void GuideTurn()
    {
        // The running tutorial moves on first, because CheckUseItemGuide does nothing while a
        // guide is active.
        if (GuideManager.Instance.IsNextMatchOperate())
            GuideManager.Instance.Next();
        CheckUseItemGuide();
    }

    /// <summary>
    /// Starts the lesson on items when no guide runs, the level fought and the world map's current
    /// level are both 10201, a visible hero is hurt, and the item is among the buttons. It is asked
    /// at each turn, so a hero hurt later can still set it off.
    /// </summary>
    void CheckUseItemGuide()
    {
        if (GuideManager.Instance.IsGuide || LevelId != ItemGuideLevel || WorldMapModel.Instance.CurLevelId != ItemGuideLevel)
            return;
        var hurt = heroList.Find(static view => view.SceneObject.ActiveSelf && !view.IsFullHp());
        if (hurt == null || !battleItemList.Exists(static button => button.sn == GuideItem))
            return;
        hurt.SetUseItemGuideTarget();
        // Decided before automatic play is switched off below, so that it comes back afterwards
        // just for a player who had it on.
        var whenOver = Match3Manager.isAutoBattle ? GoOnByItself : (Action?)null;
        if (GuideManager.Instance.SetAccwiz(ItemGuide, whenOver))
            autoBtn.Set(false);
    }

    /// <summary>Once the item flies: automatic play would take it back from the hand.</summary>
    void GoOnByItself() => Tween.After(SecondsToThrow, () => autoBtn.Set(true), autoBtn);

    static void OpenBattleTips(object? wanted)
    {
        // Only a boxed 1 starts the supporter; everything else stops it. Without a supporter
        // nothing happens.
        if (wanted is 1)
            Match3Manager.supporter?.Start();
        else
            Match3Manager.supporter?.Stop();
    }

    void HideBattleMatch()
    {
        enemyStage.HideWeakPoints();
        // The board's alpha runs from 1 to 0 over 2.5 seconds, and the tutorial goes on when it is
        // gone.
        new Tween(BoardFade, t => battleMatch.Alpha = 1 - t, battleMatch).OnComplete(GuideManager.Instance.Next);
    }

    /// <summary>
    /// Takes back the targets registered under the three guide ids when the screen closes, as their
    /// objects go with the view.
    /// </summary>
    static void RemoveGuideTargets()
    {
        foreach (var target in new[] { CastGuide, ItemGuide, ItemTargetGuide })
            GuideManager.Instance.Remove(target);
    }
}
