namespace Kettlehelm.Servers.Game;

/// <summary>Attacks in a war: locking a target, the battle against the defenders, and its end.</summary>
sealed class WarAttacks : BattleMode
{
    /// <summary>How long an attacker has for choosing a team, and for reporting a battle whose time is up.</summary>
    const long Patience = 5 * Time.Minute;

    // why an attack is refused
    const int NoBattle = 1;
    const int NoEnergy = 2;
    const int NoEnemy = 3;
    const int IsTaken = 4;
    const int IsDown = 5;
    const int BadTeam = 6;

    public WarAttacks()
    {
        On<CSCanAttackTarget>(
            (player, request) =>
            {
                var error = WhyNot(FrontOf(player), request.targetId);
                player.Send(
                    new SCCanAttackTarget
                    {
                        result = error == 0,
                        errorCode = error,
                        targetId = request.targetId,
                    }
                );
            }
        );
        On<CSLockTarget>(
            (player, request) =>
            {
                var error = Lock(player, request.targetId);
                player.Send(
                    new SCLockTarget
                    {
                        result = error == 0,
                        errorCode = error,
                        targetId = request.targetId,
                    }
                );
            }
        );
        On<CSReleaseLock>(
            (player, request) => player.Send(new SCReleaseLock { result = Release(player, request.targetId), targetId = request.targetId })
        );
        On<CSLeagueWarBattle>((player, request) => player.Send(Start(player, request)));
    }

    public override int[] Types => [BattleType.ALLIANCE_BATTLE];

    /// <summary>The wounds count, won or lost, as long as the target is still the player's.</summary>
    public override void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        if (FrontOf(player) is not { Target: { Status: WarStatus.InBattle } target } front)
            return;
        answer.targetId = target.Id;
        var reports = result.waves.FirstOrDefault()?.monsters ?? [];
        WarCourse.Strike(player.World, front.War, player.Id, target, hero => result.isWin ? 0 : TakeHealth(reports, hero), front.Now);
        battle.HasCounted = front.War.Logs[^1].point > 0;
    }

    /// <summary>
    /// Takes a defender's report off the list and answers the health he has left. A skill can shuffle the defenders, so his place
    /// only decides between those who are alike in skill and full health.
    /// </summary>
    static int TakeHealth(List<DBattleResultMonster> reports, DMatchHero defender)
    {
        var skill = ConfHero.Get(defender.hero.confId)?.specialSkill;
        var health = HeroRules.Health(defender);
        var own = reports
            .OrderBy(report => report.skillId != skill)
            .ThenBy(report => Math.Abs((long)report.startHp - health))
            .ThenBy(report => report.position != defender.position)
            .FirstOrDefault();
        return own != null && reports.Remove(own) ? own.endHp : defender.hp;
    }

    /// <summary>Null unless the player is a fighter in a battle that is on.</summary>
    static Front? FrontOf(Player player) =>
        Alliances.Of(player) is { } alliance
        && Wars.Of(alliance) is { Stage: AllianceWarStage.BattleBegan } war
        && war.Side(alliance.Id) is var side
        && side.Find(player.Id) is { } fighter
            ? new Front(war, fighter, war.Against(side), player.World.Now)
            : null;

    /// <summary>Why the target can't be attacked, or 0.</summary>
    static int WhyNot(Front? front, long id) =>
        front == null ? NoBattle
        : front.Enemy(id) is not { } target ? NoEnemy
        : front.War.EnergyOf(front.Attacker, front.Now) == 0 ? NoEnergy
        : target.Status == WarStatus.Down ? IsDown
        : target.Status != WarStatus.Free && target != front.Target ? IsTaken
        : 0;

    static int Lock(Player player, long id)
    {
        var front = FrontOf(player);
        var error = WhyNot(front, id);
        if (error == 0)
            Hold(player.World, front!, front!.Enemy(id)!, WarStatus.Locked, Patience);
        return error;
    }

    static bool Release(Player player, long id)
    {
        if (FrontOf(player) is not { Target: { Status: WarStatus.Locked } target } front || target.Id != id)
            return false;
        target.Free();
        WarNews.Tell(player.World, front.War, target);
        return true;
    }

    /// <summary>An attacker holds one target at a time.</summary>
    static void Hold(World world, Front front, WarFighter target, WarStatus status, long duration)
    {
        if (front.Target is { } old && old != target)
        {
            old.Free();
            WarNews.Tell(world, front.War, old);
        }
        target.Hold(status, front.Attacker.Id, front.Now + duration);
        WarNews.Tell(world, front.War, target);
    }

    static SCLeagueWarBattle Start(Player player, CSLeagueWarBattle request)
    {
        var front = FrontOf(player);
        if (WhyNot(front, request.targetId) is not 0 and var error)
            return new SCLeagueWarBattle { errorCode = error };
        var war = front!.War;
        var attacker = front.Attacker;
        var target = front.Enemy(request.targetId)!;
        var team = new DTeam
        {
            teamType = (int)TeamType.AllianceBattleAtkTeam,
            items = request.heros.ConvertAll(hero => new DTeamItem
            {
                positionId = hero.position,
                heroId = hero.id,
                troopId = hero.troopId,
                equipmentId = hero.equipmentId,
            }),
        };
        if (team.items.Count == 0 || !Teams.IsSound(player, team) || request.heros.Exists(hero => attacker.SpentHeroes.Contains(hero.id)))
            return new SCLeagueWarBattle { errorCode = BadTeam };

        // Energy and heroes are spent at once, or a battle that goes badly could be broken off and tried again.
        attacker.Attacks++;
        attacker.SpentHeroes.AddRange(request.heros.Select(hero => hero.id));
        player.Send(
            new SCLeagueWarUpdate
            {
                energy = war.EnergyOf(attacker, front.Now),
                heroRecordChange = true,
                heroRecord = attacker.SpentHeroes,
            }
        );
        WarNews.Tell(player.World, war, attacker);
        Hold(player.World, front, target, WarStatus.InBattle, ConfConstants.Int("ALLIANCE_WAR_FIGHT_TIME") * Time.Second + Patience);
        WarNews.Send(player.World, war, new SCAttackTargetMovie { attackerId = player.Id, defenderId = target.Id });
        var line = Teams.Line(player, team);
        return new SCLeagueWarBattle
        {
            result = true,
            battleToken = Battles.Begin(player, BattleType.ALLIANCE_BATTLE, line, level: 0, drop: 0, energy: 0).Token,
            seed = Battles.NewSeed(),
            battleTeam = line,
            hasFamily = true,
            opponentInfo = Describe(target, front.Enemies),
            skillId = war.Skill,
            defenderPoint = target.Points,
            defenderBonusPoint = target.Bonus,
        };
    }

    static DMatchInfo Describe(WarFighter target, WarSide side) =>
        new()
        {
            isRobort = Population.Has(target.Id),
            id = target.Id,
            name = target.Member.name,
            level = target.Member.level,
            medal = target.Member.medal,
            imageId = target.Member.imageId,
            avatarInfo = target.Member.avatarInfo,
            heros = target.Heroes,
            leagueId = side.Id,
            leagueName = side.Info.name,
        };

    /// <summary>A war as one of its fighters faces it.</summary>
    sealed record Front(War War, WarFighter Attacker, WarSide Enemies, long Now)
    {
        public WarFighter? Target => War.TargetOf(Attacker);

        public WarFighter? Enemy(long id) => Enemies.Fighters.Find(enemy => enemy.Id == id);
    }
}
