using msg;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;

/// <summary>All windows of the game and its handlers, with a test in the servers' place.</summary>
public abstract class GameTest : ShippedContentTest
{
    protected const long Me = 7;
    protected const long Now = 1_700_000_000_000;

    readonly List<object> sent = [];

    protected GameTest()
    {
        new SceneObject("SDKManager").AddComponent<SDKManager>();
        _ = new WindowController();
        MessageManger.Init();
        PlayerInfoModel.Instance.LoadServerTime(Now);
        PlayerModel.Instance.ID = Me;
        PlayerModel.Instance.Level = 1;
    }

    public override void Dispose()
    {
        WindowManager.HideAllWindow();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>From now on the requests of these ids are noted.</summary>
    protected void Listen(params int[] ids) => Array.ForEach(ids, id => MsgHandler.RegSend(id, sent.Add));

    protected List<T> Sent<T>() => [.. sent.OfType<T>()];

    protected static void Receive(msg_base message)
    {
        MsgHandler.RealCall(message._msgid(), message);
        Run();
    }

    protected static UIWindow Show(int id, object? data = null)
    {
        WindowManager.ShowWindow(id, data);
        return Opened(id);
    }

    protected static UIWindow Opened(int id)
    {
        Run();
        Assert.True(WindowManager.IsOpen(id));
        return (UIWindow)WindowManager.GetWindow(id)!;
    }

    protected static bool Shows(UIWindow window, string child) => window.FindChild(child)!.ActiveInScene;

    /// <summary>The rows or cells of a kind that show.</summary>
    protected static List<T> Rows<T>(UIWindow window)
        where T : Component => [.. window.ViewRoot!.GetComponentsBelow<T>(includeInactive: false)];
}
