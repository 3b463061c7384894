/// <summary>Names the figures that stand on a <see cref="ResultStage"/>, the best first.</summary>
public static class Cheerers
{
    /// <summary>Those with whom the player fights monsters.</summary>
    public static IEnumerable<string> OfOwnTeam
    {
        get
        {
            var teams = EditTeamNewModel.Instance;
            return Of(teams.GetTeamHeroList(teams.LastPveAttackTeamId).Select(static hero => hero?.ConfHero));
        }
    }

    public static IEnumerable<string> Of(IEnumerable<ConfHero?> heroes) =>
        heroes.OfType<ConfHero>().OrderByDescending(static hero => hero.star).Select(static hero => hero.model);
}
