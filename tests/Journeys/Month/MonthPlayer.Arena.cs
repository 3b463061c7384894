namespace Kettlehelm.Journeys;

// Raids on other players.
public sealed partial class MonthPlayer
{
    const int RaidsAVisit = 2;

    void Raid()
    {
        for (var raids = 0; raids < RaidsAVisit && WatchtowerModel.WatchtowerValid && Me.RaidEnergy > 0 && Me.Food > 500; raids++)
        {
            Tap("Button_Arena");
            Tap("Find an opponent");
            Tap("Attack");
            Agree();
            PlayBattle();
            GoHome();
            Did(Feature.Arena);
        }
        if (PvpBoxModel.Instance.status != PvpBoxState.Full)
            return;
        Tap("Button_Arena");
        Tap("box");
        Tap("OK");
    }
}
