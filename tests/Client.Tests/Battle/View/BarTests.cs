/*
 * Drives the health and power bars of an enemy item and reads back how much of each image is
 * filled. Each test calls init first, since it sets the maxima that later values are measured
 * against. Run lets time pass for the animations, so a check before it sees the first moment and
 * one after it the end.
 */
using Orvex.Engine;

public sealed class BarTests : ShippedContentTest
{
    readonly EnemyItem enemy;

    public BarTests() => enemy = BattlePreLoadRes.Make<EnemyItem>("Battle/EnemyItem", new SceneObject("Stage").Transform);

    HpUI Bar => enemy.hpLabel;

    /// <summary>
    /// Whole percents, so float noise can't fail a comparison.
    /// </summary>
    static float Percent(Image image) => MathF.Round(FighterBar.ShareOf(image) * 100);

    /// <summary>
    /// A drop from 1000 to 600 puts the bar at 60 and leaves the ghost at 100. A rise from 600 to
    /// 800 sends the ghost ahead to 80 while the bar waits at 60.
    /// </summary>
    [Theory]
    [InlineData(1000, 600, 60, 100)]
    [InlineData(600, 800, 60, 80)]
    public void A_loss_shows_at_once_and_a_gain_grows_behind_its_ghost(int from, int to, int bar, int ghost)
    {
        Bar.init(from, 1000, 0, 100, 1);
        Bar.setNewHp(to, 0);
        Assert.Equal([bar, ghost], [Percent(Bar.HpImage), Percent(Bar.HpGhost)]);

        Run(0.6f);
        Assert.Equal([to / 10, to / 10], [Percent(Bar.HpImage), Percent(Bar.HpGhost)]);
    }

    [Fact]
    public void A_second_hit_finishes_the_ghost_of_a_unit_but_not_that_of_a_boss()
    {
        foreach (var bar in new FighterBar[] { Bar, enemy.hpBossLabel })
        {
            bar.init(1000, 1000, 0, 100, 1);
            bar.setNewHp(600, 0);
            bar.setNewHp(200, 0);
        }
        // The unit's ghost has moved to 60, where the first hit ended; the boss's still shows the
        // 100 from before both.
        Assert.Equal([60, 100], [Percent(Bar.HpGhost), Percent(enemy.hpBossLabel.HpGhost)]);
    }

    /// <summary>
    /// A stack at 98 is drawn as 95 so that it can't pass for full. The count tells the full
    /// stacks, from two upwards.
    /// </summary>
    [Theory]
    [InlineData(1, 98, 0, 0, 95, false, "")]
    [InlineData(1, 100, 0, 0, 100, true, "")]
    [InlineData(3, 60, 0, 0, 60, false, "")]
    [InlineData(3, 100, 100, 40, 100, false, "x2")]
    [InlineData(3, 100, 100, 100, 100, true, "x3")]
    public void Power_looks_full_only_when_all_its_stacks_are(
        int stacks,
        int first,
        int second,
        int third,
        int shown,
        bool isFull,
        string count
    )
    {
        Bar.init(10, 10, 0, 100, stacks);
        Bar.setPower(first, second, third);
        Run(0.6f);

        Assert.Equal(shown, Percent(Bar.PowerImage));
        Assert.Equal(isFull, Bar.PowerFullImage.SceneObject.ActiveSelf);
        Assert.Equal(count, Bar.Text_PowerStack.Content);
    }

    [Fact]
    public void A_cut_maximum_takes_the_end_of_the_bar_until_it_is_given_back()
    {
        Bar.init(1000, 1000, 0, 0, 1);
        Bar.UpdateMaxHpValue(700);
        Bar.Set2BHpRate(0.7f);
        Assert.Equal(70, Percent(Bar.HpImage));
        Assert.True(Bar.CutBlock.Enabled);

        Bar.UpdateMaxHpValue(1000);
        Bar.Set2BHpRate(1);
        Assert.False(Bar.CutBlock.Enabled);
    }

    [Fact]
    public void A_dead_boss_takes_no_changes_and_comes_back_with_his_power()
    {
        var bar = enemy.hpBossLabel;
        bar.init(12345678, 20000000, 80, 100, 1);
        Assert.Equal("1.234568E+07 / 2E+07", bar.HpText!.Content);

        bar.setDead();
        bar.setNewHp(5, 0);
        bar.setPower(10, 0, 0);
        Assert.Equal([0, 0], [Percent(bar.HpImage), Percent(bar.PowerImage)]);

        // Half of the 20000000 from init gives 50. The power shown is the 80 from init, although 0
        // is passed.
        bar.revive(10000000, power: 0);
        Assert.Equal([50, 80], [Percent(bar.HpImage), Percent(bar.PowerImage)]);
    }
}
