/// <summary>A titan in the light of its element, with its name, its stars and its health. Its style is "titan-portrait".</summary>
public class TitanPortrait : Component
{
    public FigureStand Rect_TitanBodyParent = null!;
    public Transform Rect_EffectParent = null!;
    public Image Image_Label1 = null!;
    public Text Text_Name = null!;
    public StarRow Rect_Stars = null!;
    public Text Text_State = null!;
    public TitanHealth Slider_Hp = null!;

    // What only a rare one has.
    public SceneObject Rect_Rare = null!;
    public Image Image_RareFrame2 = null!;
    public GameButton GameButton_DropItem = null!;
    public Image Image_DropItemIcon = null!;
    public StarRow Rect_DropItemStars = null!;

    /// <summary>
    /// Kept for two uses: to tell whether the next titan needs another light, and to know the item
    /// when the drop is clicked.
    /// </summary>
    AllianceTitanInfo titan = new();

    public void Show(AllianceTitanInfo shown, TitanState state)
    {
        // Compared before the field is replaced, or the names would always match and the light
        // would never change. An equal name spares loading and copying the effect again.
        if (shown.EffectBgName != titan.EffectBgName)
            ShowLight(shown.EffectBgName);
        // ShowRarity and ExplainDrop read this field, so it has to be set before either runs.
        titan = shown;
        Text_Name.Content = titan.Name;
        Rect_Stars.Show(titan.Star);
        Slider_Hp.Show(titan);
        CommonUtil.ShowOrHide(Image_Label1, titan.LabelSprite);
        Text_State.SetI18N(state == TitanState.Defeated ? "titan_defeated_desc_001" : "titan_escaped_desc_001");
        // While the titan is still hunted the label above gets the escape text too, but its parent
        // is hidden here, so nobody sees it.
        Text_State.Transform.Parent!.SceneObject.SetActive(state is TitanState.Defeated or TitanState.Escaped);
        ShowRarity();
        // Without a model the stand is left alone and keeps the figure it had.
        if (titan.Model != "")
            Rect_TitanBodyParent.Show(titan.Model);
    }

    protected override void OnCreate() => GameButton_DropItem.onEnableClick.Add(ExplainDrop);

    void ShowLight(string name)
    {
        // The old light goes first, or the copies would pile up under the parent. An empty name
        // leaves it bare.
        EngineUtil.ClearChildrenImmediate(Rect_EffectParent);
        if (name != "")
            AssetManager
                .Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(ResourcePath.GetEffectForUIPath(name), ".prefab")!
                .Copy(Rect_EffectParent);
    }

    void ShowRarity()
    {
        var isRare = titan.Type == TitanType.Rare;
        Rect_Rare.SetActive(isRare);
        Image_RareFrame2.SceneObject.SetActive(isRare);
        // A titan without a monster asks for element 0; when no element is found, the frame keeps
        // its former colour.
        if (ConfRelation.Get(titan.ConfMonster?.relation ?? 0) is { } element)
            Image_RareFrame2.Tint(element.cardFrameColor);
        // Also keeps ExplainDrop from being clicked without an item, which it takes for granted.
        GameButton_DropItem.SceneObject.SetActive(isRare && titan.DropConfItem != null);
        Image_DropItemIcon.Sprite = titan.DropItemIconSprite;
        Rect_DropItemStars.Show(titan.DropItemStar);
    }

    void ExplainDrop()
    {
        var item = titan.DropConfItem!.sn;
        TipManager.ShowItemTip(
            ItemModel.Instance.GetDataByKey(item),
            GameButton_DropItem.Beside(Vector2.Zero),
            item,
            true,
            PageTipType.Common
        );
    }
}
