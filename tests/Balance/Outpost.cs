extern alias servers;

using msg;
using Rules = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Balance;

/// <summary>An outpost of the first map. The servers man it with a warden who matches the player's power.</summary>
sealed record Outpost(ConfLevelInfo Level, float Step)
{
    const int Outposts = 4;

    static Outpost() => servers::ConfigUtil.LoadAll(new servers::Kettlehelm.Servers.ServerSettings().TableFolder);

    public static IEnumerable<Outpost> Of(Plan plan) =>
        from chapter in plan.Chapters
        from level in ConfLevelInfo.array
        where level.chapter == chapter.Id && level.type == Outposts
        select new Outpost(level, chapter.StepAt(level));

    public Outcome Play(DBattleTeam team, Random chance)
    {
        var wardens = Rules.Opponents.WardensForOutpost(Rules.HeroPower.WithGear(team.battleHero.ConvertAll(Shown)));
        var defenders = Rules.WardenTeams.Of(wardens[chance.Next(wardens.Count)]);
        var start = new BattleStart
        {
            Type = BattleType.PVP,
            LevelId = Level.sn,
            Seed = chance.Next(),
            Team = team,
            HasFamily = true,
            Opponent = new() { heros = defenders },
            Opponents = defenders,
        };
        return Outcome.Of(start, chance);
    }

    static DMatchHero Shown(DBattleHero hero) =>
        new()
        {
            hero = new()
            {
                confId = hero.sn,
                rank = hero.rank,
                level = hero.level,
                skillLevel = hero.skillLevel,
                talents = hero.talentsList,
            },
            troopSn = hero.soldierSn,
            troopLevel = hero.soldierLevel,
            equipmentSn = hero.equipmentSn,
            equipmentLevel = hero.equipmentLevel,
            equipmentRank = hero.equipmentRank,
        };
}
