/*
 * Sets up the player and the world before Plays takes its random steps. Begin fixes the event day
 * first, and then the seed chooses the start. Two of the four starts go through
 * ComeBackInTheMiddle, which changes the player directly on the servers, leaves and returns, and
 * only then looks for something to use. GoToContest serves that first visit and also the later
 * ones that Plays makes while hasContests is set.
 */
extern alias servers;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

// The seeds begin in turn as a veteran with an alliance, as a beginner, with the first lesson, which can be finished whatever the player
// does, and half way; each on some day of the events' timetable.
public sealed partial class RandomPlayer
{
    const int DaysOfTimetable = 28;
    const int ItemsOfEach = 5;
    const int CardsOfEach = 3;
    const int FirstScore = 1000;

    /// <summary>
    /// Set once the contests have been entered on the servers; Plays then returns to them about one
    /// time in three when it has come home.
    /// </summary>
    bool hasContests;

    void Begin()
    {
        BeginOnEventDay(dice.Next(DaysOfTimetable));
        // Seed 5 leaves 1 and starts the veteran; seed 8 leaves 0 and falls to the default, as a
        // negative remainder would.
        switch (Options.Seed % 4)
        {
            case 1:
                Start(Gm.Veteran, Gm.Level(45));
                MusterMiners();
                ComeBackInTheMiddle();
                break;
            case 2:
                Start();
                break;
            case 3:
                Install();
                Arrive();
                break;
            default:
                Start(
                    Gm.Level(14),
                    Gm.Gems(1500),
                    Gm.Pass(10405),
                    Gm.Building((int)eBuildingType.Stronghold, 7),
                    Gm.Building((int)eBuildingType.Watchtower, 1),
                    Gm.Building((int)eBuildingType.Magic, 1),
                    Gm.Hero(3101, 30, 2),
                    Gm.Hero(3301, 30, 2),
                    Gm.Hero(4201, 20)
                );
                ComeBackInTheMiddle();
                break;
        }
    }

    /// <summary>With goods and cards to use up, the tarot laid, and every contest begun: all that would take weeks.</summary>
    void ComeBackInTheMiddle()
    {
        // A group with a selectCount of 2 gives its first two items.
        var tarot = ActivityModel.Instance.GetRewardGroupDict().Values.SelectMany(static group => group.items.Take(group.selectCount));
        Send(new CSActivityTarotSelectPool { selectSns = [.. tarot.Select(static reward => reward.sn)] });
        Send(new CSActivityTarotStart());
        MusterMiners((int)TeamType.BabylonTowerTeam);
        OnServers("come back in the middle of everything", static player =>
        {
            FillBags(player);
            foreach (var round in Served.EventSchedule.Shown(player.World.Now).Where(round => round.IsRunning(player.World.Now)))
                TakePart(player, round);
        });
        // The goods and scores were booked on the servers' side, so the game comes back to them
        // before it looks for contests.
        Leave();
        ComeBack();
        hasContests = true;
        if (dice.Next(3) == 0)
            Tap("Button_Tarot");
        else
            GoToContest();
    }

    void GoToContest()
    {
        var map = QuestMapModel.Instance;
        var contests = new[] { map.CurBabylonTowerInfo, map.CurMonthRaceQuestInfo }.OfType<QuestInfo>();
        // A contest that the map lacks has been dropped, but the mine gate stays, so the dice have
        // at least one mark to choose from.
        Target[] marks = [MineGate, .. contests.Select(static contest => MarkOf(contest.Id))];
        // A tap beside the offers folds them.
        if (Sees("Tray"))
            TapAt(Screen.Size * new Vector2(0.02f, 0.5f));
        OpenEvents();
        TapOnMap(marks[dice.Next(marks.Length)]);
    }

    static void FillBags(Served.Player player)
    {
        Served.Rewards.Grant(player, new() { diamond = 300 }, default);
        foreach (var item in servers::ConfItem.array)
            player.Get<Served.ItemState>().Add(item.sn, ItemsOfEach);
        // Three rounds add each artifact three times, and each troop with more than one star;
        // one-star troops are left out.
        for (var card = 0; card < CardsOfEach; card++)
        {
            servers::ConfTroops.array.FindAll(static row => row.star > 1).ForEach(row => player.Get<Served.TroopState>().Add(row.sn));
            servers::ConfArtifacts.array.ForEach(row => player.Get<Served.ArtifactState>().Add(row.sn));
        }
    }

    static void TakePart(Served.Player player, Served.EventRound round)
    {
        if (round.Kind is not (servers::QuestMainType.BabylonTower or servers::QuestMainType.MonthRace))
            return;
        var progress = player.Get<Served.EventState>().In(round);
        // The first level in the table's order that this round has; there must be one, for its sn
        // is used at once.
        var first = servers::ConfActiveInfo.array.Find(level => round.Level(level.sn) != null)!;
        progress.Pass(first.sn);
        progress.Scores[first.sn] = FirstScore;
        // The ranking gets the same score as the player's own progress, a tower's with the stage
        // and a race's with the difficult value.
        if (round.Kind == servers::QuestMainType.BabylonTower)
            Served.TowerRankings.Post(player, round, new(player.Id, first.stage, FirstScore));
        else
            Served.RaceRankings.Post(player, round, first.difficult, FirstScore);
    }
}
