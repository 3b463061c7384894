/// <summary>What the tip of a talent needs of the tree whose cell was tapped.</summary>
public interface ITalentTree
{
    HeroData HeroData { get; }

    /// <summary>Marks the cell that the tip explains, or takes the mark away.</summary>
    void SelectTalentItem(int sn, bool isSelect);
}
