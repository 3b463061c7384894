/// <summary>Puts the battle's passing effects on the screen.</summary>
public static class MatchEffectManager
{
    private const int CrossBombSound = 9;
    private const int ColourBombSound = 10;
    private const float BurstSeconds = 0.52f;
    private const float LongestEffect = 1;

    /// <summary>Where the effects are drawn: above the board and the enemies.</summary>
    public static Transform? EffectGroup { get; set; }

    /// <summary>A cross bomb goes off, with an arm towards each tile beside it.</summary>
    public static void showBoomEffect(MatchItem matchItem)
    {
        BoardAssets.PlaySound(CrossBombSound);
        if (Spawn($"effect_battle_crossboom_{matchItem._Type}", matchItem.WorldPos) is not { } effect)
            return;

        ShowArm("Left", -1, 0);
        ShowArm("Right", 1, 0);
        ShowArm("Up", 0, -1);
        ShowArm("Down", 0, 1);

        void ShowArm(string name, int x, int y) => effect.Transform.Find(name)?.SceneObject.SetActive(
            SysModel.Instance.getItem(matchItem.OrderX + x, matchItem.OrderY + y) != null);
    }

    /// <summary>A colour bomb begins to fire; the action shows it.</summary>
    public static void playShandianStart(Vector3 pos, int type, Action comFun)
    {
        BoardAssets.PlaySound(ColourBombSound);
        comFun();
    }

    /// <summary>A tile bursts; answers the seconds that this takes.</summary>
    public static float ShowMatchNewSkeleton(MatchItem item)
    {
        Spawn($"effect_battle_overturn_{item._Type}", item.WorldPos);
        return BurstSeconds;
    }

    /// <summary>Shows an effect at a place of the world until it is over.</summary>
    public static SceneObject? Spawn(string name, Vector3 position)
    {
        if (EffectGroup == null || BoardAssets.Effect(name) is not { } effect)
            return null;

        effect.Transform.SetParent(EffectGroup, keepWorld: false);
        effect.Transform.Position = position;
        EngineUtil.SetTimeOut(LongestEffect, () => BoardAssets.Release(effect));
        return effect;
    }
}
