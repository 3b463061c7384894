/// <summary>Tabs that count from 1. Each is a toggle whose child "Background" takes the taps.</summary>
public class TabMenu : Component
{
    public Toggle[] Items = [];

    /// <param name="choose">Is told of a tap on a tab that isn't the chosen one.</param>
    /// <param name="refuse">Is told of a tap on a closed one.</param>
    public void Begin(Action<int> choose, Action? refuse = null)
    {
        foreach (var (index, item) in Items.Index())
        {
            ButtonOf(item)
                .onEnableClick.Add(() =>
                {
                    if (!item.IsOn)
                        choose(index + 1);
                });
            ButtonOf(item).onUnEnableClick.Add(() => refuse?.Invoke());
        }
    }

    public void Show(int chosen)
    {
        foreach (var (index, item) in Items.Index())
            item.SetQuietly(index + 1 == chosen);
    }

    public void SetOpen(int tab, bool isOpen) => ButtonOf(Items[tab - 1]).SetButtonEnable(isOpen);

    static GameButton ButtonOf(Toggle item) => item.Transform.Bind<GameButton>("Background");
}
