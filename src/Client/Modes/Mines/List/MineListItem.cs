/// <summary>A page of the mine list: a piece of the quarry with nine places for mines.</summary>
public class MineListItem : Component
{
    /// <summary>The light on the ground fades with each level.</summary>
    static readonly Color[] depths = [.. new[] { "#FFFFFF", "#FFE2D2", "#E6C4DA", "#B9AEE6", "#8E96D8" }.Select(Color.Parse)];

    public Image ground = null!;
    public MineListItemElem activityElem = null!;
    public MineListItemElem richElem = null!;
    public MineListItemElem[] normalElemList = [];
    public MineListItemElem[] poorElemList = [];

    /// <summary>Mines for which their kind has no place left are not shown.</summary>
    public void SetData(int page)
    {
        var model = MineBattleModel.Instance;
        var mines = (model.GetMinePageInfoByPage(page)?.mines ?? []).ToLookup(static mine =>
            (MineType?)ConfMineTemplate.Get(mine.mineSn)?.type
        );
        ground.Color = depths[Math.Clamp(model.curMineLv, 1, depths.Length) - 1];
        activityElem.SetData(mines[MineType.Active].LastOrDefault());
        richElem.SetData(mines[MineType.Rich].LastOrDefault());
        Fill(normalElemList, mines[MineType.Normal]);
        Fill(poorElemList, mines[MineType.Poor]);
        if (page != 1)
            return;
        GuideManager.Instance.Remove(GuideId.Guide_1110005);
        GuideManager.Instance.Add(GuideId.Guide_1110005, richElem.icon.Transform);
    }

    static void Fill(MineListItemElem[] places, IEnumerable<DMineInfo> mines)
    {
        foreach (var (index, place) in places.Index())
            place.SetData(mines.ElementAtOrDefault(index));
    }
}
