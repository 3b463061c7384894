/// <summary>A mark for each rank that a hero can reach, lit for those he has. Each child is a mark, and holds its light.</summary>
public class RankMarks : Component
{
    const float Step = 15;
    const float Padding = 10;

    /// <summary>On the plate of a card, which is as long as the marks need. A sparring partner has none.</summary>
    public void ShowOn(Transform plate, HeroData hero)
    {
        plate.SceneObject.SetActive(!hero.IsExpCard);
        plate.Size = plate.Size with { Y = Step * hero.ConfHero.maxTitle + Padding };
        Show(hero.Dhero.rank, hero.ConfHero.maxTitle);
    }

    public void Show(int rank, int ranks)
    {
        foreach (var mark in Transform.Children)
        {
            mark.SceneObject.SetActive(ranks-- > 0);
            mark.Children.First().SceneObject.SetActive(rank-- > 0);
        }
    }
}
