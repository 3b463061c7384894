/// <summary>Lays out the cells of a hero's tree in a scroll view's content, and keeps them up to date.</summary>
public class TalentTreeLogic(Transform containerTf) : ITalentTree
{
    /// <summary>
    /// The steps depend on how many cells neighbouring rows have. Rows of 1, 2 and 1 cells stand at
    /// depths 150, 430 and 710, and the content is then 910 high.
    /// </summary>
    const float Top = 150;
    const float StraightStep = 460;
    const float SlantedStep = 280;
    const float Bottom = 200;

    readonly Transform itemContainerGo = containerTf.Bind<Transform>("ItemContainer");
    readonly Transform lineContainerGo = containerTf.Bind<Transform>("LineContainer");
    readonly List<TalentItem> talentItemList = [];

    public HeroData HeroData { get; private set; } = null!;

    public void OnOpen(HeroData hero)
    {
        // Set before the tree is built, because SetTreeNode checks each row against this hero.
        HeroData = hero;
        talentItemList.Clear();
        EngineUtil.ClearChildrenImmediate(itemContainerGo);
        EngineUtil.ClearChildrenImmediate(lineContainerGo);
        containerTf.AnchoredPosition = containerTf.AnchoredPosition with { Y = 0 };
        if (TalentModel.Instance.GetTreeData(hero.ConfTalentClassRelation?.talentGridId ?? 0) is { } treeData)
            SetTreeNode(treeData);
    }

    /// <summary>The lowest cell that is learned gets the light.</summary>
    public void RefreshShow(HeroData hero)
    {
        HeroData = hero;
        // DefaultIfEmpty puts in a 0 for a hero without talents, where Max alone would throw.
        var latest = hero.Dhero.talents.DefaultIfEmpty().Max();
        talentItemList.ForEach(cell => cell.RefreshShow(latest));
    }

    public void HideEffect() => talentItemList.ForEach(static cell => cell.HideEffect());

    public bool IsActiveTalent(int sn) => sn > 0 && HeroData.Dhero.talents.Contains(sn);

    public void SelectTalentItem(int sn, bool isSelect) => talentItemList.Find(cell => cell.TalentGridId == sn)?.Select(isSelect);

    void SetTreeNode(TalentTreeData treeData)
    {
        var depth = Top;
        var lastNodeCount = 0;
        for (var row = 1; treeData.GetTreeRowNodeList(row) is { } places; row++)
        {
            // The first cell of a row speaks for the whole row. Once it is out of the hero's
            // reach, this row and the ones below are left out; a cell with no table row doesn't
            // stop the layout.
            if (
                ConfTalentGrid.Get(TalentItem.KeyOf(treeData.treeId, row, places[0])) is { } first
                && !TalentRules.IsWithinReach(first, HeroData.ConfHero)
            )
                break;
            if (lastNodeCount > 0)
                depth += lastNodeCount == places.Count ? StraightStep : SlantedStep;
            foreach (var place in places)
            {
                var cell = TalentItem.GetHeroItem(itemContainerGo);
                talentItemList.Add(cell);
                cell.SetData(this, treeData.treeId, row, place);
                cell.SetPos(depth);
                cell.SetLine(lineContainerGo, lastNodeCount);
                // Zero is also what RefreshShow passes for a hero without talents, so a freshly
                // laid tree singles out no learned cell.
                cell.RefreshShow(0);
            }
            lastNodeCount = places.Count;
        }
        // Only rows that were laid out count towards the height, so a tree cut short leaves no
        // empty space to scroll through.
        containerTf.SizeDelta = new(0, depth + Bottom);
    }
}
