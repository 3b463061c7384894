/// <summary>A level of the errands, with a row of marks for each kind of errand that it brings.</summary>
public class LevelDisplay(Transform root)
{
    public void SetData(ConfTaskRefresh row)
    {
        root.Bind<Text>("Level").SetI18N(DispatchTaskKey.task_detail_level_display_level_format, row.dispatchLevel);
        root.Bind<Text>("Count").SetI18N("errands_at_once", row.lowerTask + row.higherTask);
        List<int> kinds = [.. row.lowerLevel.Union(row.higherLevel).Order()];
        foreach (var (index, marks) in root.Bind<Transform>("Stars").Children.Index())
            marks.GetComponent<StarRow>()!.Show(kinds.ElementAtOrDefault(index));
    }
}
