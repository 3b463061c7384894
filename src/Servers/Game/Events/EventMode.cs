namespace Kettlehelm.Servers.Game;

/// <summary>Battles on the levels of the quest map.</summary>
abstract class EventMode : BattleMode
{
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
    protected static T Begin<T>(Player player, int type, ConfActiveInfo level, int team, int eventId)
        where T : IEventStart, new()
    {
        var line = Teams.Line(player, team);
        var energy = type == BattleType.QUEST_BABYLONTOWER ? player.Human.babelEnergy : player.Human.pveEnergy;
        if (energy < level.energy || !TeamRules.Admit(level, team, line))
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
