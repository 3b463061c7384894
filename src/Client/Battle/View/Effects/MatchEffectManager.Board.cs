// Tiles, and the cards and power that they turn into.
public static partial class MatchEffectManager
{
    const int CrossBombSound = 9;
    const int ColourBombSound = 10;
    const float BurstSeconds = 0.52f;
    const float TrailAlpha = 0.5f;
    const float TrailWidth = 70;
    const float TrailHead = 40;
    const float TrailRowSeconds = 0.05f;
    const float TrailCollapse = 0.4f;

    /// <summary>A cross bomb goes off, with an arm towards each tile beside it.</summary>
    public static void showBoomEffect(MatchItem matchItem)
    {
        PlaySound(CrossBombSound, matchItem.WorldPos);
        var effect = Spawn($"effect_battle_crossboom_{matchItem._Type}", matchItem.WorldPos, size: 1);
        if (effect?.GetComponentBelow<EffectSuperBoom>() is not { } blast)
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
        PlaySound(ColourBombSound, pos);
        comFun();
    }

    /// <summary>A ball of light on the colour bomb, and lightning to every other tile of its colour that is still there.</summary>
    public static void ShowColourBomb(MatchItem bomb, IEnumerable<MatchItem> board)
    {
        ShowBranch(Spawn("effect_battle_lightboom", bomb.WorldPos, size: 1, seconds: ShortestEffect), bomb._Type);
        foreach (var target in board)
        {
            if (target == bomb || target._Type != bomb._Type || !target.SceneObject.ActiveSelf)
                continue;
            var effect = Spawn($"effect_battle_lightline_{bomb._Type}", bomb.WorldPos, size: 1, seconds: ShortestEffect);
            if (effect?.GetComponentBelow<Lightning>() is not { } line)
                continue;
            var end = line.Transform.ToLocal(target.WorldPos);
            line.End = new(end.X, end.Y);
        }
    }

    /// <summary>A tile bursts; answers the seconds that this takes.</summary>
    public static float ShowMatchNewSkeleton(MatchItem item) => ShowMatchFanzhuanEff(item.WorldPos, item._Type);

    public static float ShowMatchFanzhuanEff(Vector3 pos, int type)
    {
        Spawn($"effect_battle_overturn_{type}", pos, size: 1, seconds: ShortestEffect);
        return BurstSeconds;
    }

    /// <summary>The light behind a column's foremost card. After the landing it waits for the rows behind, then shrinks.</summary>
    public static void showNewTuowei(CommonAttackItem card, int type, int addHeight)
    {
        if (TuoweiGroup.IfAlive() is not { } layer || SpawnOn(layer, $"effect_battle_troops_{type}") is not { } effect)
            return;
        if (Inside(effect).Find("tuowei1")?.GetComponent<Image>() is not { } trail)
        {
            Release(effect);
            return;
        }
        var startY = layer.ToLocal(card.Transform.Position).Y;
        trail.Transform.LocalScale = Vector3.One;
        Follow(0);
        _ = new Tween(1, Follow, effect).SetLoops(-1);

        void Follow(float _)
        {
            if (card == null || card.IsHide)
            {
                Tween.StopOf(effect);
                new Tween(TrailCollapse, Collapse, effect).SetDelay(addHeight * TrailRowSeconds).OnComplete(() => Release(effect));
                return;
            }
            effect.Transform.Position = card.Transform.Position;
            trail.Transform.SizeDelta = new(TrailWidth, effect.Transform.LocalPosition.Y - startY + TrailHead);
            trail.Color = trail.Color.WithAlpha(TrailAlpha * card.Whole.Alpha);
        }

        void Collapse(float share)
        {
            trail.Transform.LocalScale = new(1, 1 - share, 1);
            trail.Color = trail.Color.WithAlpha(Math.Min(trail.Color.A, TrailAlpha * (1 - share)));
        }
    }

    /// <summary>Drops of power swing from a landed card down to a hero.</summary>
    public static void showPowerPoint(Vector3 start, Vector3 end, int relation, float seconds)
    {
        if (Spawn("effect_battle_energypoint", start, size: 0.8f, seconds: seconds) is not { } effect)
            return;
        ShowBranch(effect, relation);
        var from = effect.Transform.LocalPosition;
        var to = EffectGroup!.ToLocal(end);
        var bend = Vector3.Lerp(from, to, 0.2f) + new Vector3(MathUtil.Chance.Next(-140, 141), 60, 0);
        _ = new Tween(seconds, t => effect.Transform.LocalPosition = Motions.Curve(from, bend, to, t), effect).SetEase(Ease.InSine);
    }

    /// <summary>A card arrives where nobody stands.</summary>
    public static void showBingzhongzhuangji_kong(Vector3 pos) => Spawn("effect_battle_troops_empty", pos);
}
