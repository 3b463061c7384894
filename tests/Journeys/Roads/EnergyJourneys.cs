/*
 * Empties the player's energy or raid flags and checks the ways to get them back: videos, items,
 * the shop, a new level and the refund for a fight that was broken off. Stores are set directly on
 * the servers, the player then acts through the windows, and the outcome is read from the client's
 * model or from the server's books. RunOutOfEnergy needs the window with the fight button in
 * front, so a level must be open before it is called.
 */
namespace Kettlehelm.Journeys;

public sealed class EnergyJourneys : Journey
{
    [Journey(EndedBy = Interruption.Sleep)]
    public void Energy_comes_from_a_video_an_item_and_the_shop()
    {
        Start(Gm.Level(12), Gm.Item(4001, 1));
        OpenLevel(10101);
        Tap("To battle");
        RunOutOfEnergy();
        Tap("Watch");
        Wait(6);
        Tap("Collect");
        // Energy was set to 0 just before, so 6 is what the video itself pays.
        WaitUntil(static () => PlayerModel.Instance.PveEnergy == 6, "the video has paid");
        SeeNo("Window_OutOfPveEnergyScript");

        RunOutOfEnergy();
        Tap("Use one");
        See("x1");
        Tap("Use");
        WaitUntil(static () => PlayerModel.Instance.PveEnergy == 30, "the bread has filled it up");

        RunOutOfEnergy();
        Tap("To the shop");
        See("Window_ShopScript");
        Back();
        See("Window_EditTeam");
    }

    [Journey(EndedBy = Interruption.Sleep)]
    public void Who_closes_the_game_in_a_fight_gets_the_energy_back_and_hears_of_it()
    {
        Start(Gm.Level(12));
        // From the second day on there are offers that want to pop up too.
        LetPass(days: 2);
        GoHome();
        var full = PlayerModel.Instance.PveEnergy;
        EnterLevel(10101);
        Swap();
        AwaitTurn();
        // The server must have booked the cost before the game is left, or the refund below would
        // prove nothing.
        Assert.True(Booked(static player => player.Human.pveEnergy) < full);

        Leave();
        ArriveAt("battle_broken_off_title");
        Picture("the word");
        Assert.True(IsHome, "nothing else lies below it");
        Tap("UI_Window_HeroLevelUpResult_04");
        GoHome();
        // Time may have brought some more.
        var back = PlayerModel.Instance.PveEnergy;
        Assert.InRange(back, full, full + 1);
        Restart();
        SeeNo("battle_broken_off_title");
        // Measured from the refunded value, so that a second refund at the restart would fall
        // outside the range.
        Assert.InRange(PlayerModel.Instance.PveEnergy, back, back + 1);
    }

    [Journey]
    public void A_raid_without_flags_leads_to_the_shop_and_back_or_to_a_flag_from_the_bag()
    {
        Start(Gm.Veteran, Gm.EmptyBag);
        OnServers("spend all flags", static player => player.Human.raidEnergy = 0);
        Tap("Button_Arena");
        Tap("Find an opponent");
        Tap("Attack");
        See("Out of raid flags");
        SeeNo("Watch");
        Tap("To the shop");
        Back();
        // The bag was empty at the first attack, so the shop was the way out. With a flag item in
        // it, the same attack offers to use one.
        Command(Gm.Item(4002, 1));
        Tap("Attack");
        Tap("Use one");
        Tap("Use");
        Assert.Equal(PlayerModel.Instance.Max_RaidEnergy, Booked(static player => player.Human.raidEnergy));
    }

    [Journey]
    public void A_new_level_is_celebrated_and_fills_the_energy()
    {
        Start(Gm.Level(3), Gm.Hero(3301, 30, 2));
        // One point short of the threshold, the next win must lift the player to level 4. Raid
        // flags start at 0 to show that they are filled, titan flags at 50 to show that a surplus
        // isn't cut down.
        OnServers("come close to the next level, with no raid flags and too many titan flags", static player =>
            (player.Human.exp, player.Human.raidEnergy, player.Human.bossEnergy) = (ConfHuman.Get(3)!.exp - 1, 0, 50)
        );
        EnterLevel(10101);
        PlayToTheEnd();
        Wait(4);
        Tap("Next");
        See(TextOf("player_level_up_dexc_001", 4));
        Wait(1);
        Picture("grown");
        Tap("Go on");
        SeeNo("Window_PlayerLevelUpScript");
        Assert.Equal(PlayerModel.Instance.Max_PveEnergy, PlayerModel.Instance.PveEnergy);
        Assert.Equal(
            (PlayerModel.Instance.Max_RaidEnergy, 50),
            Booked(static player => (player.Human.raidEnergy, player.Human.bossEnergy))
        );
    }

    [Journey(EndedBy = Interruption.Login)]
    public void The_balloon_at_home_shows_what_its_video_may_bring()
    {
        Start(Gm.Level(12));
        TapOnMap("Balloon");
        Tap(Named("RewardItem").Number(1));
        See("Gems");
        Tap("Watch");
        Wait(6);
        Tap("Collect");
        See("Window_SummonBoxGetReward");
    }

    void RunOutOfEnergy()
    {
        OnServers("spend all energy", static player => player.Human.pveEnergy = 0);
        Tap("GameButton_Fight");
        See("Out of world energy");
    }
}
