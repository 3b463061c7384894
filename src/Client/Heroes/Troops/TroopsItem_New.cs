/*
 * Draws a troop as a card and decides what a tap on it does. InitUI keeps the troop, the
 * OpenTroopItemType and the callback and paints the card; OnCreate ties the buttons to handlers
 * that read those fields later, so InitUI has to run before a tap can work. In the level-up window
 * the card edits the choice that it shares with that window, then reports through the callback so
 * that the window can work out the gain anew. A veil over the card gives a reason and stops its
 * main tap, but not its info button.
 */
using static OpenTroopItemType;

/// <summary>The card of a troop in lists and pickers, 196 by 240.</summary>
public class TroopsItem_New : Component
{
    public GameButton GameButton_Bg = null!;
    public GameButton GameButton_Info = null!;
    public Image Image_TroopsIcon = null!;
    public Image Image_Fram = null!;
    public Image Image_Professional = null!;
    public Image troopBg = null!;
    public Text Text_Level = null!;
    public StarRow Rect_Stars = null!;
    public TeamMark Image_Team = null!;
    public CardVeil Image_NoTouch = null!;
    public SceneObject Rect_Light = null!;

    TroopData troopData = null!;
    OpenTroopItemType openTroopItemType;
    Action<TroopData>? action;

    public int troopID { get; private set; }

    /// <summary>Null until it shows one.</summary>
    public TroopData? TroopData => troopData;

    /// <summary>
    /// This is the level-up window's own list and not a copy: what a card adds or removes here is
    /// what that window counts and sends.
    /// </summary>
    static List<TroopData> Chosen => Window_TroopLevelUpScript.ReturnTroopDatas;

    public static TroopsItem_New GetTroopsItem(Transform parent) =>
        UITemplate.Add<TroopsItem_New>("Window_EditTeam/TroopsItem_New", parent);

    /// <param name="isShowTeam">On for a card among others to choose from, off for one that has its place.</param>
    public void InitUI(
        TroopData data,
        OpenTroopItemType type,
        bool isShowTeam,
        int limitStar = int.MaxValue,
        Action<TroopData>? action = null
    )
    {
        troopData = data;
        troopID = data.ID;
        openTroopItemType = type;
        this.action = action;

        var kind = data.ConfTroops;
        var element = ConfRelation.Get(kind.relation)!;
        Image_TroopsIcon.SetSprite(IconType.TroopsIcon, kind.card);
        Image_TroopsIcon.Transform.LocalScale = new(kind.cardScale);
        Image_Fram.SetSprite(IconType.HeroFrame, element.troopFrameImage);
        troopBg.SetSprite(IconType.HeroFrame, element.troopAvatarBg);
        Image_Professional.SetSprite(IconType.HeroTypeIcon, kind.typeIcon);
        Text_Level.SetI18N("UI_Window_EditTeamScript_15", data.Level);
        Rect_Stars.Show(kind.star);

        // The level-up window shows two sorts of card: those to be used up, with isShowTeam on,
        // and the troop that is trained, with it off. Only the first sort can be veiled as needed
        // elsewhere or lit as chosen.
        var isMaterial = type == FromTroopLevelUp && isShowTeam;
        // The troop that is being trained takes no tap, or it could be chosen as a card for
        // itself.
        GameButton_Bg.Enabled = type != FromTroopLevelUp || isShowTeam;
        GameButton_Info.SceneObject.SetActive(isShowTeam);
        Image_Team.Show(isShowTeam ? EditTeamNewModel.Instance.MarksOfTroop(troopID) : null);
        // A reason from WhyNeeded goes before the star limit. With limitStar 4 a troop of 5 stars
        // is veiled and one of 4 is not; the default, int.MaxValue, veils none.
        Image_NoTouch.Show((isMaterial ? WhyNeeded() : null) ?? (kind.star > limitStar ? TextOf("special_team_troop_allowed_txt") : null));
        // In the team editor the light marks the troop being operated on, in the level-up window a
        // chosen card. For other types it is off.
        SetItemBright(type == FromEditTeam ? troopID == EditTeamNewModel.Instance.OperateDataId : isMaterial && Chosen.Exists(IsShown));
        if (kind.sn == GuideId.Guide_Troop2)
            GuideManager.Instance.Add(GuideId.Guide_1052002, Transform);
    }

    public void SetItemBright(bool isLit) => Rect_Light.SetActive(isLit);

    protected override void OnCreate()
    {
        GameButton_Bg.onEnableClick.Add(onHandleClick);
        GameButton_Info.onEnableClick.Add(showInfo);
    }

    /// <summary>
    /// Gives the first reason that applies, in the order team, lock, alliance war defence, or null
    /// when the troop is free to be used up.
    /// </summary>
    string? WhyNeeded()
    {
        var teams = EditTeamNewModel.Instance;
        // The pattern asks for at least one entry, so an empty list counts as standing in no team.
        if (teams.GetTroopInTeamList(troopID, true) is [_, ..])
            return TextOf("UI_Window_HeroLevelUp_10");
        if (troopData.IsLock)
            return TextOf("barracks_level_up_panel_desc_003");
        return teams.IsTroopInAllianceWarDefTeam(troopID, true) ? TextOf("alliance_war_troop_in_war_team_txt") : null;
    }

    void onHandleClick()
    {
        if (Image_NoTouch.IsShown)
            return;
        switch (openTroopItemType)
        {
            case None:
                Window_TroopInfoScript.Open(troopData, OpenTroopInfoType.None);
                break;
            case FromEditTeam:
                Report();
                break;
            // This guarded case has to stand before the plain one. At the highest level the tap
            // ends in a toast, and neither the window opens nor the callback runs.
            case FromTroopsList when troopData.Level >= troopData.ConfTroops.maxLevel:
                Dialogs.Toast("UI_Window_HeroLevelUp_15");
                break;
            case FromTroopsList:
                Window_TroopLevelUpScript.Open(troopData);
                Report();
                break;
            case FromTroopLevelUp:
                selectthis();
                break;
        }
    }

    /// <summary>
    /// Taking a card out is tried first, so a chosen one can still be removed when the level is at
    /// its cap or the choice is full. The checks that follow only hold back new cards.
    /// </summary>
    void selectthis()
    {
        if (Chosen.RemoveAll(IsShown) > 0)
            Toggled(false);
        else if (Window_TroopLevelUpScript.IsMax)
            Dialogs.Toast("UI_Window_HeroLevelUp_15");
        else if (Chosen.Count >= LevelWalk.MostCards)
            Dialogs.Toast("select_hero_max_desc_001");
        else
        {
            Chosen.Add(troopData);
            Toggled(true);
        }
    }

    void showInfo()
    {
        if (!GuideManager.Instance.IsGuide)
            Window_TroopInfoScript.Open(troopData, OpenTroopInfoType.FromBag);
    }

    /// <summary>
    /// The choice must have been changed before this, as the report makes the level-up window count
    /// it again.
    /// </summary>
    void Toggled(bool isChosen)
    {
        SetItemBright(isChosen);
        Report();
    }

    void Report() => EventHelper.Instance.Do(action, troopData);

    /// <summary>
    /// Compares IDs and not objects, so a chosen card is still found when the model has since put a
    /// new TroopData in its place.
    /// </summary>
    bool IsShown(TroopData troop) => troop.ID == troopID;
}
