using msg;
using Orvex.Net;
using Orvex.UI;

public class WarAndTitanTests : SocialTest
{
    const long Own = 5;
    const long Enemy = 6;

    public WarAndTitanTests()
    {
        Receive(
            new SCLeagueInit
            {
                hasLeague = true,
                leagueInfo = new() { leagueId = Own, warOpen = true },
                members = [new() { humanId = Me }, new() { humanId = 1 }, new() { humanId = 2 }],
                bossInfo = new()
                {
                    sn = 70001,
                    hp = 100,
                    status = 1,
                    events = [Blow(1, 350, at: 3), Blow(9, 40, at: 4), Blow(2, 100, at: 1), Blow(2, 250, at: 2)],
                },
            }
        );
        Receive(
            new SCLeagueWarInit
            {
                warStatus = (int)AllianceWarStage.BattleBegan,
                battleUID = "first",
                nextTime = Now + 100_000,
                nextCoverTime = Now + 50_000,
                energy = 2,
                heroRecord = [77],
                warInfos = [Side(Enemy, Fighter(11, rank: 4)), Side(Own, Fighter(Me, rank: 4), Fighter(1, rank: 1), Fighter(2, rank: 3))],
            }
        );
    }

    static AllianceWarData War => AllianceModel.Instance.War;

    static AllianceTitanData Hunt => AllianceModel.Instance.Hunt;

    [Fact]
    public void Blows_add_up_and_the_list_holds_former_and_idle_members()
    {
        Assert.Equal(
            [(2, 350), (1, 350), (9, 40), (Me, 0)],
            Hunt.GetAllianceTitanDamageList().Select(total => (total.MemberId, total.Damage))
        );
        Assert.Equal(3, Hunt.GetTopAllianceTitanDamageList().Count);
    }

    [Fact]
    public void What_an_update_leaves_out_stays_and_what_it_sets_to_zero_does_not()
    {
        Receive(new SCLeagueWarUpdate { energy = 0, warInfos = [new() { leagueId = Enemy, name = "Unheard" }] });
        Receive(
            new SCUpdateWarGrid
            {
                grids =
                [
                    new()
                    {
                        humanId = 11,
                        status = 2,
                        targetId = 1,
                    },
                    Fighter(12, rank: 4),
                ],
            }
        );

        Assert.Equal((0, 3, AllianceWarStage.BattleBegan), (War.CurEnergy, War.MaxEnergy, War.WarStage));
        Assert.Equal("Alliance 6", War.EnemyWarButtleInfo.Party.Name);
        Assert.True(War.Member(11) is { Name: "Fighter 11", IsTaken: true });
        Assert.Null(War.Member(12));
        Assert.Equal(0, RedDotManager.Instance.GetPoint(RedDotType.AllianceWar));
    }

    [Fact]
    public void Fighters_keep_their_slots_until_somebody_leaves_or_another_war_begins()
    {
        Assert.Equal([1, 2, Me], Slots("first"));
        Receive(new SCUpdateWarGrid { grids = [Fighter(Me, rank: 2)] });
        Assert.Equal([1, 2, Me], Slots("first"));
        Receive(new SCDeleteWarGrid { humanId = [1] });
        Assert.Equal([Me, 2], Slots("first"));
        Receive(new SCUpdateWarGrid { grids = [Fighter(2, rank: 1)] });
        Assert.Equal([2, Me], Slots("second"));
    }

    [Fact]
    public void Hunt_and_war_end_with_the_membership()
    {
        Assert.Equal(1, RedDotManager.Instance.GetPoint(RedDotType.AllianceWar));
        Receive(new SCLeagueUpdate { updateInfo = new() { hasLeague = false } });

        Assert.Null(Hunt.CurAllianceTitanInfo);
        Assert.Null(War.Member(11));
        Assert.False(EditTeamNewModel.Instance.IsAllianceWarAtkTeamUsed(77));
        Assert.Equal(0, RedDotManager.Instance.GetPoint(RedDotType.AllianceWar));
    }

    [Fact]
    public void A_full_chest_opens_with_a_tap()
    {
        Listen(MsgDef.CSObtainChestReward);
        Receive(new SCLeagueWarUpdate { warChestAmount = 25, warChestComplete = true });
        var camp = Show(WindowType.Window_Alliance, new Window_AllianceScript.Param(Window_AllianceScript.MenuType.War));
        camp.FindChild("Rect_Chest")!.GetComponent<GameButton>()!.ExecuteClickEvent();
        Assert.Single(Sent<CSObtainChestReward>());

        Receive(new SCObtainChestReward { result = true, dropInfo = new() });
        Opened(WindowType.Window_SummonBoxGetReward);
    }

    static long[] Slots(string warId) => [.. WarSlots.Arrange(War.MyWarButtleInfo, warId).Select(static member => member.Id)];

    static DLeagueBossEvent Blow(long member, int damage, long at) =>
        new()
        {
            humanId = member,
            damage = damage,
            logTime = at,
        };

    static DWarGrid Fighter(long id, int rank) =>
        new()
        {
            humanId = id,
            name = $"Fighter {id}",
            rank = rank,
        };

    static DLeagueWarInfo Side(long id, params DWarGrid[] fighters) =>
        new()
        {
            leagueId = id,
            name = $"Alliance {id}",
            gridChange = true,
            grids = [.. fighters],
        };
}
