namespace Kettlehelm.Servers.Game;

static class HeroPower
{
    public static int Of(List<DMatchHero> team) => team.Sum(member => Of(member.hero));

    /// <summary>The power of the best team that the player could field.</summary>
    public static int Of(Player player) =>
        player.Warden?.Power ?? player.Get<HeroBag>().Records.Select(Of).OrderDescending().Take(WardenTeams.Places).Sum();

    /// <summary>How strong a hero is by himself.</summary>
    public static int Of(DHero hero)
    {
        if (ConfHero.Get(hero.confId) is not { } kind)
            return 0;
        var ranks = hero.rank - Math.Max(1, kind.title);
        var levels = hero.level - 1 + kind.titleLv.Take(ranks).Sum();
        return (int)(kind.power + levels * kind.powerUpLv + ranks * kind.powerUpgrade + (hero.skillLevel - 1) * kind.powerUpSkill);
    }
}
