using Kettlehelm.Servers.Tables;

namespace Kettlehelm.Servers.Game;

/// <summary>Fights against other players' defence teams, for medals and a share of their food and iron.</summary>
sealed class Arena : BattleMode
{
    public const int Raid = 1;
    const int CampaignLevel = 2;
    const int Revenge = 3;

    const int NobodyFound = 1;
    const int Filling = 1;
    const int Full = 2;
    const int Waiting = 3;
    const long BoxPause = 12 * Time.Hour;

    public Arena()
    {
        On<CSPvpMatch>(
            (player, request) =>
            {
                player.Send(new SCPvpMatch { result = true });
                Match(player, request.pvpBattleType, request.pvpBattleParam, another: false);
            }
        );
        On<CSPvpRematch>(
            (player, request) =>
            {
                player.Send(new SCPvpRematch { result = true });
                Reroll(player, request.pvpBattleType, request.pvpBattleParam, gems: false);
            }
        );
        On<CSPvpRebattle>(
            (player, request) =>
                player.Send(new SCPvpRebattle { result = Match(player, request.pvpBattleType, request.pvpBattleParam, another: false) })
        );
        On<CSPvpBattleNew>(Start);
        On<CSOpenPvpBattleBox>((player, _) => OpenBox(player));
    }

    public override BattleType[] Types => [BattleType.Arena];

    public override void Enter(Player player)
    {
        player.Send(new SCBattleLogInit { logs = player.Get<ArenaState>().Fights });
        player.Send(BoxOf(player));
    }

    /// <summary>Pays for another opponent, and finds one.</summary>
    public static bool Reroll(Player player, int kind, long parameter, bool gems)
    {
        var price = ConfRaidRerollCost.Get(LevelOf(player.Human.medal))?.rerollCost ?? 0;
        return new Bill().Add(Resource.Food, price).Pay(player, gems) && Match(player, kind, parameter, another: true);
    }

    public override void Pay(Player player, BattleState battle) =>
        player.Human.raidEnergy = Math.Max(0, player.Human.raidEnergy - battle.Energy);

    /// <summary>Ends a fight: medals, loot and the notes of both sides.</summary>
    public override void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        var arena = player.Get<ArenaState>();
        if (arena.Fought is not { Opponent: var opponent } match)
            return;
        arena.Fought = null;
        answer.pvpBattleType = match.Kind;
        answer.pvpBattleParam = match.Parameter;
        answer.targetId = opponent.id;
        var change = result.isWin ? opponent.winMedal : -Math.Min(opponent.lossMedal, player.Human.medal);
        answer.medalChange = change;
        player.Human.medal += change;

        var loot = new DDropInfo();
        if (result.isWin)
        {
            loot.food = opponent.foodReward;
            loot.iron = opponent.ironReward;
            Rewards.Grant(player, loot, RewardSource.Arena);
            answer.dropInfo = loot;
            FillBox(player);
        }
        NoteRecords(player, result.isWin);
        if (match.Kind == CampaignLevel && result.isWin)
            Campaign.Pass(player, (int)match.Parameter);
        if (match.Kind == Revenge && arena.Fights.Find(fight => fight.id == match.Parameter) is { } avenged)
        {
            avenged.revengeAmount = 0;
            if (arena.Offered?.Kind == Revenge)
                arena.Offered = null;
            player.Send(new SCBattleLogUpdate { mods = { avenged } });
        }

        ArenaState.Note(
            player,
            Fight(
                opponent.id,
                opponent.name,
                opponent.imageId,
                opponent.avatarInfo,
                opponent.medal,
                opponent.isRobort,
                true,
                result.isWin,
                change,
                loot,
                0
            )
        );
        if (!opponent.isRobort)
            TellVictim(player, player.World.Player(opponent.id), result.isWin, loot, opponent);
    }

    /// <summary>The medal level, from 1 on.</summary>
    static int LevelOf(int medals) => Math.Max(1, ConfRaidRank.array.FindLastIndex(row => medals >= row.min) + 1);

    static bool Match(Player player, int kind, long parameter, bool another)
    {
        var arena = player.Get<ArenaState>();
        DMatchInfo? opponent = null;
        if (kind == Revenge)
        {
            var target = arena.Fights.Find(fight => fight.id == parameter && fight.revengeAmount > 0)?.targetId ?? 0;
            if (player.World.Exists(target))
                opponent = Opponents.Show(player, player.World.Player(target));
        }
        else if (
            kind == Raid
            || kind == CampaignLevel
                && ConfLevelInfo.Get((int)parameter) is { type: Campaign.Outpost } level
                && Campaign.IsOpen(player, level)
        )
        {
            var isKept = !another && arena.Offered?.Kind == kind && (kind == Raid || arena.Offered.Parameter == parameter);
            opponent = isKept ? arena.Offered!.Opponent : Opponents.Find(player, arena.Offered?.Opponent.id ?? 0);
        }

        if (opponent != null)
            arena.Offered = new ArenaMatch
            {
                Kind = kind,
                Parameter = parameter,
                Opponent = opponent,
            };
        player.Send(
            new SCPvpMatchResult
            {
                result = opponent != null,
                errorCode = opponent == null ? NobodyFound : 0,
                opponentInfo = opponent,
                pvpBattleType = kind,
                pvpBattleParam = parameter,
            }
        );
        return opponent != null;
    }

    static void Start(Player player, CSPvpBattleNew request)
    {
        var arena = player.Get<ArenaState>();
        var line = Teams.Line(player, request.teamId);
        if (arena.Offered == null || player.Human.raidEnergy < 1 || line.battleHero.Count == 0)
        {
            player.Send(new SCPvpBattle { result = false, errorCode = arena.Offered == null ? NobodyFound : 0 });
            return;
        }
        arena.Fought = arena.Offered;
        arena.Offered = null;
        var battle = Battles.Begin(player, BattleType.Arena, level: 0, drop: 0, energy: 1);
        player.Send(
            new SCPvpBattle
            {
                result = true,
                battleToken = battle.Token,
                teamId = request.teamId,
                seed = Battles.NewSeed(),
                battleTeam = line,
                hasFamily = true,
                enermyHeros = arena.Fought.Opponent.heros,
            }
        );
    }

    static void NoteRecords(Player player, bool isWin)
    {
        var record = player.Get<History>().Record;
        record.highestTrophies = Math.Max(record.highestTrophies, player.Human.medal);
        if (!isWin)
            return;
        record.raidWins++;
        record.longestRaidWinStreak = Math.Max(
            record.longestRaidWinStreak,
            player
                .Get<ArenaState>()
                .Fights.AsEnumerable()
                .Reverse()
                .Where(fight => fight.isAttacker)
                .TakeWhile(fight => fight.isWin)
                .Count() + 1
        );
    }

    static void TellVictim(Player player, Player victim, bool isLost, DDropInfo loot, DMatchInfo terms)
    {
        var human = victim.Human;
        var attacker = player.Human;
        var change = isLost ? -Math.Min(terms.lossMedal, human.medal) : terms.lossMedal;
        human.medal += change;
        human.food = Math.Max(0, human.food - loot.food);
        human.iron = Math.Max(0, human.iron - loot.iron);
        var taken = new DDropInfo { food = -loot.food, iron = -loot.iron };
        ArenaState.Note(
            victim,
            Fight(player.Id, attacker.name, attacker.imageId, attacker.avatarInfo, attacker.medal, false, false, !isLost, change, taken, 1)
        );
    }

    static DBattleLog Fight(
        long target,
        string name,
        int image,
        long avatar,
        int medal,
        bool isRobot,
        bool isAttacker,
        bool isWin,
        int medals,
        DDropInfo loot,
        int revenges
    ) =>
        new()
        {
            type = Raid,
            isAttacker = isAttacker,
            isWin = isWin,
            targetId = target,
            targetName = name,
            imageId = image,
            avatarInfo = avatar,
            targetMedal = medal,
            isRobot = isRobot,
            medalChange = medals,
            foodChange = loot.food,
            ironChange = loot.iron,
            revengeAmount = revenges,
        };

    static int BoxGoal => Constants.Number("INIT_PVP_NUM_REWARD", 5);

    static SCPvpBattleBoxUpdate BoxOf(Player player)
    {
        var arena = player.Get<ArenaState>();
        var status =
            arena.BoxProgress >= BoxGoal ? Full
            : arena.BoxOpensAt > player.World.Now ? Waiting
            : Filling;
        return new SCPvpBattleBoxUpdate
        {
            status = status,
            progress = arena.BoxProgress,
            triggerTime = arena.BoxOpensAt,
        };
    }

    static void FillBox(Player player)
    {
        if (BoxOf(player).status != Filling)
            return;
        player.Get<ArenaState>().BoxProgress++;
        player.Send(BoxOf(player));
    }

    static void OpenBox(Player player)
    {
        var arena = player.Get<ArenaState>();
        if (BoxOf(player).status != Full)
        {
            player.Send(new SCOpenPvpBattleBox { result = false });
            return;
        }
        arena.BoxProgress = 0;
        arena.BoxOpensAt = player.World.Now + BoxPause;
        var drop = ConfRaidRank.Get(LevelOf(player.Human.medal))?.rewardId ?? 0;
        player.Send(new SCOpenPvpBattleBox { result = true, dropInfo = Rewards.RollAndGrant(player, drop, RewardSource.Arena) });
        player.Send(BoxOf(player));
    }
}
