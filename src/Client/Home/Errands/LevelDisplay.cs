/// <summary>A level of the errands, with a row of marks for each kind of errand that it brings.</summary>
public class LevelDisplay(Transform root)
{
    /// <param name="before">Kinds that it lacks are marked as new.</param>
    public void SetData(ConfTaskRefresh row, ConfTaskRefresh? before)
    {
        root.Bind<Text>("Coin/TitleText").Content = $"{row.dispatchLevel}";
        root.Bind<Text>("Count").SetI18N("errands_at_once", row.lowerTask + row.higherTask);
        var kinds = KindsOf(row);
        var known = before == null ? kinds : KindsOf(before);
        foreach (var (index, kind) in root.Bind<Transform>("Stars").Children.Index())
        {
            var marks = kinds.ElementAtOrDefault(index);
            kind.SceneObject.SetActive(marks > 0);
            kind.Bind<StarRow>("Marks").Show(marks);
            kind.Bind<SceneObject>("New").SetActive(!known.Contains(marks));
        }
    }

    static List<int> KindsOf(ConfTaskRefresh row) => [.. row.lowerLevel.Union(row.higherLevel).Order()];
}
