/// <summary>Packs a team's four battle items. The slots go to the team's working copy when the window closes.</summary>
public class Window_ChangeItemForEditTeam_New : BoundWindow
{
    /// <param name="specialAttackSn">The row that may limit the items' stars; 0 for none.</param>
    public readonly record struct Param(int TeamID, int specialAttackSn);

    const int loopNumber = 15;

    /// <summary>
    /// Maps slot numbers, counted from 1, to item IDs, with 0 for an empty slot. Clicks change only
    /// this copy; OnClose hands it to the model.
    /// </summary>
    readonly Dictionary<int, int> teamItemDict = [];
    List<ItemForEditTeamTop_New> slots = [];
    LoopList<ItemForEditTeamListItem_New, ItemData> list = null!;
    Text description = null!;
    SceneObject nothing = null!;
    GameButton close = null!;

    /// <summary>The team whose slots are held; 0 while the window is closed.</summary>
    int teamId;

    /// <summary>The tutorial is showing how to pack an item.</summary>
    public static bool IsTaught => GuideManager.Instance.Id is > 1000401 and <= 1000500;

    public override bool IsAutoClose => false;

    protected override bool IsFullScreen => true;

    public override void OnBack() => closeItemEdit();

    protected override void bindingData()
    {
        close = BindButton("Rect_TopItem/GameButton_CloseItem", closeItemEdit);
        description = Bind<Text>("GameButton_Line/Text");
        nothing = Bind<SceneObject>("Nothing");
        var holder = Bind<Transform>("Rect_TeamItemPos");
        slots = [.. Enumerable.Range(1, TeamData.ItemSlots).Select(_ => ItemForEditTeamTop_New.GetItemForEdit(holder))];
        // The cell callback reads teamItemDict when a cell is drawn, so a change to the slots
        // shows in the list only after a refresh.
        list = new(
            Bind<ScrollViewLoop>("ScrollView_Item"),
            loopNumber,
            static parent => ItemForEditTeamListItem_New.GetItemForBag(parent),
            (cell, item) => cell.InitUI(item, teamItemDict.ContainsValue(item.ID), OnClickListItem)
        );
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.GuideTarget(GuideId.Guide_1020003, close);
        WhileOpen.AtEnd(static () => GuideManager.Instance.Remove(GuideId.Guide_1020002));
    }

    protected override void initUI()
    {
        Bind<Text>("Rect_TopItem/Title/Text").SetI18N("UI_Windows_MainUIScript_11");
        var param = DataAs<Param>();
        teamId = param.TeamID;
        var limitStar = StarLimit.Of(ConfSpecialAttack.Get(param.specialAttackSn)?.par3);
        description.Content =
            limitStar == StarLimit.None
                ? TextOf("UI_Window_EditTeamScript_08")
                : $"<color=#F76E18>{TextOf("special_team_item_title_001", limitStar)}</color>";

        var packed = EditTeamNewModel.Instance.GetShowTeamData(teamId).itemList;
        // Writes every slot, so nothing stays from the team shown before. A short list yields 0:
        // with two items packed, slots 3 and up become empty.
        for (var slot = 1; slot <= TeamData.ItemSlots; slot++)
            teamItemDict[slot] = packed.ElementAtOrDefault(slot - 1);

        var items = ItemModel.Instance.GetItemForTypeAndStar(ItemType.Battle, limitStar);
        // The sort is stable and puts true first: while the tutorial teaches packing, its item
        // leads; otherwise every key is false and the order stays.
        list.Show([.. items.OrderByDescending(static item => IsTaught && item.ID == ItemForEditTeamListItem_New.GuideItem)]);
        nothing.SetActive(items.Count == 0);
        ShowInfo();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Zeroing teamId after the save keeps a repeated close from writing the slots again.
        if (teamId != 0)
            EditTeamNewModel.Instance.SetTeamItemInfo(teamId, teamItemDict);
        teamId = 0;
    }

    /// <summary>
    /// A null result makes the slot count as free, so an ID without item data is treated like an
    /// empty slot.
    /// </summary>
    ItemData? ItemIn(int slot) => ItemModel.Instance.GetDataByKey(teamItemDict[slot]);

    void ShowInfo()
    {
        foreach (var (index, cell) in slots.Index())
            cell.InitUI(ItemIn(index + 1), index + 1, OnClickDown);
        list.Refresh();
    }

    void OnClickListItem(ItemData item)
    {
        // Slots count from 1, so the default of 0 can only mean that none is free. With slots 1
        // and 3 filled, free is 2.
        var free = teamItemDict.Keys.FirstOrDefault(slot => ItemIn(slot) == null);
        // Tested before the check for a free slot, so an item already packed gets its own message
        // even when the team is full.
        if (teamItemDict.ContainsValue(item.ID))
            Dialogs.Toast("UI_Window_EditTeamScript_18");
        else if (free == 0)
            Dialogs.Toast("UI_Window_EditTeamScript_19");
        else
        {
            teamItemDict[free] = item.ID;
            if (GuideManager.Instance.IsGuide)
                GuideManager.Instance.Next();
            ShowInfo();
        }
    }

    /// <summary>
    /// Empties this slot without moving the others up; the redraw also takes the packed mark off
    /// the item in the list.
    /// </summary>
    void OnClickDown(int slot)
    {
        teamItemDict[slot] = 0;
        ShowInfo();
    }

    /// <summary>
    /// The close button and the back key both end here, so either one moves a running guide on,
    /// whatever its step.
    /// </summary>
    void closeItemEdit()
    {
        TipManager.HideErrorTip();
        WindowMemoryManager.HideWindow(Id);
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }
}
