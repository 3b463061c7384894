/*
 * Follows alliance wars from the sign-up to the chest, as a fighter, a spectator, a member who is
 * sent away, and while wars are switched off. The journeys tap through the game's pages and read
 * War, the game's own view, while OnServers changes the war as the servers hold it; the two are
 * matched by the ids of fighters and alliances. LetStagePass moves the war on: from the sign-up it
 * leads to the matching, then to the war's page, then to the battle. BeginBeforeWar has to come
 * before OpenWarPage, which starts the player.
 */
extern alias servers;
using Server = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

public sealed class WarJourneys : Journey
{
    const string Editor = "Window_EditTeamAllianceWar";
    const string Result = "Window_AllianceWarResultsScript";

    static long OwnId => PlayerModel.Instance.ID;

    [Journey(EndedBy = Interruption.Midnight | Interruption.Sleep)]
    public void A_war_is_lived_through_from_the_sign_up_to_the_chest()
    {
        BeginBeforeWar();
        OpenWarPage();
        See("MatchmakingIn");
        Picture("the sign-up");
        Tap("Rect_Chest");
        Tap("Join");
        Tap("Stay home");
        // The choice is awaited in the model before the next tap, so that staying home and joining
        // again are checked as two separate changes.
        WaitUntil(static () => !War.JoinWar, "the player stays home");
        Tap("Join");
        WaitUntil(static () => War.JoinWar, "the player fights again");
        Tap("Defence team");
        Tap(TeamPosition(1));
        ClosePicker();
        Tap("Save");
        See("alliance_war_team_not_allowed_desc_001");
        Tap("OK");
        Back();
        LetStagePass();
        See("alliance_war_matching");

        LetStagePass();
        Tap("GameButton_Skill");
        Picture("the war's page");
        Tap("Battlefield");
        // The warning stands on the map until the team has been filled up and saved, and is looked
        // for again after the save.
        See("Rect_TeamWarning");
        Tap(Fighter(OwnId));
        Tap("Edit");
        Tap("Fill up");
        Tap("Save");
        SeeNo(Editor);
        SeeNo("Rect_TeamWarning");
        // OfType also drops empty places, which are null, so that the check for full health sees
        // just the heroes who are there.
        var defenders = War.MyWarButtleInfo.GetWarMemberInfos().SelectMany(member => member.WarHeroInfos).OfType<WarHeroInfo>();
        Assert.All(defenders, hero => Assert.Equal(hero.MaxHp, hero.CurHp));
        VisitTheMenu();

        LetStagePass();
        LetPass(hours: 6);
        Back();
        Tap("Battlefield");
        Picture("the battle has begun");
        AttackAnEnemy();
        Tap(Named("Rect_Log/Line1"));
        Tap("Best fighters");
        Picture("the best fighters");
        Tap(Named("Fighter").Number(1));
        See("Window_RaidPlayerInfo/Plate");
        Back();
        Tap("OK");
        Tap("Enemy/Banner");
        See("Rect_WarPoints");

        // One point below full, so that whatever this war adds is enough to fill the chest. It has
        // to be set before the war ends, as the reward comes with the result.
        OnServers("earlier wars have nearly filled the chest", static player =>
            Server.Alliances.Of(player)!.Get<Server.WarState>().Chest = Server.WarSpoils.FullChest - 1
        );
        Leave();
        // With the 6 hours from before the attack this makes at least 49 hours since the battle
        // began, and the war is over when the player arrives.
        LetPass(hours: 43);
        ArriveAt(Result);
        Wait(2);
        Picture("the reward");
        Tap("Collect");
        GoHome();
        Tap("Button_Alliance");
        Tap("War");
        See("Rect_Chest/Glow");
        Picture("the full chest");
        Tap("Rect_Chest");
        See("alliance_war_chest_level_txt");
        Tap("OK");
        // Opening the full chest empties it, so its bar starts again at 0.
        Assert.Equal(0, ReadNumber("Rect_Chest/Bar"));
        // Once collected, the result is gone from the servers' books as well.
        Assert.Null(Booked(player => player.Get<Server.WarriorState>().Result));
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void Sixty_fight_on_one_map_and_their_attacks_show_while_the_player_watches()
    {
        // Who has left an alliance during a war would only watch.
        Start(Gm.Level(40));
        JoinAlliance("The Long Convoy");
        Tap("War");
        Tap("Battlefield");
        // Counts the members of both sides together.
        Assert.Equal(60, War.GetWarAllMemberInfos().Count);
        Drag(new Vector2(540, 1200), new Vector2(540, 540));
        Picture("the enemy's last row");
        Tap(Named("Rect_Up/Item30"));
        Drag(new Vector2(540, 1400), new Vector2(540, 1300));
        var token = Target.Of<AllianceWarMemberAttackItemScript>();
        // No step here causes an attack. The journey waits until one of the other fighters sets
        // out by himself, hence the long limit of seven minutes.
        WaitUntil(() => token.Find().Count > 0, "somebody sets out", seconds: 420);
    }

    [Journey(EndedBy = Interruption.Midnight | Interruption.Sleep)]
    public void A_fallen_defender_gets_up_again_and_the_last_minute_is_counted()
    {
        OpenWarPage();
        Tap("Battlefield");
        var enemy = War.EnemyWarButtleInfo.GetWarMemberInfos().First(member => member.Status == WarStatus.Free);
        Tap(Fighter(enemy.Id));
        // The blow is struck on the servers by someone else from the player's own side, so the
        // player's game learns of it only as a watcher. Side and target are found by the ids that
        // the game's model shows.
        OnServers("a friend fells the player", player =>
        {
            var war = Server.Wars.Of(Server.Alliances.Of(player)!)!;
            var friend = war.Side(War.MyWarButtleInfo.AllianceId).Fighters.First(fighter => fighter.Id != player.Id);
            var target = war.Fighters.Single(fighter => fighter.Id == enemy.Id);
            Server.WarCourse.Strike(player.World, war, friend.Id, target, static _ => 0, player.World.Now);
        });
        See(Named("Rect_Time").Near(Fighter(enemy.Id)));
        See("Chosen/Numbers");
        SeeNo("GameButton_Attack");
        Picture("a fallen defender");
        // The enemy was looked up before the blow, and its time of return is read from the same
        // object now, so this relies on the model updating its members in place. Stopping 6
        // seconds early lets the return happen before the player's eyes.
        LetPass(seconds: AllianceWarInfo.SecondsUntil(enemy.ResurgenceTime) - 6);
        Assert.True(FramesUntil(static () => Named("Revival").Find().Count > 0, 2 * Patience));
        Frames(0.7f);
        Picture("the player gets up");
        See("GameButton_Attack");

        // Stops 100 seconds before the stage ends, when no countdown may show yet. The last minute
        // begins 40 seconds later, which is within the 45 seconds allowed below.
        LetStagePass(but: 100);
        SeeNo("Rect_CountDownTime");
        See("Rect_CountDownTime", seconds: 45);
        Picture("the last minute");
        LetStagePass();
        See(War.WinStatus.Word());
        SeeNo("GameButton_Attack");
        Tap("GameButton_Find");
        See("alliance_war_finish_tips");
        Picture("the war is over");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void Who_stays_home_is_told_of_the_war_and_watches_it()
    {
        BeginBeforeWar();
        OpenWarPage();
        Tap("Join");
        Tap("Stay home");
        // The first step leads to the matching and the second to the war itself, where the player
        // is told of being left out. A third one, further down, begins the battle.
        LetStagePass();
        LetStagePass();
        See("alliance_war_out_tips_desc_002");
        Tap("alliance_setting_panel_btn_001");
        See("alliance_war_spectator");
        LetStagePass();
        Tap("Battlefield");
        See("Rect_Spectator");
        Tap(Named("Rect_Up/Item1"));
        SeeNo("GameButton_Attack");
        Picture("a spectator");
        Tap("Details");
        See("alliance_war_no_attack_now");
    }

    [Journey(EndedBy = Interruption.Midnight | Interruption.Line)]
    public void A_war_that_the_servers_switch_off_leads_off_its_map()
    {
        OpenWarPage();
        Tap("Battlefield");
        // The last enemy is the one who stays free, so that a search which merely took the first
        // in the row would be noticed.
        var free = War.EnemyWarButtleInfo.GetWarMemberInfos()[^1].Id;
        OnServers("friends fight all others", player =>
        {
            var war = Server.Wars.Of(Server.Alliances.Of(player)!)!;
            // With no end to their fights the others stay busy for the whole journey, which leaves
            // one enemy to be found. Each change is told to the players, as the map would not know
            // of it otherwise.
            foreach (var target in war.Side(War.EnemyWarButtleInfo.AllianceId).Fighters.Where(fighter => fighter.Id != free))
            {
                (target.Status, target.Until) = (servers::WarStatus.InBattle, long.MaxValue);
                Server.WarNews.Tell(player.World, war, target);
            }
        });
        Tap("Find an enemy");
        See(Named("GameButton_Attack").Near(Fighter(free)));
        // The switch is sent while the player stands on the map with an enemy chosen, so the next
        // tap on attack is what runs into it.
        OnServers("wars are switched off", static player =>
            player.Send(new SCGameSwitchList { switchs = [new() { switchKey = "league_war_close", switchValue = "1" }] })
        );
        Tap("GameButton_Attack");
        See("Function_close_text_tips");
        Tap("OK");
        See("alliance_war_next");
        Tap("Defence team");
        Tap("OK");
        Tap("Members");
        GoHome();
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_lost_line_leaves_the_map_working_and_a_member_who_is_sent_away_ends_at_the_choice_of_another_alliance()
    {
        OpenWarPage();
        Tap("Battlefield");
        Tap("Find an enemy");
        LoseLine();
        RegainLine();
        // Time for the map to settle after the line is back. The enemy chosen before the loss must
        // still open the team's editor.
        Wait(10);
        Tap("GameButton_Find");
        See(Editor);
        OnServers("the leader sends the player away", static player =>
        {
            // Remove ends the membership, and Notify brings the names of the alliance and of the
            // leader that the window has to show.
            Server.Alliances.Remove(player, Server.Alliances.Of(player)!);
            Server.Alliances.Notify(player, servers::AllianceNotice.SentAway, "Wayside Inn", "Greta");
        });
        See(TextOf("alliance_kick_panel_desc_002", "Wayside Inn", "Greta"));
        Tap("OK");
        See("Window_AllianceCreatedScript");
        GoHome();
    }

    void OpenWarPage()
    {
        // Starts the player itself, so a journey that needs another kind of player, such as the
        // one with sixty fighters, has to find its own way to the page.
        Start(Gm.Veteran);
        Tap("Button_Alliance");
        Tap("War");
    }

    void VisitTheMenu()
    {
        Tap("GameButton_Setting");
        Tap("Rules of war");
        Tap("This war");
        Tap("OK");
        Tap("GameButton_Setting");
        Tap("Attack team");
        See("alliance_war_attack_hint");
        Tap("GameButton_Back");
        Tap("Chat_Content");
        See("Window_AllianceNoticeScript");
        Tap("OK");
        Back();
        // The chat is switched off last, since the steps above still tap on it.
        Tap("GameButton_Setting");
        Tap("Chat on or off");
        SeeNo("Chat_Content");
    }

    void AttackAnEnemy()
    {
        var enemy = War.EnemyWarButtleInfo.GetWarMemberInfos().First(member => member.Status == WarStatus.Free).Id;
        Tap(Fighter(enemy));
        Tap("Details");
        Tap(Named("Item1/Hero"));
        See("Window_HeroInfoScript");
        Back();
        Tap(Named("Item1/Troop"));
        See("Window_TroopInfoScript");
        Back();
        Tap("OK");
        Picture("an enemy is chosen");
        // Opening the team's editor locks the enemy, and going back without a fight has to set him
        // free again. His state is looked up by id each time.
        Tap("GameButton_Find");
        Assert.Equal(WarStatus.Locked, War.Member(enemy)!.Status);
        Back();
        Assert.Equal(WarStatus.Free, War.Member(enemy)!.Status);

        Tap("GameButton_Attack");
        // The team is still empty at the first try, and the fight must not begin before it has
        // been filled up.
        Tap("GameButton_Fight");
        See("team_empty_panel_desc_001");
        Tap("OK");
        Tap("Fill up");
        Picture("before the attack");
        Tap("GameButton_EnemyInfo");
        Picture("the enemy's team");
        Tap("Away");
        Fight();
        // One second more than the configured countdown, so that it has surely run out when the
        // clock is tapped.
        LetPass(seconds: ConfConstants.Int("ALLIANCE_WAR_FIGHT_COUNT_DOWN") + 1);
        Tap("Duel/Clock");
        See("battle_clock_tip_war");
        Tap("SkillTip");
        // One step, as the toast would be gone after two.
        PlayUntil(
            static () => ScreenManager.IsOpen(ScreenType.SCREEN_ALLIANCE_WAR) && War.GetMemberPoint(OwnId) > 0,
            "the map is back with the player's points"
        );
        Picture("after the attack");
        // The toast names the points of this one attack, which are also the player's total, as
        // there was no earlier attack.
        See(TextOf("alliance_war_get_point_txt", (int)War.GetMemberPoint(OwnId)));
        Assert.Equal(2, ReadNumber("Rect_Energy/Text"));
    }
}
