/// <summary>Shows the page of the tab that is on.</summary>
public class TabPages : Component
{
    public Toggle[] tabs = [];
    public SceneObject[] pages = [];

    protected override void OnCreate()
    {
        foreach (var (tab, page) in tabs.Zip(pages))
        {
            tab.OnValueChanged.Add(page.SetActive);
            page.SetActive(tab.IsOn);
        }
    }
}
