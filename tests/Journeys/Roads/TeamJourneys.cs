namespace Kettlehelm.Journeys;

public sealed class TeamJourneys : Journey
{
    [Journey]
    public void Every_picker_leads_back_to_the_editor()
    {
        Start(Gm.Veteran, Gm.Artifact(53101), Gm.Artifact(54101));
        OpenTeamEditor(10105);
        Wait(1);
        Picture("editor");
        Tap(TeamPosition(1));
        ClosePicker();
        Tap(TroopAt(1));
        ClosePicker();
        Tap(ArtifactAt(1));
        ClosePicker();
        Tap(ItemSlot(0));
        Back();
        Fight();
    }
}
