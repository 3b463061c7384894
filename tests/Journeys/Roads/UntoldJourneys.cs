/*
 * Plays through moments when news, a victory or a broken-off fight is still owed to the player as
 * the game stops, and checks that a later start brings it. A journey sets up its player with
 * Start, lets the event happen by play, by Command or in the servers' own state through OnServers,
 * then ends the game with Kill or Leave and names in ArriveAt what must be met next. What the
 * servers do after Kill or Leave is what the player has missed, so the order of these steps is the
 * point.
 */
extern alias servers;
using Server = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

/// <summary>Who leaves the game before they have been told something hears of it at the next start, and once.</summary>
public sealed class UntoldJourneys : Journey
{
    const string Report = "Window_EnemyRaidScript";
    const string NewLevel = "Window_PlayerLevelUpScript";
    const string Result = "Window_BattleResultScript";

    [Journey(EndedBy = Interruption.News)]
    public void What_happens_far_from_home_is_told_after_the_next_start()
    {
        Start(Gm.Level(20), Gm.Pass(10105), GmBuilding(eBuildingType.Watchtower, 1));
        Tap("Button_World");
        Command(Gm.Raid(isLost: true), Gm.Peace, Gm.Level(21));
        OnServers("an alliance takes the player in", static player =>
            Server.Alliances.Admit(player, player.World.Alliance(player.World.Database.Find<long>("SELECT MIN(id) FROM alliance"))!)
        );
        // The name comes from the running game's model, so it is read before Kill and kept for the
        // pop-up after the next start.
        var alliance = AllianceModel.Instance.MyAllianceInfo.Name;
        Kill();
        OnServers("another raid comes while the player seems to be there", static player =>
        {
            Server.WardenRaids.RaidNow(player, isWon: false);
            Server.WardenRaids.KeepAway(player);
        });

        ArriveAt(NewLevel);
        See(TextOf("player_level_up_dexc_001", 21));
        Back();
        AwaitPopUp(Report);
        // One lost raid came by Command while the game ran, the other from RaidNow after Kill. A
        // single report stands for both, as one Back leads on to the alliance.
        Assert.Equal(2, BattleLogModel.Instance.enemyRaidlogs.Count);
        Back();
        AwaitPopUp(TextOf("alliance_join_completion_desc_001", alliance));
        GoHome();

        Leave();
        Arrive();
        Wait(1);
        // Other windows may still open on the way home. Each is closed with Back, and the news
        // told before must not be among them.
        while (!IsHome)
        {
            SeeNo(NewLevel);
            SeeNo(Report);
            SeeNo("Window_AllianceScript");
            Back();
            Wait(1);
        }

        Leave();
        OnServers("a war begins without the player", static player =>
            Server.Alliances.Notify(player, servers::AllianceNotice.LeftOutOfWar)
        );
        LetPass(days: 1);
        ArriveAt("alliance_war_out_tips_title");
        Back();
        AwaitPopUp("Window_SignInPop");
    }

    [Journey]
    public void A_victory_that_nobody_has_seen_is_shown_with_its_new_level()
    {
        Start(Gm.Level(3), Gm.Hero(3301, 30, 2));
        // One point short of what level 3 asks for, so that a single victory leads to level 4.
        OnServers("come close to the next level", static player => player.Human.exp = ConfHuman.Get(3)!.exp - 1);
        EnterLevel(10101);
        PlayUntil(BattleManager.Instance.isBattleFinish, "the enemies are beaten");
        TolerateMenuAside();
        Kill();
        Launch();
        // This start gets as far as queueing the late victory and is killed too. Being queued must
        // not count as being seen.
        Assert.True(FramesUntil(static () => MessageQueueManager.Instance.IsContainKey(MessageQueueType.LateVictory), seconds: 60));
        Kill();

        ArriveAt(Result);
        Picture("the late result");
        // The result has been shown, its new level has not. A kill between the two checks that the
        // level is still owed.
        Kill();
        ArriveAt(NewLevel);
        Assert.Equal(4, PlayerModel.Instance.Level);
    }

    [Journey]
    public void A_victory_outlives_its_game_and_the_fight_of_another_one_on_the_same_machine()
    {
        Start(Gm.Level(12), Gm.Hero(3301, 30, 2));
        StartFriend();
        EnterLevel(10101);
        PlayUntil(BattleManager.Instance.isBattleEndQuickly, "the last enemy falls");
        TolerateMenuAside();
        Kill();
        // The friend is left in the middle of the same level after one swap, and this must not
        // displace the victory that the first player is owed.
        Friend(() =>
        {
            EnterLevel(10101);
            Swap();
            AwaitTurn();
        });

        ArriveAt(Result);
        Assert.True(WorldMapModel.Instance.IsPassLevel(10101));
    }

    [Journey]
    public void A_fight_that_ends_with_the_game_counts()
    {
        Start(Gm.Veteran);
        var medals = PlayerModel.Instance.MedalNum;
        Tap("Button_Arena");
        Tap("Find an opponent");
        AttackOpponent();
        LeaveAfterMove("battle_broken_off_lost");
        Assert.True(PlayerModel.Instance.MedalNum < medals);

        Tap("Button_Alliance");
        Tap("Titans");
        Tap("Attack");
        Tap("Window_AllianceTitanHuntScript/GameButton_Next");
        Fight();
        LeaveAfterMove("battle_broken_off_half");
        Assert.True(Hunt.IsIAttack);

        // Makes one move first, so that there is a begun fight to break off. The next arrival must
        // show the given text, and after one more restart the title must be gone.
        void LeaveAfterMove([TextKey] string word)
        {
            Swap();
            AwaitTurn();
            Leave();
            ArriveAt(word);
            Picture(word);
            GoHome();
            Restart();
            SeeNo("battle_broken_off_title");
        }
    }

    [Journey]
    public void A_level_from_the_arenas_box_is_celebrated_at_home()
    {
        Start(Gm.Level(20), GmBuilding(eBuildingType.Watchtower, 1));
        OnServers("the box is full, and a little experience missing", static player =>
        {
            player.Human.medal = 800;
            player.Human.exp = ConfHuman.Get(20)!.exp - 1;
            // With its progress at the configured goal the box can be opened, and with one point
            // missing at level 20 its reward has to lead to level 21.
            player.Get<Server.ArenaState>().BoxProgress = ConfConstants.Int("INIT_PVP_NUM_REWARD");
        });
        Restart();
        Tap("Button_Arena");
        Tap("box");
        Tap("GameButton_Ok");
        Back();
        See(TextOf("player_level_up_dexc_001", 21));
    }

    /// <summary>A late result leads to a chapter's map, where the home's menu has stood aside since the start.</summary>
    void TolerateMenuAside() => Tolerate("Windows_MainUI/Rect_");
}
