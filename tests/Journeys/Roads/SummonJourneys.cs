/*
 * Walks through the summoning gates: which pools are open on which day, what a pull costs, how
 * prizes are revealed and how the chest fills. OpenPool picks a pool from the list, a pull follows
 * by button, WatchOneCard or Pull goes through the reveal, and Confirm checks the list of prizes
 * and the window after it. Since pools come and go with the calendar, the days passed by LetPass
 * decide what can be opened. Steps during a reveal or on the moving carousel stand inside
 * WhileItRuns, as the screen changes there without a tap.
 */
namespace Kettlehelm.Journeys;

/// <summary>A week at the gates. The journeys begin on a Wednesday.</summary>
public sealed class SummonJourneys : Journey
{
    const int GateToken = 8001;
    const int ArtifactToken = 8004;

    static SummonModel Model => SummonModel.Instance;

    /// <summary>
    /// Index of the card nearest to the middle of the first carousel found.
    /// </summary>
    static int Centred => Target.Of<SummonCarousel>().Find()[0].GetComponent<ListView>()!.Nearest;

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_free_pull_comes_once_a_day()
    {
        Start(Gm.Level(12));
        Tap("Button_Summon");
        Tap("YearTitleCard/ItemBtn");
        See("Window_HeroInfoScript");
        Back();
        OpenPool("The Free Lantern");
        Tap("DropTipBtn");
        See("Who comes how often");
        Back();
        Back();
        OpenPool("The Free Lantern");
        Tap("FreeBtn");
        WatchOneCard();
        Confirm("Window_SummonInfo");
        // The text is sought within a longer one, so blanks at its ends are trimmed off.
        See(Target.Containing(TextOf("summon_main_panel_desc_003").Trim()));
        LetPass(hours: 25);
        See("FreeBtn");
        Assert.Equal(PoolKey.Free, Model.CurSummonGroups!.sn);

        // With all heroes of the table in hand, the next pull brings a known one whatever chance
        // decides.
        Command([.. ConfHero.array.Select(static hero => Gm.Hero(hero.sn))]);
        Tap("FreeBtn");
        WatchOneCard();
        See("summon_known_hero");
        Picture("an old friend");
        Confirm("Window_SummonInfo");
        Back();

        // Leaves the list at its last card, whose index is the count minus one. After the next day
        // the free pool must be in sight without scrolling.
        ScrollTo(Target.Of<SummonListItem>(card => card.Transform.GetComponent<ListItem>()!.Index == Model.Pools.Count() - 1));
        GoHome();
        LetPass(hours: 25);
        Tap("Button_Summon");
        See(Card("The Free Lantern"));
        Picture("the free one first");
    }

    [Journey]
    public void A_double_click_pays_for_one_pull()
    {
        Start(Gm.Level(12), Gm.Item(GateToken, 3));
        Tap("Button_Summon");
        OpenPool("The Hero Gate");
        // The second tap comes a hundredth of a second later. Of three tokens two must remain; a
        // second pull would leave one.
        DoubleTap("FreeBtn", pause: 0.01f);
        WatchOneCard();
        Assert.Equal(2, ItemModel.Instance.GetItemNumber(GateToken));
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_token_and_ten_pulls_fill_the_chest()
    {
        Start(Gm.Level(12), Gm.Gems(0), Gm.Item(GateToken, 1));
        Tap("Button_Summon");
        OpenPool("The Hero Gate");
        Tap("HeroInfoBtn");
        See("Window_HeroInfoScript");
        Back();
        Tap("FreeBtn");
        Confirm("Window_SummonInfo");
        // The only token is spent and there are no gems, so this tap must lead to the shop.
        Tap("TenBtn");
        Tap("insufficient_gems_panel_btn_001");
        See("Window_ShopScript");
        Tap("$0.99");
        PayAtCheckout();
        Tap("Collect");
        Tap("Window_ShopScript/gameButton_Close");
        See("The Hero Gate");
        Assert.Equal(100, ReadNumber("Rect_Gem/Text_GemNum"));
        // The command sets the amount and does not add to it: the 100 bought gems become 2700,
        // which the ten pulls use up to the last one.
        Command(Gm.Gems(2700));
        Pull("TenBtn", "Window_SummonInfo");
        Assert.Equal(0, PlayerModel.Instance.Gem);
        // Eleven pulls so far, one by token and ten by gems: ten fill the chest and one counts
        // towards the next.
        See("1/10");
        Tap("BoxIconImage");
        See("Window_SummonBoxGetReward");
        Assert.Equal(1, Model.Find(PoolKey.Hero)!.signBoxTimes);
    }

    [Journey]
    public void Artifacts_and_troops_are_revealed_too()
    {
        Start(Gm.Level(12), Gm.Gems(1000), Gm.Item(ArtifactToken, 1));
        Tap("Button_Summon");
        OpenPool("The Artifact Gate");
        Tap("HeroInfoBtn");
        See("Window_ArtifactInfoScript");
        Back();
        Tap("FeatureArtifact2");
        See("Window_ArtifactInfoScript");
        Back();
        // A pull by token starts at once, while the one for gems further down has to be confirmed
        // first.
        Tap("FreeBtn");
        WatchOneCard();
        Confirm("Window_SummonArtifactInfo");
        Back();
        OpenPool("The Great Muster");
        Tap("HeroInfoBtn");
        See("Window_TroopInfoScript");
        Back();
        Tap("OneBtn");
        Tap("GameButton_Confirm");
        WatchOneCard();
        Confirm("Window_SummonInfo");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_great_gates_take_turns()
    {
        Start(Gm.Level(12), Gm.Gems(50_000));
        Tap("Button_Summon");
        // From the Wednesday of the start, the steps of one, one, two and one days lead to
        // Thursday, Friday, Sunday and Monday, each with its own pools.
        LetPass(days: 1);
        Picture("the tavern leads");
        var countdown = Target.Containing(TextOf("summon_main_panel_desc_002").Trim());
        var left = Read(countdown);
        LetPass(hours: 1);
        // Only the change is checked, since the wording of the time left depends on the hour.
        Assert.NotEqual(left, Read(countdown));
        OpenPool("The Inn");
        Tap("DropTipBtn");
        See("Secret hero");
        PutTipAway();

        // It closes before the player's eyes, and another pool takes its place in the list.
        LetPass(days: 1);
        See("MonthTitleCard");
        Picture("the month leads");
        SeeFamily("The Sunken Gate", "realm_tip_description");
        Tap("TenBtn");
        Tap("GameButton_Confirm");
        WhileItRuns(() =>
        {
            See("NameText");
            Wait(0.6f);
            Picture("under water");
            Tap("Skip all");
        });
        Confirm("Window_SummonLemuriaInfo");
        Tap("BoxIconImage");
        Tap("OK");
        LetPass(days: 2);
        SeeFamily("The Tower Gate", "family_tip_description");
        LetPass(days: 1);
        See("AtlantisTitleCard");
        Picture("the hall leads");
        OpenPool("The Old Hall");
        // The third round must empty the pool, and the 50,000 gems have to cover these rounds as
        // well as the pulls before them.
        for (var round = 0; round < 3; round++)
            Pull("Ten3Btn", "Window_SummonAtlanInfo");
        See("Sold out");
        See("x6");
        Picture("sold out");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void Heroes_of_the_year_and_the_month_still_come_after_eleven_years()
    {
        // Must be set before Start. It is a Wednesday again, and two days later it is 1 January
        // 2038, so both the year and the month turn.
        Beginning = new(2037, 12, 30, 12, 0, 0, TimeSpan.Zero);
        Start(Gm.Level(12));
        Tap("Button_Summon");
        See("YearTitleCard/Details");
        LetPass(days: 2);
        See("MonthTitleCard/Details");
        Picture("the month leads");
    }

    /// <summary>After a while another card is in the middle, and opens another window.</summary>
    [Journey(EndedBy = Interruption.Line | Interruption.Sleep | Interruption.Midnight | Interruption.News)]
    public void The_carousel_follows_hand_and_wheel_and_moves_on_by_itself()
    {
        Start(Gm.Level(12));
        Tap("Button_Summon");
        OpenPool("The Free Lantern");
        WhileItRuns(() =>
        {
            // Positions are compared with this one, because the opened pool need not be the first
            // card.
            var first = Centred;
            Drag("ScrollView", new Vector2(-400, 0));
            // The limit is as short as the rest checked after the wheel, so that the carousel's
            // own move is not taken for the player's.
            WaitUntil(() => Centred == first + 1, "the next card is in the middle", 2);
            Wheel("ScrollView", -1);
            WaitUntil(() => Centred == first + 2, "the wheel has brought another", 2);
            Wait(2);
            Assert.Equal(first + 2, Centred);
            WaitUntil(() => Centred == first + 3, "it has moved on", 5);

            // It stands while the player reads.
            Wait(1);
            Tap("HeroInfoBtn");
            // Seven seconds are as long as the two of rest and the five of waiting above, by which
            // time the carousel had moved on. Standing still now shows that the open window holds
            // it.
            Wait(7);
            Back();
            Assert.Equal(first + 3, Centred);
            WaitUntil(() => Centred == first + 4, "it goes on", 7);
        });
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_weekend_brings_featured_heroes_and_legends()
    {
        Start(Gm.Level(12), Gm.Gems(320), Gm.Item(GateToken, 1));
        Tap("Button_Summon");
        // Four days after Wednesday is Sunday.
        LetPass(days: 4);
        OpenPool("The Legends' Gate");
        Tap("FeatureHero2");
        See("Window_HeroInfoScript");
        Back();
        Tap("FreeBtn");
        Confirm("Window_SummonInfo");
        See("0/1");
        Back();
        OpenPool("The Spotlight");
        // The token went on the pull before, so this one is paid from the 320 gems.
        Tap("OneBtn");
        Tap("GameButton_Confirm");
        Confirm("Window_SummonInfo");
        // Both fill one chest.
        See("2/10");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void Each_new_pool_greets_the_player_once()
    {
        Start(Gm.Level(12));
        Leave();
        LetPass(days: 2);
        ArriveAt("Window_SummonFirst");
        Tap("GameButton_Close");
        // Days to pass, and the part put into the image name: "Atlan" gives BgKuangAtlanImage, an
        // empty one gives BgKuangImage. From the Friday of the first greeting the days are
        // Saturday, Sunday, Monday and Wednesday.
        foreach (var (days, frame) in new[] { (1, ""), (1, "Babylon"), (1, "Atlan"), (2, "Tavern") })
        {
            Leave();
            LetPass(days: days);
            ArriveAt($"BgKuang{frame}Image");
            Picture($"frame {frame}");
        }
        Tap("GameButton_Ok");
        See("Window_Summon");
        // After the greeting is accepted no further one may be left in the queue.
        Assert.False(MessageQueueManager.Instance.IsContainKey(MessageQueueType.Summon));
    }

    [Journey]
    public void Leaving_during_the_reveal_loses_nothing()
    {
        Start(Gm.Level(12), Gm.Gems(2700));
        var before = HeroModel.Instance.Length;
        Tap("Button_Summon");
        OpenPool("The Hero Gate");
        Tap("TenBtn");
        Tap("GameButton_Confirm");
        // Waits until the first name shows, so the restart falls into the reveal, after the pulls
        // are paid.
        WhileItRuns(() => See("NameText"));
        Restart();
        // A hero drawn twice counts as two, so ten pulls must add exactly ten.
        Assert.Equal(before + 10, HeroModel.Instance.Length);
    }

    void PutTipAway() => TapAt(new(Screen.Width / 2, Screen.Height - 60));

    /// <summary>The carousel soon moves on, to a hero without one.</summary>
    void SeeFamily(string pool, [TextKey] string words) =>
        WhileItRuns(() =>
        {
            OpenPool(pool);
            Tap("img_family");
            See(Target.Containing(TextOf(words)));
            PutTipAway();
        });

    /// <summary>
    /// The card may lie outside the visible part of the list, so it is scrolled to first. The tip
    /// button shows that the pool's page is open.
    /// </summary>
    void OpenPool(string name)
    {
        ScrollTo(Card(name));
        Tap(Card(name));
        See("DropTipBtn");
    }

    /// <summary>
    /// Callers name a pool in English. The name leads to its row in the text table and from there
    /// to the title in the present language, so it must match the English column exactly.
    /// </summary>
    static Target Card(string name) =>
        Target.Of<SummonListItem>(card => card.TitleText.Content == TextOf(ConfKey.array.Find(row => row.English == name)!.sn));

    /// <summary>
    /// For a pull of a single card, which is left to play to its end: the picture is taken 0.9
    /// seconds in, before the name is awaited.
    /// </summary>
    void WatchOneCard() =>
        WhileItRuns(() =>
        {
            See("Window_SummonShow");
            Wait(0.9f);
            Picture("the bus");
            See("NameText");
        });

    /// <summary>
    /// For buttons that ask before they take gems. The reveal is cut short, first by a tap on the
    /// card and then by skipping the rest; the second parameter is the window expected at the end
    /// and not a pool's title.
    /// </summary>
    void Pull(string button, string pool)
    {
        Tap(button);
        Tap("GameButton_Confirm");
        WhileItRuns(() =>
        {
            See("NameText");
            Tap("ClickBtn");
            Tap("Skip all");
        });
        Confirm(pool);
    }

    /// <summary>
    /// Expects the reveal to be over or ending. More than one prize gets three seconds to settle
    /// before the picture; a single one is confirmed without it.
    /// </summary>
    void Confirm(string pool)
    {
        See("Window_SummonShowList");
        if (Model.Prizes.Count > 1)
        {
            Wait(3);
            Picture("the prizes");
        }
        OnlyNewcomersAreCalledNew();
        Tap("Window_SummonShowList/GameButton_Confirm");
        See(pool);
    }

    /// <summary>The player's heroes hold them by now: whoever had company before is no news, nor is the second of two.</summary>
    static void OnlyNewcomersAreCalledNew()
    {
        // Prizes without a hero, such as troops and artifacts, are left out.
        foreach (var same in Model.Prizes.Where(static prize => prize.Hero != null).GroupBy(static prize => prize.Hero))
        {
            // Two of one hero drawn and two now held means none was there before, so exactly one
            // carries the mark. Two drawn and three held means an old friend, and neither may
            // carry it.
            var isNew = HeroModel.Instance.GetAllValues().Count(hero => hero.ConfHero == same.Key) == same.Count();
            Assert.Equal(isNew ? 1 : 0, same.Count(static prize => prize.IsNew));
        }
    }
}
