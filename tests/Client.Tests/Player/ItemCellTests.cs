/*
 * Checks what item cells and boxes show for the player's stock, and whether using an item would
 * bring anything. The tests set the state of the shared PlayerModel or fill a cell below the UI
 * root, then read buttons and texts back.
 */
using Orvex.Engine;
using Orvex.UI;

public sealed class ItemCellTests : GameTest
{
    static SceneObject Parent => LayerManager.UIRootObject!;

    /// <summary>
    /// The answer has three values: 2001 gets null, which means neither room nor a lack of it.
    /// </summary>
    [Theory]
    [InlineData(2001, null)]
    [InlineData(4001, true)]
    [InlineData(4002, false)]
    [InlineData(4005, false)]
    [InlineData(7012, true)]
    public void An_item_is_offered_for_use_only_while_it_would_bring_something(int item, bool? hasRoom)
    {
        PlayerModel.Instance.SetMaxPveEnergy(10);
        Assert.Equal(hasRoom, ItemUse.HasRoomFor(ConfItem.Get(item)!));
    }

    [Fact]
    public void A_sacks_button_follows_the_food_and_goes_when_the_cell_is_used_again()
    {
        var cell = ItemForBagScript.GetItemForBag(Parent);
        cell.InitUI(Item(7001, newAmount: 150));
        Assert.Equal((true, "+99"), (cell.GameButton_Use.IsButtonEnable, cell.Text_Count.Content));

        // Filling the food up to Max_Food must switch the button off without another InitUI.
        PlayerModel.Instance.UpDateTokNum(TokenType.Food, PlayerModel.Instance.Max_Food);
        Assert.False(cell.GameButton_Use.IsButtonEnable);

        // The same cell is filled again with another item, so whatever the sack showed, its button
        // and its count, has to vanish.
        cell.InitUI(Item(601, newAmount: 0));
        Assert.Equal((false, true), (cell.GameButton_Use.SceneObject.ActiveSelf, cell.Text_Info.SceneObject.ActiveSelf));
        Assert.False(cell.Rect_NewCount.ActiveSelf);
    }

    /// <summary>
    /// Having 5 of 5 is green. With 3 of 5 only the 3 turns red, and ShowNeed colours the need
    /// itself, shortening 250,000 to 250K.
    /// </summary>
    [Theory]
    [InlineData(ShowTextType.ShowHave, 5, 5, "<color=#45E34E>5</color>")]
    [InlineData(ShowTextType.ShowHaveAndNeed, 3, 5, "<color=#F65356>3</color>/5")]
    [InlineData(ShowTextType.ShowNeed, 3, 250_000, "<color=#F65356>250K</color>")]
    public void A_box_is_red_while_something_is_missing(ShowTextType type, int have, int need, string text)
    {
        var box = ItemBoxScript.GetItem(Parent);
        box.Init(new(2001, need, IconType.Item) { HaveNum = have }, type);
        Assert.Equal(text, box.Text_Nums.Content);
    }

    static ItemData Item(int sn, int newAmount)
    {
        ItemData item = new() { NewAmount = newAmount };
        item.InitDataBySn(sn, 200);
        return item;
    }
}
