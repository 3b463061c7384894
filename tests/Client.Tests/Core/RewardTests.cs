/*
 * Checks how one configured drop is read in three forms and shown as a row of cells. The
 * constructor fills the static configuration tables with drop 1 and the items, hero and resource
 * it refers to; the tests then ask DropHelper for the entries or AwardItemHelper for the cells.
 * Number 2 stands for a drop without configuration.
 */
using Orvex.Engine;

public class RewardTests : ClientTest
{
    public RewardTests()
    {
        // Ids and amounts lie in parallel lists matched by position: sureItem 7 goes with itemNum
        // 2, and 9 with 1. A pair of lists must therefore keep equal lengths.
        ConfDrops.dic[1] = new ConfDrops
        {
            sn = 1,
            gemMax = 50,
            aetherOreMax = 10,
            avatarDrop = [201],
            sureItem = [7, 9],
            itemNum = [2, 1],
            sureHero = [5001],
            sureHeroNum = [3],
            sureTroop = [],
            sureTroopNum = [],
            sureArtifact = [8],
            sureArtifactNum = [1],
        };
        ConfItem.dic[7] = new ConfItem
        {
            sn = 7,
            icon = "potion",
            name = "Potion",
        };
        ConfItem.dic[9] = new ConfItem
        {
            sn = 9,
            icon = "",
            name = "Bomb",
        };
        ConfHero.dic[5001] = new ConfHero
        {
            sn = 5001,
            icon = "",
            name = "Hero",
            star = 3,
        };
        ConfGameResource.dic[1] = new ConfGameResource
        {
            sn = 1,
            resIcon = "",
            name = "Gems",
        };
    }

    [Fact]
    public void A_drop_has_three_forms()
    {
        // This form follows the order gems, items, heroes, avatars. It leaves out the ore and the
        // artifact.
        Assert.Equal(
            [
                (1, 50, IconType.Token),
                (7, 2, IconType.Item),
                (9, 1, IconType.Item),
                (5001, 3, IconType.HeroIcon),
                (201, 1, IconType.HeroPhoto),
            ],
            DropHelper.GetReqBaseDatas(1).Select(entry => (entry.ListID, entry.NeedNum, entry.IconType))
        );
        Assert.Equal("potion", DropHelper.GetReqBaseDatas(1)[1].IconName);

        var info = DropHelper.GetDropInfo(1)!;
        Assert.Equal((50, 10, false), (info.diamond, info.mine, info.foodSpecified));
        // Here the bonus list holds just items (type 2) and heroes (type 3), while gems and ore
        // have fields of their own.
        Assert.Equal([(2, 7, 2), (2, 9, 1), (3, 5001, 3)], info.bonus.Select(Parts));

        var other = DropHelper.GetDDropInfo(1);
        Assert.False(other.mineSpecified);
        // This form adds the avatar as type 5 and the artifact as type 6, but leaves the ore
        // unspecified although the drop has 10.
        Assert.Equal([(2, 7, 2), (2, 9, 1), (3, 5001, 3), (5, 201, 1), (6, 8, 1)], other.bonus.Select(Parts));
    }

    [Fact]
    public void A_drop_that_is_not_there_gives_nothing()
    {
        // A missing drop is an empty list in two forms, but null in the one that returns a single
        // info.
        Assert.Empty(DropHelper.GetReqBaseDatas(2));
        Assert.Null(DropHelper.GetDropInfo(2));
        Assert.Empty(DropHelper.GetDDropInfo(2).bonus);
    }

    [Fact]
    public void A_drop_fills_a_row_of_cells()
    {
        ResourcesManager.instance.m_resLoader = new ReadyAssets([]);
        var row = new SceneObject("row").Transform;
        _ = new SceneObject("old", row);
        AwardItemHelper.UpdateAwardList(1, row, CellTemplate());

        var cells = row.SceneObject.GetComponentsBelow<AwardItemScript1>();
        // A hero with amount 3 takes three cells instead of one cell with a number, and the Bomb
        // comes before the Potion although the drop names it second.
        Assert.Equal(["Gems", "Bomb", "Potion", "Hero", "Hero", "Hero"], cells.Select(cell => cell.ItemName));
        Assert.Equal([180, 150], cells.Take(2).Select(cell => cell.Rect_Item.Size.X));
        Assert.Equal("<color=#A1CAEC>x</color>2", cells[2].Text_Num.Content);
        Assert.True(cells[3].Rect_Star.SceneObject.ActiveSelf);
        Assert.False(cells[3].Rect_Num.SceneObject.ActiveSelf);

        // This cell showed a hero before. A single cell takes the first entry of the drop, the
        // gems.
        AwardItemHelper.SingleDropToSingleItem(1, cells[5]);
        Assert.Equal("Gems", cells[5].ItemName);
    }

    /// <summary>A cell whose every part is an object of its own.</summary>
    static SceneObject CellTemplate()
    {
        var cell = new SceneObject("cell");
        var script = cell.AddComponent<AwardItemScript1>();
        // Each field that holds a component gets a child object named after it. A component is
        // added just where the new object does not already have one of that type.
        foreach (var field in typeof(AwardItemScript1).GetFields().Where(field => field.FieldType.IsSubclassOf(typeof(Component))))
        {
            var part = new SceneObject(field.Name, cell.Transform);
            field.SetValue(script, part.GetComponent(field.FieldType) ?? part.AddComponent(field.FieldType));
        }
        return cell;
    }

    /// <summary>
    /// Turns a bonus into a tuple, which compares by value, in the order type, id, amount.
    /// </summary>
    static (int, int, int) Parts(msg.DBonus bonus) => (bonus.type, bonus.amountType, bonus.amount);
}
