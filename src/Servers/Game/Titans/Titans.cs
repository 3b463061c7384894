/*
 * Runs an alliance's shared titan without a timer of its own: looking, entering, ticking, starting
 * a battle and settling it all go through Of, which first brings the hunt up to date. Of lets the
 * wardens' due blows fall, ends a hunt whose time is up and draws the next titan once the pause is
 * over. A battle runs from Start, which notes the attacked titan, to Settle, which strikes it. A
 * killing blow and a passed deadline both lead to End, which sets the next step and shares the
 * loot.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>The titan hunt: an alliance's members wear one great monster down before it escapes.</summary>
sealed class Titans : BattleMode
{
    const int ScorePerStar = 10;

    readonly AllianceWatch watch = new();

    public Titans()
    {
        On<CSLeagueBossInfo>(
            (player, _) =>
            {
                // The titan stays in place through the pause after a hunt, so isOpen is true then
                // too; its status tells the difference.
                var hunt = Alliances.Of(player) is { } alliance ? Of(alliance) : null;
                player.Send(
                    new SCLeagueBossInfo
                    {
                        result = hunt != null,
                        errorCode = hunt == null ? TitanRefusal.NotAMember : 0,
                        isOpen = hunt?.Titan != null,
                        bossInfo = hunt?.Titan,
                    }
                );
            }
        );
        On<CSLeagueBossBattleNew>((player, request) => player.Send(Start(player, request.teamId)));
        On<CSClearBossReward>(
            (player, _) =>
            {
                player.Get<TitanHunterState>().Result = null;
                player.Send(new SCClearBossReward());
            }
        );
    }

    public override int[] Types => [BattleType.ALLIANCE_TITAN];

    public override string Energy => TokenType.BossEnergy;

    public override void Enter(Player player)
    {
        if (Alliances.Of(player) is not { } alliance)
            return;
        // A hunt may be over that nobody has looked at since.
        Of(alliance);
        // Read after Of, which may just have ended the hunt and stored a result. It is sent at
        // each entry until the player clears it.
        if (player.Get<TitanHunterState>().Result is { } result)
            player.Send(result);
    }

    public override void Tick(Player player)
    {
        if (watch.Due(player) is { } alliance)
            Of(alliance);
    }

    /// <summary>The alliance's hunt as it is now. A titan comes only when somebody looks, so none escapes unseen.</summary>
    public static TitanHuntState Of(Alliance alliance)
    {
        var hunt = alliance.Get<TitanHuntState>();
        var now = alliance.World.Now;
        // Wardens strike only up to the deadline, even if now is far past it, so a late look gives
        // them no extra blows.
        if (hunt.IsOn && WardenHunters.CatchUp(alliance, hunt, Math.Min(now, hunt.Titan!.nextTime)))
            AfterBlow(alliance, hunt);
        // Ended as of the deadline, not of now: with a pause of 2 hours, an escape at hour 10 that
        // is noticed at hour 13 is followed by a new titan in the same call.
        if (hunt.IsOn && now >= hunt.Titan!.nextTime)
            End(alliance, hunt, hunt.Titan.nextTime);
        // After a hunt, nextTime is the end of the pause. An alliance that has had no titan yet
        // gets 0 here and goes straight on.
        if (hunt.IsOn || now < (hunt.Titan?.nextTime ?? 0))
            return hunt;
        // Escapes cannot push the alliance below the step that its wardens' strength stands for.
        hunt.Step = Math.Max(hunt.Step, TitanLadder.StepFor(WardenHunters.HealthFor(alliance)));
        if (TitanLadder.Draw(hunt.Step) is { } row)
        {
            hunt.Arrival = now;
            hunt.Titan = new DLeagueBoss
            {
                sn = row.sn,
                hp = TitanLadder.HealthOf(row),
                status = (int)TitanState.Hunted,
                nextTime = now + ConfConstants.Int("TITAN_STAY_HOURS") * Time.Hour,
                harpoonNumConfig = [.. ConfConstants.Ints("TITAN_HARPOON_MARKS")],
            };
            Show(alliance, hunt);
        }
        return hunt;
    }

    /// <summary>The damage counts, won or lost, as long as the titan that was attacked is still there.</summary>
    public override void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        if (Alliances.Of(player) is not { } alliance || Of(alliance) is not { Titan: { } titan } hunt)
            return;
        var hunter = player.Get<TitanHunterState>();
        // The titan may have been replaced during the battle. Arrival tells two titans apart even
        // if they share an sn; when it differs, nothing is struck and the answer only reports the
        // present one.
        if (hunt.IsOn && (hunter.Alliance, hunter.Arrival) == (alliance.Id, hunt.Arrival))
        {
            // Capped at the health left, so hp stops at exactly 0, which AfterBlow and End take
            // for a victory.
            answer.damge = Math.Clamp(result.bossDamage, 0, titan.hp);
            battle.HasCounted = answer.damge > 0;
            titan.harpoonAttackNum += Math.Min(AllianceRules.MostHarpoons, battle.UsedItems.Count(item => item == ItemKey.Harpoon));
            hunt.Strike(player, answer.damge, player.World.Now);
            NoteRecords(player, titan, answer.damge);
            AfterBlow(alliance, hunt);
        }
        answer.bossId = titan.sn;
        answer.bossHp = titan.hp;
        answer.finishTime = hunt.IsOn ? titan.nextTime : 0;
        answer.topName = hunt.Hunters().FirstOrDefault()?.name ?? "";
    }

    static SCLeagueBossBattle Start(Player player, int team)
    {
        if (Alliances.Of(player) is not { } alliance)
            return new SCLeagueBossBattle { errorCode = TitanRefusal.NotAMember };
        if (Of(alliance) is not { IsOn: true, Titan: { } titan } hunt || ConfAllianceBoss.Get(titan.sn) is not { } row)
            return new SCLeagueBossBattle { errorCode = TitanRefusal.NoTitan };
        var line = Teams.Line(player, team);
        if (player.Human.bossEnergy < row.energy || line.battleHero.Count == 0)
            return new SCLeagueBossBattle { errorCode = TitanRefusal.NotReady };
        var hunter = player.Get<TitanHunterState>();
        hunter.Alliance = alliance.Id;
        hunter.Arrival = hunt.Arrival;
        Teams.NoteUse(player, last => last.lastBossBattleTeam = team);
        return new SCLeagueBossBattle
        {
            result = true,
            battleToken = Battles.Begin(player, BattleType.ALLIANCE_TITAN, line, level: 0, drop: 0, row.energy).Token,
            teamId = team,
            bossId = titan.sn,
            bossHp = titan.hp,
            bossTime = titan.nextTime,
            seed = Battles.NewSeed(),
            battleTeam = line,
            hasFamily = true,
        };
    }

    static void NoteRecords(Player player, DLeagueBoss titan, int damage)
    {
        var record = player.Get<HistoryState>().Record;
        record.highestTitanDamage = Math.Max(record.highestTitanDamage, damage);
        // The blow is already struck here, so 0 health means that this one was the last.
        if (titan.hp == 0)
            record.finishingTitanStrikes++;
    }

    static void AfterBlow(Alliance alliance, TitanHuntState hunt)
    {
        // The last blow's own time counts, since a warden's blow may be dated before now. It
        // decides how quick the victory was and when the pause ends.
        if (hunt.Titan is { hp: 0, events: [.., var last] })
            End(alliance, hunt, last.logTime);
        else
            Show(alliance, hunt);
    }

    static void End(Alliance alliance, TitanHuntState hunt, long time)
    {
        var titan = hunt.Titan!;
        var isWon = titan.hp == 0;
        titan.status = isWon ? (int)TitanState.Defeated : (int)TitanState.Escaped;
        titan.nextTime = time + ConfConstants.Int("TITAN_PAUSE_HOURS") * Time.Hour;
        hunt.Step = isWon ? TitanLadder.AfterVictory(hunt.Step, time - hunt.Arrival) : TitanLadder.AfterEscape(hunt.Step);
        if (isWon)
        {
            alliance.Record.Settings.titanScore += ScorePerStar * (ConfAllianceBoss.Get(titan.sn)?.star ?? 0);
            AllianceChat.Praise(alliance, "TitanAttacker", hunt.Hunters().Select(hunter => (hunter.name, hunter.damage)));
        }
        Show(alliance, hunt);
        // Share picks its drops by the status set above.
        TitanLoot.Share(alliance, hunt);
    }

    static void Show(Alliance alliance, TitanHuntState hunt) => alliance.Tell(new DLeagueUpdateInfo { bossInfo = hunt.Titan });
}
