/// <summary>Folds what the player's own alliance says of itself to its first line. The pages below use the room.</summary>
public sealed class FoldedFacts : Component
{
    [Stored]
    Transform facts = null!;

    [Stored]
    Text description = null!;

    [Stored]
    GameButton unfold = null!;

    [Stored]
    Text firstLine = null!;

    [Stored]
    GameButton fold = null!;

    [Stored]
    Transform[] below = [];

    bool isFolded = true;
    float raised;

    public void Refresh() => firstLine.ShowTyped(description.Content.ReplaceLineEndings(" "));

    protected override void OnCreate()
    {
        unfold.onEnableClick.Add(() => Fold(false));
        fold.onEnableClick.Add(() => Fold(true));
    }

    protected override void OnEnable() => Fold(isFolded);

    /// <summary>The page about other alliances needs the room itself.</summary>
    protected override void OnDisable() => Raise(0);

    void Fold(bool folded)
    {
        isFolded = folded;
        facts.SceneObject.SetActive(!folded);
        fold.SceneObject.SetActive(!folded);
        unfold.SceneObject.SetActive(folded);
        Raise(folded ? facts.Size.Y - unfold.Transform.Size.Y : 0);
    }

    void Raise(float height)
    {
        var way = new Vector2(0, height - raised);
        raised = height;
        foreach (var part in below)
            if (part.AnchorMin.Y == part.AnchorMax.Y)
                part.AnchoredPosition += way;
            else
                part.OffsetMax += way;
    }
}
