/// <summary>The few who have hurt a titan most. Its style is "top-attackers".</summary>
public class TopAttackers : Component
{
    public Transform lines = null!;
    public SceneObject nobody = null!;

    /// <summary>Leads to all of them; it shows when there are more than lines.</summary>
    public GameButton more = null!;

    public void Show(IEnumerable<AllianceTitanEvent> totals) => Show([.. totals.Select(static total => (total.MemberName, total.Damage))]);

    /// <param name="best">Their names as they are shown.</param>
    public void Show(List<(string Name, int Damage)> best)
    {
        nobody.SetActive(best.Count == 0);
        more.SceneObject.SetActive(best.Count > lines.ChildCount);
        for (var i = 0; i < lines.ChildCount; i++)
        {
            var line = lines.GetChild(i);
            line.SceneObject.SetActive(i < best.Count);
            if (i >= best.Count)
                continue;
            line.Bind<Text>("Name").Content = $"{i + 1}. {best[i].Name}";
            line.Bind<Text>("Damage").Content = $"{best[i].Damage}";
        }
    }
}
