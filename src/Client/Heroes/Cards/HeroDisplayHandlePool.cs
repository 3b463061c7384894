/// <summary>The figure of a hero or a monster, borrowed from the pool. It arrives frozen.</summary>
public class HeroDisplayHandlePool : HeroDisplay
{
    const float MonsterPicture = 1300;

    static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// Size of the still picture as first met, kept because Prepare overwrites it; it serves for a
    /// hero without a size of his own.
    /// </summary>
    Vector2? ownSize;

    public void SetData(ConfHero hero, Action? callback = null)
    {
        // Has to run before Request, which overwrites Wanted: Prepare compares the new name with
        // the old one. A smallSize of 0 means the picture's own size.
        Prepare(hero.card, hero.smallSize > 0 ? new(hero.smallHeroWidth, hero.smallHeroHeight) : null);
        Request(hero.card, hero.bodySmall, new(hero.smallHeroPosX, hero.smallHeroPosY), 1, callback);
    }

    public void SetMonsterRes(string figure, float stillScale, Action? callback = null)
    {
        Prepare(figure, new(MonsterPicture));
        Request(figure, "MonsterSmallImage_common", Vector2.Zero, stillScale, callback);
    }

    public void SetGray() => Tint(grey);

    public void SetNormal() => Tint(Color.White);

    public void DestroySkeleton() => Dispose();

    protected override SceneObject? Place(SceneObject template)
    {
        if (PoolInstantiater.GetPoolSkeletonObject(Wanted, Vector3.Zero, true, -1, 1) is not { } borrowed)
            return Missing("skeletonObj", template);
        if (borrowed.GetComponentBelow<Figure>(includeInactive: true) is not { } figure)
        {
            // Since null is returned, the base keeps no hold on the borrowed object, so it has to
            // go back to the pool here.
            Release(borrowed);
            return Missing("figureGraphic", template);
        }
        ShaderManager.SetEffect(borrowed, ShaderType.ColorGraphic);
        borrowed.Transform.SetParent(skeletonParentTf, keepWorld: false);
        borrowed.Transform.LocalPosition = Vector3.Zero;
        borrowed.Transform.LocalScale = Vector3.One;
        figure.SortWithCanvas();
        figure.Play(figure.FirstMove);
        figure.Frozen = true;
        figure.Color = Color.White;
        return borrowed;
    }

    /// <summary>
    /// The base calls this before it clears figureGraphic, so the figure can still be thawed and
    /// whitened. When Place fails there is none yet, and the object goes back as it is.
    /// </summary>
    protected override void Release(SceneObject figure)
    {
        // The next to borrow it may be a battle.
        if (figureGraphic.IfAlive() is { } used)
        {
            used.Frozen = false;
            used.Color = Color.White;
        }
        PoolInstantiater.UnSpawn(true, figure, figure.Name, false);
    }

    protected override void OnDestroy() => Dispose();

    void Prepare(string figure, Vector2? stillSize)
    {
        // Asking for the same figure again leaves the present one borrowed until the load callback
        // replaces it; another name gives it back at once.
        if (figure != Wanted)
            Dispose();
        skeletonParentTf.AnchoredPosition = Vector2.Zero;
        ownSize ??= Image_SmallIcon.Transform.Size;
        Image_SmallIcon.Transform.Size = stillSize ?? ownSize.Value;
    }

    void Tint(Color color)
    {
        Image_SmallIcon.Color = color;
        if (figureGraphic != null)
            figureGraphic.Color = color;
    }

    SceneObject? Missing(string what, SceneObject template)
    {
        LogHub.Error(
            $"HeroDisplayHandlePool LoadAssetCallback --->{what} is null, loadResName:( {Wanted} ),  FileName:( {template.Name}  )"
        );
        return null;
    }
}
