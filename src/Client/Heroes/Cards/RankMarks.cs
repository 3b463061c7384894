/// <summary>A mark for each rank that a hero can reach, lit for those he has. Each child is a mark, and holds its light.</summary>
public class RankMarks : Component
{
    public void Show(int rank, int ranks)
    {
        foreach (var mark in Transform.Children)
        {
            mark.SceneObject.SetActive(ranks-- > 0);
            mark.Children.First().SceneObject.SetActive(rank-- > 0);
        }
    }
}
