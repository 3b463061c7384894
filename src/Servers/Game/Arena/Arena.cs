/*
 * Leads an arena fight from the search for an opponent to the payout, with all progress kept in
 * the player's ArenaState. Match, Reroll and OfferAgain put an ArenaMatch in Offered, Start copies
 * it to Fought and opens the battle, Pay uses up the offer, and Settle takes Fought away and hands
 * out medals, loot and notes. Pay and Settle go by Fought, so Start has to come before them. Wins
 * also fill a reward box, whose status is worked out from its progress and its opening time.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Fights against other players' defence teams, for medals and a share of their food and iron.</summary>
sealed class Arena : BattleMode
{
    public const int Raid = (int)PvpBattleType.Raids;
    const int CampaignLevel = (int)PvpBattleType.PvpStage;
    const int Revenge = (int)PvpBattleType.BattleLog;

    const int Filling = (int)PvpBoxState.Filling;
    const int Full = (int)PvpBoxState.Full;
    const int Waiting = (int)PvpBoxState.Waiting;
    /// <summary>
    /// Counted from the opening of a full box; wins within this time don't fill the next one.
    /// </summary>
    const long BoxPause = 12 * Time.Hour;

    public Arena()
    {
        On<CSPvpMatch>(
            (player, request) =>
            {
                player.Send(new SCPvpMatch { result = true });
                Match(player, request.pvpBattleType, request.pvpBattleParam);
            }
        );
        On<CSPvpRematch>(
            (player, request) =>
            {
                var answer = new SCPvpRematch();
                player.Send(answer);
                answer.result = Reroll(player, request.pvpBattleType, request.pvpBattleParam, gems: false);
            }
        );
        On<CSPvpRebattle>((player, request) => player.Send(new SCPvpRebattle { result = OfferAgain(player, request) }));
        On<CSPvpBattleNew>(Start);
        On<CSOpenPvpBattleBox>((player, _) => OpenBox(player));
    }

    public override int[] Types => [BattleType.PVP];

    public override string Energy => TokenType.RaidEnergy;

    public override void Enter(Player player)
    {
        ArenaState.SendFights(player);
        player.Send(BoxOf(player));
    }

    public override void Tick(Player player)
    {
        var arena = player.Get<ArenaState>();
        if (arena.BoxOpensAt == 0 || arena.BoxOpensAt > player.World.Now)
            return;
        // Cleared before sending, so that the update carries no trigger time and later ticks stop
        // at the check above.
        arena.BoxOpensAt = 0;
        player.Send(BoxOf(player));
    }

    /// <summary>Pays for another opponent, and finds one. Who can't pay is offered the old one: the window waits for somebody.</summary>
    public static bool Reroll(Player player, int kind, long parameter, bool gems)
    {
        var arena = player.Get<ArenaState>();
        var price = ConfRaidRerollCost.Get(ArenaRules.League(player.Human.medal))?.rerollCost ?? 0;
        // The search comes before the bill, so nobody pays when there is no one else. A revenge
        // has a fixed opponent: MayFind refuses it, and it costs nothing here.
        var other = MayFind(player, kind, parameter) ? Find(player, kind) : null;
        if (other != null && new Bill().Add(GameResourceID.FOOD, price).Pay(player, gems))
        {
            // Match looks up the opponent by kind, so the new one must be noted first, or it would
            // offer the old one again.
            arena.Meet(kind, other.Id);
            arena.Rematch = null;
            return Match(player, kind, parameter);
        }
        // An old offer is repeated only for the same kind of fight; otherwise Match sends an
        // opponent or the refusal.
        if (arena.Offered is { } old && old.Kind == kind)
            Offer(player, old);
        else
            Match(player, kind, parameter);
        // An offer may have gone out all the same; false says that no other opponent was bought.
        return false;
    }

    /// <summary>
    /// Uses up the offer and the opponent found for this kind, so that the next Match searches
    /// anew. The id is compared because Found may name somebody else by now, and for a revenge it
    /// holds nobody.
    /// </summary>
    public override void Pay(Player player, BattleState battle)
    {
        base.Pay(player, battle);
        var arena = player.Get<ArenaState>();
        arena.Offered = null;
        arena.Rematch = null;
        if (arena.Fought is { } match && arena.FoundFor(match.Kind) == match.Opponent.id)
            arena.Found.Remove(match.Kind);
    }

    /// <summary>Ends a fight: medals, loot and the notes of both sides.</summary>
    public override void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        var arena = player.Get<ArenaState>();
        if (arena.Fought is not { Opponent: var opponent } match)
            return;
        // Taken away at once, so that settling a second time finds no fight and pays nothing.
        arena.Fought = null;
        // Worked out before SettleDefender takes it from the defender. If 5000 food was offered
        // and 3000 is left, the loot is 3000.
        var loot = result.isWin ? ArenaFight.LootOf(player.World.Player(opponent.id), opponent) : new DDropInfo();
        var fight = new ArenaFight(player, opponent, match.Kind == Revenge, result.isWin, loot, player.World.Now);
        answer.pvpBattleType = match.Kind;
        answer.pvpBattleParam = match.Parameter;
        answer.targetId = opponent.id;
        // The attacker comes first: their note shows the defender's medals before this fight,
        // while the defender's note shows the attacker's medals after it.
        answer.medalChange = fight.SettleAttacker();
        fight.SettleDefender();
        // Needs the medals that SettleAttacker has just changed, or the highest count would lag
        // one fight behind.
        NoteRecords(player, result.isWin);
        // A revenge is spent even when it is lost. The rematch below still works, as it goes by
        // the stored match and not by the log.
        if (match.Kind == Revenge)
            SpendRevenge(player, match.Parameter);
        if (!result.isWin)
        {
            // Losses counts up with each lost fight of the same match. If MostRematches were 3,
            // defeats at 0, 1 and 2 would each leave a rematch, and one at 3 would leave none.
            arena.Rematch = match.Losses < ArenaRules.MostRematches ? match with { Losses = match.Losses + 1 } : null;
            return;
        }
        answer.dropInfo = loot;
        Rewards.GrantOrSend(player, loot, RewardSource.Arena);
        FillBox(player);
        if (match.Kind == CampaignLevel)
            Campaign.Pass(player, (int)match.Parameter);
    }

    static bool MayFind(Player player, int kind, long parameter) =>
        kind == Raid
        || kind == CampaignLevel && ConfLevelInfo.Get((int)parameter) is { type: Campaign.Outpost } level && Campaign.IsOpen(player, level);

    /// <summary>Somebody new, and no ally: before an attack on one the game asks, and another opponent costs food.</summary>
    static Player? Find(Player player, int kind)
    {
        var arena = player.Get<ArenaState>();
        // Met is short and shared by all kinds, so the opponent found for this kind may have
        // dropped out of it and is added separately.
        List<long> shunned =
        [
            .. arena.Met,
            arena.FoundFor(kind),
            .. Alliances.Of(player)?.Record.Members.Select(ally => ally.humanId) ?? [],
        ];
        return kind == CampaignLevel ? Opponents.FindForOutpost(player, shunned) : Opponents.Find(player, shunned);
    }

    /// <summary>
    /// Offers the opponent with Losses at 0, so rematches count afresh, or tells the player that
    /// nobody was found. Returns whether there is an offer.
    /// </summary>
    static bool Match(Player player, int kind, long parameter)
    {
        if (OpponentFor(player, kind, parameter) is { } other)
            return Offer(
                player,
                new ArenaMatch
                {
                    Kind = kind,
                    Parameter = parameter,
                    Opponent = Opponents.Show(player, other),
                }
            );
        player.Send(
            new SCPvpMatchResult
            {
                errorCode = ArenaRefusal.NobodyFound,
                pvpBattleType = kind,
                pvpBattleParam = parameter,
            }
        );
        return false;
    }

    /// <summary>
    /// Asking again brings the same opponent until a fight is paid or a reroll bought, so nobody
    /// can search for free. A revenge looks up its parameter as a fight id in the log, and only
    /// while that fight can still be avenged.
    /// </summary>
    static Player? OpponentFor(Player player, int kind, long parameter)
    {
        var arena = player.Get<ArenaState>();
        var id = 0L;
        if (kind == Revenge)
            id = arena.Fights.Find(fight => fight.id == parameter && fight.revengeAmount > 0)?.targetId ?? 0;
        else if (MayFind(player, kind, parameter))
        {
            // Who was found earlier may have become an ally.
            var isNeeded = arena.FoundFor(kind) is var known && (known == 0 || Alliances.AreAllies(player, known));
            // When the search brings nobody, the earlier opponent stays.
            if (isNeeded && Find(player, kind) is { } found)
                arena.Meet(kind, found.Id);
            id = arena.FoundFor(kind);
        }
        return player.World.Exists(id) ? player.World.Player(id) : null;
    }

    /// <summary>The opponent of the fight that was just lost, on the terms of now.</summary>
    static bool OfferAgain(Player player, CSPvpRebattle request) =>
        player.Get<ArenaState>().Rematch is { } lost
            ? Offer(player, lost with { Opponent = Opponents.Show(player, player.World.Player(lost.Opponent.id)) })
            : Match(player, request.pvpBattleType, request.pvpBattleParam);

    /// <summary>
    /// There is one offer for all kinds, so a new one replaces whatever stood before.
    /// </summary>
    static bool Offer(Player player, ArenaMatch match)
    {
        player.Get<ArenaState>().Offered = match;
        player.Send(
            new SCPvpMatchResult
            {
                result = true,
                opponentInfo = match.Opponent,
                pvpBattleType = match.Kind,
                pvpBattleParam = match.Parameter,
            }
        );
        return true;
    }

    static void Start(Player player, CSPvpBattleNew request)
    {
        var arena = player.Get<ArenaState>();
        var line = Teams.Line(player, request.teamId);
        // Without energy or heroes the offer stays open and the error code is 0; NobodyFound is
        // sent only when there was no offer.
        if (arena.Offered is not { } match || player.Human.raidEnergy < 1 || line.battleHero.Count == 0)
        {
            player.Send(new SCPvpBattle { result = false, errorCode = arena.Offered == null ? ArenaRefusal.NobodyFound : 0 });
            return;
        }
        // Set before the battle begins, because Pay and Settle read it. Later offers don't change
        // whom this fight is against.
        arena.Fought = match;
        var battle = Battles.Begin(player, BattleType.PVP, line, level: 0, drop: 0, energy: 1);
        Teams.NoteUse(player, last => last.lastPvpBattleTeam = request.teamId);
        player.Send(
            new SCPvpBattle
            {
                result = true,
                battleToken = battle.Token,
                teamId = request.teamId,
                seed = Battles.NewSeed(),
                rebattleAmount = ArenaRules.MostRematches - match.Losses,
                battleTeam = line,
                hasFamily = true,
                enermyHeros = match.Opponent.heros,
            }
        );
    }

    static void SpendRevenge(Player player, long id)
    {
        var arena = player.Get<ArenaState>();
        // Start doesn't look at the log again, so a revenge still on offer could be fought after
        // it was spent.
        if (arena.Offered?.Kind == Revenge)
            arena.Offered = null;
        // The log keeps a limited number of fights, and this one may have dropped out meanwhile.
        if (arena.Fights.Find(fight => fight.id == id) is not { } avenged)
            return;
        avenged.revengeAmount = 0;
        player.Send(new SCBattleLogUpdate { mods = { avenged } });
    }

    static void NoteRecords(Player player, bool isWin)
    {
        var record = player.Get<HistoryState>().Record;
        record.highestTrophies = Math.Max(record.highestTrophies, player.Human.medal);
        var arena = player.Get<ArenaState>();
        arena.Streak = isWin ? arena.Streak + 1 : 0;
        record.longestRaidWinStreak = Math.Max(record.longestRaidWinStreak, arena.Streak);
        if (isWin)
            record.raidWins++;
    }

    static int BoxGoal => ConfConstants.Int("INIT_PVP_NUM_REWARD");

    static SCPvpBattleBoxUpdate BoxOf(Player player)
    {
        var arena = player.Get<ArenaState>();
        // Full is tested first, then the pause. With a goal of 5, progress 5 is Full; after
        // opening, progress 0 is Waiting until BoxOpensAt, then Filling.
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
        // Wins count only while the box is filling, so progress never passes the goal by this way.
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
        // Progress and pause are set before the reward goes out, so another request finds the box
        // no longer full.
        arena.BoxProgress = 0;
        arena.BoxOpensAt = player.World.Now + BoxPause;
        // The league at the time of opening decides the reward, not the one in which the fights
        // were won.
        var drop = ConfRaidRank.Get(ArenaRules.League(player.Human.medal))?.rewardId ?? 0;
        player.Send(new SCOpenPvpBattleBox { result = true, dropInfo = Rewards.RollAndGrant(player, drop, RewardSource.Arena) });
        player.Send(BoxOf(player));
    }
}
