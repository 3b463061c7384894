/*
 * Shows the player's food, minerals, gems and raid energy, read afresh from PlayerModel at each
 * Refresh. The gem counter can lag behind: Refresh leaves out the gems that are still unclaimed,
 * and AddGems raises the number as they land. Both go through ShowGems, which remembers the shown
 * number for the next AddGems. OnCreate gives each counter's button its tip.
 */
using System.Globalization;

/// <summary>What the player owns, at the head of the shop. A tap on a counter explains it.</summary>
public class ShopTopBar : Component
{
    const float TipOffset = 0.7f;

    // The template sets these.
    public GameButton GameButton_Food = null!;
    public GameButton GameButton_Mineral = null!;
    public GameButton GameButton_Gem = null!;
    public GameButton GameButton_RaidEnergy = null!;
    public Text Text_FoodNums = null!;
    public Text Text_MineralNums = null!;
    public Text Text_GemNum = null!;
    public Text Text_RaidEnergy = null!;
    public Slider Slider_SliderFood = null!;
    public Slider Slider_SliderMineral = null!;
    public Transform Image_Gem = null!;

    /// <summary>
    /// The number on screen, which may be lower than Player.Gem until the unclaimed gems have
    /// landed.
    /// </summary>
    long shownGems;

    static PlayerModel Player => PlayerModel.Instance;

    public void Refresh()
    {
        ShowGems(Player.Gem - Window_GetDiamondScript.UnclaimedGems);
        Text_FoodNums.Content = Player.GetTokText(TokenType.Food);
        // The cast comes before the division, or 50 of 200 would give 0 instead of 0.25. Math.Max
        // keeps a limit of 0 from becoming the divisor.
        Slider_SliderFood.Value = (float)Player.Food / Math.Max(1, Player.Max_Food);
        Text_MineralNums.Content = Player.GetTokText(TokenType.Mineral);
        Slider_SliderMineral.Value = (float)Player.Mineral / Math.Max(1, Player.Max_Mineral);
        Text_RaidEnergy.Content = $"{Player.RaidEnergy}/{Player.Max_RaidEnergy}";
    }

    public void AddGems(int landed) => ShowGems(shownGems + landed);

    protected override void OnCreate()
    {
        Explain(GameButton_Food, "ui_tips_title_Food", "ui_tips_content_Food", TipOffset, static () => Player.Max_Food);
        Explain(GameButton_Mineral, "ui_tips_title_Iron", "ui_tips_content_Iron", 0, static () => Player.Max_Mineral);
        Explain(GameButton_RaidEnergy, "ui_tips_title_RaidEnergy", "ui_tips_content_RaidEnergy", 0);
        Explain(GameButton_Gem, "ui_tips_title_Gems", "ui_tips_content_Gems", -TipOffset);
    }

    /// <summary>
    /// The limit is a function because it is asked at the tap, not when the button is hooked up, so
    /// the tip follows later changes. Without one, the text gets 0.
    /// </summary>
    static void Explain(GameButton counter, string title, string info, float aside, Func<long>? limit = null) =>
        counter.onEnableClick.Add(() =>
        {
            TipManager.ShowCommonTip(
                TextOf(title),
                TextOf(info, NumHelper.ToNumberString((int)(limit?.Invoke() ?? 0))),
                counter.Beside(new(aside, -TipOffset))
            );
        });

    void ShowGems(long gems)
    {
        // Keeps the counter within what the player owns: with 100 gems, 30 landing on a shown 80
        // give 100, not 110.
        shownGems = Math.Clamp(gems, 0, Player.Gem);
        Text_GemNum.Content = shownGems.ToString(CultureInfo.InvariantCulture);
    }
}
