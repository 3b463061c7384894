/*
 * Runs a battle for a mine from the first look at the opponent to the division of the ore. A match
 * request only shows the rival and the prizes; the battle request checks everything again, and
 * Begin writes the fight into the player's MineFightState. Pay and Settle know the battle only by
 * that state, so it has to be filled before them. An attack locks its mine, and at its end may
 * move the team in and take ore from the holder; a revenge touches no mine and only wins back what
 * the log says was lost. Defend is also the way in for raids by wardens.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>The battles of the mine war: attacks on mines, and revenge for one that was lost.</summary>
sealed class MineWar : BattleMode
{
    public const int Attack = (int)MineBattleType.Mine;
    const int Revenge = (int)MineBattleType.MineLog;

    /// <summary>How much longer than the longest battle a mine stays locked.</summary>
    const int LoadingSeconds = 60;

    public MineWar()
    {
        On<CSMineMatch>(
            (player, request) =>
                player.Send(
                    request.pvpBattleType == Revenge ? MatchRevenge(player, request.targetId) : MatchAttack(player, request.targetId)
                )
        );
        On<CSMineBattle>(
            (player, request) =>
                player.Send(request.pvpBattleType == Revenge ? StartRevenge(player, request) : StartAttack(player, request))
        );
    }

    public override int[] Types => [BattleType.MINE_BATTLE];

    /// <summary>An attack costs its team's energy, a revenge the one chance of it.</summary>
    public override void Pay(Player player, BattleState battle)
    {
        // Begin has stored the kind, team and parameter of the fight. For an attack the parameter
        // is the mine's id, for a revenge the id of the log entry. StartAttack has checked that
        // the team exists and has energy, and Begin sets the price at 1. A revenge that is paid
        // drops to 0 chances, which both MatchRevenge and StartRevenge refuse.
        var fight = player.Get<MineFightState>();
        if (fight.Kind == Attack)
            MineCrewState.Of(player).Find(fight.Team)!.energy -= battle.Energy;
        else if (player.Get<MineLogState>().Entry(fight.Parameter) is { } entry)
            entry.revengeAmount = 0;
    }

    public override void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        var fight = player.Get<MineFightState>();
        answer.pvpBattleType = fight.Kind;
        answer.pvpBattleParam = fight.Parameter;
        answer.targetId = fight.Rival.id;
        // A revenge skips this block: it moves no team, takes nothing from the rival and leaves no
        // new entry in the log.
        if (fight.Kind == Attack && Mine.Of(fight.Parameter) is { } mine)
        {
            // The holder's loss is added before the log entry is written and the reward granted,
            // so both include it. EndAttack gives 0 after a defeat.
            battle.Reward!.mine += EndAttack(player, fight, mine, result.isWin);
            // The reward was rolled when the battle began and is there even after a defeat, so the
            // log needs an empty one in that case.
            var spoils = result.isWin ? battle.Reward : new();
            MineLogState.Note(player, fight.Team, fight.Rival, mine, isAttacker: true, result.isWin, spoils, player.World.Now);
            answer.canWatchVideo = !result.isWin && Adverts.IsOffered(player, Adverts.MineEnergy);
        }
        if (!result.isWin)
            return;
        answer.dropInfo = battle.Reward;
        // The winner's ore goes through Gain, so that it counts for the weekly ranking too.
        Mines.Gain(player, battle.Reward!);
    }

    /// <summary>What an attack on a mine means for its holder.</summary>
    /// <returns>The ore that the holder loses.</returns>
    public static int Defend(World world, MineClaim claim, DMineMatchInfo attacker, bool isLost, long time)
    {
        var mine = Mine.Of(claim.Mine)!.Value;
        // A holder who wins loses nothing, yet the fight is still noted below.
        var loot = isLost ? Loot(mine, claim, time) : 0;
        var holder = world.Player(claim.Player);
        // Wardens keep no log and no crew here, but the attacker gets their ore all the same. The
        // same goes for a player who has no crew in the mine.
        if (holder.Warden != null || holder.Get<MineCrewState>().In(mine.Id) is not { } crew)
            return loot;
        // The loss is written down as the entry's bonus, from which LostIn later works out what a
        // revenge brings.
        MineLogState.Note(holder, crew.teamId, attacker, mine, isAttacker: false, isWin: !isLost, new() { mine = loot }, time);
        if (isLost)
            MineCrewState.ComeHome(holder, crew, time, loot);
        return loot;
    }

    /// <summary>
    /// Only a preview: it locks nothing and costs nothing, so StartAttack has to repeat the checks.
    /// </summary>
    static SCMineMatch MatchAttack(Player player, long id)
    {
        if (MineFieldState.Of(player.World).Find(id) is not { } mine)
            return new() { errorCode = (int)MineError.Gone };
        if (Hindrance(player, mine) is not MineError.None and var error)
            return new() { errorCode = (int)Refuse(player, mine, error) };
        // The loot as of now. EndAttack reckons it anew when the battle is over, so a holder who
        // has dug on in between loses more than was shown.
        var loot = MineFieldState.Of(player.World).HolderOf(mine) is { } holder ? Loot(mine, holder, player.World.Now) : 0;
        return new()
        {
            result = true,
            opponentInfo = MineRivals.In(mine, player),
            rewards = Preview(mine.Kind.attackWinDropId1, loot),
        };
    }

    /// <summary>
    /// The id is that of a log entry, not of a mine. Note gives a chance of revenge only to a
    /// defender who lost, so won fights and the player's own attacks end up at Gone.
    /// </summary>
    static SCMineMatch MatchRevenge(Player player, long id) =>
        player.Get<MineLogState>().Entry(id) is { revengeAmount: > 0 } entry
            ? new()
            {
                result = true,
                opponentInfo = MineRivals.Of(entry, player),
                rewards = Preview(drop: 0, LostIn(entry)),
            }
            : new() { errorCode = (int)MineError.Gone };

    static SCMineBattle StartAttack(Player player, CSMineBattle request)
    {
        var world = player.World;
        var field = MineFieldState.Of(player.World);
        if (field.Find(request.battleParam) is not { } mine)
            return new() { errorCode = (int)MineError.Gone };
        var rival = MineRivals.In(mine, player);
        // The first case that fits is the answer. The rival's id must be the one that the client
        // saw: if guards (id 0) were shown and a player has moved in since, the ids differ and the
        // attack is refused with DefenderChanged.
        var error =
            Hindrance(player, mine) is not MineError.None and var hindrance ? hindrance
            : rival.id != request.targetId ? MineError.DefenderChanged
            : MineCrewState.Of(player).Find(request.teamId) is not { energy: > 0 } ? MineError.NotAllowed
            : MineError.None;
        if (error != MineError.None)
            return new() { errorCode = (int)Refuse(player, mine, error) };
        var answer = Begin(player, Attack, request, rival, Rewards.Roll(mine.Kind.attackWinDropId1));
        var seconds = ConfConstants.Int("MINEWAR_BATTLE_TIME") + LoadingSeconds;
        // Locked only once the battle has begun, so an attempt with an empty team doesn't block
        // the mine for others. With a battle time of 180 the lock would last 240 seconds, unless
        // EndAttack lifts it sooner.
        if (answer.result)
            field.Lock(mine, player, world.Now + seconds * Time.Second);
        return answer;
    }

    static SCMineBattle StartRevenge(Player player, CSMineBattle request)
    {
        var entry = player.Get<MineLogState>().Entry(request.battleParam);
        if (entry is not { revengeAmount: > 0 } || MineRivals.Of(entry, player) is not { } rival)
            return new() { errorCode = (int)MineError.Gone };
        // A revenge is fought with a normal team instead of a mine crew, and its whole prize is
        // the ore that was lost.
        return Teams.IsNormal(request.teamId)
            ? Begin(player, Revenge, request, rival, new DDropInfo { mine = LostIn(entry) })
            : new() { errorCode = (int)MineError.NotAllowed };
    }

    static SCMineBattle Begin(Player player, int kind, CSMineBattle request, DMineMatchInfo rival, DDropInfo reward)
    {
        var line = Teams.Line(player, request.teamId);
        // Checked before anything is stored, because the player has one fight state and a refused
        // start must not overwrite it.
        if (line.battleHero.Count == 0)
            return new() { errorCode = (int)MineError.EmptyTeam };
        var fight = player.Get<MineFightState>();
        fight.Kind = kind;
        fight.Parameter = request.battleParam;
        fight.Team = request.teamId;
        // The rival is kept as met now. Settle compares its id with whoever holds the mine by
        // then.
        fight.Rival = rival;
        var battle = Battles.Begin(player, BattleType.MINE_BATTLE, line, level: 0, drop: 0, energy: 1);
        // The battle is begun with drop 0, as its reward is the one the caller has worked out.
        battle.Reward = reward;
        return new()
        {
            result = true,
            battleToken = battle.Token,
            teamId = request.teamId,
            seed = Battles.NewSeed(),
            skillId = MineActivity.RunningAt(player.World.Now)?.Row.skillSn ?? 0,
            battleTeam = line,
            hasFamily = true,
            enermyHeros = rival.heros,
        };
    }

    /// <summary>What keeps a player from attacking a mine, whatever their team.</summary>
    static MineError Hindrance(Player player, Mine mine)
    {
        // The order decides which error is told when several apply: level and truce first, then
        // the lock, the player's own mine and protection. Protection counts only for a mine that
        // is held; with guards in it, even one that is not attackable can be taken.
        var field = MineFieldState.Of(player.World);
        var holder = field.HolderOf(mine);
        return mine.Kind.level > player.Get<MineState>().OpenLevel || MineActivity.RunningAt(player.World.Now) is { IsTruce: true }
                ? MineError.NotAllowed
            : field.IsLockedFor(player, mine) ? MineError.Locked
            : holder?.Player == player.Id ? MineError.OwnMine
            : holder != null && mine.Kind.isAttackable == 0 ? MineError.Protected
            : MineError.None;
    }

    /// <summary>Whoever is refused has probably seen an old list, which would send them into the same refusal again.</summary>
    static MineError Refuse(Player player, Mine mine, MineError error)
    {
        MineFieldState.Of(player.World).Tell(player, mine);
        return error;
    }

    /// <returns>The ore taken from the team that held the mine.</returns>
    static int EndAttack(Player player, MineFightState fight, Mine mine, bool isWin)
    {
        var world = player.World;
        var field = MineFieldState.Of(player.World);
        // The player's lock goes first and in any case, won or lost, late or not.
        field.Unlock(player);
        var holder = field.HolderOf(mine);
        // With nobody in the mine this is false even against guards, whose id is 0, since a
        // missing holder equals no number. So Defend is never called without a holder.
        var isFought = holder?.Player == fight.Rival.id;
        // A result that comes late takes nothing from a player who wasn't in the battle. A warden who has come meanwhile gives way.
        var isInTime = !field.IsAttackedByOther(player, mine) && (holder == null || isFought || Population.Has(holder.Player));
        // Defend also runs after a defeat in time, so that the holder's log notes the attack; it
        // then returns 0. If a warden has replaced the rival, no loot is taken but a winner still
        // moves in. If another player has, neither happens.
        var loot = isInTime && isFought ? Defend(world, holder!, MineRivals.Show(player, fight.Team), isLost: isWin, world.Now) : 0;
        if (isInTime && isWin)
            Take(player, fight.Team, mine);
        return loot;
    }

    static void Take(Player player, int team, Mine mine)
    {
        var field = MineFieldState.Of(player.World);
        // Counted before the team moves in, since that can add a page and the two counts are
        // compared.
        var pages = field.Pages(mine.Kind.level);
        MineCrewState.MoveIn(player, MineCrewState.Of(player).Find(team)!, mine);
        // Mines are numbered from 0, so the old page count gives the first number of the new page:
        // with 2 pages of 5 mines, it is 10.
        if (field.Pages(mine.Kind.level) > pages)
            player.Send(new SCNewMineApear { mineId = (mine with { Number = pages * mine.Kind.baseCount }).Id, mineSn = mine.Kind.sn });
    }

    /// <summary>
    /// A percentage of what the holder has dug since their start, rounded down: 250 ore at a rate
    /// of 15 makes 37.
    /// </summary>
    static int Loot(Mine mine, MineClaim holder, long time) =>
        MineCrewState.Dug(mine.Kind.sn, holder.Start, time) * mine.Kind.attackWinResourceRate / 100;

    /// <summary>
    /// Meant for lost defences, whose bonus holds nothing but ore; otherwise unlike things would be
    /// added up.
    /// </summary>
    static int LostIn(DMineBattleLog entry) => entry.bonus.Sum(bonus => bonus.amount);

    /// <summary>What a win may bring, as the game reads it: "kind,key,least,most" for each thing, parted by semicolons.</summary>
    static string Preview(int drop, int loot)
    {
        // Drop 0, as for a revenge, falls back to an empty row, so that only the loot is left to
        // show.
        var row = ConfDrops.Get(drop) ?? new ConfDrops();
        (int Resource, int Least, int Most)[] prizes =
        [
            (GameResourceID.ORE, row.aetherOreMin + loot, row.aetherOreMax + loot),
            (GameResourceID.GEM, row.gemMin, row.gemMax),
            (GameResourceID.FOOD, row.foodMin, row.foodMax),
            (GameResourceID.IRON, row.ironMin, row.ironMax),
        ];
        // Things that can't drop are left out. A range of 10 to 20 ore with a loot of 37 is shown
        // as 47 to 57.
        var resources = prizes
            .Where(prize => prize.Most > 0)
            .Select(prize => $"{BonusType.Resource},{prize.Resource},{prize.Least},{prize.Most}");
        // The first and last number are the least and the most, so a single number serves as both.
        // They are read only when there is an item.
        var items = (ConfItemDrop.Get(row.item1DropID)?.itemID ?? []).Select(item =>
            $"{BonusType.Item},{item},{row.item1Num[0]},{row.item1Num[^1]}"
        );
        return string.Join(';', resources.Concat(items));
    }
}
