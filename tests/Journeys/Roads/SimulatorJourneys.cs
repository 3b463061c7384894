/*
 * Runs a level through the battle simulator and then fights the same level for real. The
 * FightPveTest flag decides which of the two the fight button leads to, so it is set before the
 * level is opened and cleared before the real battle.
 */
namespace Kettlehelm.Journeys;

public sealed class SimulatorJourneys : Journey
{
    [Journey]
    public void A_level_is_simulated_and_then_fought()
    {
        Start(Gm.Level(12));
        var level = WorldMapModel.Instance.CurLevelId;
        GameConfigManager.Instance.FightPveTest = true;
        OpenLevel(level);
        Tap("To battle");
        Tap("GameButton_Fight");

        Type("InputField", "6");
        Tap("Start");
        Wait(1);
        Tap("Start");
        Wait(4);
        // Each of the six simulated fights must end as either won or lost.
        Assert.Equal(6, ReadNumber("WinNumText") + ReadNumber("LoseNumText"));
        Picture("counted");
        Tap("Start");
        Tap("Window_PveTestScript/GameButton_Close");

        GameConfigManager.Instance.FightPveTest = false;
        Tap(LevelOnMap(level));
        Tap("To battle");
        Fight();
        PlayToTheEnd();
        Assert.True(WorldMapModel.Instance.IsPassLevel(level));
    }
}
