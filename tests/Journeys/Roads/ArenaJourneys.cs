/*
 * Plays fights against other players: searches, raids suffered, revenge, outposts and rematches,
 * with the windows that each way out must lead back to. Most journeys compare what the client
 * shows, on screen or in models such as RaidsModel and BattleLogModel, with what Booked reads from
 * the player's record. Gm commands and OnServers set up what play would take long to reach, such
 * as a lost raid or spent flags. GoAsideAndBack and CallChampions serve several steps: the first
 * needs an open preparation, the second changes the team that the next attack uses.
 */
extern alias servers;
using ArenaState = servers::Kettlehelm.Servers.Game.ArenaState;

namespace Kettlehelm.Journeys;

public sealed class ArenaJourneys : Journey
{
    const string Arena = "Window_RaidsScript";
    const string Profile = "Window_RaidPlayerInfo";
    const string Watchtower = "Window_WatchTowerScript";

    /// <summary>
    /// Read anew at each use, so it is the opponent of the moment. A journey that compares across a
    /// search or a battle has to keep the id or name first. An opponent must have been found
    /// before.
    /// </summary>
    static DMatchInfo Opponent => RaidsModel.Instance.dMatchInfo!;

    long Flags => Booked(static player => player.Human.raidEnergy);

    [Journey]
    public void The_arena_explains_itself_and_every_way_out_of_it_leads_back()
    {
        Start(Gm.Veteran);
        Tap("Button_Arena");
        Tap("Rect_Top/Rect_Food");
        Tap("Rect_Top/Rect_RaidEnergy");
        Drag("rank_icon", new Vector2(300, 0));
        Tap(Named("tip_btn").Near("Gold"));
        See(TextOf("ui_tips_content_RaidArena", TextOf("raid_rank_name_005")));
        Tap("ReadTip");

        Tap("box");
        ScrollTo("Aurora league");
        Picture("the highest box");
        Tap(Named("GameButton_Bg").Near(Named("Image_Head").Number(1)));
        See("Window_HeroInfoScript");
        Back();
        Tap("OK");

        Tap("Ranking");
        ScrollTo(PlayerModel.Instance.Name!);
        See($"{RankModel.Instance.curGlobalRank!.ranking}");
        Picture("the player's own place");
        // The list stands at the player's own place now, so its first entry has to be brought back
        // before it is tapped.
        ScrollTo(RankModel.Instance.globalRankList[0].name);
        Tap(Named("MedalRankItem").Number(1));
        See(Profile + "/Plate");
        // The pair ("Hero", "HeroInfo") taps Window_RaidPlayerInfo/Hero/Card and expects
        // Window_HeroInfoScript.
        foreach (var (card, window) in new[] { ("Hero", "HeroInfo"), ("Troop", "TroopInfo"), ("Artifact", "ArtifactInfo") })
        {
            Tap(Named($"{Profile}/{card}/Card").Number(1));
            See($"Window_{window}Script");
            Back();
        }
        Tap("GameButton_TeamPower");
        Tap("gameButton_Close");

        // An entry whose leagueId is 0 belongs to no alliance and would have no window to open.
        var member = RankModel.Instance.globalRankList.First(entry => entry.leagueId != 0);
        OpenMember(member.name);
        Tap("gameButton_View");
        See("Window_AllianceInfoScript");
        Back();
        See(member.leagueName);
        Tap("OK");
        Back();

        Tap("edit_team_btn");
        Tap(TeamPosition(4));
        PickHero(5101);
        ClosePicker();
        Tap("Apply");
        See(Arena);
        See(Target.Of<HeroItem_New>(card => card.Sn == 5101));
    }

    [Journey]
    public void Another_opponent_costs_the_food_that_shows_and_then_gems()
    {
        // The 70 food pay for the first change of opponent but not for the second, which has to be
        // topped up with gems.
        Start(Gm.Veteran, Gm.EmptyBag, Gm.Food(70), Gm.Gems(100));
        OnServers("the player is in the lowest league", static player => player.Human.medal = 0);
        Tap("Button_Arena");
        Tap("Find an opponent");
        var price = ReadNumber("gameButton_Reroll");
        var first = Opponent.id;
        // Two quick taps must be charged once: the check below expects 70 less one price, not less
        // two.
        DoubleTap("Another", pause: 0.6f);
        WaitUntil(() => Opponent.id != first, "another opponent has come");
        Assert.Equal(70 - price, Booked(player => player.Human.food));

        var second = Opponent.id;
        Tap("Another");
        Tap("GameButton_Add");
        Tap("Window_ShopScript/gameButton_Close");
        // Read from the button before it is tapped, so that the booked gems are measured against
        // the price the player saw.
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
        OnServers("spend all flags", static player => player.Human.raidEnergy = 0);
        Tap("Attack");
        Tap("To the shop");
        Back();
        SeeTeam(2);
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
        // Once revenge has been opened, the raid must be gone from those still to be reported, or
        // its window would come up again.
        Assert.DoesNotContain(raid.id, BattleLogModel.Instance.enemyRaidlogs.Keys);

        AttackAndFlee();
        See("gameButton_Next");
        // Even a fight that was fled from uses the revenge up.
        Assert.Equal(0, BattleLogModel.Instance.logs[raid.id].revengeAmount);
        Tap("gameButton_Next");
        // The tower's window alone isn't enough; the home screen must be open too, not the
        // battle's.
        Assert.True(WindowManager.IsOpen(WindowType.Window_WatchTower) && ScreenManager.IsOpen(ScreenType.HOME_SCREEN));
    }

    [Journey]
    public void A_raid_shows_in_the_arena_and_in_the_watchtower_while_they_are_open()
    {
        Start(Gm.Veteran);
        Tap("Button_Arena");
        Command(Gm.Raid(isLost: true), Gm.Peace);
        // The window stays open throughout, so the number has to change without being opened anew.
        WaitUntil(() => ReadNumber(Arena + "/Plate/Medals") == Booked(player => player.Human.medal), "the arena shows the medals");
        GoHome();
        Operate(eBuildingType.Watchtower, eBuildSelect.Watchtower);
        Command(Gm.Raid(isLost: true), Gm.Peace);
        WaitUntil(() => ReadNumber(Watchtower + "/Rect_Rank") == Booked(player => player.Human.medal), "the tower shows the medals");
        // News may be one more raid.
        Assert.InRange(Target.Of<PvpBattleLogItemScript>().Find().Count, 2, 3);
    }

    [Journey]
    public void A_raid_keeps_its_opponent_through_editor_shop_and_rematch()
    {
        Start(Gm.Veteran, Gm.EmptyBag);
        Tap("Button_Arena");
        Tap("Find an opponent");
        See("Attack");
        var rival = Opponent.name;
        GoAsideAndBack("raid_title_raid", rival);
        Back();
        // The search after going back must bring the same opponent: rival isn't read again, and
        // the rematch is still checked against it.
        Tap("Find an opponent");
        AttackAndFlee();

        Tap("gameButton_Rematch");
        GoAsideAndBack("raid_title_raid", rival);
        AttackAndFlee();
        Assert.Equal(1, RaidsModel.Instance.rebattleAmount);
        Tap("gameButton_Rematch");
        See(rival);
        Back();
        See(Arena);
    }

    [Journey(EndedBy = Interruption.Login)]
    public void A_revenge_from_the_report_or_the_watchtower_ends_at_the_watchtower()
    {
        Start(Gm.Veteran, Gm.EmptyBag);
        FieldTheStrongest([]);
        Command(Gm.Raid(isLost: true), Gm.Peace);
        Tap("Button_Arena");
        Back();
        // Single throws if there is more than one lost raid, so the commanded one must be the only
        // one.
        var raid = BattleLogModel.Instance.logs.Values.Single(static log => !log.isWin);
        Tap("Window_EnemyRaidScript/gameButton_Revenge");
        See(raid.targetName);
        Back();

        Tap(Watchtower + "/gameButton_Revenge");
        GoAsideAndBack("raid_revenge", raid.targetName);
        SeeNo("Another");
        Tap("gameButton_Close");

        Tap(Watchtower + "/gameButton_Revenge");
        AttackAndFlee();
        Tap("gameButton_Rematch");
        See(raid.targetName);
        SeeNo("Another");
        AttackOpponent();
        // This time the fight is played out. Afterwards the same revenge button must answer that
        // the revenge is used.
        PlayToTheEnd(WindowType.Window_PvpBattleResult);
        Tap("gameButton_Next");
        See("raid_land_report_desc_005");
        Picture("the log");
        Tap(Watchtower + "/gameButton_Revenge");
        See("raid_revenge_used");
    }

    [Journey]
    public void An_outpost_leads_back_to_its_window_and_the_next_search_to_the_arena()
    {
        Start(Gm.Level(12), Gm.Pass(10303), Gm.Building((int)eBuildingType.Watchtower, 1), Gm.FullEnergy);
        OpenLevel(10304);
        Tap("Take it back");
        var holder = Opponent.name;
        GoAsideAndBack("raid_title_outpost", holder);
        Back();
        See(TextOf("mission_outpost_text_003", holder));

        Tap("Take it back");
        AttackAndFlee();
        Tap("gameButton_Rematch");
        See("raid_title_outpost");
        See(holder);
        Back();
        See("Take it back");
        GoHome();
        // After an outpost, an ordinary search must forget where the outpost led back to and
        // return to the arena.
        Tap("Button_Arena");
        Tap("Find an opponent");
        Back();
        See(Arena);
    }

    [Journey]
    public void An_ally_is_attacked_only_after_a_question_and_declining_costs_nothing()
    {
        Start(Gm.Veteran);
        var ally = AllianceModel.Instance.MyAllianceLeaderInfo.Id;
        Command(Gm.Raid(isLost: true), Gm.Peace);
        // The newest fight is the raid just commanded. Its target is replaced with the leader of
        // the player's own alliance, so that revenge would hit an ally.
        OnServers("the raider has become an ally", player => player.Get<ArenaState>().Fights[^1].targetId = ally);
        Tap("Button_Arena");
        Back();
        Tap("Window_EnemyRaidScript/gameButton_Revenge");
        var flags = Flags;
        Tap("Attack");
        See("raid_same_alliance_txt");
        Tap("block_player_panel_btn_001");
        Assert.Equal(flags, Flags);

        Tap("Attack");
        Tap("block_player_panel_btn_002");
        WaitUntil(static () => BattleManager.Instance.IsInBattle, "the battle opens");
        AwaitTurn();
        // The flag is charged only after the question is confirmed: with 5 before, declining
        // leaves 5 and attacking leaves 4.
        Assert.Equal((ally, flags - 1), (Opponent.id, Flags));
    }

    [Journey]
    public void A_lost_fight_is_won_at_the_second_try_and_brings_what_was_promised()
    {
        Start(Gm.Level(30), Gm.Building((int)eBuildingType.Watchtower, 1), Gm.Food(0), Gm.FullEnergy);
        // The box needs five wins, as the "0/5" at the end shows, so with 4 the next win fills it.
        OnServers("the player is one win from the box", static player => player.Get<ArenaState>().BoxProgress = 4);
        // The progress was changed on the servers only; starting again lets the client load it.
        Restart();
        Tap("Button_Arena");
        Tap("Find an opponent");
        See("Attack");
        var rival = Opponent.id;
        AttackAndFlee();

        Tap("gameButton_Rematch");
        See("Attack");
        Assert.Equal(rival, Opponent.id);
        CallChampions();
        // One medal below the second league's minimum, so a win that brings at least one medal
        // crosses the border. It is set after the fled fight, which therefore can't shift it.
        OnServers("the player is one win from the next league", static player => player.Human.medal = ConfRaidRank.Get(2)!.min - 1);
        // Both are taken before the attack, as the promise has to be compared with what is booked
        // afterwards.
        var (medals, promised) = (Booked(player => player.Human.medal), Opponent);
        AttackOpponent();
        // Other medals may come meanwhile.
        WhileItRuns(() => PlayToTheEnd(WindowType.Window_PvpBattleResult));
        Assert.Equal(promised.winMedal, ReadNumber("cup_num"));
        // Food started at 0, so the stock must equal the promised reward exactly.
        Assert.Equal((medals + promised.winMedal, promised.foodReward), Booked(player => (player.Human.medal, player.Human.food)));

        Tap("gameButton_Next");
        See("Open it!");
        Picture("the next league and a full box");
        Assert.Equal(2, PlayerModel.Instance.MedalLevel);
        Tap("box");
        Tap("OK");
        See(Target.Containing("11h"));
        // Opening the box starts a wait that shows 11 hours and some minutes at first. Twelve
        // hours later it is over and the count begins at 0 of 5.
        LetPass(hours: 12);
        See("0/5");
    }

    /// <summary>Leaves the preparation for the team editor and, without a flag, for the shop. Each time it comes back as it was.</summary>
    void GoAsideAndBack(string title, string rival)
    {
        See("Attack");
        Tap("edit_team_btn");
        See("Window_EditTeam");
        Back();
        SeeMatch();

        // Without a flag, Attack offers the shop instead of starting a battle.
        OnServers("spend all flags", static player => player.Human.raidEnergy = 0);
        Tap("Attack");
        Tap("To the shop");
        Back();
        SeeMatch();
        // Fills the flags again, so that the caller can attack right after this returns.
        Command(Gm.FullEnergy);

        void SeeMatch()
        {
            See("Attack");
            See(title);
            See(rival);
        }
    }

    /// <summary>Two heroes whom no rival of a beginner withstands take the team's empty places.</summary>
    void CallChampions()
    {
        // Takes the first two five-star heroes in the table's order and passes over the cards that
        // only give experience.
        Command([.. ConfHero.array.Where(row => row is { star: 5, IsExpCard: false }).Take(2).Select(row => Gm.Hero(row.sn, 80, 4))]);
        // The client's first team is filled before it is sent; the other way round, the servers
        // would save it without the new heroes.
        EditTeamNewModel.Instance.AutoFillHeroAndTroop(1);
        Send(new CSSaveTeam { teams = [EditTeamNewModel.Instance.GetEditTeamData(1).SwitchProtoData()] });
    }
}
