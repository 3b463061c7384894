/*
 * Checks the heroes' windows against each other, the server and the battlefield: sorting, locking,
 * training, ascending, talents and breaking up. A journey gives itself heroes and goods by
 * commands, reads the numbers that a window promises, carries the action out and compares them
 * with what came of it. StatsIn and GainsIn read the screen, while BookedHero and Goods read what
 * the server has booked. Promised numbers have to be read before the button is pressed, as the
 * result replaces the preview.
 */
extern alias servers;
using msg;
using ChapterTaskState = servers::Kettlehelm.Servers.Game.ChapterTaskState;
using HeroState = servers::Kettlehelm.Servers.Game.HeroState;
using ItemState = servers::Kettlehelm.Servers.Game.ItemState;

namespace Kettlehelm.Journeys;

public sealed class HeroJourneys : Journey
{
    /// <summary>
    /// Numbers of heroes in the configuration, not ids of cards: several cards can share one, and
    /// Card looks for this number.
    /// </summary>
    const int FirstHero = 1101;
    const int Joan = 2101;
    const int Kettleburn = 4101;
    const int Brakka = 3101;
    const int Verda = 4201;
    const int Diver = 4302;
    const int Drummer = 3102;
    const int Partner = 2901;
    const int GoldPartner = 4901;
    const int RedCogs = 3001;
    const int VanguardEmblem = 5001;
    const int TalentTask = 3005;
    /// <summary>
    /// Window names that begin a path such as "Window_HeroInfoScript/Image_Attack", because parts
    /// of the same name occur in several windows.
    /// </summary>
    const string Info = "Window_HeroInfoScript";
    const string LevelUp = "Window_HeroLevelUpScript";
    const string Ascension = "Window_HeroAscendedScript";

    [Journey]
    public void A_heros_window_explains_all_it_shows_locks_him_and_magnifies_him()
    {
        Start(Gm.Hero(Diver, 12, 2), Gm.Hero(Drummer), Gm.Hero(Partner));
        Tap("Heroes");
        // The menu is opened anew for each order, since choosing one closes it. After the loop it
        // is opened once more to check that the back key closes it too.
        foreach (var order in new[] { "Element", "Name", "Class", "Power" })
        {
            Tap("gameButton_SortSelect");
            Picture("the orders");
            Tap($"gameButton_SortBy{order}");
        }
        Tap("gameButton_SortSelect");
        Back();
        SeeNo("gameObject_Sort");
        Tap(Card(Diver));
        string[] explained =
        [
            "Image_HeroClass",
            "Image_HeroRealm",
            "Image_HeroResist",
            "Rect_Power",
            "Image_TeamCost",
            "GameButton_Stars",
            "Image_Level",
            "Rect_Rank",
            "Image_Attack",
            "Image_Defence",
            "Image_Hp",
        ];
        foreach (var part in explained)
            Explain($"{Info}/{part}");

        // The button is named after the present state, not after what it does: GameButton_UnLock
        // shows while he is unlocked, and pressing it locks him, as the server's record confirms.
        Tap("GameButton_UnLock");
        See("GameButton_Lock");
        Assert.True(BookedHero(Diver).locked);
        Tap("GameButton_Lock");
        See("GameButton_UnLock");

        // The pull to the left turns to the talent's page, and Image1 turns back from it.
        Drag("Scroll View", new System.Numerics.Vector2(-500, 0));
        See("talent_not_learned");
        Picture("the talent's page");
        Tap("Image1");
        SeeNo("talent_not_learned");

        Tap("GameButton_Magnify");
        Hold("Rect_Magnify/Image", () => Picture("magnified"));
        Back();
        Tap($"{Info}/GameButton_Talent");
        See("UI_Window_talent_unlock_reason");
        Back();
        Tap($"{Info}/GameButton_Close");

        Tap(Card(Drummer));
        Explain($"{Info}/Image_HeroFamily");
        Drag("Scroll View", new System.Numerics.Vector2(0, 120));
        Picture("a skill in stages");
        Back();
        Tap(Card(Partner));
        See("hero_partner_text");
        Picture("a sparring partner");
        GoHome();
        // After a restart the heroes come from the server again, so the marks of new cards must
        // have been cleared there and not just on the screen.
        Restart();
        Assert.DoesNotContain(HeroModel.Instance.GetAllValues(), hero => hero.IsNew);
    }

    /// <summary>
    /// Takes one hero from level 37 through two trainings and an ascension. Three times the promise
    /// is kept in a variable and compared with the window that reports the result.
    /// </summary>
    [Journey]
    public void A_hero_gets_what_the_previews_promise_up_to_his_next_rank()
    {
        Start(
            Gm.Hero(Kettleburn, 37),
            Gm.Hero(Partner),
            Gm.Hero(Brakka),
            Gm.Hero(GoldPartner),
            Gm.Item(RedCogs, 9),
            Gm.Food(900),
            Gm.Gems(500)
        );
        Tap("Heroes");
        Tap("gameButton_LevelUp");
        Tap(Card(Kettleburn));
        See(LevelUp);
        // Three cards are tried, but two may count, as the reading "2/10" below demands.
        Switch(Card(Partner));
        Switch(Card(Brakka));
        Switch(Card(FirstHero));
        Wait(1.5f);
        Picture("two cards chosen");
        Assert.Equal("2/10", Read("Text_Selected"));
        var promised = (
            Read($"{LevelUp}/Level/Text_HeroLevel"),
            Read($"{LevelUp}/Text_SliderExp"),
            Read($"{LevelUp}/Text_AddExp"),
            StatsIn(LevelUp)
        );
        // The food comes from the server and the cost from the window. The later comparison
        // therefore fails if the price shown isn't the price taken.
        var food = Booked(player => player.Human.food) - ReadNumber("Cost/Text");
        Tap($"{LevelUp}/GameButton_LevelUp");
        Tap("GameButton_Yes");
        const string Result = "Window_HeroLevelUpResult";
        See(Result);
        Assert.Equal(
            promised,
            (Read($"{Result}/Level/Text_HeroLevel"), Read($"{Result}/Text_SliderExp"), Read($"{Result}/Text_AddExp"), StatsIn(Result))
        );
        Assert.Equal(food, Booked(player => player.Human.food));

        Tap($"{Result}/GameButton_OK");
        // With no food left, the next training has to be paid in gems.
        Command(Gm.Food(0));
        Tap(Card(GoldPartner));
        See("UI_Window_HeroLevelUp_13");
        var taken = Read($"{LevelUp}/Text_AddExp");
        Tap($"{LevelUp}/GameButton_LevelUp");
        // The celebration would run on by itself, so paying, seeing the offer to skip and going
        // back all happen inside WhileItRuns.
        WhileItRuns(() =>
        {
            PayInGems();
            See("celebration_skip");
            Back();
        });
        Assert.Equal(taken, Read($"{Result}/Text_AddExp"));
        Tap($"{Result}/GameButton_OK");
        See("hero_level_max");

        Command(Gm.Food(1000));
        Tap($"{Info}/GameButton_Ascend");
        Explain("Rect_NewHeroInfo/Skill");
        var ascended = (StatsIn("Rect_NewHeroInfo"), GainsIn("Rect_NewHeroInfo"), Read("Rect_NewHeroInfo/Image_TeamCost/Text"));
        // Kept as the starting point for the last comparison, in which the skill has to be one
        // level higher.
        var skill = BookedHero(Kettleburn).skillLevel;
        Tap($"{Ascension}/GameButton_Ascend");
        PayInGems();
        See("ascension_done");
        const string Ascended = "Window_HeroAscendResultScript";
        Assert.Equal(ascended, (StatsIn(Ascended), GainsIn(Ascended), Read("Text_TeamCost")));
        Tap("Window_HeroAscendResultScript/GameButton_OK");
        See($"{Info}/GameButton_Talent");
        GoHome();
        Restart();
        var risen = BookedHero(Kettleburn);
        Assert.Equal((2, 1, skill + 1), (risen.rank, risen.level, risen.skillLevel));
        // This card was spent in the first training, so no such hero may be left once the client
        // has loaded its heroes again.
        Assert.Null(HeroModel.Instance.GetGuideHero(Brakka));
    }

    /// <summary>
    /// Follows the values of one hero from his window through a training into a battle, where the
    /// fighter on the field must have what the result window showed.
    /// </summary>
    [Journey]
    public void A_trained_hero_fights_with_the_values_of_his_window()
    {
        Start(Gm.Hero(Partner), Gm.Hero(Joan, 20));
        Tap("Heroes");
        Tap(Card(FirstHero));
        var before = StatsIn(Info);
        Tap($"{Info}/GameButton_LevelUp");
        // She is better than those who fight.
        Switch(Card(Joan));
        Tap($"{LevelUp}/GameButton_LevelUp");
        See(Target.Containing(TextOf("level_up_high_rarity_desc_001")));
        Back();
        // The warning was turned down with Back, and this second switch takes her out of the
        // selection again, so the partner alone is spent.
        Switch(Card(Joan));
        Switch(Card(Partner));
        Tap($"{LevelUp}/GameButton_LevelUp");
        See("level_up_done");
        var trained = StatsIn("Window_HeroLevelUpResult");
        GoHome();

        EnterLevel(10101);
        var fighter = Field.getAliveHeros().Single(hero => hero.position == 1);
        // Makes sure that the training changed something; otherwise the comparison below could
        // pass with the old values.
        Assert.NotEqual(before, trained);
        // Has to be read before any blow falls, since hp is what the fighter has left at this
        // moment.
        Assert.Equal(trained, (fighter.getAtk(), fighter.getDef(), fighter.hp));
    }

    [Journey(EndedBy = Interruption.News)]
    public void Full_barracks_are_offered_more_beds_before_a_battle()
    {
        Start(Gm.Gems(500));
        var beds = PlayerModel.Instance.MaxHeroBagNum;
        // Fills the barracks to the last bed: with 50 beds and 5 heroes, 45 copies would be added.
        // They are sent as one command, joined by semicolons.
        Command(string.Join(';', Enumerable.Repeat(Gm.Hero(FirstHero), beds - HeroModel.Instance.Length)));
        OpenLevel(10101);
        Tap("To battle");
        Tap("GameButton_Fight");
        See("team_room_title");
        Tap("Fight anyway");
        Tap("GameButton_Notarize");
        Assert.Equal((beds, beds + 5), (ReadNumber("Text_BeFore"), ReadNumber("Text_Now")));
        Back();
        Back();
        GoHome();
        Tap("Heroes");
        // The heroes still number as many as the old beds, while the room has grown by 5, so the
        // purchase has gone through.
        Assert.EndsWith($"{beds}/{beds + 5}", Read("text_HeroNums"));
    }

    [Journey]
    public void A_long_list_offers_its_weakest_first_and_takes_ten_cards()
    {
        Start([Gm.Hero(Kettleburn), .. Enumerable.Repeat(Gm.Hero(FirstHero), 43), Gm.Hero(Partner)]);
        Tap("Heroes");
        Tap("gameButton_LevelUp");
        Tap(Card(Kettleburn));
        // Asks without scrolling, so the weakest card has to be in view as soon as the list opens.
        Assert.True(Sees(Card(Partner)));
        // Leaves out the first copy and tries eleven others: ten fill the selection, and the
        // eleventh brings the message. The copies share one number, so they are told apart by
        // their ID.
        foreach (var spare in HeroModel.Instance.GetAllValues().Where(hero => hero.ConfHero.sn == FirstHero).Skip(1).Take(11))
            Switch(Target.Of<HeroItem_New>(card => card.ID == spare.ID));
        See("select_hero_max_desc_001");
        Assert.Equal("10/10", Read("Text_Selected"));
        Picture("ten cards");
        Back();
        ScrollTo(Card(Partner));
    }

    [Journey]
    public void Talents_are_learned_and_forgotten_for_the_refund_that_was_shown()
    {
        // His last ascension has made him begin with level 1 again, and closed no talent.
        StartWithCollege(Gm.Hero(Kettleburn, 1, 3), Gm.Item(VanguardEmblem, 9), Gm.Gems(500));
        // The task is there to check that choosing a hero for his talents fulfils it, which the
        // count of completed tasks shows below.
        OnServers("a task asks the player to look at talents", static player =>
        {
            player.Get<ChapterTaskState>().Chapter = ConfChapterTask.Get(TalentTask)!.chapter;
            player.Get<ChapterTaskState>().Tasks = [new() { sn = TalentTask }];
        });
        GoHome();
        TapOnMap(Building(eBuildingType.College));
        Tap("Btn_Talent");
        Tap(Card(FirstHero));
        See("UI_Window_talentgrid_select_hero_reason_under2");
        Tap(Card(Kettleburn));
        Assert.Equal(1, ChapterMissionModel.Instance.CompleteMissionNum);
        var power = HeroModel.Instance.GetGuideHero(Kettleburn)!.FightNum;
        // Tries three cells from the first columns of grid 1. Two are learned and the last is
        // refused, with the message that names level 2.
        foreach (var cell in ConfTalentGrid.array.Where(cell => cell.talentGridId == 1 && cell.column < 2).Take(3))
        {
            Tap(Target.Of<TalentItem>(item => item.TalentGridId == cell.sn));
            Picture("what it takes");
            Tap("UI_Window_talentgrid_learn_btn");
        }
        See(Target.Containing(Orvex.UI.Translation.TextOf("UI_Window_talentgrid_skilllevel_leak_msg", 2)));
        CloseTip();
        Picture("two talents");
        Assert.True(ReadNumber("HeroItem/Power/Text") > power);
        Explain("GameButton_TalentItem");
        Tap("HeroItem/Card");
        Explain($"{Info}/Image_TalentLevel");
        Tap($"{Info}/GameButton_OK");

        var refund = TalentRefund.Of(BookedHero(Kettleburn).talents);
        // Guards the comparison that follows: with nothing to give back, equal sums would prove
        // nothing.
        Assert.True(refund is { Food: > 0, Iron: > 0 } && refund.Emblems > refund.Spent / 2);
        var (gems, food, iron, emblems) = Goods();
        Tap("Window_Talent/GameButton_Reset");
        Assert.Equal(refund.Gems, ReadNumber("GameButton_Reset/Price/Text"));
        Tap("Window_TalentReset/GameButton_Reset");
        See("Window_ChapterBoxGetRewardScript");
        // Gems is what forgetting costs and is subtracted, whereas food, iron and emblems are
        // given back and added. The stock was read before the reset, so both sides start from the
        // same moment.
        Assert.Equal((gems - refund.Gems, food + refund.Food, iron + refund.Iron, emblems + refund.Emblems), Goods());
        Back();
        // The power on the screen may change a little later than the stock, so it is awaited
        // instead of read once.
        WaitUntil(() => ReadNumber("HeroItem/Power/Text") == power, "he is as before");
        Back();
        See("UI_Window_talentgrid_select_hero");
    }

    [Journey]
    public void Spare_heroes_are_broken_up_and_gems_pay_for_both_food_and_iron()
    {
        StartWithCollege(Gm.Hero(Kettleburn, 5), Gm.Hero(Verda), Gm.Hero(Diver, 1, 2), Gm.Gems(500));
        // Comes after StartWithCollege, which hands out 9000 of both and would otherwise cover the
        // cost. A single payment in gems then has to make up for food and iron together.
        Command(Gm.Food(100), Gm.Iron(100));
        TapOnMap(Building(eBuildingType.College));
        Tap("Btn_TalentBreakUp");
        Tap("gameButton_SortSelect");
        Tap("gameButton_SortByClass");
        Tap(Card(Kettleburn));
        Tap(Card(Verda));
        // Tapped but not taken: this hero of rank 2 must still be in the list at the end, while
        // the other two are broken up.
        Tap(Card(Diver));
        Picture("two chosen");
        var shown = Read(Named("HeroBreakUpItem/Text_Num").Number(1));
        Tap("Rect_Bottom/GameButton");
        Tap("GameButton_Yes");
        PayInGems();
        See("Window_ChapterBoxGetRewardScript");
        Back();

        SeeNo(Card(Verda));
        See(Card(Diver));
        // No emblems were given at the start, so the whole stock on the server must equal the gain
        // that was shown before.
        Assert.EndsWith($"+ {Goods().Emblems}", shown);
    }

    /// <summary>
    /// Fits any card of that hero. Where one of several copies is meant, the target has to compare
    /// the ID instead.
    /// </summary>
    static Target Card(int sn) => Target.Of<HeroItem_New>(card => card.Sn == sn);

    /// <summary>
    /// Reads the server's record, not the client's copy. It takes the first hero with that number
    /// and throws when there is none.
    /// </summary>
    DHero BookedHero(int sn) => Booked(player => player.Get<HeroState>().Records.First(hero => hero.confId == sn));

    (long Gems, long Food, long Iron, long Emblems) Goods() =>
        Booked(player =>
            (
                (long)player.Human.diamond,
                (long)player.Human.food,
                (long)player.Human.iron,
                (long)player.Get<ItemState>().CountOf(VanguardEmblem)
            )
        );

    (int, int, int) StatsIn(string view) =>
        (ReadNumber($"{view}/Image_Attack/Value"), ReadNumber($"{view}/Image_Defence/Value"), ReadNumber($"{view}/Image_Hp/Value"));

    (int, int, int) GainsIn(string view) =>
        (ReadNumber($"{view}/Image_Attack/Gain"), ReadNumber($"{view}/Image_Defence/Gain"), ReadNumber($"{view}/Image_Hp/Gain"));

    /// <summary>With the lowest stronghold that allows a college: whoever can build one must be able to use it.</summary>
    void StartWithCollege(params string[] commands)
    {
        // The tables come with the game.
        Start();
        // The order counts: the stronghold before the college it allows, the storages before the
        // goods they hold, and the caller's commands last, so that they can override these. The
        // stronghold's level is the first row that opens at least one college; openNum counts
        // building types from 1, hence the index less one.
        Command([
            Gm.Building(
                (int)eBuildingType.Stronghold,
                ConfStrongholdLimit.array.First(row => row.openNum[(int)eBuildingType.College - 1] > 0).sn
            ),
            Gm.Building((int)eBuildingType.FoodStorage, 8),
            Gm.Building((int)eBuildingType.IronStorage, 8),
            Gm.Building((int)eBuildingType.College, 2),
            Gm.Food(9000),
            Gm.Iron(9000),
            .. commands,
        ]);
        Restart();
    }
}
