using Orvex.UI;

namespace Kettlehelm.Journeys;

public sealed class SimulatorJourneys : Journey
{
    [Journey]
    public void A_level_is_simulated_and_then_fought()
    {
        Start(Gm.Level(12));
        var level = WorldMapModel.Instance.CurLevelId;
        GameConfigManager.Instance.FightPveTest = true;
        Send(new msg.CSStageLevelBattleNew { levelId = level, teamId = 1 });
        WaitUntil(static () => BattleServerModel.Instance.Start != null, "the battle is granted");
        Step("open the simulator", static () => WindowManager.ShowWindow(WindowType.Window_PveTestScript));

        Type("InputField", "6");
        Tap("Start");
        Wait(1);
        Tap("Start");
        Wait(4);
        Assert.Equal(6, ReadNumber("WinNumText") + ReadNumber("LoseNumText"));
        Picture("counted");
        Tap("Start");
        Tap("GameButton_Close");

        GameConfigManager.Instance.FightPveTest = false;
        EnterLevel(level);
        PlayToTheEnd();
        Assert.True(WorldMapModel.Instance.IsPassLevel(level));
    }
}
