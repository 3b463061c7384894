/*
 * Checks the tip that opens on a talent cell, from what it shows to the request that its learn
 * button sends. The class itself plays the tree that owns the tip and keeps the marked cells in
 * selected, while the handlers registered in the constructor collect outgoing messages in sent.
 * The hero and the player's stock meet the cell's demands exactly, so a test needs to spoil just
 * one value before it opens the tip. Tests that expect another window call Catch before they
 * click.
 */
using msg;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;

public sealed class TalentTipTests : ShippedContentTest, ITalentTree
{
    const int Emblem = 5001;

    /// <summary>
    /// Asks for precisely what the constructor and HeroData provide: rank 2, level 10, 2 emblems,
    /// 800 food and 600 mineral.
    /// </summary>
    readonly ConfTalentGrid cell = new()
    {
        sn = 1021,
        relatedTalentId = 51,
        reqAscention = 2,
        reqLevel = 10,
        reqItemId = Emblem,
        reqItemCount = 2,
        reqResCount1 = 800,
        reqResCount2 = 600,
    };
    readonly HashSet<int> selected = [];
    readonly List<object> sent = [];

    public TalentTipTests()
    {
        PlayerModel.Instance.Food = 800;
        PlayerModel.Instance.Mineral = 600;
        var emblems = new ItemData();
        emblems.InitDataBySn(Emblem, 2);
        ItemModel.Instance.Load([Emblem], [emblems]);
        MsgHandler.RegSend(MsgDef.CSLearnTalent, sent.Add);
        MsgHandler.RegSend(MsgDef.CSExchangeFunc, sent.Add);
    }

    public HeroData HeroData { get; } =
        new()
        {
            ID = 7,
            HeroLevel = 10,
            Dhero = new() { rank = 2 },
        };

    static Transform Layer => LayerManager.GetLayerContainer(LayerType.TipLayer)!;

    void ITalentTree.SelectTalentItem(int sn, bool isSelect) => _ = isSelect ? selected.Add(sn) : selected.Remove(sn);

    /// <summary>
    /// Learned hides the requirements and gives the lowest tip. An excluded or unreached cell shows
    /// them without a button, and the button adds another 110 to the height.
    /// </summary>
    [Theory]
    [InlineData(true, false, true, false, 150)]
    [InlineData(false, true, true, false, 460)]
    [InlineData(false, false, false, false, 460)]
    [InlineData(false, false, true, true, 570)]
    public void Only_a_cell_within_reach_can_be_learned(bool isLearned, bool isExcluded, bool isReached, bool hasButton, float height)
    {
        var tip = Open(isLearned, isExcluded, isReached);
        Assert.Equal((hasButton, !isLearned), (tip.learnBtn.SceneObject.ActiveSelf, tip.requiredTf.SceneObject.ActiveSelf));
        // The description's own height is taken off, since it varies with the text and the rest of
        // the layout doesn't.
        Assert.Equal(height, tip.Transform.Size.Y - tip.talentDescText.Transform.Size.Y, 0.1f);
    }

    [Fact]
    public void The_cell_is_marked_while_its_tip_shows()
    {
        // The first tip marks cell 1010. Opening the second must take that mark away again, or
        // both would be in selected.
        TipManager.ShowTalentInfoTip(default, new() { sn = 1010 }, this, true, false, true);
        Open();
        Assert.Equal([cell.sn], selected);
        TipManager.HideAllTips();
        Assert.Empty(selected);
    }

    [Fact]
    public void The_tip_stays_until_the_server_has_taught_the_talent()
    {
        var tip = Open();
        // The click alone only sends the request. The tip closes when the server's positive answer
        // arrives, not before.
        tip.learnBtn.ExecuteClickEvent();
        Assert.True(Assert.Single(sent) is CSLearnTalent { heroId: 7, talentSN: 1021 });
        Assert.True(tip.SceneObject.ActiveSelf);
        new SCHeroHandler().OnSCLearnTalent(new SCLearnTalent { result = true });
        Assert.DoesNotContain(Layer.Children, static child => child.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_hero_who_is_not_ready_is_told_so_in_front_of_the_tip()
    {
        TipManager.Instance.addUIElement(TipsType.ErrorTips, GameUINames.ErrorTip, LayerType.TipLayer);
        // Set before the tip is opened, because its text compares the hero's level with the
        // demand.
        HeroData.HeroLevel = 9;
        var tip = Open();
        tip.learnBtn.ExecuteClickEvent();
        Assert.EndsWith("<color=#F65356>9</color>/10", tip.conditionNumText.Content);
        // The message must be the last child of the layer, which puts it in front of the tip.
        Assert.Contains(Layer.Children[^1].SceneObject.GetComponentsBelow<Text>(), static text => text.Content == "Needs level 10");
        Assert.Empty(sent);
    }

    [Fact]
    public void Missing_emblems_cannot_be_bought()
    {
        var data = Catch(WindowType.Window_TwiceNotarize);
        cell.reqItemCount = 3;
        Open().learnBtn.ExecuteClickEvent();
        Assert.Equal("Not enough", Assert.IsType<Window_TwiceNotarizeScript.Param>(data()).TitleID);
        Assert.Empty(sent);
    }

    /// <summary>
    /// One food too few costs 3 gems and one iron too few costs 5. With both missing the offer
    /// names the food, sums up to 8 and uses its own exchange type.
    /// </summary>
    [Theory]
    [InlineData(799, 600, 2, 3, 14)]
    [InlineData(800, 599, 3, 5, 14)]
    [InlineData(799, 599, 2, 8, 13)]
    public void Gems_are_offered_for_all_food_and_iron_that_is_missing(int food, int iron, int resource, int price, int exchange)
    {
        var data = Catch(WindowType.Window_TwiceTokenConfirmForConstrust);
        var player = PlayerModel.Instance;
        player.Food = food;
        player.Mineral = iron;
        // Put at the front of the shipped price lists, so that these prices are the ones found
        // first.
        player.TableFood.Insert(0, new(100, 3));
        player.TableIron.Insert(0, new(100, 5));
        Open().learnBtn.ExecuteClickEvent();
        var offer = Assert.IsType<Window_TwiceTokenConfirmForConstrustScript.Param>(data());
        Assert.Equal((resource, price), (offer.ConfGameResourceSn, offer.NeedGemNum));
        // Stands for the player's consent. The request then carries the hero and the cell after
        // the exchange type, so that the talent can be learned along with the purchase.
        offer.ac!();
        var request = Assert.IsType<CSExchangeFunc>(Assert.Single(sent));
        Assert.Equal([exchange, 7, 1021], request.@params.Prepend(request.funcType));
    }

    [Fact]
    public void Classes_that_share_an_emblem_share_its_row()
    {
        ConfClass.Get(2)!.classItemId = Emblem;
        TipManager.ShowTalentItemTip(default);
        // Showing the tip twice must not double its rows.
        TipManager.ShowTalentItemTip(default);
        var rows = Layer.SceneObject.GetComponentsBelow<TalentItemTipsScript>().Single().itemParentTf.Children;
        Assert.Equal(["X 2", "X 0", "X 0"], rows.Select(static row => row.Find("Text_Num")!.GetComponent<Text>()!.Content));
    }

    /// <summary>Takes the place of a window; the answer tells what it was opened with.</summary>
    static Func<object?> Catch(int id)
    {
        // Registers another window type under the same id. The returned function reads the
        // window's data only when called, so it must be called after the click that opens it.
        WindowManager.RegistWindow(id, typeof(UnwillingWindow), null, false, false, AlignType.Center, true, 2);
        return () => WindowManager.GetWindowData(id)!.Data;
    }

    TalentInfoTipsScript Open(bool isLearned = false, bool isExcluded = false, bool isReached = true)
    {
        TipManager.ShowTalentInfoTip(default, cell, this, isLearned, isExcluded, isReached);
        return Layer.SceneObject.GetComponentsBelow<TalentInfoTipsScript>().Single();
    }
}
