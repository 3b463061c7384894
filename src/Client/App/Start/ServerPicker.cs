/// <summary>A button that drops down the developers' servers.</summary>
public class ServerPicker : Component
{
    // The template sets these.
    public GameButton button = null!;
    /// <summary>
    /// Keeps the template's text until a server is picked; Fill itself writes nothing here.
    /// </summary>
    public Text caption = null!;
    public SceneObject list = null!;
    /// <summary>
    /// Only copied, never shown by this code. Its copies need a child named "Text" and a GameButton
    /// of their own.
    /// </summary>
    public SceneObject entry = null!;

    /// <summary>
    /// Adds a row for each name and a handler to the button without clearing earlier ones, so it is
    /// meant to run once: with two toggles, one click would open the list and shut it again.
    /// onPicked gets the zero-based position in names.
    /// </summary>
    public void Fill(IEnumerable<string> names, Action<int> onPicked)
    {
        button.onEnableClick.Add(() => list.SetActive(!list.ActiveSelf));
        foreach (var (index, name) in names.Index())
        {
            var choice = entry.Copy(list.Transform);
            // Switched on one by one, so that the pattern row itself can stay hidden in the
            // template.
            choice.SetActive(true);
            choice.Transform.Bind<Text>("Text").Content = name;
            choice
                .GetComponent<GameButton>()!
                .onEnableClick.Add(() =>
                {
                    // The list is shut and the caption set before onPicked runs, so the picker is
                    // already up to date whatever the callback does.
                    list.SetActive(false);
                    caption.Content = name;
                    onPicked(index);
                });
        }
    }
}
