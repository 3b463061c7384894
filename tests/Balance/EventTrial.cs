using msg;

namespace Kettlehelm.Balance;

/// <summary>A level of an event, the race or the tower, and the step along the road of the player it is made for.</summary>
sealed record EventTrial(ConfActiveInfo Level, int Step)
{
    const int FirstWeek = 100;

    /// <summary>That of the campaign's normal levels; nobody should be stuck in their first week.</summary>
    public double Aim => Level.activeType == FirstWeek ? Trial.EasyAim : Trial.NormalAimAt(Step);

    /// <summary>The level of its monsters.</summary>
    public int Strength => ConfLevelData.Get(Level.battleData)!.enemyList1[0] % 100;

    int Type =>
        (QuestMainType)Level.activeMainType switch
        {
            QuestMainType.MonthRace => BattleType.QUEST_MONTH_RACE,
            QuestMainType.BabylonTower => BattleType.QUEST_BABYLONTOWER,
            _ => Level.activeType == FirstWeek ? BattleType.NEWBIE_BATTLE : BattleType.QUEST_ACTIVITY_LEVEL,
        };

    /// <param name="strength">Another level for all monsters than the tables give them.</param>
    public Outcome Play(Random chance, int? strength = null)
    {
        var start = new BattleStart
        {
            Type = Type,
            LevelId = Level.sn,
            Seed = chance.Next(),
            Team = Team(chance),
            HasFamily = true,
            LevelSkills = LevelSkills.Of(Type, Level.sn),
            Blessings = Blessings(chance),
        };
        return Trial.PlayAt(start, strength, chance);
    }

    /// <summary>The race's steps are chosen so that their teams keep its limits of stars.</summary>
    DBattleTeam Team(Random chance) =>
        Type != BattleType.QUEST_MONTH_RACE && ConfSpecialAttack.Get(Level.specialAttackId) is { } rules
            ? Stretch.TeamAt(Step, chance, hero => IsAmong(rules.par1, hero.heroClass) && IsAmong(rules.par2, hero.relation))
            : Stretch.TeamAt(Step, chance);

    static bool IsAmong(int[] allowed, int value) => allowed.Length == 0 || allowed.Contains(value);

    /// <summary>Any one from each box of the floors below.</summary>
    List<(int SkillId, int Level)> Blessings(Random chance)
    {
        SortedDictionary<int, int> held = [];
        foreach (var floor in ConfActiveInfo.array.Where(floor => floor.activeType == Level.activeType && floor.stage < Level.stage))
        {
            var offered = Array.FindAll(floor.choseBuff, blessing => held.GetValueOrDefault(blessing) < HighestLevel(blessing));
            if (offered.Length > 0 && offered[chance.Next(offered.Length)] is var chosen)
                held[chosen] = held.GetValueOrDefault(chosen) + 1;
        }
        return [.. held.Select(blessing => (blessing.Key, blessing.Value))];

        static int HighestLevel(int blessing) => ConfImpact.Get(ConfSkill.Get(blessing)!.impactFriend[0])!.rate.Length;
    }
}
