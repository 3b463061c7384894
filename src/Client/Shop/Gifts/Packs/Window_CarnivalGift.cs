/// <summary>The carnival's gift pack. Gems that come alone get a cell of their own.</summary>
public class Window_CarnivalGift() : RewardListGiftWindow(GiftType.CarnivalGift)
{
    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Text>("Text_Title").ShowRaisedTitle(Bind<Text>("Text_Title/Image/Text_Title2"), TextOf(row.name), row);
        var tip = Bind<Text>("tip");
        // An empty key in the row hides the whole line.
        tip.SceneObject.SetActive(row.dalySRewardTitle != "");
        tip.ShowLine(row.dalySRewardTitle, row.dalySRewardTitleColor1, row.dalySRewardTitleColor2);
    }

    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        // The pattern matches only gems with nothing beside them: 300 diamonds alone take the
        // single cell below, while 300 diamonds and 1 food go to the usual list.
        if (drop is not { diamond: > 0, food: 0, iron: 0, farmer: 0, exp: 0, bonus: [] })
        {
            base.SetAward(row, drop);
            return;
        }
        // The base method, which would empty the list, is not called on this path, so cells of an
        // earlier call have to go here.
        EngineUtil.ClearChildrenImmediate(Rect_Content);
        GiftCells
            .CreateAwardItem(Rect_Content, Bind<AwardItemScript1>("Rect_Reward/Scroll View/Item2"))
            .SetItemData(BonusType.Resource, GameResourceID.GEM, drop.diamond, RewardScale, DropAwards.Layout, isSpecialToken: true, -1);
    }
}
