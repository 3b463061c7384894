using Kettlehelm.Servers.Accounts;

namespace Kettlehelm.Servers.Game;

/// <summary>Beginning a battle, and what its result brings.</summary>
sealed class Battles : Domain
{
    readonly Dictionary<int, BattleMode> modes = [];

    public Battles(IEnumerable<BattleMode> all)
    {
        foreach (var mode in all)
        {
            foreach (var type in mode.Types)
                modes.Add(type, mode);
        }
        On<CSBattleResult>((player, request) => End(player, request.result));
        On<CSUseBattleEnergy>(UseEnergy);
        On<CSResurrectBattle>(Revive);
        On<CSBattlePing>((_, _) => { });
        On<CSBattleDetailLogReport>((_, _) => { });

        // What a client sends instead when its developer has switched on IsFightingMsg.
        On<CSBattleResultTest>((player, request) => End(player, request.result));
        On<CSBattleResultEventTest>((_, _) => { });
    }

    /// <summary>Draws what the battle may bring and notes that it has begun.</summary>
    public static BattleState Begin(Player player, int type, DBattleTeam team, int level, int drop, int energy, int eventId = 0)
    {
        var battle = player.Get<BattleState>();
        battle.Token = Secrets.NewToken();
        battle.Type = type;
        battle.Team = team;
        battle.Level = level;
        battle.Event = eventId;
        battle.Energy = energy;
        battle.Paid = 0;
        battle.Revivals = 0;
        battle.Reward = Rewards.Roll(drop);
        battle.Answer = null;
        battle.HasCounted = false;
        battle.UsedItems.Clear();
        return battle;
    }

    /// <summary>Asks for the result of a battle that has none: the client keeps it, and may have ended before it was sent.</summary>
    public override void Enter(Player player)
    {
        if (player.Get<BattleState>() is { Token.Length: > 0, Answer: null } battle)
            player.Send(new SCNeedPushBattleMsg { battleToken = battle.Token });
    }

    /// <summary>The monsters of a level, wave by wave, from 1 on.</summary>
    public static List<DBattleRoundInfo> WavesOf(int waveSet)
    {
        var waves = new List<DBattleRoundInfo>();
        if (ConfLevelData.Get(waveSet) is not { } row)
            return waves;
        var formations = row.monsterArray is [not 0, ..] ? [.. row.monsterArray, row.endArray] : new[] { row.endArray };
        int[][] lists = [row.enemyList1, row.enemyList2, row.enemyList3, row.enemyList4];
        for (var i = 0; i < row.battleNum; i++)
        {
            var monsters = i == row.battleNum - 1 && row.enemyListEnd.Length > 0 ? row.enemyListEnd : lists.ElementAtOrDefault(i) ?? [];
            var formation = formations[Math.Min(i, formations.Length - 1)];
            var countdowns = ConfArray.Get(formation)?.atkFrist ?? [];
            waves.Add(
                new DBattleRoundInfo
                {
                    wave = i + 1,
                    arraySn = formation,
                    monsters = monsters
                        .Select(
                            (monster, n) =>
                                new DBattleMonster
                                {
                                    sn = monster,
                                    roundRemain = countdowns.ElementAtOrDefault(n) is > 0 and var first ? first : 2,
                                }
                        )
                        .ToList(),
                }
            );
        }
        return waves;
    }

    /// <summary>Ends a battle that isn't paid yet without a result, because its energy has been spent on something else.</summary>
    public static void DropUnpaid(Player player)
    {
        if (player.Get<BattleState>() is { Energy: > 0 } battle)
        {
            battle.Token = "";
            battle.Energy = 0;
        }
    }

    public static int NewSeed() => Dice.Source.Next(1, int.MaxValue);

    void UseEnergy(Player player, CSUseBattleEnergy request)
    {
        var battle = player.Get<BattleState>();
        var isKnown = battle.Token.Length > 0 && request.token == battle.Token;
        if (isKnown)
            PayEnergy(player, battle);
        player.Send(new SCUseBattleEnergy { result = isKnown });
    }

    void PayEnergy(Player player, BattleState battle)
    {
        if (battle.Energy > 0)
        {
            modes[battle.Type].Pay(player, battle);
            battle.Paid = battle.Energy;
        }
        battle.Energy = 0;
    }

    void Revive(Player player, CSResurrectBattle request)
    {
        var battle = player.Get<BattleState>();
        var isAllowed =
            battle.Token.Length > 0
            && (battle.Answer == null || !battle.Answer.win && modes[battle.Type].CanGoOnAfterResult)
            && GemPrice.OfRevival(battle.Revivals) is { } price
            && new Bill().Add(GameResourceID.GEM, price).Pay(player);
        if (isAllowed)
        {
            battle.Token = Secrets.NewToken();
            battle.Answer = null;
            battle.Revivals++;
        }
        player.Send(new SCResurrectBattle { result = isAllowed, battleToken = battle.Token });
    }

    void End(Player player, DBattleResult? result)
    {
        var battle = player.Get<BattleState>();
        if (result == null || battle.Token.Length == 0 || result.token != battle.Token)
        {
            player.Send(new SCBattleResult { result = false, battleType = result?.battleType ?? 0 });
            return;
        }
        var isRepeated = battle.Answer != null;
        if (!isRepeated && !ResultCheck.Fits(result, battle))
        {
            // The battle has been fought, so it costs what it costs; but it has no second try.
            PayEnergy(player, battle);
            battle.Token = "";
            player.Send(new SCBattleResult { result = false, battleType = battle.Type });
            return;
        }
        if (!isRepeated && !result.isComplete && battle.Revivals == 0 && modes[battle.Type].CanBreakOff(player, battle))
        {
            BreakOff(player, battle);
            return;
        }
        battle.Answer ??= new SCBattleResult
        {
            result = true,
            battleType = battle.Type,
            targetId = battle.Level,
            win = result.isWin,
            activitySn = battle.Event,
        };
        // It leaves as the mode has completed it, and ahead of whatever the mode sends after the updates.
        player.SendAfterUpdates(battle.Answer);
        if (isRepeated)
            return;
        PayEnergy(player, battle);
        UseItems(player, battle, result);
        NoteRecords(player, result);
        modes[battle.Type].Settle(player, battle, result, battle.Answer);
        if (!result.isComplete)
            player.Tell("battle_broken_off_title", battle.HasCounted ? "battle_broken_off_half" : "battle_broken_off_lost");
        if (result.isWin)
            Progress.Count(player, Deed.BattleWon, battle.Type);
    }

    /// <summary>The game was closed in the middle of it: it is as if it had not begun.</summary>
    void BreakOff(Player player, BattleState battle)
    {
        Energies.Change(player, modes[battle.Type].Energy, battle.Paid);
        if (battle.Paid > 0)
            player.Tell("battle_broken_off_title", "battle_broken_off_text", battle.Paid);
        battle.Token = "";
        battle.Energy = 0;
        player.Send(
            new SCBattleResult
            {
                result = true,
                battleType = battle.Type,
                targetId = battle.Level,
            }
        );
    }

    /// <summary>
    /// Takes the battle items that were used, as far as the player has them. The result's own list of items only says what
    /// was carried, and after a revival its moves begin with those that are paid already.
    /// </summary>
    static void UseItems(Player player, BattleState battle, DBattleResult result)
    {
        foreach (var item in ResultCheck.ItemsUsedIn(result).Skip(battle.UsedItems.Count).ToList())
        {
            if (player.Get<ItemState>().Take(item, 1))
                battle.UsedItems.Add(item);
        }
    }

    static void NoteRecords(Player player, DBattleResult result)
    {
        var record = player.Get<HistoryState>().Record;
        record.highestCombo = Math.Max(record.highestCombo, result.highestCombo);
    }
}
