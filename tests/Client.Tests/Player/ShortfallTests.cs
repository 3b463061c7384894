/*
 * Pays food through Prices.Pay and tells by two callbacks whether food alone or gems as well were
 * used. Food, gems and buildings are set directly on the shared models first, and the question
 * about gems is answered by a click. The last test asks the storage window's script for its choice
 * without opening the window.
 */
using msg;
using Orvex.UI;

/// <summary>Paying food, with gems for what is missing.</summary>
public sealed class ShortfallTests : GameTest
{
    const int Question = WindowType.Window_TwiceTokenConfirmForConstrust;

    string happened = "";

    static PlayerModel Player => PlayerModel.Instance;

    /// <summary>
    /// In the last row both conditions fail, and the window is the same as for too few gems alone,
    /// so the gems are judged before the storage limit.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "gems", 0)]
    [InlineData(-1, 0, "", WindowType.Window_TwiceNotarize)]
    [InlineData(0, 1, "", WindowType.Window_TwiceResourceLimitEnough)]
    [InlineData(-1, 1, "", WindowType.Window_TwiceNotarize)]
    public void Gems_pay_only_when_they_suffice_and_the_price_fits_the_storages(int spareGems, int overCap, string paid, int nextWindow)
    {
        var price = (int)Player.Max_Food + overCap;
        Player.InitDiamondPairs();
        Player.Food = 10;
        // The player owns 10 food, so the gems are set to the exact price of the remaining food
        // plus spareGems: 0 is just enough and -1 is one gem short.
        Player.Gem = Player.GetLackTokForGem(price - 10, Player.TableFood) + spareGems;
        Pay(price);

        Click(Opened(Question), "GameButton_GetWith");
        Run();

        Assert.Equal((paid, false), (happened, WindowManager.IsOpen(Question)));
        // Math.Max lets a negative CurrentWindow count as the 0 of the first row.
        Assert.Equal(nextWindow, Math.Max(0, WindowManager.CurrentWindow));
    }

    [Fact]
    public void Whoever_has_just_enough_is_not_asked()
    {
        Player.Food = 100;
        Pay(100);
        Run();
        Assert.Equal(("food", false), (happened, WindowManager.IsOpen(Question)));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 2)]
    public void A_storage_is_improved_before_another_is_built(bool canGrow, int building)
    {
        var home = HomeModel.Instance;
        var strongholds = ConfBuilding.array.FindAll(row => row.buildingClass == (int)eBuildingType.Stronghold);
        var storages = ConfBuilding.array.FindAll(row => row.buildingClass == (int)eBuildingType.FoodStorage);
        home.SetBuilding(
            new DCommonBuilding
            {
                id = 1001,
                buildingId = 1,
                confId = strongholds[^1].sn,
            }
        );
        // The first row of the storages has later ones to grow into, the last has none. In that
        // case the choice is null, which the check reads as 0.
        home.SetBuilding(
            new DCommonBuilding
            {
                id = 1005,
                buildingId = 2,
                confId = (canGrow ? storages[0] : storages[^1]).sn,
            }
        );

        var chosen = Window_TwiceResourceLimitEnoughScript.StorageToImprove(eBuildingType.FoodStorage, eBuildingType.AdvancedFoodStorage);

        Assert.Equal(building, chosen?.buildingId ?? 0);
    }

    /// <summary>
    /// The callbacks append instead of assigning, so a payment carried out twice would read
    /// "gemsgems" and fail.
    /// </summary>
    void Pay(int price) => Prices.Pay(GameResourceID.FOOD, price, () => happened += "food", () => happened += "gems");
}
