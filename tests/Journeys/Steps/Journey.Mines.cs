extern alias servers;
using msg;
using Orvex.UI;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

// The mine war.
public abstract partial class Journey
{
    protected const int FirstMineTeam = 301;
    protected const string MineHub = "Window_MineWarReadyScript";
    protected const string MineList = "Window_MineListScript";

    /// <summary>A veteran who can pay for a team of five of the best.</summary>
    protected static string[] Miner(int furnace) => [Gm.Veteran, Gm.Level(45), GmBuilding(eBuildingType.ArtifactFurnace, furnace)];

    /// <summary>From home to the hub.</summary>
    protected void EnterMines()
    {
        OpenEvents();
        TapOnMap(MineGate);
        See(MineHub);
    }

    /// <summary>Turns the pages of the list until such a mine shows.</summary>
    protected DMineInfo FindMine(MineType type, Func<DMineInfo, bool> which)
    {
        var model = MineBattleModel.Instance;
        See(MineList);
        while (true)
        {
            var page = model.mineListCurPage;
            var mines = model.GetMinePageInfoByPage(page)!.mines;
            if (mines.Find(mine => ConfMineTemplate.Get(mine.mineSn)!.type == (int)type && which(mine)) is { } found)
                return found;
            Tap("GameButton_Right");
            WaitUntil(() => model.mineListCurPage > page, "the page has turned");
        }
    }

    /// <summary>Taps a mine of the page that shows.</summary>
    protected void TapMine(long id) =>
        Tap(
            Target.Of<GameButton>(button =>
                button.Name == "ItemIcon" && button.Transform.Parent!.GetComponent<MineListItemElem>()?.mMineInfo?.mineId == id
            )
        );

    /// <summary>From the list to the window before the attack.</summary>
    protected void PrepareAttackOn(long id)
    {
        TapMine(id);
        Tap("GameButton_Attack");
        See("gameButton_Attack");
    }

    /// <summary>Attacks from that window, or takes revenge, and waits for the first turn.</summary>
    protected void AttackMine()
    {
        Tap(MineBattleModel.Instance.mineBattleType == MineBattleType.Mine ? "gameButton_Attack" : "gameButton_AttackLog");
        AwaitBattle();
    }

    protected void PlayForTheMine() => PlayToTheEnd(WindowType.Window_MineBattleResult);

    /// <summary>Saves a team of the mine war with the player's strongest heroes.</summary>
    protected void MusterMiners(int teamId = FirstMineTeam) =>
        MusterMiners(teamId, HeroModel.Instance.GetAllValues().OrderByDescending(static hero => hero.Attack).Take(TeamData.Positions));

    protected void MusterMiners(int teamId, IEnumerable<HeroData> heroes)
    {
        var items = heroes.Select(static (hero, slot) => new DTeamItem { positionId = slot + 1, heroId = hero.ID });
        Send(new CSSaveTeam { teams = [new() { teamType = teamId, items = [.. items] }] });
        WaitUntil(() => !EditTeamNewModel.Instance.GetTeamData(teamId).TeamHeroIsEmpty(), "the team is saved");
    }

    /// <summary>Puts the first team into the first mine of a kind, without a battle.</summary>
    protected void SendIntoMine(MineType type) =>
        SendIntoMine(
            Booked(player =>
            {
                var field = Served.MineFieldState.Of(player.World);
                return field.MinesOf(field.Kinds(1).Find(kind => kind.type == (int)type)!).First().Id;
            })
        );

    protected void SendIntoMine(long id) =>
        OnServers("send the team into a mine", player =>
            Served.MineCrewState.MoveIn(player, Served.MineCrewState.Of(player).Records[0], Served.Mine.Of(id)!.Value)
        );
}
