/*
 * Tests the tip that lists the tower's blessings, and the shipped tables those blessings come
 * from. The first test feeds server replies into the BabylonTowerModel singleton, opens the tip
 * through TipManager and compares its active rows with the model's own texts. The second reads
 * only configuration and the texts built from it.
 */
using Orvex.UI;

public sealed class BlessingTipTests : ShippedContentTest
{
    const int Attack = 7801;
    const int Health = 7803;

    static BabylonTowerModel Tower => BabylonTowerModel.Instance;

    [Fact]
    public void The_tip_has_a_row_for_each_blessing_that_the_server_confirmed_and_grows_with_them()
    {
        Tower.SCBabelTowerMainInfo(new() { result = true, currBuff = [Health, Attack] });
        // This list replaces the one from the main info: Health once gives level 1 and Attack
        // twice gives level 2. Adding the two lists up would give 2 and 3.
        Tower.SCBabelSelectBuff(new() { result = true, buffId = [Health, Attack, Attack] });
        // Replies with result = false must leave the confirmed blessings as they are.
        Tower.SCBabelSelectBuff(new() { result = false });
        Tower.SCBabelTowerMainInfo(new() { result = false });
        var tip = Show();
        var height = tip.Transform.Size.Y;
        Assert.Equal([Tower.GetSkillBuffTip(Health, 1, out _), Tower.GetSkillBuffTip(Attack, 2, out _)], Rows(tip));

        Tower.curBuffList = [Attack];
        Assert.Single(Rows(Show()));
        // The first reference is measured again, so showing the tip a second time has to resize
        // the same object.
        Assert.True(tip.Transform.Size.Y < height);
        TipManager.HideAllTips();
        Assert.Equal(0, tip.Rect_BlessContent.Transform.ChildCount);
        Assert.Single(Rows(Show()));
    }

    [Fact]
    public void Every_box_of_the_tower_has_a_choice_left_and_every_blessing_tells_its_levels_apart()
    {
        var offered = new List<int>();
        // A box offering two blessings of three levels has six choices, so at most five boxes may
        // lie on lower stages.
        foreach (var floor in ConfActiveInfo.array.Where(static floor => floor.choseBuff.Length > 0))
        {
            // Not even a climber who spent every earlier choice on this box's blessings has used them up.
            Assert.True(
                floor.choseBuff.Sum(Levels) > ConfActiveInfo.array.Count(lower => lower.choseBuff.Length > 0 && lower.stage < floor.stage)
            );
            offered.AddRange(floor.choseBuff);
        }
        Assert.NotEmpty(offered);
        Assert.All(offered, static blessing =>
            Assert.Distinct(Enumerable.Range(1, Levels(blessing)).Select(level => Tower.GetSkillBuffTip(blessing, level, out _)))
        );
        // Each level adds as much as the first.
        Assert.All(offered, static blessing =>
            Assert.Equal(Tower.GetSkillBuffTip(blessing, 1, out _), Tower.GetSelectSkillBuffTip(blessing, 1, out _))
        );
    }

    /// <summary>
    /// A blessing has as many levels as its first friendly impact has rates; a missing skill or
    /// impact fails the test.
    /// </summary>
    static int Levels(int blessing) => ConfImpact.Get(ConfSkill.Get(blessing)!.impactFriend[0])!.rate.Length;

    static BTBlessTipsScript Show()
    {
        TipManager.ShowBTBlessTip("Blessings", new(0, 0));
        return LayerManager.GetLayerContainer(LayerType.TipLayer)!.SceneObject.GetComponentsBelow<BTBlessTipsScript>().Single();
    }

    static IEnumerable<string> Rows(BTBlessTipsScript tip) =>
        tip
            .Rect_BlessContent.Transform.Children.Where(static row => row.SceneObject.ActiveSelf)
            .Select(static row => row.SceneObject.GetComponent<BabylonTipBlessItemScript>()!.desc.Content);
}
