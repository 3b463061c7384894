/// <summary>A titan in the light of its element, with its name, its stars and its health. Its style is "titan-portrait".</summary>
public class TitanPortrait : Component
{
    /// <summary>One for each element.</summary>
    public SceneObject[] lights = [];
    public FigureStand stand = null!;
    public Image element = null!;
    public Text titanName = null!;
    public StarRow stars = null!;
    public SceneObject rareMark = null!;
    public Text state = null!;
    public TitanHealth health = null!;
    public GameButton drop = null!;
    public Image dropIcon = null!;
    public StarRow dropStars = null!;

    /// <summary>
    /// The click handler is added once and reads this field at each click, so it explains the item
    /// shown last.
    /// </summary>
    ConfItem? dropItem;

    public void Show(AllianceTitanInfo titan)
    {
        titanName.Content = titan.Name;
        stars.Show(titan.Star);
        rareMark.SetActive(titan.IsRare);
        health.Show(titan);
        state.SetI18N(titan.State == TitanState.Defeated ? "titan_defeated_desc_001" : "titan_escaped_desc_001");
        // Hides the label during the hunt, when the text set above would wrongly speak of an
        // escape.
        state.Transform.Parent!.SceneObject.SetActive(titan.State != TitanState.Hunted);
        // Comes before the return below, so a titan without a monster doesn't keep the drop of the
        // one before.
        ShowDrop(titan.DropConfItem);
        // Without a monster the figure, the element's tile and the lights stay as they were.
        if (titan.ConfMonster is not { } monster)
            return;
        stand.Show(monster.model);
        element.ShowSprite(IconType.BattleUIMatch, $"{monster.relation}_1");
        // Relations count from 1 and lights from 0: relation 3 turns on lights[2] and turns off
        // the others. A relation of 0, or one beyond the array, leaves them all dark.
        for (var i = 0; i < lights.Length; i++)
            lights[i].SetActive(monster.relation == i + 1);
    }

    protected override void OnCreate() =>
        drop.onEnableClick.Add(() =>
            TipManager.ShowItemTip(
                ItemModel.Instance.GetDataByKey(dropItem!.sn),
                drop.Beside(Vector2.Zero),
                dropItem.sn,
                true,
                PageTipType.Common
            )
        );

    void ShowDrop(ConfItem? item)
    {
        dropItem = item;
        // The button is only there with an item, which is why the click handler can use dropItem
        // without a check.
        drop.SceneObject.SetActive(item != null);
        dropIcon.ShowSprite(IconType.Item, item?.icon);
        dropStars.Show(item?.star ?? 0);
    }
}
