namespace Kettlehelm.Servers.Game;

/// <summary>Battles on the levels of the quest map.</summary>
abstract class EventMode : BattleMode
{
    /// <summary>Not where the result is a score.</summary>
    public override bool CanGoOnAfterResult => true;

    /// <summary>Whether the player's level has opened the events for them.</summary>
    public static bool IsOpenTo(Player player) => player.Human.level >= EventRules.NeededLevel;

    /// <summary>Adds what the mode knows beyond passed levels and scores, if the event is one of its own.</summary>
    public virtual void Describe(Player player, EventRound round, DActivityBarrierInfo info) { }

    /// <summary>
    /// Sends what else a client must know of an event that it has just been told of, if the event is one of the mode's own.
    /// </summary>
    public virtual void Introduce(Player player, EventRound round) { }

    /// <summary>
    /// Begins a battle on the level and answers with it, unless the player lacks the energy or the team breaks the level's rules.
    /// </summary>
    protected T Begin<T>(Player player, int type, ConfActiveInfo level, int team, int eventId)
        where T : IEventStart, new()
    {
        var line = Teams.Line(player, team);
        if (Energies.Left(player, Energy) < level.energy || !Admit(level, team, line))
            return new() { result = false, errorCode = EventRefusal.NotAllowed };
        var battle = Battles.Begin(player, type, line, level.sn, level.dropID, level.energy, eventId);
        if (Teams.IsNormal(team))
            Teams.NoteUse(player, last => last.lastStageBattleTeam = team);
        player.Get<EventState>().Fighters = line.battleHero.ConvertAll(fighter => fighter.id);
        return new()
        {
            result = true,
            battleToken = battle.Token,
            teamId = team,
            battleTeam = line,
            hasFamily = true,
            info = Preview(level, eventId, battle.Reward!),
            seed = Battles.NewSeed(),
            serverSeed = Battles.NewSeed(),
        };
    }

    /// <summary>Gives what was drawn when the battle began.</summary>
    protected static void Reward(Player player, BattleState battle, SCBattleResult answer, RewardSource source)
    {
        answer.dropInfo = battle.Reward;
        Rewards.GrantOrSend(player, battle.Reward!, source);
    }

    /// <summary>Whether the team may fight there. Battle items with too many stars are taken out of its line.</summary>
    static bool Admit(ConfActiveInfo level, int team, DBattleTeam line)
    {
        if (line.battleHero.Count == 0 || level.teamId > 0 && team != level.teamId)
            return false;
        var conditions = ConfSpecialAttack.Get(level.specialAttackId);
        line.battleItem.RemoveAll(item => ConfItem.Get(item.sn)?.star > StarLimit.Of(conditions?.par3));
        return line.battleHero.TrueForAll(fighter =>
            ConfHero.Get(fighter.sn) is { } hero && Admits(team, conditions, hero, ConfTroops.Get(fighter.soldierSn))
        );
    }

    static bool Admits(int team, ConfSpecialAttack? conditions, ConfHero hero, ConfTroops? troop) =>
        TeamRules.LimitsStars(team)
            ? hero.star <= StarLimit.Of(conditions?.par1) && (troop?.star ?? 0) <= StarLimit.Of(conditions?.par2)
            : !TeamRules.NamesClasses(team) || TeamRules.HasClass(conditions, hero) && TeamRules.HasElement(conditions, hero);

    static DStageLevelActivityBattle Preview(ConfActiveInfo level, int eventId, DDropInfo reward) =>
        new()
        {
            levelId = level.sn,
            activitySN = eventId,
            roundInfo = Battles.WavesOf(level.battleData),
            itemAmount = reward.Count(BonusType.Item),
            heroAmount = reward.Count(BonusType.Hero),
            troopAmount = reward.Count(BonusType.Troop),
            foodReward = reward.food,
            ironReward = reward.iron,
            recruitReward = reward.farmer,
            diamondReward = reward.diamond,
            expReward = reward.exp,
        };
}
