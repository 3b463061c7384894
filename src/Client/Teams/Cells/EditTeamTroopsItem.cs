/// <summary>The troop at one place of a team, 184 by 112.</summary>
public class EditTeamTroopsItem : Component
{
    public GameButton GameButton_Bg = null!;
    public GameButton GameButton_Info = null!;
    public Image Image_TroopsIcon = null!;
    public Image Image_Fram = null!;
    public Image troopBgImg = null!;
    public Image Image_Professional = null!;
    public Text Text_Level = null!;
    public StarRow Rect_Stars = null!;
    public SceneObject Image_NoTouch = null!;
    public SceneObject Rect_Light = null!;

    /// <summary>
    /// Null until InitUI has run. The click handlers read it without a check, so a new cell must be
    /// filled before it can be tapped.
    /// </summary>
    TroopData troopData = null!;
    OpenTroopItemType openTroopItemType;
    Action<TroopData>? action;

    public static EditTeamTroopsItem GetEditTeamTroopsItem(Transform parent) =>
        UITemplate.Add<EditTeamTroopsItem>("Window_EditTeam/EditTeamTroopsItem", parent);

    /// <param name="action">What a tap does in the team editor.</param>
    public void InitUI(TroopData troop, OpenTroopItemType type, int position = 0, Action<TroopData>? action = null)
    {
        // These three are stored for the click handlers, which run later and have no other way to
        // know the troop, the mode and the callback.
        troopData = troop;
        openTroopItemType = type;
        this.action = action;
        // Only the team editor's own mode lights a cell, and only at the position being worked on.
        // Positions count from 1 in HeroAndSoldierItem_New, so a caller there passes its own
        // position and not the default.
        SetItemBright(type == OpenTroopItemType.FromEditTeam && position == EditTeamNewModel.Instance.OperatePosition);
        Image_NoTouch.SetActive(type == OpenTroopItemType.FromEditOther);

        var kind = troop.ConfTroops;
        // The relation of the troop must have a row in ConfRelation; the frame and the background
        // below are both read from it.
        var element = ConfRelation.Get(kind.relation)!;
        Image_TroopsIcon.SetSprite(IconType.TroopsIcon, kind.card);
        Image_Fram.SetSprite(IconType.HeroFrame, element.troopFrameImage);
        troopBgImg.SetSprite(IconType.HeroFrame, element.troopAvatarBg);
        Image_Professional.SetSprite(IconType.HeroTypeIcon, kind.typeIcon);
        Text_Level.Content = $"{troop.Level}";
        Rect_Stars.Show(kind.star);
        if (kind.sn == GuideId.Guide_Troop2)
            GuideManager.Instance.Add(GuideId.Guide_1052002, Transform);
    }

    public void SetItemBright(bool isLit) => Rect_Light.SetActive(isLit);

    protected override void OnCreate()
    {
        // Bound here and not in InitUI, which runs again each time the cell is refilled.
        GameButton_Bg.onEnableClick.Add(OnClick);
        GameButton_Info.onEnableClick.Add(ShowInfo);
    }

    void OnClick()
    {
        // None means a plain display, where the whole cell acts like the info button. FromEditTeam
        // hands the troop to the callback. FromEditOther matches neither branch, so the veiled
        // cell stays still.
        if (openTroopItemType == OpenTroopItemType.None)
            ShowInfo();
        else if (openTroopItemType == OpenTroopItemType.FromEditTeam)
            EventHelper.Instance.Do(action, troopData);
    }

    void ShowInfo()
    {
        // No info window opens during the tutorial, whichever button asked for it.
        if (!GuideManager.Instance.IsGuide)
            Window_TroopInfoScript.Open(
                troopData,
                openTroopItemType == OpenTroopItemType.None ? OpenTroopInfoType.None : OpenTroopInfoType.FromBag
            );
    }
}
