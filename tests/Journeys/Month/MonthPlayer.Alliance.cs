/*
 * Plays the alliance's part of the month through the game's own buttons: joining, hunting a titan
 * and fighting in a war. Each method first asks the models whether its step is possible and
 * returns quietly if not. Otherwise it taps its way there and ends by noting the feature with Did.
 */
namespace Kettlehelm.Journeys;

// The alliance and its titans.
public sealed partial class MonthPlayer
{
    static AllianceModel Alliance => AllianceModel.Instance;

    void MeetAlliance()
    {
        if (!Alliance.IsOpenAlliance || Alliance.HasLeague)
            return;
        JoinAlliance("Kettle On");
        Did(Feature.Alliance);
    }

    /// <summary>
    /// Needs an alliance, a running hunt, at least one point of boss energy and HasBeds; the taps
    /// would otherwise wait for buttons that lead nowhere.
    /// </summary>
    void HuntTitan()
    {
        if (!Alliance.HasLeague || !Alliance.Hunt.IsHunting || Me.BossEnergy < 1 || !HasBeds)
            return;
        Tap("Button_Alliance");
        Tap("Titans");
        Tap("Attack");
        Tap("Attack");
        Tap("GameButton_Fight");
        AwaitBattle();
        PlayToTheEnd(WindowType.Window_AllianceTitanHuntResult);
        Did(Feature.Titans);
    }

    /// <summary>One attack a war, with the player's own best.</summary>
    void GoToWar()
    {
        var war = Alliance.War;
        // A missing war fails the pattern too. Points already won mean that the attack was made,
        // and once the diary knows a day with a war, later ones are passed over.
        if (
            !Alliance.HasLeague
            || war is not { WarStage: AllianceWarStage.BattleBegan, Spectator: false }
            || war.GetMemberPoint(Me.ID) > 0
            || diary.DayOf(Feature.War) != null
        )
            return;
        Tap("Button_Alliance");
        Tap("War");
        Tap("Battlefield");
        Tap("Find an enemy");
        Tap("GameButton_Attack");
        Tap("Fill up");
        Tap("GameButton_Fight");
        WaitUntil(static () => BattleManager.Instance.IsInBattle, "the battle opens");
        // Takes a turn before it waits for the map to come back.
        AwaitTurn();
        PlayUntil(static () => ScreenManager.IsOpen(ScreenType.SCREEN_ALLIANCE_WAR), "the map is back");
        Did(Feature.War);
    }
}
