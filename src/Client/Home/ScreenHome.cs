/// <summary>The home base. Its ground lies under the main display; what stands on it follows.</summary>
public class ScreenHome : UIScreen
{
    const int Music = 2001;

    protected override void OnOpen()
    {
        base.OnOpen();
        UIFaceManager.Show();
        SoundManager.Instance.PlayMusic(Music);
        JumpManager.Instance.CheckHomeJump();
    }

    protected override void OnClose()
    {
        base.OnClose();
        UIFaceManager.Hide();
    }
}
