/*
 * Builds BattleStart values out of the configuration tables. Any picks a type and hands over to
 * OfType, which has three ways: a duel gets a second team, the alliance titan gets one wave with
 * its boss, and the rest go through Level, which takes its waves from TutorialStart. All chance
 * comes from the Random passed in, so a seeded one gives the same battle again only while the
 * tables and the order of the draws stay as they are. The tables must be filled first, because
 * Pick fails on an empty one.
 */
using msg;

/// <summary>Starts of battles from the game's own tables, as the servers would hand them out.</summary>
public static class Starts
{
    public static BattleStart Level(int type, int levelId, DBattleTeam team, int seed = 1)
    {
        var start = new BattleStart
        {
            Type = type,
            LevelId = levelId,
            Seed = seed,
            Team = team,
            HasFamily = true,
            LevelSkills = LevelSkills.Of(type, levelId),
        };
        // TutorialStart gets the start with its type, level, seed and team already set; the copy
        // differs from it only in Waves.
        return start with { Waves = TutorialStart.Of(start).Waves };
    }

    /// <summary>Any battle that the tables allow, of any type and with any heroes on either side.</summary>
    public static BattleStart Any(Random chance) => OfType(chance.Pick(BattleKinds.Types), chance);

    public static BattleStart OfType(int type, Random chance)
    {
        var start = new BattleStart
        {
            Type = type,
            Seed = chance.Next(),
            Team = AnyTeam(chance),
            HasFamily = true,
        };
        if (start.IsDuel)
        {
            // Each opponent's hp is 0, 300, 600 or 900. The two skills are drawn only for their
            // own battle type and are 0 otherwise.
            return start with
            {
                Opponents = AnyTeam(chance).battleHero.ConvertAll(hero => Opposing(hero, hp: chance.Next(4) * 300)),
                WarSkillId = type == BattleType.ALLIANCE_BATTLE ? chance.Pick(ConfAllianceWarSkill.array).sn : 0,
                MineSkillId = type == BattleType.MINE_BATTLE ? chance.Pick(ConfMineActiveShow.array).skillSn : 0,
            };
        }
        if (type == BattleType.ALLIANCE_TITAN)
        {
            // The boss is both the wave's only monster and the source of the health. The upper
            // bound of Next is exclusive, so TitanHp runs from 1 to one below the boss's hp.
            var level = ConfLevelData.Get(chance.Pick(ConfAllianceBoss.array).LevelDataId)!;
            return start with
            {
                Waves = [Wave(1, level.endArray, level.boss1)],
                TitanHp = chance.Next(1, ConfMonster.Get(level.boss1)!.hp),
            };
        }
        // Both tables are cut down to the same pair of sn and battleData, so that one filter below
        // can drop the rows whose level data doesn't exist.
        var levels =
            BattleKinds.Of(type) is EventBattle
                ? ConfActiveInfo.array.ConvertAll(static row => (row.sn, row.battleData))
                : ConfLevelInfo.array.ConvertAll(static row => (row.sn, row.battleData));
        // Runs only when it is enumerated, which happens for the tower alone. There each id stays
        // with a chance of one in three and is paired with a number from 1 to 3.
        var blessings = ConfActiveInfo
            .array.SelectMany(static row => row.choseBuff)
            .Where(static id => ConfSkill.Get(id) != null)
            .Distinct();
        // Level makes a start of its own, so the team and seed drawn above must be handed on to
        // it.
        return Level(
            type,
            chance.Pick(levels.FindAll(static row => ConfLevelData.Get(row.battleData) != null)).sn,
            start.Team,
            start.Seed
        ) with
        {
            Blessings =
                type == BattleType.QUEST_BABYLONTOWER
                    ? [.. blessings.Where(_ => chance.Next(3) == 0).Select(id => (id, chance.Next(1, 4)))]
                    : [],
        };
    }

    public static DBattleRoundInfo Wave(int wave, int formation, params int[] monsters) =>
        new()
        {
            wave = wave,
            arraySn = formation,
            monsters = [.. monsters.Select(static sn => new DBattleMonster { sn = sn, roundRemain = 1 })],
        };

    /// <summary>
    /// The position serves as id too, so ids are unique in a team only while positions are.
    /// </summary>
    public static DBattleHero Hero(int sn, int position) =>
        new()
        {
            id = position,
            sn = sn,
            position = position,
            rank = 1,
            level = 1,
            skillLevel = 1,
        };

    public static DMatchHero Opposing(DBattleHero hero, int hp = 0) =>
        new()
        {
            hero = new()
            {
                id = hero.id,
                confId = hero.sn,
                rank = hero.rank,
                level = hero.level,
                skillLevel = hero.skillLevel,
                talents = hero.talentsList,
            },
            position = hero.position,
            troopSn = hero.soldierSn,
            troopLevel = hero.soldierLevel,
            equipmentSn = hero.equipmentSn,
            equipmentLevel = hero.equipmentLevel,
            equipmentRank = hero.equipmentRank,
            hp = hp,
        };

    /// <summary>
    /// An empty list throws: Next(0) gives 0, and there is no element 0.
    /// </summary>
    public static T Pick<T>(this Random chance, IReadOnlyList<T> all) => all[chance.Next(all.Count)];

    static DBattleTeam AnyTeam(Random chance)
    {
        var items = ConfItem.array.FindAll(static row => row.carryNum > 0 && ConfSkill.Get(row.skill) != null);
        // Position 3 is taken without a draw, the others four times out of five. The query draws
        // while it is enumerated, so going through it twice would give two different sets.
        var positions = Enumerable.Range(1, BattleStart.HeroSlots).Where(position => position == 3 || chance.Next(5) > 0);
        // Up to four items are drawn, and fewer may remain because equal ones are merged.
        return new()
        {
            battleHero = [.. positions.Select(position => AnyHero(chance, position))],
            battleItem =
            [
                .. Enumerable
                    .Range(0, chance.Next(5))
                    .Select(_ => chance.Pick(items).sn)
                    .Distinct()
                    .Select(static sn => new DItemInfo { sn = sn, count = 3 }),
            ],
        };
    }

    static DBattleHero AnyHero(Random chance, int position)
    {
        var row = chance.Pick(ConfHero.array);
        var hero = Hero(row.sn, position);
        hero.rank = chance.Next(1, row.titleLv.Length + 1);
        // The rank must be drawn first, since it picks the highest level: with titleLv 10, 20 a
        // hero of rank 2 gets a level from 1 to 20.
        hero.level = chance.Next(1, row.titleLv[hero.rank - 1] + 1);
        // Max keeps the range valid for a hero whose skillMaxLv is 0: Next(1, 2) then gives 1.
        hero.skillLevel = chance.Next(1, Math.Max(row.skillMaxLv, 1) + 1);
        hero.soldierSn = chance.Pick(ConfTroops.array).sn;
        hero.soldierLevel = 1;
        // Any class's talents: no player has them so, but every talent then meets every skill.
        hero.talentsList = [.. Enumerable.Range(0, chance.Next(12)).Select(_ => chance.Pick(ConfTalentGrid.array).sn).Distinct()];
        if (chance.Next(2) == 0)
            return hero;
        hero.equipmentSn = chance.Pick(ConfArtifacts.array).sn;
        hero.equipmentLevel = 1;
        hero.equipmentRank = chance.Next(5);
        return hero;
    }
}
