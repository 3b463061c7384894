/*
 * Opens the windows shown after a battle and counts the reward rows that appear in them as the
 * clock moves. The tests share one won result, whose amounts explain the expected counts, and read
 * the window through Window, Rows and Count, which need it to be open. The last test needs no
 * window: it checks the numbers by which an impact is described.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

public sealed class ResultTests : ShippedContentTest
{
    /// <summary>
    /// Gives three tokens (exp, food, iron), two items (the diamonds and item 601) and four cards,
    /// since two heroes and two troops get a card each.
    /// </summary>
    static readonly BattleResultData won = new()
    {
        MissonID = 10101,
        IsWin = true,
        DDropInfo = new()
        {
            exp = 12,
            food = 1500,
            iron = 800,
            diamond = 5,
            bonus =
            [
                new()
                {
                    type = BonusType.Item,
                    amountType = 601,
                    amount = 3,
                },
                new()
                {
                    type = BonusType.Hero,
                    amountType = 1101,
                    amount = 2,
                },
                new()
                {
                    type = BonusType.Troop,
                    amountType = 1,
                    amount = 2,
                },
            ],
        },
    };

    public ResultTests()
    {
        _ = new WindowController();
        HeroModel.Instance.Load([], []);
    }

    static UIWindow Window => (UIWindow)WindowManager.GetWindow(WindowType.Window_BattleResult)!;

    /// <summary>
    /// Tokens, items, and cards for heroes or troops, in that order.
    /// </summary>
    static int[] Rows => [Count<TokenForBattleResult>(), Count<ItemForBattleResultScript>(), Count<HeroOrTroopForBattleResult>()];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rewards_come_one_by_one_or_all_at_a_tap_with_a_card_for_each_hero(bool isSkipped)
    {
        Window_BattleResultScript.Open(won);
        // Stops in the middle of the show: two tokens and one item are out, but no card yet.
        Run(0.7f);
        Assert.Equal([2, 1, 0], Rows);

        if (isSkipped)
            Click(Window, "Rect_VicTory/GameButton_EffectBg");
        // After a tap everything must be there within 0.1 seconds; without one the show gets five
        // seconds to finish by itself.
        Run(isSkipped ? 0.1f : 5);

        Assert.Equal([3, 2, 4], Rows);
        Assert.Equal(
            ["x12", "x1500", "x800"],
            Window.ViewRoot!.GetComponentsBelow<TokenForBattleResult>().Select(static token => token.Text_Nums.Content)
        );
        Assert.False(Window.ViewRoot.GetComponentBelow<VictoryRewards>()!.GameButton_EffectBg.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_window_that_was_left_in_the_middle_of_its_show_comes_back_whole()
    {
        Window_BattleResultScript.Open(won);
        Run(0.7f);
        WindowManager.HideWindow(WindowType.Window_BattleResult);
        // The copy differs only in skipping the effect. Rows left from the interrupted show would
        // push the counts above 3, 2 and 4.
        Window_BattleResultScript.Open(won with { IsShowEffect = false });
        Run();

        Assert.Equal([3, 2, 4], Rows);
    }

    [Fact]
    public void The_cover_of_a_fled_duel_ignores_the_back_key()
    {
        WindowManager.ShowWindow(WindowType.Window_PvpBattleResult, new PvpResultData { isLoading = true });
        Run();
        WindowManager.HidePopWindow();

        Assert.True(WindowManager.IsOpen(WindowType.Window_PvpBattleResult));
    }

    /// <summary>
    /// With a rate of 35 and an attack of 400, one round is worth 140. Type 46 tells that single
    /// round, type 2 all three (420). Type 53 tells the bare rate over three rounds (105), or 420
    /// with extra hurts.
    /// </summary>
    [Theory]
    [InlineData(46, false, 140)]
    [InlineData(53, false, 105)]
    [InlineData(53, true, 420)]
    [InlineData(2, false, 420)]
    public void In_a_battle_an_impact_of_three_rounds_is_told_by_its_kind(int type, bool extraHurts, int told)
    {
        var impact = new ConfImpact
        {
            type = type,
            buffTime = 3,
            num = [0],
            rate = [35],
        };

        // Level 9 lies beyond the single entry in num and rate, which must still be used.
        Assert.Equal([told], ImpactNumbers.InBattle(impact, level: 9, attack: 400, extraHurts));
    }

    static int Count<T>()
        where T : Component => Window.ViewRoot!.GetComponentsBelow<T>().Count;
}
