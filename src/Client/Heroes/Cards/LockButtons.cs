/// <summary>The padlock of a hero, a troop or an artifact. Each of its two buttons shows a state, and asks for the other one.</summary>
public class LockButtons : Component
{
    public GameButton GameButton_Lock = null!;
    public GameButton GameButton_UnLock = null!;

    /// <summary>Gets the state that the player wants. The padlock stays as it is until it is shown anew.</summary>
    public Action<bool>? Asked;

    /// <param name="isLocked">Null hides the padlock.</param>
    public void Show(bool? isLocked)
    {
        GameButton_Lock.SceneObject.SetActive(isLocked == true);
        GameButton_UnLock.SceneObject.SetActive(isLocked == false);
    }

    protected override void OnCreate()
    {
        GameButton_Lock.onEnableClick.Add(onHandleUnLock);
        GameButton_UnLock.onEnableClick.Add(onHandleLock);
    }

    void onHandleLock() => Asked?.Invoke(true);

    void onHandleUnLock() => Asked?.Invoke(false);
}
