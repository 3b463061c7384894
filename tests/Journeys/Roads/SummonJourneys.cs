namespace Kettlehelm.Journeys;

/// <summary>A week at the gates. The journeys begin on a Wednesday.</summary>
public sealed class SummonJourneys : Journey
{
    const int GateToken = 8001;

    static SummonModel Model => SummonModel.Instance;

    [Journey]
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
        OpenPool("The Free Lantern");
        Tap("FreeBtn");
        WatchOneCard();
        Confirm("Window_SummonInfo");
        See(Target.Containing("Free in"));
        LetPass(hours: 25);
        See("FreeBtn");
        Assert.Equal(SummonPools.FreePool, Model.CurSummonGroups!.sn);
    }

    [Journey]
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
        Tap("TenBtn");
        Tap("insufficient_gems_panel_btn_001");
        See("Window_ShopScript");
        Command(Gm.Gems(2700));
        Back();
        See("The Hero Gate");
        Pull("TenBtn", "Window_SummonInfo");
        Assert.Equal(0, PlayerModel.Instance.Gem);
        See("1/10");
        Tap("BoxIconImage");
        See("Window_SummonBoxGetReward");
        Assert.Equal(1, Model.Find(SummonPools.HeroPool)!.signBoxTimes);
    }

    [Journey]
    public void Artifacts_and_troops_are_revealed_too()
    {
        Start(Gm.Level(12), Gm.Gems(1000));
        Tap("Button_Summon");
        OpenPool("Artifact gate");
        Tap("HeroInfoBtn");
        See("Window_ArtifactInfoScript");
        Back();
        Tap("OneBtn");
        Tap("GameButton_Confirm");
        WatchOneCard();
        Confirm("Window_SummonArtifactInfo");
        Back();
        OpenPool("The Great Muster");
        Tap("OneBtn");
        Tap("GameButton_Confirm");
        WatchOneCard();
        Confirm("Window_SummonInfo");
    }

    [Journey]
    public void The_great_gates_take_turns()
    {
        Start(Gm.Level(12), Gm.Gems(50_000));
        Tap("Button_Summon");
        LetPass(days: 1);
        Picture("the tavern leads");
        OpenPool("The Roadhouse");
        Tap("DropTipBtn");
        See("Secret hero");
        TipManager.HideAllTips();

        // It closes before the player's eyes, and another pool takes its place in the list.
        LetPass(days: 1);
        See("MonthTitleCard");
        Picture("the month leads");
        OpenPool("The Sunken Gate");
        Pull("TenBtn", "Window_SummonLemuriaInfo");
        LetPass(days: 2);
        OpenPool("The Tower Gate");
        LetPass(days: 1);
        See("AtlantisTitleCard");
        Picture("the hall leads");
        OpenPool("The Old Hall");
        for (var round = 0; round < 3; round++)
            Pull("Ten3Btn", "Window_SummonAtlanInfo");
        See("Sold out");
        See("x6");
        Picture("sold out");
    }

    [Journey]
    public void A_new_pool_greets_the_player_once()
    {
        Start(Gm.Level(12));
        Leave();
        LetPass(days: 2);
        ArriveAt("Window_SummonFirst");
        Tap("GameButton_Ok");
        See("Window_Summon");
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
        See("NameText");
        Restart();
        Assert.Equal(before + 10, HeroModel.Instance.Length);
    }

    void OpenPool(string name)
    {
        ScrollTo(Card(name));
        Tap(Card(name));
        See("DropTipBtn");
    }

    static Target Card(string name) =>
        Target.Of<SummonListItem>(card => card.TitleText.Content == TextOf(ConfKey.array.Find(row => row.English == name)!.sn));

    void WatchOneCard()
    {
        See("Window_SummonShow");
        Wait(0.9f);
        Picture("the bus");
        See("NameText");
    }

    void Pull(string button, string pool)
    {
        Tap(button);
        Tap("GameButton_Confirm");
        See("NameText");
        Tap("ClickBtn");
        Tap("Skip all");
        Confirm(pool);
    }

    void Confirm(string pool)
    {
        Tap("Window_SummonShowList/GameButton_Confirm");
        See(pool);
    }
}
