/// <summary>One level of mines in their selector.</summary>
public class MineListLvItem : Component
{
    public Text lvText = null!;
    public GameButton GameButton_Lv = null!;
    public Image Image_Lv = null!;

    /// <summary>Marks the highest level.</summary>
    public SceneObject upGo = null!;

    int level = 1;
    Action? hideLevelGroupAction;

    static MineBattleModel Mines => MineBattleModel.Instance;

    public static MineListLvItem GetItem(Transform parent) => UITemplate.Add<MineListLvItem>("Window_MineBattle/MineListLvItem", parent);

    /// <param name="fold">Runs after a tap.</param>
    public void Init(int level, Action fold)
    {
        this.level = level;
        hideLevelGroupAction = fold;
        lvText.SetI18N("minewar_mining_area_name", level);
        upGo.SetActive(level == Mines.maxMineLv);
        // Decides which handler a tap reaches: levels up to activeMineLv go to OnClickLvItem,
        // higher ones to OnClickUnAbleLvItem.
        GameButton_Lv.SetButtonEnable(level <= Mines.activeMineLv);
    }

    /// <summary>
    /// Compares with curMineLv at the time of the call, so the mark moves only when MineListLvAnim
    /// refreshes its items, at each step of a slide.
    /// </summary>
    public void RefreshItem() =>
        Image_Lv.SetSprite(IconType.MineBattle, level == Mines.curMineLv ? "Ui_mine_war_frame_027" : "Ui_mine_war_frame_001");

    protected override void OnCreate()
    {
        GameButton_Lv.onEnableClick.Add(OnClickLvItem);
        GameButton_Lv.onUnEnableClick.Add(OnClickUnAbleLvItem);
    }

    void OnClickLvItem()
    {
        // A tap during a slide is dropped whole: no level change, no request, no fold.
        if (MineListLvAnim.isPlaying)
            return;
        // Set before the fold begins, because the items' marks and the button's label are drawn
        // from it.
        Mines.curMineLv = level;
        Mines.RequestMineInfo(Mines.mineListCurPage, needToFirst: true, isWait: true, battleRequestData: false);
        EventHelper.Instance.Do(hideLevelGroupAction);
    }

    void OnClickUnAbleLvItem()
    {
        if (MineListLvAnim.isPlaying)
            return;
        // A locked level tells why and folds the list too, but curMineLv stays and nothing is
        // requested.
        MineTexts.TellLocked(level);
        EventHelper.Instance.Do(hideLevelGroupAction);
    }
}
