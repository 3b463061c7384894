/*
 * Drives the team editors of two event modes by taps and checks the models behind them. Both
 * journeys come in through OpenLevelEditor, which turns a ConfActiveInfo row into the editor's
 * parameters and so spares them the way over the event map. The first journey ends with a saved
 * team, the second with a battle that is sent from the editor.
 */
using msg;
using Orvex.Net;

namespace Kettlehelm.Journeys;

/// <summary>The editors of the event modes.</summary>
public sealed class ModeTeamJourneys : Journey
{
    const string Refused = "Not allowed here";

    [Journey]
    public void The_race_admits_only_heroes_with_few_stars()
    {
        Start(Gm.Veteran, Gm.Troop(41101), Gm.Troop(21101));
        OpenLevelEditor(WindowType.Window_EditTeamByCondition, 502011);
        Tap("Heroes up to");
        Tap(TeamPosition(1));
        See(Refused);
        PickHero(5101);
        // The refused hero must leave no trace in the team on show, before 1101 is taken.
        Assert.True(EditTeamNewModel.Instance.GetShowTeamData(101).TeamHeroIsEmpty());
        PickHero(1101);
        ClosePicker();
        Assert.Equal(21101, EditTeamNewModel.Instance.GetShowTeamData(101).GetTroopData(1)!.ConfTroops.sn);
        Tap(TroopAt(1));
        See(Refused);
        ClosePicker();
        Tap(ItemSlot(0));
        See(TextOf("special_team_item_title_001", 2));
        Back();
        Back();
        Tap("Save");
        // The checks above read the team on show. GetTeamData is asked after Save, and waited for.
        WaitUntil(static () => EditTeamNewModel.Instance.GetTeamData(101).GetHeroData(1) != null, "the team is saved");
    }

    [Journey]
    public void The_tower_team_climbs()
    {
        Start(Gm.Veteran);
        // Looks every second day, at most 14 times, and stops once the tower is open. No tower at
        // all counts as not open.
        for (var days = 0; days < 28 && QuestMapModel.Instance.CurBabylonTowerInfo is not { CurBTState: BabylonTowerState.Open }; days += 2)
        {
            LetPass(days: 2);
            Restart();
        }
        var tower = QuestMapModel.Instance.CurBabylonTowerInfo!;
        var first = ConfActiveInfo.array.First(floor =>
            floor.teamId == 601 && floor.activeType == ConfActiveRefresh.Get(tower.Id)!.activeType
        );
        OpenLevelEditor(WindowType.Window_EditTeamBabylonTower, first.sn + 8);
        See("Colours");
        Picture("a floor with conditions");
        Back();
        Tap("No");

        QuestMapModel.Instance.SetCurQuestInfo(tower);
        OpenLevelEditor(
            WindowType.Window_EditTeamBabylonTower,
            first.sn,
            new CSBabelBattleStart { activitySN = tower.Id, floor = first.sn }
        );
        See("Everybody may climb this floor.");
        Tap(TeamPosition(3));
        PickHero(5101);
        ClosePicker();
        Picture("the first floor");
        Fight();
        // Single also proves that the hero at position 3 went alone.
        Assert.Equal(5101, BattleServerModel.Instance.Start!.Team!.battleHero.Single().sn);
    }

    /// <summary>
    /// Without a start message the editor may be looked at but not fought from, because OnSendFight
    /// sends start.
    /// </summary>
    void OpenLevelEditor(int windowId, int levelId, msg_base? start = null)
    {
        var level = ConfActiveInfo.Get(levelId)!;
        OpenEditor(
            windowId,
            new ModeTeamEditor.Param(
                level.battleData,
                level.teamId,
                level.specialAttackId,
                level.energy,
                isFillItem: true,
                OnSendFight: () => Net.Send(start!, true),
                OnBeforeBattle: () => ScreenBattle.Open(levelId, BattleServerModel.Instance.Start!.Type),
                level.enemyPower
            )
        );
    }
}
