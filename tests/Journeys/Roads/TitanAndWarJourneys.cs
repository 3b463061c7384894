/*
 * Plays titan hunts and alliance wars with a veteran who joins a named alliance. Hours and days go
 * by through `LetPass`, usually after Leave, and `ArriveAt` or `ComeBack` brings the player to
 * what has happened meanwhile. `Hunt` and `War` give the client's view, against which the windows
 * are checked. `Join` opens the journeys, `AwaitNextStage` moves a war on, and `Fight` plays a
 * battle once it has been started.
 */
extern alias servers;
using Server = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

public sealed class TitanAndWarJourneys : Journey
{
    const string Profile = "Window_RaidPlayerInfo/Plate";
    const string Editor = "Window_EditTeamAllianceWar";

    static AllianceTitanData Hunt => AllianceModel.Instance.Hunt;

    static AllianceWarData War => AllianceModel.Instance.War;

    [Journey]
    public void A_titan_that_is_struck_only_once_escapes()
    {
        Join("Wayside Inn");
        LetPass(minutes: 10);
        Tap("Titans");
        Tap("MoreButton");
        Tap(Named("Attacker").Number(1));
        See(Profile);
        Back();
        Tap("OK");
        Picture("the titan's page");

        // Opens the attack and backs out again without fighting, so the strike made later from the
        // map remains the player's first.
        Tap("Attack");
        Back();
        Back();
        Tap("Button_World");
        Tap("GameButton_Titan");
        Picture("the titan on the map");
        Tap("BossItem/Titan");
        Tap("SpeclalSkill");
        Tap("Loot");
        Tap("Attack");
        Tap("GameButton_Fight");
        Fight(WindowType.Window_AllianceTitanHuntResult);
        // The window's number is compared with the result the client received, so a wrong figure
        // on the panel is caught.
        Assert.Equal(Hunt.BattleResult!.damge, ReadNumber("Panel/Damage"));
        Back();
        Assert.Contains(PlayerModel.Instance.Name!, Read(Named("Log/Attack").Number(1)));

        Leave();
        // The hunt runs out while the player is away, so its results must be waiting when he
        // arrives.
        LetPass(hours: 23);
        ArriveAt("Window_AllianceTitanHuntResultsScript");
        Picture("the loot");
        Tap("Collect");
    }

    [Journey]
    public void A_titan_falls_to_the_last_blows_and_the_next_one_is_awaited()
    {
        Join("Quiet Hearth");
        EditTeamNewModel.Instance.AutoFillHeroAndTroop(1);
        // Sends the filled team straight to the servers instead of going through the editor, so
        // that the attack finds a team in place.
        Send(new CSSaveTeam { teams = [EditTeamNewModel.Instance.GetEditTeamData(1).SwitchProtoData()] });
        LetPass(hours: 18);
        Tap("Titans");
        Tap("Attack");
        // Allows three attacks: the count reads 3, 2 and 1 at the start of those rounds, and a
        // titan still standing in a fourth round meets 0 and fails the journey.
        for (var flags = 3; Hunt.IsHunting; flags--)
        {
            Assert.NotEqual(0, flags);
            Tap("Attack");
            Tap("GameButton_Fight");
            Fight(WindowType.Window_AllianceTitanHuntResult);
            Tap(Hunt.IsHunting ? "Attack again" : "To the map");
        }
        See("BossItem/Clock");
        Tap("Button_World");
        See(Target.Containing(TextOf("ui_tips_title_titan_results")));
        Picture("the loot");
        Tap("Collect");
    }

    [Journey]
    public void Sixty_fight_on_one_map_and_their_attacks_show_while_he_watches()
    {
        Join("The Long Convoy");
        Tap("War");
        Tap("Battlefield");
        Assert.Equal(60, War.GetWarAllMemberInfos().Count);
        Drag(new Vector2(540, 1100), new Vector2(540, 500));
        Picture("the far rows");
        // Counted before the wait, so that an attack shown earlier can't satisfy it. The player
        // makes none himself, so a new entry is another member's.
        var attacks = War.AllianceWarAllLogs.Count;
        WaitUntil(() => War.AllianceWarAllLogs.Count > attacks, "somebody has attacked", seconds: 420);
        Picture("an attack of another");
    }

    [Journey]
    public void A_war_is_lived_through_from_the_defence_to_the_reward()
    {
        Join("Wayside Inn");
        Tap("War");
        Tap("Rect_Chest");
        Tap("Join");
        Tap("Stay home");
        // The model has to show the change before Join is tapped again, or the second choice could
        // overtake the first.
        WaitUntil(static () => !War.JoinWar, "he stays home");
        Tap("Join");
        WaitUntil(static () => War.JoinWar, "he fights again");

        // Passes over the stages of a war he may only watch, and stops at the preparation for one
        // he can fight in.
        while (War.WarStage != AllianceWarStage.BattleBefore || War.Spectator)
            AwaitNextStage();
        Picture("the war's page");
        Tap("Battlefield");
        Tap("Defence team");
        Tap("Fill up");
        Tap("Save");
        SeeNo(Editor);
        SeeNo("Warning");
        // Empty places are null and are dropped by `OfType`, so the check covers the heroes who
        // really stand in defence.
        var defenders = War.MyWarButtleInfo.GetWarMemberInfos().SelectMany(member => member.WarHeroInfos).OfType<WarHeroInfo>();
        Assert.All(defenders, hero => Assert.Equal(hero.MaxHp, hero.CurHp));
        Tap("GameButton_Setting");
        Tap("Rules of war");
        Tap("This war");
        Tap("OK");
        Back();

        // Ends at the war's page again, which is why Battlefield can be tapped right after the
        // hours have passed.
        AwaitNextStage();
        LetPass(hours: 6);
        Tap("Battlefield");
        Picture("the battle has begun");
        Tap("Find an enemy");
        Tap("Details");
        Tap("OK");
        Picture("an enemy is chosen");
        Tap("GameButton_Find");
        Back();
        Tap("GameButton_Attack");
        Tap("Fill up");
        Picture("before the attack");
        Tap("GameButton_Fight");
        WaitUntil(static () => BattleManager.Instance.IsInBattle, "the flight ends in the battle");
        AwaitTurn();
        PlayUntil(static () => ScreenManager.IsOpen(ScreenType.SCREEN_ALLIANCE_WAR), "the map is back");
        WaitUntil(static () => War.GetMemberPoint(PlayerModel.Instance.ID) > 0, "his points have come");
        // The cast cuts off any fraction, so 12.7 points would be looked for as "+12". The wait
        // above ensures the points have arrived.
        See(Target.Containing($"+{(int)War.GetMemberPoint(PlayerModel.Instance.ID)}"));
        Picture("after the attack");
        Assert.Equal(2, War.CurEnergy);
        Tap("Rect_Log");
        Tap("Best fighters");
        Tap(Named("Fighter").Number(1));
        See(Profile);
        Back();
        Tap("OK");
        Tap("Enemy/Banner");
        See("Rect_WarPoints");

        Leave();
        LetPass(hours: 43);
        ArriveAt("Window_AllianceWarResultsScript");
        Picture("the reward");
        Tap("Collect");
        // A collected reward must not be offered again, so the result has to be gone even after
        // the client has loaded everything anew.
        Restart();
        Assert.Null(War.Result);
    }

    [Journey]
    public void A_member_who_is_sent_away_on_the_battlefield_ends_at_the_choice_of_another_alliance()
    {
        Join("Wayside Inn");
        Tap("War");
        Tap("Battlefield");
        Tap("Find an enemy");
        Tap("GameButton_Find");
        See(Editor);
        OnServers("the leader sends him away", static player =>
        {
            // Removing him and telling him are separate calls, and both are needed: the first ends
            // his membership, the second carries the two names that the window must show.
            Server.Alliances.Remove(player, Server.Alliances.Of(player)!);
            Server.Alliances.Notify(player, Server.AllianceNotice.SentAway, "Wayside Inn", "Greta");
        });
        See(TextOf("alliance_kick_panel_desc_002", "Wayside Inn", "Greta"));
        Tap("OK");
        See("Window_AllianceCreatedScript");
        Back();
        Assert.True(IsHome);
    }

    void Join(string alliance)
    {
        Start(Gm.Veteran);
        JoinAlliance(alliance);
    }

    /// <summary>He comes back to the war's page when it has begun.</summary>
    void AwaitNextStage()
    {
        // The five seconds carry the clock past the end of the stage and not just up to it. The
        // time is read before leaving, while the war's data is at hand.
        var seconds = AllianceWarData.SecondsUntil(War.EndTime) + 5;
        Leave();
        LetPass(seconds: seconds);
        ComeBack();
        Tap("Button_Alliance");
        Tap("War");
    }

    void Fight(int resultWindow)
    {
        // Needs the battle to have been ordered already: it waits for it to open and for the
        // player's turn, then plays on until the given result window.
        WaitUntil(static () => BattleManager.Instance.IsInBattle, "the battle opens");
        AwaitTurn();
        PlayToTheEnd(resultWindow);
    }
}
