/// <summary>Celebrates a hero's level-up or ascension.</summary>
public class Window_HeroAnimationScriptNew : CelebrationWindow
{
    /// <summary>
    /// HeroLevelEats is read for a level-up and ReqBaseDatas for an ascension, so the other one may
    /// be null. If the one that is read is null, nothing flies and the start clip leads straight to
    /// the final burst.
    /// </summary>
    public readonly record struct Param(
        HeroData HeroData,
        List<HeroData>? HeroLevelEats,
        List<ReqBaseData>? ReqBaseDatas,
        OpenHeroAnimationType OpenHeroAnimationType,
        Action? CallBack
    );

    SummonHeroColorControl heroColor = null!;
    Transform PosObj2 = null!;

    protected override IEnumerable<Sprite?> Tokens =>
        param.OpenHeroAnimationType == OpenHeroAnimationType.HeroAscended
            ? IconsOf(param.ReqBaseDatas)
            : (param.HeroLevelEats ?? []).Select(static hero =>
                AssetManager.Instance.LoadSpriteItem(IconType.HeroIcon, hero.ConfHero.icon)
            );

    protected override int Relation => param.HeroData.ConfHero.relation;

    protected override Action? CallBack => param.CallBack;

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_HeroAnimation, param);

    protected override void bindingData()
    {
        base.bindingData();
        heroColor = Bind<SummonHeroColorControl>("RectPos/PosObj");
        PosObj2 = Bind<Transform>("RectPos/PosObj/Feet/PosObj2");
    }

    protected override bool ShowGrown()
    {
        var kind = param.HeroData.ConfHero;
        // Clears the figure of an earlier show before loading, so that figures don't pile up and a
        // failed load doesn't leave the old hero standing.
        EngineUtil.ClearChildrenImmediate(PosObj2);
        // Without a figure there is nothing to colour, and false lets the base class go straight
        // to the callback.
        if (AssetManager.Instance.LoadOneAssetItem<SceneObject>(kind.card, AssetType.Skeleton) is not { } template)
            return false;
        PosObj2.AnchoredPosition = new(kind.PosX, kind.PosY);
        PosObj2.LocalScale = new(kind.cardSize);
        // The settings below go to this copy under PosObj2, not to the loaded template.
        var figure = template.Copy(PosObj2).GetComponent<Figure>()!;
        figure.Frozen = true;
        ShaderManager.SetEffect(figure.SceneObject, ShaderType.ColorFill);
        figure.SceneObject.SetActive(false);
        // Comes after SetEffect, so the control is handed the material that the figure has once
        // the effect is set.
        heroColor.InitMaterial(figure.Material, figure);
        return true;
    }

    protected override void PlayClip(string ending, Action then) => heroColor.PlayAnimation(then, "HeroAscendAnim" + ending);

    protected override void OnClose()
    {
        base.OnClose();
        // Runs even when the base method returns early because the window never loaded, so those
        // who wait for the end hear of this close too.
        ReportFinish();
    }
}
