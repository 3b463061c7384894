/*
 * Handles the tower from its opening window to the result of a battle. Start lets a player fight
 * only a floor that IsNext accepts, Settle books the score and the pass, and Bless then allows one
 * choice of blessing for a passed floor. Progress is kept per round in EventState, and blessings
 * in TowerBlessingState, which empties itself when it is asked for another round. Overview builds
 * a fresh message from both.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>The tower: floors that are won one after the other, once a round, and the blessings that some of them offer.</summary>
sealed class Tower : EventMode
{
    public Tower()
    {
        On<CSBabelTowerMainInfo>(
            (player, request) =>
                player.Send(
                    Shown(player, request.activitySN) is { } round
                        ? Overview(player, round)
                        : new() { result = false, errorCode = EventRefusal.Over }
                )
        );
        On<CSBabelBattleStart>((player, request) => player.Send(Start(player, request)));
        On<CSBabelSelectBuff>(Bless);
    }

    public override int[] Types => [BattleType.QUEST_BABYLONTOWER];

    public override string Energy => TokenType.BT;

    public override bool CanGoOnAfterResult => false;

    /// <summary>The round of that id if it is the tower's and the quest map shows it.</summary>
    public static EventRound? Shown(Player player, int id) =>
        EventSchedule.Shown(id, player.World.Now) is { Kind: QuestMainType.BabylonTower } round ? round : null;

    public static List<ConfActiveInfo> Floors(EventRound round) =>
        ConfActiveInfo.array.FindAll(floor => floor.activeType == round.Row.activeType);

    public override void Describe(Player player, EventRound round, DActivityBarrierInfo info)
    {
        if (round.Kind == QuestMainType.BabylonTower)
            info.currBabelFloor = FloorReached(player, round);
    }

    /// <summary>The tower's windows ask for nothing but the ranking.</summary>
    public override void Introduce(Player player, EventRound round)
    {
        if (round.Kind != QuestMainType.BabylonTower)
            return;
        // Several floors may offer the same blessing, so each is listed once, with the number of
        // times it can be chosen.
        var blessings = Floors(round).SelectMany(floor => floor.choseBuff).Distinct();
        player.Send(
            new SCTowerBuff
            {
                towerBuff = [.. blessings.Select(blessing => new DTowerBuff { sn = blessing, times = HighestLevel(blessing) })],
            }
        );
        player.Send(TowerRankings.Prizes(round));
        player.Send(Overview(player, round));
    }

    public override void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        if (ConfActiveInfo.Get(battle.Level) is not { } floor)
            return;
        var score = BattleScore.Count(floor, battle, result, answer);
        // Comes before the round is checked: a battle won after the round has closed still brings
        // its reward, but no progress.
        if (result.isWin)
            Reward(player, battle, answer, RewardSource.Tower);
        // Scores count from Start up to, but not including, RewardsAt. IsNext is asked again
        // because the floor may have been passed since the battle began, and it must be asked
        // before Pass below, which would turn its answer to false.
        if (
            Shown(player, battle.Event) is not { } round
            || player.World.Now < round.Start
            || player.World.Now >= round.RewardsAt
            || !IsNext(player, round, floor)
        )
            return;
        battle.HasCounted = score > 0;
        var progress = player.Get<EventState>().In(round);
        // The old best, 0 on a first try, is kept for the overview below.
        var best = progress.Scores.GetValueOrDefault(floor.sn);
        // A defeat leaves an entry too, even one of 0, and FloorReached counts that floor. A best
        // of 300 stays when 250 follows.
        progress.Scores[floor.sn] = Math.Max(best, score);
        if (result.isWin)
            progress.Pass(floor.sn);
        // Posted once the new score is in the sum, and before Overview asks for the rank.
        TowerRankings.Post(player, round, new TowerEntry(player.Id, floor.stage, progress.Scores.Values.Sum()));

        // The game takes this battle's score from the result, and only marks it as new if it beats what it is told here.
        var overview = Overview(player, round);
        // Find cannot miss, as the floor's score was stored above. Only this message changes, not
        // the saved best.
        overview.floorScore.Find(known => known.levelId == floor.sn)!.point = best;
        player.Send(overview);
    }

    SCBabelBattleStart Start(Player player, CSBabelBattleStart request)
    {
        // Being shown is not enough for a fight: the round must also be running.
        if (Shown(player, request.activitySN) is not { } round || !round.IsRunning(player.World.Now))
            return new() { result = false, errorCode = EventRefusal.Over };
        if (!IsOpenTo(player) || round.Level(request.floor) is not { } floor || !IsNext(player, round, floor))
            return new() { result = false, errorCode = EventRefusal.NotAllowed };
        return Begin<SCBabelBattleStart>(player, BattleType.QUEST_BABYLONTOWER, floor, floor.teamId, round.Id);
    }

    /// <summary>
    /// A lost floor can be tried again, a won one cannot be repeated.
    /// </summary>
    static bool IsNext(Player player, EventRound round, ConfActiveInfo floor)
    {
        var progress = player.Get<EventState>().In(round);
        return progress.HasReached(floor) && !progress.Passed.Contains(floor.sn);
    }

    static void Bless(Player player, CSBabelSelectBuff request)
    {
        var answer = new SCBabelSelectBuff { result = false, floorId = request.floorId };
        // Without a known round and floor, the answer goes out as a refusal and without the held
        // blessings.
        if (Shown(player, request.activitySN) is { } round && round.Level(request.floorId) is { } floor)
        {
            var blessings = TowerBlessingState.Of(player, round);
            // One choice for each passed floor, from that floor's own offer, and only below the
            // blessing's highest level: with three values, it can be taken while it is held 0, 1
            // or 2 times.
            answer.result =
                player.Get<EventState>().In(round).Passed.Contains(floor.sn)
                && !blessings.OpenedBoxes.Contains(floor.sn)
                && floor.choseBuff.Contains(request.buffId)
                && blessings.Held.Count(held => held == request.buffId) < HighestLevel(request.buffId);
            if (answer.result)
            {
                blessings.OpenedBoxes.Add(floor.sn);
                blessings.Held.Add(request.buffId);
            }
            answer.buffId = blessings.Held;
        }
        player.Send(answer);
    }

    /// <summary>A blessing can be chosen as often as its impact has values.</summary>
    static int HighestLevel(int blessing) => ConfImpact.Get(ConfSkill.Get(blessing)?.impactFriend.FirstOrDefault() ?? 0)?.rate.Length ?? 0;

    /// <summary>The highest floor on which the player has fought, won or not.</summary>
    static int FloorReached(Player player, EventRound round) =>
        player.Get<EventState>().In(round).Scores.Keys.Select(floor => round.Level(floor)?.stage ?? 0).DefaultIfEmpty().Max();

    /// <summary>
    /// A ranking of 0 means that no battle has counted yet; only a player with scores is looked up
    /// in the rankings.
    /// </summary>
    static SCBabelTowerMainInfo Overview(Player player, EventRound round)
    {
        var progress = player.Get<EventState>().In(round);
        var blessings = TowerBlessingState.Of(player, round);
        return new()
        {
            result = true,
            currFloor = FloorReached(player, round),
            score = progress.Scores.Values.Sum(),
            ranking = progress.Scores.Count > 0 ? TowerRankings.RankOf(player, round) : 0,
            currBuff = blessings.Held,
            openedBox = blessings.OpenedBoxes,
            stageSns = progress.Passed,
            floorScore = [.. progress.Scores.Select(best => new DStagePoint { levelId = best.Key, point = best.Value })],
        };
    }
}
