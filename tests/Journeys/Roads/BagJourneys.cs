/*
 * Goes through the bag as a player does: its pages and the marks on new things, sacks that hold
 * more than the store can take, and boosts that run for a day. The journeys start with the items
 * they need and add more by Command while the game runs. What comes of it is read from the screen,
 * from the models or from the servers' own record. The sums in them depend on the configured size
 * of each sack.
 */
extern alias servers;

namespace Kettlehelm.Journeys;

public sealed class BagJourneys : Journey
{
    /// <summary>
    /// The use buttons share one name, so the right one is found by its nearness to the item's
    /// name. The item must exist in ConfItem.
    /// </summary>
    static Target UseOn(int item) => Named("GameButton_Use").Near(TextOf(ConfItem.Get(item)!.name));

    [Journey]
    public void Every_page_opens_and_what_was_seen_is_new_no_more()
    {
        Start(Gm.Level(12), Gm.Troop(21101), Gm.Troop(32101, 3), Gm.Troop(43101), Gm.Item(3001, 4), Gm.Item(2001, 9), Gm.Item(5001, 2));
        Tap("Bag");
        See("Rect_New");
        Tap("Torch Runners");
        Back();
        Tap("Equip");
        See("Window_EditTeam");
        Back();
        Tap("Get more");
        See("Window_Summon");
        Back();
        Tap("Battle");
        Picture("battle items");
        Tap("Hubcap");
        See("Flies straight, lands hard.");
        Tap("Battle");
        Tap("Get more");
        See("Window_ShopScript");
        Back();
        See("Hubcap");
        Tap("Materials");
        See("EMBER COG");
        Tap("For the forge");
        See("Fence Plank");
        Picture("materials");
        Tap("Fence Plank");
        See("item_found_in_chapters");
        TapAt(Screen.Size / 20);
        Tap("General");
        // None of the things given at the start belongs on this page, so it says that it is empty.
        See("Text_Null");
        Picture("nothing");
        Tap("Emblems");
        See("Vanguard Emblem");
        GoHome();

        // Nobody has to look for what is new.
        Command(Gm.Item(5001, 1));
        // No page is tapped here: the bag has to open where the new emblem lies.
        Tap("Bag");
        See("Vanguard Emblem");
        GoHome();

        Restart();
        SeeNo("Button_Bag/RedDot");
        Tap("Bag");
        SeeNo("Rect_New");
        Tap("Battle");
        Tap("Craft");
        See("Build a forge at home first.");
        Command(Gm.Building((int)eBuildingType.Forge, 1));
        Tap("Craft");
        SeeNo("Window_BagScript");
    }

    [Journey]
    public void Sacks_fill_the_store_and_what_is_too_much_is_asked_about()
    {
        Start(Gm.Level(12), Gm.Item(7001, 99), Gm.Item(7003, 1), Gm.Item(7011, 1), Gm.Item(7012, 1), Gm.Iron(0));
        var capacity = PlayerModel.Instance.Max_Food;
        // Leaves room for exactly 1250, which the sums below are built on.
        Command(Gm.Food((int)capacity - 1250));
        Tap("Bag");
        Tap("General");
        Picture("useful things");
        Tap(UseOn(7012));
        Tap("Window_BagUseItem3Script/GameButton_Use");
        See("Build a scrap mine first");
        Back();

        Tap(UseOn(7011));
        Back();
        Tap(UseOn(7001));
        See(TextOf("use_item_desc_food", 1000));
        Hold("AddButton", () => See("Text_Prompt"));
        Picture("too many");
        Tap("Window_BagUseItem1Script/GameButton_Use");
        // A sack holds 500. Two fit and are offered first, as 1000; a third makes 1500, which is
        // 250 more than the room of 1250.
        See(TextOf("use_item_desc_error_002", 250));
        Tap("Cancel");
        See(TextOf("use_item_desc_food", 1000));
        Tap("AddButton");
        Tap("Window_BagUseItem1Script/GameButton_Use");
        // In this window the button named GameButton_Cancel is the one that goes ahead: after it
        // the store is full and three of the 99 sacks are gone.
        Tap("Window_BagUseItem2Script/GameButton_Cancel");
        See("+1250");
        Assert.Equal(capacity, PlayerModel.Instance.Food);
        Assert.Equal(96, ItemModel.Instance.GetItemNumber(7001));
        TapAt(UseOn(7001).Find()[0].OnScreen().Center);
        See("bag_already_full");

        // A fifth of a wagon lies on top of a full store.
        Command(Gm.Food((int)capacity - 500));
        Tap(UseOn(7003));
        Tap("Window_BagUseItem1Script/GameButton_Use");
        // The wagon holds 5000: 500 fill the store, 1000 may lie on top, and 3500 are lost.
        See(TextOf("use_item_desc_error_002", 3500));
        Tap("Window_BagUseItem2Script/GameButton_Cancel");
        WaitUntil(() => PlayerModel.Instance.Food == capacity + 1000, "the rest is lost");
        Assert.Equal(BagShelf.Utility.CountNew(), ReadNumber("Toggle_General/RedDotItem"));
    }

    [Journey]
    public void A_second_boost_takes_the_place_of_the_first_and_runs_out()
    {
        Start(Gm.Level(12), Gm.Item(7021, 1), Gm.Item(7022, 1));
        Tap("Bag");
        Tap("General");
        Tap(UseOn(7021));
        Tap("Window_AddItemScript/GameButton_Use");
        Tap(UseOn(7022));
        Tap("Window_AddItemScript/GameButton_Use");
        See("Something is still running");
        Tap("Go on");
        GoHome();
        Tap("Rect_AddResItem");
        See("Finder's Compass");
        GoHome();
        OpenLevel(10101);
        Tap("Rect_Content/Rect_AddResItem");
        See("Finder's Compass");
        GoHome();

        EnterLevel(10101);
        var drop = ConfDrops.Get(ConfLevelInfo.Get(10101)!.dropID)!;
        var loot = Booked(static player => player.Get<servers::Kettlehelm.Servers.Game.BattleState>().Reward!);
        // The loot is drawn at random, so only its lower bound is certain: when doubled, it can't
        // be less than twice the smallest draw. The servers have it on record as soon as the level
        // is entered.
        Assert.True(loot.food >= 2 * drop.foodMin && loot.iron >= 2 * drop.ironMin);
        Restart();
        See("Rect_AddResItem");
        // The boost has outlasted the restart, and only the passing of its time may end it.
        LetPass(hours: 24);
        GoHome();
        SeeNo("Rect_AddResItem");
    }
}
