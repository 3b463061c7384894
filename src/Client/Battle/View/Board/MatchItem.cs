/// <summary>
/// A tile on the screen. What it is stands in <see cref="Tile"/> and may be ahead of what it shows:
/// the picture follows when the board's director says so.
/// </summary>
public class MatchItem : Follower
{
    const float PressedSize = 1.08f;

    /// <summary>Milliseconds by column; the middle ones land first.</summary>
    static readonly int[] RiseTimes = [1100, 900, 800, 700, 800, 900, 1000];

    public Image jewel = null!;

    /// <summary>The same picture, added as light while the tile is hinted.</summary>
    public Image JewelImage_Add = null!;

    public Image SelectImg = null!;
    public Transform ImgParent = null!;
    public SceneObject? SupoterEffect;

    [NotStored]
    public BoardTile Tile = null!;

    /// <summary>The light behind a special tile.</summary>
    SceneObject? baoshiObj;
    string specialLightName = "";
    (int Type, int Level) shown;

    public int _Type => Tile.Type;

    public int OrderX => Tile.Column;

    public int OrderY => Tile.Row;

    public int Level => Tile.Level;

    /// <summary>The middle of its cell in the world, wherever its picture is.</summary>
    public Vector3 WorldPos => WorldPosOf(OrderX, OrderY);

    Vector2 CellPlace => new(SysModel.GetMatchItemPosX(OrderX), SysModel.GetMatchItemPosY(OrderY));

    /// <summary>The middle of any cell of its board in the world.</summary>
    public Vector3 WorldPosOf(int column, int row) =>
        Transform.Parent!.ToWorld(new(SysModel.GetMatchItemPosX(column), SysModel.GetMatchItemPosY(row), 0));

    /// <summary>Puts the tile into its cell and shows what it is.</summary>
    public void fillBit()
    {
        Tween.StopOf(Transform);
        Transform.AnchoredPosition = CellPlace;
        FillBit2();
    }

    /// <summary>Shows what the tile is, where it is. A special that the move has just made still looks plain.</summary>
    public void FillBit2() => Show(Tile.Type, Tile.Promoted ? 1 : Tile.Level);

    public void Show(int type, int level)
    {
        SelectImg.SceneObject.SetActive(false);
        shown = (type, level);
        ShowPicture();
        ShowSpecialLight(
            level switch
            {
                2 => $"effect_battle_crossbg_{type}",
                3 => $"effect_battle_lightbg_{type}",
                _ => "",
            }
        );
        JewelStopSuggesttion();
    }

    /// <summary>Moves the picture to a row of its column, at once or in some seconds.</summary>
    public void MoveToRow(int row, float seconds = 0) =>
        MoveTo(new(SysModel.GetMatchItemPosX(OrderX), SysModel.GetMatchItemPosY(row)), seconds, Ease.OutQuad);

    /// <summary>Moves the picture into another tile's cell.</summary>
    public void MoveOnto(MatchItem other, float seconds)
    {
        Transform.SetAsLastSibling();
        MoveTo(other.CellPlace, seconds, Ease.Linear);
    }

    /// <summary>Moves the picture back into the own cell.</summary>
    public void MoveBack(float seconds) => MoveTo(CellPlace, seconds, Ease.Linear);

    /// <summary>Puts the picture beside its cell.</summary>
    public void Shift(Vector2 offset)
    {
        Tween.StopOf(Transform);
        Transform.AnchoredPosition = CellPlace + offset;
    }

    /// <summary>The tile gives way under the finger until the drag has a direction.</summary>
    public void Follow(Vector3 wayInWorld)
    {
        var scale = Transform.Parent!.WorldScale;
        Shift(new(wayInWorld.X / scale.X, wayInWorld.Y / scale.Y));
    }

    /// <summary>The tile swells a little under the finger.</summary>
    public void Press(bool pressed)
    {
        StopHint();
        var size = pressed ? PressedSize : 1;
        Tween
            .To(() => ImgParent.LocalScale, scale => ImgParent.LocalScale = scale, new(size, size, 1), pressed ? 0.06f : 0.12f, ImgParent)
            .SetEase(pressed ? Ease.OutQuad : Ease.OutBack);
    }

    /// <summary>Answers a touch that comes while tiles or enemies move.</summary>
    public void GiveWay() => ImgParent.Pop(0.85f);

    /// <summary>Gives back what it has borrowed.</summary>
    public void Close() => ShowSpecialLight("");

    /// <summary>Comes up into its cell from below the board.</summary>
    public void Rise() => MoveTo(CellPlace, RiseTimes[OrderX] / 1000f, Ease.OutQuint);

    /// <summary>Whether a point of the board lies in its cell.</summary>
    public bool Covers(Vector2 point)
    {
        var distance = Vector2.Abs(point - CellPlace) * 2;
        return distance.X < SysModel.CellWidth && distance.Y < SysModel.CellHeight;
    }

    public void ShowSelected(bool selected) => SelectImg.SceneObject.SetActive(selected);

    /// <summary>The tile has gone; it comes back when it is refilled.</summary>
    public void OnHide()
    {
        Tween.StopOf(Transform);
        JewelStopSuggesttion();
        SceneObject.SetActive(false);
    }

    public void OnShow() => SceneObject.SetActive(true);

    /// <summary>Highlights the tile as part of the run that a hinted swap would make.</summary>
    public void ShowSuppoterEffect(bool visible)
    {
        if (SupoterEffect != null)
            SupoterEffect.SetActive(visible);
    }

    /// <summary>Lets the tile pulse twice and rest, for ever.</summary>
    public void JewelSuggesttion()
    {
        StopHint();
        JewelImage_Add.Color = Color.White.WithAlpha(0);
        JewelImage_Add.SceneObject.SetActive(true);
        Pulse(amount =>
        {
            JewelImage_Add.Color = Color.White.WithAlpha(0.2f * amount);
            ImgParent.LocalScale = new(1 + 0.2f * amount, 1 + 0.2f * amount, 1);
        });
    }

    public void JewelStopSuggesttion()
    {
        ShowSuppoterEffect(false);
        JewelImage_Add.SceneObject.SetActive(false);
        StopHint();
        Transform.LocalScale = ImgParent.LocalScale = Vector3.One;
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.Add(ApplicationCMD.SETTING_COLORBLINDNESS_CHANGE, ShowPicture);

    void ShowPicture()
    {
        var name = $"{shown.Type}_{shown.Level}{(PlayerModel.Instance.ShowsElementMarks ? "_sm" : "")}";
        jewel.Sprite = JewelImage_Add.Sprite = AssetManager.Instance.LoadSpriteItem(IconType.BattleUIMatch, name);
        jewel.SetNativeSize();
        JewelImage_Add.SetNativeSize();
    }

    void ShowSpecialLight(string name)
    {
        if (name == specialLightName)
            return;
        specialLightName = name;
        PoolInstantiater.UnSpawn(true, baoshiObj, "", false);
        baoshiObj = MatchEffectManager.SpawnOn(ImgParent, name);
        if (baoshiObj != null)
            baoshiObj.Transform.SetAsFirstSibling();
    }

    void Pulse(Action<float> show)
    {
        var cycle = Tween.Sequence(ImgParent);
        for (var i = 0; i < 2; i++)
        {
            cycle.Append(new Tween(0.28f, show, ImgParent).SetEase(Ease.OutQuad));
            cycle.Append(new Tween(0.2f, t => show(1 - t), ImgParent).SetEase(Ease.InQuad));
        }
        cycle.AppendPause(0.9f).SetLoops(-1);
    }

    void StopHint() => Tween.StopOf(ImgParent);

    void MoveTo(Vector2 end, float seconds, Ease ease)
    {
        Tween.StopOf(Transform);
        if (seconds <= 0)
        {
            Transform.AnchoredPosition = end;
            return;
        }
        var start = Transform.AnchoredPosition;
        new Tween(seconds, t => Transform.AnchoredPosition = Vector2.Lerp(start, end, t), Transform).SetEase(ease);
    }
}
