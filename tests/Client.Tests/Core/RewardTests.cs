public class RewardTests : ClientTest
{
    public RewardTests()
    {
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
        ConfItem.dic[7] = new ConfItem { sn = 7, icon = "potion" };
    }

    public override void Dispose()
    {
        ConfDrops.Clear();
        ConfItem.Clear();
        base.Dispose();
    }

    [Fact]
    public void ADropHasThreeForms()
    {
        Assert.Equal(
            [(1, 50, IconType.Token), (7, 2, IconType.Item), (9, 1, IconType.Item), (5001, 3, IconType.HeroIcon), (201, 1, IconType.HeroPhoto)],
            DropHelper.GetReqBaseDatas(1).Select(entry => (entry.ListID, entry.NeedNum, entry.IconType)));
        Assert.Equal("potion", DropHelper.GetReqBaseDatas(1)[1].IconName);

        var info = DropHelper.GetDropInfo(1)!;
        Assert.Equal((50, 10, false), (info.diamond, info.mine, info.foodSpecified));
        Assert.Equal([(2, 7, 2), (2, 9, 1), (3, 5001, 3)], info.bonus.Select(Parts));

        var other = DropHelper.GetDDropInfo(1);
        Assert.False(other.mineSpecified);
        Assert.Equal([(2, 7, 2), (2, 9, 1), (3, 5001, 3), (5, 201, 1), (6, 8, 1)], other.bonus.Select(Parts));
    }

    [Fact]
    public void ADropThatIsNotThereGivesNothing()
    {
        Assert.Empty(DropHelper.GetReqBaseDatas(2));
        Assert.Null(DropHelper.GetDropInfo(2));
        Assert.Empty(DropHelper.GetDDropInfo(2).bonus);
    }

    static (int, int, int) Parts(msg.DBonus bonus) => (bonus.type, bonus.amountType, bonus.amount);
}
