/*
 * Carries out the side effects that a tutorial step's row lists by id. The public Run looks up
 * each id and hands the row's name and first parameter to the private Run, which sends a
 * notification, calls a game system or uses a helper below. Step calls it after any jump and
 * battle wait, but before the step's own script.
 */
namespace Hot_Project;

/// <summary>The few things that a step does besides showing something: the special functions, by their names.</summary>
static class StepActions
{
    public static void Run(int[] rows)
    {
        // Rows act in the order listed. An empty parameter list gives 0, while an id without a row
        // throws.
        foreach (var row in rows.Select(ConfGuideSpecialFunc.Get))
            Run(row!.func, row.objectiveParam1.FirstOrDefault());
    }

    static void Run(string func, int parameter)
    {
        var bus = NotificationManager.Instance;
        switch (func)
        {
            case "fillPower":
                FillPower(parameter);
                break;
            case "showHints":
                bus.Notify(ApplicationCMD.OpenBattleTips, 1);
                break;
            case "hideBoard":
                bus.Notify(ApplicationCMD.Guide_HideBattleMatch);
                break;
            case "showResult":
                LessonBattle.ShowResult(parameter);
                break;
            case "playTimeline":
                bus.Notify(ApplicationCMD.START_PLAY_TIMELINE);
                break;
            case "closeTimeline":
                bus.Notify(ApplicationCMD.CLOSE_PLAY_TIMELINE);
                break;
            case "showFuel":
                bus.Notify(ApplicationCMD.SHOW_HOME_GAS, true);
                break;
            case "repairBus":
                bus.Notify(ApplicationCMD.HIDE_HOME_SCHOOL_GAS);
                SoundManager.Instance.PlaySound(SoundType.MUSIC_Construction_End);
                break;
            case "lookAtBus":
                LookAtBus();
                break;
            case "openSummons":
                Window_Summon.Open(new());
                break;
            case "tellOfInvitations":
                WindowManager.ShowWindow(WindowType.Window_Friend, new Window_Friend.Param { type = Window_Friend.MayInvite });
                break;
            case "upgradeBuilding":
                // The parameter is a building id, from which the config's sn is looked up; the
                // building must already exist, or this throws.
                GuideOfflineManager.UpgradeBuilding(HomeModel.Instance.GetBuildingByBId(parameter)!.config!.sn, parameter);
                break;
            // An unknown name is only logged, so the remaining rows still run.
            default:
                LogHub.Error($"The tutorial has no function '{func}'.");
                break;
        }
    }

    static void FillPower(int heroSn)
    {
        // Needs a battle in progress; a hero who is absent or no longer alive is skipped.
        if (BattleManager.Instance.battleInfo!.getAliveHeros().Find(hero => hero.confHero.sn == heroSn) is not { } caster)
            return;
        caster.AddPowerNoMovie(caster.getMaxPower());
        caster.GetUI()?.fullPower();
    }

    static void LookAtBus()
    {
        // Does nothing unless the home screen and its building manager exist, so the step goes on
        // without the camera move.
        if (ScreenManager.GetScreen(ScreenType.HOME_SCREEN) is ScreenHome home && home.GetBuildingMgr() is { } map)
            map.Move(map.TargetOf(home.nearGroup.Bind<Transform>("ScenePos/BusStop/SchoolBus")), glides: true, null);
    }
}
