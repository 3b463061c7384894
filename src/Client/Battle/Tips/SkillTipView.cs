/// <summary>What the tips of skills share: a line for each thing that the skill does.</summary>
public abstract class SkillTipView : TipView
{
    const int TextChild = 1;

    public Transform Transform_Info = null!;

    /// <summary>The line to copy; it lies outside the list.</summary>
    public SceneObject Rect_SkillIntroduce = null!;

    /// <summary>Lists the impacts that have a description, up to the first that isn't known.</summary>
    protected void ListImpacts(List<int> impactIds, Func<ConfImpact, int[]> numbersOf)
    {
        EngineUtil.ClearChildrenImmediate(Transform_Info);
        foreach (var id in impactIds)
        {
            if (ConfImpact.Get(id) is not { } impact)
                break;
            var description = TextOf(impact.impactDes, [.. numbersOf(impact)]);
            if (description == "")
                continue;
            var line = EngineUtil.CreateObject(Rect_SkillIntroduce, Transform_Info)!;
            line.SetActive(true);
            line.Transform.GetChild(TextChild).GetComponent<Text>()!.Content = description;
        }
    }
}
