/*
 * Plays the raids on other players and counts their outcome for the diary. Raid looks for
 * opponents in the arena and adds duels and medals to today's page, from which the diary later
 * judges the balance. TakeRevenge answers a lost defence once and leaves those counts alone.
 */
namespace Kettlehelm.Journeys;

// Raids on other players.
public sealed partial class MonthPlayer
{
    const int RaidsAVisit = 2;

    void Raid()
    {
        // Asked again before each raid, since a raid can use up what the next one needs. With 500
        // food or less the visit ends early.
        for (var raids = 0; raids < RaidsAVisit && WatchtowerModel.WatchtowerValid && Me.RaidEnergy > 0 && Me.Food > 500; raids++)
        {
            Tap("Button_Arena");
            Tap("Find an opponent");
            See("Attack");
            // Read once Attack is in sight, when the opponent has been found, and before the
            // fight. Both medal sums grow whatever the outcome, as they compare the offers and not
            // the winnings.
            var opponent = RaidsModel.Instance.dMatchInfo!;
            Today.MedalsOffered += opponent.winMedal;
            Today.MedalsAtStake += opponent.lossMedal;
            Tap("Attack");
            Agree();
            Today.Duels++;
            Today.DuelsWon += PlayBattle() ? 1 : 0;
            GoHome();
            Did(Feature.Arena);
        }
        // The box is tapped only when full, also on a visit without a raid.
        if (PvpBoxModel.Instance.status != PvpBoxState.Full)
            return;
        Tap("Button_Arena");
        Tap("box");
        Tap("OK");
    }

    /// <summary>On somebody who has beaten the home's guard.</summary>
    void TakeRevenge()
    {
        // Leaves unless the tower stands idle and some battle in the log still allows a revenge.
        if (
            diary.DayOf(Feature.Revenge) != null
            || Me.RaidEnergy < 1
            || Home.GetMaxLevelBuilding(eBuildingType.Watchtower) is not { IsBusy: false } tower
            || BattleLogModel.Instance.logs.Values.All(static log => log.revengeAmount < 1)
        )
            return;
        Operate(tower, eBuildSelect.Watchtower);
        TapOnMap("Window_WatchTowerScript/gameButton_Revenge");
        Tap("Attack");
        Agree();
        PlayBattle();
        Did(Feature.Revenge);
    }
}
