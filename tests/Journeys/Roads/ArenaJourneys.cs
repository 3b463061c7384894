namespace Kettlehelm.Journeys;

public sealed class ArenaJourneys : Journey
{
    const string Arena = "Window_RaidsScript";
    const string Profile = "Window_RaidPlayerInfo";

    static DMatchInfo Opponent => RaidsModel.Instance.dMatchInfo!;

    [Journey]
    public void The_arena_explains_itself_and_every_way_out_of_it_leads_back()
    {
        Start(Gm.Veteran);
        Tap("Button_Arena");
        Tap("Rect_Top/Rect_Food");
        Tap("Rect_Top/Rect_RaidEnergy");
        Drag("rank_icon", new Vector2(-300, 0));
        Tap(Named("tip_btn").Near("Copper"));
        See(Target.Containing("You fight in the Tin"));

        Tap("box");
        ScrollTo("Aurora league");
        Picture("the highest box");
        Tap(Named("GameButton_Bg").Near(Named("Image_Head").Number(1)));
        See("Window_HeroInfoScript");
        Back();
        Tap("OK");

        Tap("Ranking");
        Tap(Named("MedalRankItem").Number(1));
        See(Profile + "/Plate");
        foreach (var (card, window) in new[] { ("Troop", "TroopInfo") })
        {
            Tap(Named($"{Profile}/{card}/Card").Number(1));
            See($"Window_{window}Script");
            Back();
        }
        Tap("GameButton_TeamPower");
        Tap("gameButton_Close");
        Back();
        See(Arena);
    }

    [Journey]
    public void Another_opponent_costs_the_food_that_shows_and_then_gems()
    {
        Start(Gm.Veteran, Gm.Food(70), Gm.Gems(100));
        Tap("Button_Arena");
        Tap("Find an opponent");
        var price = ReadNumber("gameButton_Reroll");
        var first = Opponent.id;
        Tap("Another");
        WaitUntil(() => Opponent.id != first, "another opponent has come");
        Assert.Equal(70 - price, Booked(player => player.Human.food));

        var second = Opponent.id;
        Tap("Another");
        Tap("GameButton_Add");
        Tap("Window_ShopScript/gameButton_Close");
        var gems = ReadNumber("GameButton_GetWith");
        Tap("Top up");
        WaitUntil(() => Opponent.id != second, "a third opponent has come");
        Assert.Equal(100 - gems, Booked(player => player.Human.diamond));

        See(Opponent.name);
        Tap("Details");
        See(Profile + "/Plate");
        Back();
        Drag("ScrollView", new Vector2(-700, 0));
        Picture("the second team");
        Back();
        See(Arena);
    }

    [Journey]
    public void A_raid_in_the_night_is_reported_once_and_leads_to_its_raider()
    {
        Start(Gm.Veteran);
        Command(Gm.Raid(isLost: true));
        Leave();
        LetPass(days: 2);
        ArriveAt("Window_EnemyRaidScript");
        var raid = BattleLogModel.Instance.enemyRaidlogs.Values.First(log => !log.isWin);
        Tap(raid.targetName);
        See(Profile + "/Plate");
        Tap("OK");

        Tap(Named("Revenge").Near(raid.targetName));
        See("Attack");
        See(raid.targetName);
        SeeNo("Another");
        Assert.Empty(BattleLogModel.Instance.enemyRaidlogs);
    }
}
