/// <summary>Puts the battle's passing effects on the screen. They give themselves back to their pools.</summary>
public static class MatchEffectManager
{
    const int CrossBombSound = 9;
    const int ColourBombSound = 10;
    const float BurstSeconds = 0.52f;
    const float LongestEffect = 1;

    /// <summary>Where the effects are drawn: above the board and the enemies.</summary>
    public static Transform? EffectGroup { get; set; }

    /// <summary>A cross bomb goes off, with an arm towards each tile beside it.</summary>
    public static void showBoomEffect(MatchItem matchItem)
    {
        SoundManager.Instance.PlaySound(CrossBombSound);
        if (Spawn($"effect_battle_crossboom_{matchItem._Type}", matchItem.WorldPos)?.GetComponentBelow<EffectSuperBoom>() is not { } blast)
            return;

        ShowArm(blast.LeftObj, -1, 0);
        ShowArm(blast.RightObj, 1, 0);
        ShowArm(blast.UpObj, 0, -1);
        ShowArm(blast.DownObj, 0, 1);

        void ShowArm(SceneObject arm, int x, int y) =>
            arm.SetActive(SysModel.Instance.getItem(matchItem.OrderX + x, matchItem.OrderY + y) != null);
    }

    /// <summary>A colour bomb begins to fire; the action shows it.</summary>
    public static void playShandianStart(Vector3 pos, int type, Action comFun)
    {
        SoundManager.Instance.PlaySound(ColourBombSound);
        comFun();
    }

    /// <summary>A ball of light on the colour bomb, and lightning to every other tile of its colour that is still there.</summary>
    public static void ShowColourBomb(MatchItem bomb, IEnumerable<MatchItem> board)
    {
        const string ball = "effect_battle_lightboom";
        foreach (var branch in Spawn(ball, bomb.WorldPos)?.Transform.Find(ball + "(Clone)")?.Children ?? [])
            branch.SceneObject.SetActive(branch.Name == $"s{bomb._Type}");

        foreach (var target in board)
        {
            if (target == bomb || target._Type != bomb._Type || !target.SceneObject.ActiveSelf)
                continue;

            var line = Spawn($"effect_battle_lightline_{bomb._Type}", bomb.WorldPos)?.GetComponentBelow<Lightning>();
            if (line == null)
                continue;

            var end = line.Transform.ToLocal(target.WorldPos);
            line.End = new(end.X, end.Y);
        }
    }

    /// <summary>A tile bursts; answers the seconds that this takes.</summary>
    public static float ShowMatchNewSkeleton(MatchItem item)
    {
        Spawn($"effect_battle_overturn_{item._Type}", item.WorldPos);
        return BurstSeconds;
    }

    /// <summary>An effect that stays on an object until it is given back; null for the empty name.</summary>
    public static SceneObject? SpawnOn(Transform parent, string name)
    {
        if (PoolInstantiater.GetPoolObject(name, Vector3.Zero, false, true, 1, false, -1) is not { } effect)
            return null;

        effect.SetActive(true);
        Place(effect, parent);
        effect.Transform.LocalPosition = Vector3.Zero;
        return effect;
    }

    static SceneObject? Spawn(string name, Vector3 position)
    {
        if (EffectGroup == null || PoolInstantiater.GetPoolObject(name, position, false, true, 1, true, -1) is not { } effect)
            return null;

        Place(effect, EffectGroup);
        effect.Transform.Position = position;
        PoolInstantiater.UnSpawn(true, effect, LongestEffect, false);
        return effect;
    }

    static void Place(SceneObject effect, Transform parent)
    {
        effect.Transform.SetParent(parent, keepWorld: false);
        effect.Transform.LocalScale = Vector3.One;
    }
}
