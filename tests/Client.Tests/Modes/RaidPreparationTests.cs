/*
 * Checks when the window before an arena fight sends its requests and what it shows, with the test
 * giving the servers' answers. The constructor records three kinds of outgoing request and sets up
 * one hero and five teams. A test then opens the window, hands it an opponent through Find, moves
 * game time with Run and counts what was sent. The order of Find and opening matters: an opponent
 * found first is already known to the window, otherwise it is still searching.
 */
using msg;
using Orvex.UI;
using static OpenRaidReadyToBattleType;

/// <summary>The window before an arena fight, with a test in the servers' place: they may be slow or silent here.</summary>
public sealed class RaidPreparationTests : GameTest
{
    const int Window = WindowType.WINDOW_RAIDSREADYTOBATTLE;
    const string Attack = "Rect_Bottom/gameButton_Attack";

    public RaidPreparationTests()
    {
        Listen(MsgDef.CSPvpMatch, MsgDef.CSPvpRematch, MsgDef.CSPvpBattleNew);
        PlayerModel.Instance.SetMedal(0);
        PlayerModel.Instance.SetRaidEnergy(3);
        var hero = new HeroData();
        hero.InitData(
            new DHero
            {
                id = 1,
                confId = 1101,
                level = 1,
                rank = 1,
                skillLevel = 1,
            }
        );
        HeroModel.Instance.Load([1], [hero]);
        TroopModel.Instance.Load([], []);
        SetTeams(5);
    }

    [Fact]
    public void The_search_is_repeated_until_an_answer_comes_and_never_by_a_closed_window()
    {
        var window = OpenFrom(FromRaids);
        // Two requests within 11 silent seconds mean that the repeat falls due in that time; after
        // the answer, 12 more seconds must add none.
        Run(11);
        Assert.Equal((2, false), (Sent<CSPvpMatch>().Count, Shows(window, "gameButton_Attack")));

        Find(PvpBattleType.Raids);
        Run(12);
        Assert.Equal((2, true), (Sent<CSPvpMatch>().Count, Shows(window, "gameButton_Attack")));

        // Food is set to the cost in row 1 so that the reroll can be paid. The window is then
        // hidden before any answer, and 12 seconds would be long enough for a repeat.
        PlayerModel.Instance.Food = ConfRaidRerollCost.Get(1)!.rerollCost;
        Click(window, "Rect_Bottom/gameButton_Reroll");
        WindowManager.HideWindow(Window);
        Run(12);
        Assert.Single(Sent<CSPvpRematch>());
    }

    [Fact]
    public void Closing_during_the_search_leads_to_the_arena_whatever_was_fought_before()
    {
        // Leaves a revenge as the last known match, which must not decide where closing leads.
        Find(PvpBattleType.BattleLog);
        Click(OpenFrom(FromRaids), "Rect_Top/gameButton_Close");
        Opened(WindowType.WINDOW_RADIS);
    }

    [Fact]
    public void A_revenge_asks_once_for_its_raider_and_offers_no_other()
    {
        Window_RaidReadyToBattleScript.Open(FromRaidEnemy, logId: 17);
        var window = Opened(Window);
        // A search would have asked again by now; the revenge must have sent its type 3 and log id
        // 17 just once.
        Run(12);
        Find(PvpBattleType.BattleLog);

        Assert.Equal([(3, 17L)], Sent<CSPvpMatch>().Select(request => (request.pvpBattleType, request.pvpBattleParam)));
        Assert.Equal((true, false), (Shows(window, "gameButton_Attack"), Shows(window, "gameButton_Reroll")));
    }

    /// <summary>
    /// The silence that frees the button ends between 14 and 15.1 seconds, while a refusal frees it
    /// within one second.
    /// </summary>
    [Theory]
    [InlineData(14, false, 1)]
    [InlineData(15.1f, false, 2)]
    [InlineData(1, true, 2)]
    public void An_attack_is_sent_again_only_after_a_long_silence_or_a_refusal(float seconds, bool isRefused, int attacks)
    {
        Find(PvpBattleType.Raids);
        var window = OpenFrom(FromEditTeam);
        Click(window, Attack);
        if (isRefused)
            NotificationManager.Instance.Notify(ApplicationCMD.PvpMatchSameAlliance);
        // Done in each case, refused or not, so that the second click depends on the window's own
        // lock and not on a pending wait.
        Orvex.Net.WaitManager.Instance.Remove();
        Run(seconds);
        Click(window, Attack);
        Assert.Equal(attacks, Sent<CSPvpBattleNew>().Count);
    }

    /// <summary>
    /// Five teams still get dots; a sixth brings the slider in their place.
    /// </summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(6, false)]
    public void After_the_editor_the_same_opponent_meets_the_edited_team(int teams, bool hasDots)
    {
        SetTeams(teams);
        Find(PvpBattleType.Raids);
        // Set before the opening, because the window has to start with this team and send it with
        // the attack.
        RaidsModel.Instance.readyTeamId = 3;
        var window = OpenFrom(FromEditTeam);
        Run(1);
        Assert.Equal(
            (hasDots, !hasDots),
            (Shows(window, "PointGroup"), window.Bind<Orvex.Engine.SceneObject>("Rect_Player/Points/Slider").ActiveSelf)
        );
        Assert.Equal("Odo", TextAt(window, "Rect_Other/Other/Plate/Lines/Name"));

        Click(window, Attack);
        Assert.Empty(Sent<CSPvpMatch>());
        Assert.Equal(3, Sent<CSPvpBattleNew>().Single().teamId);
    }

    [Fact]
    public void The_slider_chooses_among_many_teams()
    {
        SetTeams(9);
        Find(PvpBattleType.Raids);
        var window = OpenFrom(FromEditTeam);

        // 0.7 of nine teams is 6.3, which lies in the seventh share, hence team 7: ids count from
        // 1.
        window.Bind<Orvex.Engine.Slider>("Rect_Player/Points/Slider").Value = 0.7f;
        Run(1);

        Assert.Equal(7, window.Bind<RaidReadyScrollListSet>("Rect_Player").TeamId);
    }

    static UIWindow OpenFrom(OpenRaidReadyToBattleType from)
    {
        Window_RaidReadyToBattleScript.Open(from);
        return Opened(Window);
    }

    static void Find(PvpBattleType kind)
    {
        Receive(
            new SCPvpMatchResult
            {
                result = true,
                pvpBattleType = (int)kind,
                opponentInfo = new() { name = "Odo" },
            }
        );
        // Gives the window a moment to take in the answer before a test looks or clicks.
        Run(0.3f);
    }

    static void SetTeams(int count)
    {
        var teams = EditTeamNewModel.Instance;
        // Ids run from 1 to count. Hero 1, the only one loaded, then goes into each team of
        // NormalTeamList, so that none of them is empty.
        teams.SCTeamUpdate(new() { buyTeams = [.. Enumerable.Range(1, count)] });
        foreach (var id in EditTeamNewModel.NormalTeamList)
            teams.GetTeamData(id).heroDict[1] = 1;
    }
}
