/// <summary>Holds one effect at a time, and fades it as a whole.</summary>
public class SummonCardEffect : Component
{
    string? shown;

    /// <param name="effect">Null for none.</param>
    public void Show(string? effect)
    {
        if (effect == shown)
            return;
        shown = effect;
        EngineUtil.ClearChildrenImmediate(Transform);
        if (effect != null)
            AssetManager.Instance.LoadOneAssetItem<SceneObject>(effect, AssetType.ParticleForUI)?.Copy(Transform);
    }

    public void SetAlpha(float alpha) => GetComponent<CanvasGroup>()!.Alpha = alpha;
}
