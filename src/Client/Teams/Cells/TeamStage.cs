/// <summary>The ground above a team's cards. Before a level its enemies stand there, otherwise the team itself.</summary>
public class TeamStage : Component
{
    /// <summary>The places from the middle outwards.</summary>
    static readonly int[] ByWeight = [2, 0, 4, 1, 3];

    /// <summary>From left to right.</summary>
    public StageFigure[] places = [];

    /// <param name="enemies">Monsters, the greatest first.</param>
    public void Show(TeamData team, IEnumerable<int> enemies)
    {
        var monsters = enemies.Select(ConfMonster.Get).OfType<ConfMonster>().DistinctBy(static monster => monster.model).ToList();
        foreach (var (index, place) in places.Index())
        {
            if (monsters.Count > 0)
            {
                var monster = monsters.ElementAtOrDefault(Array.IndexOf(ByWeight, index));
                place.Show(monster?.model, monster?.relation ?? 0);
            }
            else
                place.Show(team.GetHeroData(index + 1)?.ConfHero.card, element: 0);
        }
    }
}
