using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>Any window by its id or its class, without data and for a player who has nothing: "Window 2301".</summary>
sealed class Window : GalleryScene
{
    public override void Build(Transform canvas)
    {
        var wanted = Arguments.FirstOrDefault($"{WindowType.Window_GameSetting}");
        if (Array.Find(WindowList.All, entry => $"{entry.Id}" == wanted || entry.Class.Name == wanted) is not { } window)
        {
            LogHub.Error($"There is no window {wanted}.");
            return;
        }
        if (!GameStage.Open(canvas))
            return;
        new SceneObject("SDKManager").AddComponent<SDKManager>();
        HeroModel.Instance.Load([], []);
        TroopModel.Instance.Load([], []);
        ItemModel.Instance.Load([], []);
        WindowManager.ShowWindow(window.Id);
    }
}
