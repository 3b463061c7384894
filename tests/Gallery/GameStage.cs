using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>What the game's windows need around them: tables, templates as they are written, layers, and the managers' frames.</summary>
static class GameStage
{
    /// <summary>False, with a line in the log, outside the repository.</summary>
    public static bool Open(Transform canvas)
    {
        if (GameContent.Sources is not { } sources)
        {
            LogHub.Error("The game's windows show only inside the repository.");
            return false;
        }
        Stage.OpenSources(sources);
        GameContent.LoadTexts();
        ConfFact.Register();
        Stage.AddLayers(canvas);
        WindowManager.Navigator = null;
        ScreenManager.Navigator = null;
        _ = new ScreenController();
        _ = new WindowController();
        canvas.SceneObject.AddComponent<Ticker>();
        return true;
    }

    /// <summary>Does what the game's own loop would.</summary>
    sealed class Ticker : Component
    {
        protected override void OnUpdate()
        {
            NotificationManager.Instance.Update();
            TimerManager.Update();
            ResourcesManager.instance.OnUpdate();
        }
    }
}
