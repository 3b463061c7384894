/// <summary>A gift pack whose gems and things stand in a list with their names.</summary>
public abstract class ListedGiftWindow : ShowcaseGiftWindow
{
    List<RewardData> rewardList = [];
    ListView list = null!;

    protected override void bindingData()
    {
        base.bindingData();
        list = Bind<ListView>("Scroll View");
        // The list starts with no rows, because the awards are known only once SetAward runs and
        // sets the real count.
        list.Begin(0, SetItemByIndex);
    }

    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        // The new awards must be in place before SetCount, as SetItemByIndex reads them by index
        // when the list asks for a row.
        rewardList = DropAwards.GemsAndThings(drop, 1).ConvertAll(static award => new RewardData(award.Type, award.Id, award.Num));
        list.SetCount(rewardList.Count);
    }

    ListItem? SetItemByIndex(ListView view, int index)
    {
        var row = view.Take("AwardItem");
        row.GetComponent<HeroAscendedGiftAwardItem>()!.SetData(rewardList[index]);
        return row;
    }
}
