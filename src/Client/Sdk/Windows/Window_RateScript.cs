/*
 * Shows a guide figure with three buttons and sends the server one number for the answer taken.
 * Opening empties the model's holder and starts loading the figure, which ShowGuide puts in place
 * once it has arrived. The buttons and OnBack all end in Answer, which hides the window before it
 * sends the rating.
 */
using Orvex.Net;

/// <summary>Asks once whether the player likes the game. Every way out of it is an answer.</summary>
public class Window_RateScript : DialogWindow
{
    const string Guide = "Assets/GameAssets/Skeleton/hero_body_3_3105";

    Transform Rect_Model = null!;
    SceneObject? m_BodyObj;

    protected override bool MakesWayForPopUps => true;

    protected override void bindingData()
    {
        Rect_Model = Bind<Transform>("Model");
        BindButton("GameButton_Close", static () => Answer(RateAnswer.Declined));
        BindButton("GameButton_No", static () => Answer(RateAnswer.No));
        BindButton("GameButton_Yes", static () =>
        {
            Answer(RateAnswer.Yes);
            SDKManager.Instance?.GoMarket();
        });
    }

    protected override void initUI()
    {
        // Destroying a child changes the list of children, so the loop runs over a copy.
        foreach (var old in Rect_Model.Children.ToArray())
            EngineObject.DestroyNow(old.SceneObject);
        AssetManager.Instance.LoadOneAssetItemAsyncWithPathAndExt<SceneObject>(Guide, ".prefab", ShowGuide);
    }

    public override void OnBack() => Answer(RateAnswer.Declined);

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    void ShowGuide(LoadAssetItem asset)
    {
        // The load can end after the player has answered; a figure is copied only into a window
        // that is still open.
        if (asset.Obj is not SceneObject template || !IsOpen)
            return;
        m_BodyObj = template.Copy(Rect_Model);
        m_BodyObj.Transform.LocalScale = new(1.6f);
        m_BodyObj.Transform.LocalPosition = new(0, -1180, 0);
        if (m_BodyObj.GetComponentBelow<Figure>() is { } figure)
            figure.Frozen = true;
    }

    static void Answer(int rating)
    {
        WindowMemoryManager.HideWindow(WindowType.Window_Rate);
        Net.Send(new CSGameRate { rateRecord = rating }, true);
    }
}
