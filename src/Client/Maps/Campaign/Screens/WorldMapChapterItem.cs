/// <summary>A chapter of the first map. What is to come shows there, dark and behind a cloud, and the first chapters beckon.</summary>
public class WorldMapChapterItem : WorldMapChapterItemScript
{
    const int LastChapterThatBeckons = 3;
    const int EnergyForAFight = 3;

    public SceneObject Rect_Mask = null!;
    public SceneObject Rect_Effect = null!;

    public override void SetData(ChapterInfo chapter, Action callback)
    {
        base.SetData(chapter, callback);
        Rect_Effect.SetActive(
            chapter is { Id: <= LastChapterThatBeckons, ChapterState: ChapterState.Unlock }
                && PlayerModel.Instance.PveEnergy >= EnergyForAFight
                && !GuideManager.Instance.IsGuide
        );
    }

    protected override void ShowEntrance(bool isOpen) => Rect_Mask.SetActive(!isOpen);
}
