using Orvex.Net;

/// <summary>Takes a step into its battle: the first tutorial's at once, any other when the server has granted it.</summary>
public class GuideBattleCheck
{
    const int FramesToSettle = 2;

    /// <summary>The step whose battle is on its way; 0 or less without one.</summary>
    public int _toBattleGuideId;

    int _toBattleLevelId;

    public void Open()
    {
        Close();
        NotificationManager.Instance.Add(ApplicationCMD.BEFORE_BATTLEUT, LoadAssetBeforeBattle);
    }

    public void Close()
    {
        _toBattleGuideId = -1;
        NotificationManager.Instance.Remove(ApplicationCMD.BEFORE_BATTLEUT, LoadAssetBeforeBattle);
    }

    /// <summary>Whether a battle is on its way: one from before, or that of the step.</summary>
    public bool CheckToBattle(int guideId) =>
        _toBattleGuideId > 0
        || ConfGuideClient.Get(guideId) is { jumpId: > 0 } config && (CheckToLocalBattle(config) || CheckToNetBattle(config));

    public bool CheckToLocalBattle(ConfGuideClient config)
    {
        if (!GuideManager.Instance.IsForceGuide || !AimAt(config))
            return false;
        BattleServerModel.Instance.TakeTutorialLevel(_toBattleLevelId);
        LoadAssetBeforeBattle();
        return true;
    }

    public bool CheckToNetBattle(ConfGuideClient config)
    {
        if (GuideManager.Instance.IsForceGuide || !AimAt(config))
            return false;
        Net.Send(new CSStageLevelBattleNew { teamId = (int)TeamType.NormalTeam, levelId = _toBattleLevelId }, true);
        return true;
    }

    public void LoadAssetBeforeBattle()
    {
        if (_toBattleGuideId < 1)
            return;
        var team = EditTeamNewModel.Instance.LastPveAttackTeamId;
        BattlePreLoadRes.preLoadRes(team, _toBattleLevelId, StartUtRotation, null, handleOnLoadAssetFinished, checkAsset: false);
    }

    /// <summary>For the patch: how far the battle has loaded.</summary>
    public void StartUtRotation(float progress, int failCount) { }

    /// <summary>The battle opens also when something of it is missing.</summary>
    public void handleOnLoadAssetFinished(bool isSucceed)
    {
        GuideManager.Instance.SetGuideId(_toBattleGuideId);
        ShowBattle(_toBattleLevelId);
    }

    /// <summary>Puts the battle that has been loaded in the place of whatever shows, also of another battle.</summary>
    public static void ShowBattle(int levelId)
    {
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        EngineUtil.SetFrameOut(FramesToSettle, () =>
        {
            // The player may have been sent back to the login meanwhile.
            if (!GuideManager.Instance.IsGuide)
                return;
            UIFaceManager.Hide();
            WindowManager.HideAllWindow();
            ScreenBattle.Open(levelId);
        });
    }

    bool AimAt(ConfGuideClient config)
    {
        _toBattleLevelId = ConfGuideJump.Get(config.jumpId)?.turnToDungeonId ?? 0;
        if (_toBattleLevelId > 0)
            _toBattleGuideId = config.sn;
        return _toBattleLevelId > 0;
    }
}
