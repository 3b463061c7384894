/// <summary>What the tips of skills share: a line for each thing that the skill does.</summary>
public abstract class SkillTipView : TipView
{
    const int MarkChild = 0;
    const int TextChild = 1;

    public Transform Transform_Info = null!;

    /// <summary>The line to copy; it lies outside the list.</summary>
    public SceneObject Rect_SkillIntroduce = null!;

    /// <summary>Lists the impacts that have a description, up to the first that isn't known.</summary>
    /// <param name="staged">If it has three stages, all of them are listed instead.</param>
    protected void ListImpacts(List<int> impactIds, Func<ConfImpact, int[]> numbersOf, ConfSkill? staged)
    {
        EngineUtil.ClearChildrenImmediate(Transform_Info);
        if (staged is { skillType: not SkillType.Plain })
        {
            foreach (var (text, isTitle) in SkillLines.Of(staged, numbersOf))
                Add(isTitle ? $"<b>{text}</b>" : text, isMarked: !isTitle);
            return;
        }
        foreach (var impact in impactIds.Select(ConfImpact.Get).TakeWhile(static impact => impact != null).OfType<ConfImpact>())
        {
            if (TextOf(impact.impactDes, [.. numbersOf(impact)]) is not "" and var description)
                Add(description, isMarked: true);
        }
    }

    void Add(string text, bool isMarked)
    {
        var line = EngineUtil.CreateObject(Rect_SkillIntroduce, Transform_Info)!;
        line.SetActive(true);
        line.Transform.GetChild(MarkChild).SceneObject.SetActive(isMarked);
        line.Transform.GetChild(TextChild).GetComponent<Text>()!.Content = text;
    }
}
