namespace Kettlehelm.Journeys;

// The maps of the campaign.
public abstract partial class Journey
{
    protected static Target LevelOnMap(int level) =>
        Target.Of<GameButton>(button =>
            button.Name == "GameButton_Atk"
            && button.Transform.Parent!.Parent!.GetComponent<ChapterLevelItemScript>()!.LevelInfo.Id == level
        );

    /// <summary>From home to the map that was shown last, and into one of its chapters.</summary>
    protected void EnterChapter(int chapter)
    {
        if (IsHome)
            Tap("Button_World");
        TapOnMap($"ChapterItem{chapter % 100}/PolygonCollider");
        See("GameButton_Atk");
    }

    /// <summary>From home to the window of a level of the first map.</summary>
    protected void OpenLevel(int level)
    {
        EnterChapter(ConfLevelInfo.Get(level)!.chapter);
        Tap(LevelOnMap(level));
    }
}
