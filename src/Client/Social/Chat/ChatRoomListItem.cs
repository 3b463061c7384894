/// <summary>A language or a room to choose.</summary>
public class ChatRoomListItem : Component
{
    public Text mNameText = null!;
    public SceneObject selectImg = null!;

    Action? choose;

    public void SetItemData(string name, bool isChosen, Action onChosen)
    {
        mNameText.Content = name;
        choose = onChosen;
        selectImg.SetActive(isChosen);
    }

    /// <summary>
    /// Looks up choose at the tap, so one handler serves whatever SetItemData stored last. Before
    /// the first call a tap does nothing.
    /// </summary>
    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(() => choose?.Invoke());
}
