/// <summary>The few who have hurt a titan most. Its style is "top-attackers".</summary>
public class TopAttackers : Component
{
    public Transform lines = null!;
    public SceneObject nobody = null!;

    /// <summary>Leads to all of them; it shows when there are more than lines.</summary>
    public GameButton GameButton_More = null!;

    public void Show(List<AllianceTitanEvent> totals)
    {
        nobody.SetActive(totals.Count == 0);
        GameButton_More.SceneObject.SetActive(totals.Count > lines.ChildCount);
        foreach (var (index, line) in lines.Children.Index())
        {
            line.SceneObject.SetActive(index < totals.Count);
            if (index < totals.Count)
                line.GetComponent<AllianceTitanDamageItemScript1>()!.SetData(index, totals[index]);
        }
    }

    protected override void OnCreate() =>
        GameButton_More.onEnableClick.Add(static () => WindowManager.ShowWindow(WindowType.Window_AllianceTitanDamageList));
}
