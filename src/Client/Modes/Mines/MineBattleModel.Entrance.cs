// Who may enter the mine war, and the guides that lead there.
public partial class MineBattleModel
{
    const int GuidesFromLevel = 10;

    /// <summary>The stronghold is high enough for an artifact furnace.</summary>
    public bool CastleReachLevel => ArtifactModel.Instance.IsOpen;

    /// <summary>The player has an artifact furnace.</summary>
    public bool IsUnlock => Furnace != null;

    /// <summary>The server has switched the mine war off.</summary>
    public bool IsMineWarSwitch => ApplicationModel.Instance.GetSwitch(SwitchConstants.MINEWAR_SPECIAL_CONTROL) == "1";

    /// <summary>The server has switched off calling teams back.</summary>
    public bool IsMineWarCallBackSwitch => ApplicationModel.Instance.GetSwitch(SwitchConstants.MINEWAR_CALLBACK_SPECIAL_CONTROL) == "1";

    /// <summary>The player's highest.</summary>
    public static HomeBuildingData? Furnace => HomeModel.Instance.GetMaxLevelBuilding(eBuildingType.ArtifactFurnace);

    bool MayGuide =>
        !IsMineWarSwitch
        && IsUnlock
        // Before that nobody has told of a truce, which forbids them.
        && activeMineLv > 0
        && !GuideManager.Instance.IsGuide
        && PlayerModel.Instance.Level >= GuidesFromLevel
        && ScreenManager.IsOpen(ScreenType.HOME_SCREEN)
        && WindowManager.CurrentWindow < 0;

    /// <summary>Whether the mine war is switched off; if so, the player is told.</summary>
    public bool IsMineWarClose()
    {
        if (IsMineWarSwitch)
            Dialogs.TellClosed();
        return IsMineWarSwitch;
    }

    /// <summary>Starts the guide into the mines if it is due and nothing else goes on.</summary>
    public bool CheckMineWar1Accwiz() => MayGuide && GuideManager.Instance.SetAccwiz(GuideId.Guide_1110001);

    /// <summary>The same for the guide to their second level.</summary>
    public bool CheckMineWar2Accwiz() => MayGuide && Furnace!.level > 1 && GuideManager.Instance.SetAccwiz(GuideId.Guide_1120001);
}
