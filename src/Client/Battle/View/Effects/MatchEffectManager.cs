/// <summary>
/// Puts the battle's passing effects on the screen and gives them back to their pools. Places are in the world.
/// Without a layer it does nothing, so a battle can run unseen.
/// </summary>
public static partial class MatchEffectManager
{
    const float ShortestEffect = 1;
    const float LoopingEffect = 2;

    /// <summary>The effects for fighters are drawn for larger figures than fit on the stage.</summary>
    const float FighterSize = 0.72f;

    /// <summary>Leaves an effect in the order of the layer that it is put on.</summary>
    const int NoOffset = -1;
    const float HalfField = 500;
    const float WidestPan = 0.5f;

    /// <summary>The open battle screen.</summary>
    public static ScreenBattle? screenBattle { get; set; }

    /// <summary>Where the effects are drawn: above the board and the enemies.</summary>
    public static Transform? EffectGroup { get; set; }

    public static Transform? TuoweiGroup { get; set; }

    /// <summary>An effect that stays on an object until it is given back; null for the empty name.</summary>
    public static SceneObject? SpawnOn(Transform parent, string name, bool isUI = false) =>
        Attach(PoolInstantiater.GetPoolObject(name, Vector3.Zero, isUI, true, 1, false, NoOffset), parent);

    /// <summary>The same for a jointed figure.</summary>
    public static SceneObject? SpawnFigure(Transform parent, string name)
    {
        var figure = Attach(PoolInstantiater.GetPoolSkeletonObject(name, Vector3.Zero, true, NoOffset, 1), parent);
        figure?.GetComponentBelow<Figure>()?.Play("animation");
        return figure;
    }

    /// <summary>Gives an effect back and takes it from its parent, which may then be destroyed.</summary>
    public static void Release(SceneObject? effect)
    {
        if (effect == null)
            return;
        Tween.StopOf(effect);
        PoolInstantiater.UnSpawn(true, effect, "", false);
        effect.Transform.SetParent(PoolManager.SingleTon.Transform, keepWorld: false);
    }

    public static void ReleaseAllBelow(Transform root)
    {
        foreach (var pooled in root.SceneObject.GetComponentsBelow<ObjectID>(includeInactive: true))
            Release(pooled.SceneObject);
    }

    /// <param name="seconds">Until it is given back; without them, as long as its particles take.</param>
    static SceneObject? Spawn(string name, Vector3 position, float size = FighterSize, float angle = 0, float? seconds = null)
    {
        if (EffectGroup == null || SpawnOn(EffectGroup, name) is not { } effect)
            return null;
        return Place(effect, position, size, angle, seconds ?? LengthOf(effect));
    }

    static SceneObject Place(SceneObject effect, Vector3 position, float size, float angle, float seconds)
    {
        effect.Transform.Position = position;
        effect.Transform.SetScale(size);
        effect.Transform.LocalAngles = new(0, 0, angle);
        Tween.After(seconds, () => Release(effect), effect);
        return effect;
    }

    static SceneObject? Attach(SceneObject? effect, Transform parent)
    {
        if (effect == null)
            return null;
        effect.Transform.SetParent(parent, keepWorld: false);
        effect.Transform.LocalScale = Vector3.One;
        effect.Transform.LocalAngles = effect.Transform.LocalPosition = Vector3.Zero;
        effect.SetActive(true);
        return effect;
    }

    static float LengthOf(SceneObject effect) =>
        ParticleManagers.Instance.GetParticleTimeLength(effect) is var length and >= 0 ? Math.Max(length, ShortestEffect) : LoopingEffect;

    /// <summary>The pool wraps each copy in an object of its own.</summary>
    static Transform Inside(SceneObject effect) => effect.Transform.GetChild(0);

    static void ShowBranch(SceneObject? effect, int element)
    {
        foreach (var branch in effect == null ? [] : Inside(effect).Children)
            branch.SceneObject.SetActive(branch.Name == $"s{element}");
    }

    static void PlaySound(int id)
    {
        if (EffectGroup != null && id > 0)
            SoundManager.Instance.PlaySound(id);
    }

    /// <summary>Sounds a little from the side where it happens.</summary>
    static void PlaySound(int id, Vector3 place)
    {
        if (EffectGroup != null && id > 0)
            SoundManager.Instance.PlaySoundAt(id, Math.Clamp(EffectGroup.ToLocal(place).X / HalfField, -1, 1) * WidestPan);
    }
}
