/// <summary>Takes the player to the place of a step.</summary>
public static class GuideJump
{
    /// <summary>
    /// These match jumpType in the jump's row. The switch has no default, so a row with another
    /// value, such as 4, leads nowhere.
    /// </summary>
    const int ToPlot = 1;
    const int ToBuilding = 2;
    const int ToPlace = 3;
    const int ToBattle = 5;
    const int ToHome = 6;
    const int ToTeamEditor = 7;

    // The ways to go: a camera that glides or a screen that fades, and for a building the fade.
    const int Smoothly = 2;
    const int BehindCover = 3;

    /// <summary>
    /// Shared by all jumps, so a battle still pending from an earlier step is remembered here until
    /// Close.
    /// </summary>
    static readonly GuideBattleCheck guideBattleCheck = new();

    public static void Jump(ConfGuideClient confGuideClient)
    {
        if (ConfGuideJump.Get(confGuideClient.jumpId) is not { } jump)
            return;
        var jumps = JumpManager.Instance;
        var isSmooth = jump.moveType == Smoothly;
        switch (jump.jumpType)
        {
            case ToPlot:
                jumps.Jump(eJumpType.HomeGrid, jump.jumpGridId, isSmooth);
                break;
            case ToBuilding:
                // For a building the flag means the fade: moveType 3 passes true, while 2, smooth
                // elsewhere, passes false.
                jumps.Jump(eJumpType.HomeBuilding, jump.jumpBuilding, jump.moveType == BehindCover);
                break;
            case ToPlace:
                jumps.Jump(eJumpType.HomeScreenPos, jump.jumpPos[0], jump.jumpPos[1], 0, isSmooth);
                break;
            case ToBattle:
                // Close forgets a pending battle first; otherwise CheckToBattle would answer true
                // for the old one and never start this step's.
                guideBattleCheck.Close();
                guideBattleCheck.CheckToBattle(confGuideClient.sn);
                break;
            // Already at home, hiding the windows is enough. This guarded case must stand before
            // the plain ToHome, which would otherwise cover it.
            case ToHome when ScreenManager.CurrentScreen == ScreenType.HOME_SCREEN:
                WindowManager.HideAllWindow();
                break;
            case ToHome:
                jumps.EnterHomeScreen(isSmooth, isHideAllWindow: true);
                break;
            case ToTeamEditor:
                guideBattleCheck.Close();
                GuideDataManager.Instance.onEditTeamBeforeBattle(jump.turnToDungeonId);
                break;
        }
    }
}
