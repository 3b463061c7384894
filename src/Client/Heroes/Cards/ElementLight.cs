/// <summary>Holds the element's light and sparks. They are tiny: the template scales this object, by 200 for a whole figure.</summary>
public class ElementLight : ElementPart
{
    int shown;

    protected override void Show(ConfRelation element)
    {
        if (shown == element.sn)
            return;
        shown = element.sn;
        EngineUtil.ClearChildrenImmediate(Transform);
        if (
            AssetManager.Instance.LoadOneAssetItem<SceneObject>(HeroModel.Instance.GetEffectName(shown), AssetType.ParticleForUI) is
            { } light
        )
            light.Copy(Transform);
    }
}
