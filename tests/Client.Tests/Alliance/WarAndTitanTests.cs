/*
 * Checks what the alliance models make of the server's messages about a titan hunt and a war
 * between two alliances. The constructor runs before each test and sends one full league message
 * and one full war message, so every test starts from the same members, blows and fighters. A test
 * then sends a smaller update through Receive and reads the result from War or Hunt. The static
 * methods at the end build message parts with just the fields that matter here, and Slots turns
 * the arrangement of fighters on the map into a plain list of ids.
 */
using msg;
using Orvex.UI;

public class WarAndTitanTests : GameTest
{
    /// <summary>
    /// The war message below lists the enemy's side first, so the model has to tell the sides apart
    /// by these ids and not by their position.
    /// </summary>
    const long Own = 5;
    const long Enemy = 6;

    public WarAndTitanTests()
    {
        // Member 9 strikes without being among the members, and Me is a member without a blow. The
        // blows aren't in the order of their times, and member 2 has two of them.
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
        // Energy 2, the hero record 77 and the ranks 4, 1 and 3 of the own side are the starting
        // values that the tests below change or expect to be gone.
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

    static AllianceWarInfo War => AllianceModel.Instance.War;

    static AllianceTitanData Hunt => AllianceModel.Instance.Hunt;

    [Fact]
    public void Blows_add_up_and_the_list_holds_former_and_idle_members()
    {
        // Member 2 struck 100 and 250, which makes 350, the same as the single blow of member 1.
        // Member 2 had that total at time 2 and member 1 at time 3, and the equal totals are
        // expected in this order, though the message names member 1 first. Me closes the list with
        // 0.
        Assert.Equal(
            [(2, 350), (1, 350), (9, 40), (Me, 0)],
            Hunt.GetAllianceTitanDamageList().Select(total => (total.MemberId, total.Damage))
        );
        Assert.Equal(3, Hunt.GetTopAllianceTitanDamageList().Count);
    }

    [Fact]
    public void What_an_update_leaves_out_stays_and_what_it_sets_to_zero_does_not()
    {
        // The energy is set to 0 and has to replace the 2. The stage isn't set and has to stay.
        // The enemy's new name comes without gridChange and must not replace "Alliance 6".
        Receive(new SCLeagueWarUpdate { energy = 0, warInfos = [new() { leagueId = Enemy, name = "Unheard" }] });
        Receive(
            new SCUpdateWarGrid
            {
                grids =
                [
                    new()
                    {
                        // No name is given here, so fighter 11 has to keep the old one while
                        // status and target change. Fighter 12 is in neither side, and an update
                        // doesn't add them.
                        humanId = 11,
                        status = 2,
                        targetId = 1,
                    },
                    Fighter(12, rank: 4),
                ],
            }
        );

        Assert.Equal((0, 3, AllianceWarStage.BattleBegan), (War.CurEnergy, War.MaxEnergy, War.WarStage));
        Assert.Equal("Alliance 6", War.EnemyWarButtleInfo.AllianceName);
        Assert.True(War.Member(11) is { Name: "Fighter 11", Status: WarStatus.Locked, TargetId: 1 });
        Assert.Null(War.Member(12));
        Assert.Equal(0, RedDotManager.Instance.GetPoint(RedDotType.AllianceWar));
    }

    [Fact]
    public void Fighters_keep_their_slots_until_somebody_leaves_or_another_war_begins()
    {
        // The ranks 1, 3 and 4 give this first order. Rank 2 for Me would put them before fighter
        // 2, but the slots of the same war stay. Only when fighter 1 leaves are the others
        // arranged again, by the ranks 2 and 3. The new rank 1 of fighter 2 then counts because
        // the war is called "second".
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
        // The point has to be there first, or the 0 at the end would prove nothing.
        Assert.Equal(1, RedDotManager.Instance.GetPoint(RedDotType.AllianceWar));
        Receive(new SCLeagueUpdate { updateInfo = new() { hasLeague = false } });

        Assert.False(Hunt.IsHunting);
        Assert.Null(War.Member(11));
        // 77 came with the heroRecord of the war, so this shows that the record of used heroes
        // goes with the war.
        Assert.False(EditTeamNewModel.Instance.IsAllianceWarAtkTeamUsed(77));
        Assert.Equal(0, RedDotManager.Instance.GetPoint(RedDotType.AllianceWar));
    }

    [Fact]
    public void A_refused_attack_gives_the_editor_back_at_once()
    {
        // Both models are emptied first, so that the team consists of just the one hero added
        // here.
        HeroModel.Instance.Load([], []);
        TroopModel.Instance.Load([], []);
        HeroModel.Instance.AddLocalityData(GuideDataManager.CreateDHero(1, 1101));
        EditTeamNewModel.Instance.GetTeamData((int)TeamType.AllianceBattleAtkTeam).heroDict[1] = 1;
        var defender = Starts.Opposing(Starts.Hero(1101, 1));
        Receive(
            new SCUpdateWarGrid
            {
                grids =
                [
                    new()
                    {
                        // The attacked fighter needs a defending team before the editor opens.
                        // Here it is a single hero with hp 1.
                        humanId = 11,
                        heroChange = true,
                        heros = [new() { hero = defender, hp = 1 }],
                    },
                ],
            }
        );
        var editor = Show(WindowType.Window_EditTeamAllianceWar, new Window_EditTeamAllianceWar.Param(11, TeamType.AllianceBattleAtkTeam));
        Click(editor, "GameButton_Fight");
        // The attack has been sent and not yet answered, so going back must leave the editor open.
        editor.OnBack();
        Assert.True(editor.IsOpen);

        // The refusal alone has to release the editor: no time passes between this answer and the
        // next attempt to go back.
        Receive(new SCLeagueWarBattle { errorCode = 4 });
        editor.OnBack();
        Assert.False(editor.IsOpen);
    }

    /// <summary>
    /// Entries are split by semicolons, each a fighter and a slot. In the first row the empty entry
    /// and the "x" drop out. In the second the first of two entries for 7 wins, and 8 has no slot.
    /// </summary>
    [Theory]
    [InlineData("1001,1;;x,2;1003,3", "1001,1 1003,3")]
    [InlineData("7,1;7,2;8", "7,1")]
    [InlineData("", "")]
    public void Stored_slots_that_cannot_be_read_are_left_out(string stored, string read)
    {
        // The key is made of the side and the war's id, so it has to match the "first" and
        // isMySelf: false of the call below.
        Orvex.Engine.SettingsStore.SetText("AllianceWarPos_Enemy_first", stored);
        Assert.Equal(read, string.Join(' ', War.GetAllianceWarPos("first", isMySelf: false).Select(slot => $"{slot.Key},{slot.Value}")));
    }

    [Fact]
    public void A_fallen_titan_gives_way_to_the_wait_for_the_next()
    {
        Hunt.SetAllianceTitanData(
            new()
            {
                sn = 70001,
                status = 2,
                nextTime = Now + 9000,
            }
        );
        // The wait comes first, as an entry with id 0 that ends at nextTime. The fallen titan
        // follows with its own id and end time 0. The current entry is then the wait, hence id 0
        // below.
        Assert.Equal([(0, Now + 9000), (70001, 0)], Hunt.GetAllianceTitanInfoList().Select(slot => (slot.Id, slot.EndTime)));
        Assert.Equal(0, Hunt.GetCurAllianceTitanInfo().Id);
    }

    /// <summary>
    /// Naming the war before arranging lets a test stay in the same war or begin another. The
    /// arrangement maps fighters to slots, so sorting by value and taking the keys gives the
    /// fighters from the first slot on.
    /// </summary>
    static long[] Slots(string warId)
    {
        Receive(new SCLeagueWarUpdate { battleUID = warId });
        return [.. WarMapSide.Arrange(War, War.MyWarButtleInfo, 30).OrderBy(static slot => slot.Value).Select(static slot => slot.Key)];
    }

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
