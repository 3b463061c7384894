/*
 * Lets callers load, show, hide and dispose a template-made view without knowing its class; UIView
 * implements it and accepts Data and a parent before its root exists.
 */
namespace Orvex.UI;

/// <summary>A piece of user interface made from a template.</summary>
public interface IView
{
    int Id { get; set; }
    void Load(string? templateName, Action<IView>? onComplete, Action<float, string>? onProgress, bool isAsync);
    void Show(Transform parent);
    void Hide(bool dispose);
    object? Data { get; set; }
    void Dispose();
    bool IsInitialized { get; }
    bool IsLoaded { get; }
    Vector3 LocalScale { get; set; }
    Vector3 LocalPostion { get; set; }
    SceneObject? ViewRoot { get; set; }
}
