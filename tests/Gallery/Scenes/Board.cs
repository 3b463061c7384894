/*
 * Sets up the match-three board under a scaled battle node: background cells, a masked area for
 * the tiles, a group for effects and a copy of the combo counter. BoardTargets then takes the
 * board's root and the counter, starts Match3Manager and drives it each frame. Bombs and tile
 * levels are set after that, since they change tiles that Open has made. Moves and the mix wait on
 * tweens.
 */
using System.Numerics;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// A board to be played with the mouse, against targets that stand over its columns. Arguments, in any order:
/// a seed; auto; clear (pictures for players who see few colours); bombs; mix; 2,1,2,2 or 5,1 (swaps or taps these cells after the first
/// second).
/// </summary>
sealed class Board : GalleryScene
{
    /// <summary>
    /// The battle is laid out 640 units wide and the canvas 1080, a factor of 1.6875. BoardTargets
    /// repeats this factor, because its bars hang outside the scaled node.
    /// </summary>
    const float Scale = 1080 / 640f;

    public override void Build(Transform canvas)
    {
        // Needs the repository, as Sources is null outside it.
        var sources = GameContent.Sources!;
        Stage.OpenSources(sources);
        PlayerModel.Instance.SetColorBlindness(Arguments.Contains("clear"));
        Stage.LoadTables();
        AddCamera();

        var battle = new SceneObject("Battle", canvas).Transform;
        battle.LocalScale = new(Scale, Scale, 1);
        AddCells(battle, sources.FindAtlas("ui")!);
        // New tiles come from below; the mask hides them until they are on the board.
        var area = new SceneObject("BoardArea", battle).Transform;
        area.AnchoredPosition = new(0, -163);
        area.SizeDelta = new(640, 452);
        area.SceneObject.AddComponent<RectMask>();
        var root = new SceneObject("Match3Group", area).Transform;
        root.SizeDelta = new(615, 440);
        MatchEffectManager.EffectGroup = new SceneObject("EffectGroup", battle).Transform;
        var combo = (
            (SceneObject)sources.Find(GameContent.AssetRoot + "gameuiprefab/battle/combocounter.prefab", typeof(SceneObject))!
        ).Copy(battle);
        combo.Transform.AnchoredPosition = new(305, 330);

        // Arguments that are not whole numbers count as 0, and so does a cell list such as
        // 2,1,2,2. "7 auto" seeds 7, and no number at all seeds 0.
        RandomBattle.InitRandomSeed(Arguments.Select(text => int.TryParse(text, out var seed) ? seed : 0).Sum());
        var targets = canvas.SceneObject.AddComponent<BoardTargets>();
        targets.Open(root.SceneObject, combo.GetComponent<ComboUI>()!);
        if (Arguments.Contains("bombs"))
            foreach (var item in SysModel.Instance.cellArr.Where(static item => item.Tile.Index % 6 == 2))
            {
                // Evaluated from left to right after the remainder: tile 2 gets 2 + 2 / 2 = level
                // 3, tile 8 gets 2 + 0 / 2 = level 2.
                item.Tile.Level = 2 + item.Tile.Index % 4 / 2;
                item.FillBit2();
            }
        Match3Manager.RaiseTiles();
        Match3Manager.isAutoBattle = Arguments.Contains("auto");
        // ResetMatch3 returns a delegate, and the second pair of brackets runs it.
        if (Arguments.Contains("mix"))
            Tween.After(1.2f, static () => Calculate4.Instance.ResetMatch3()());
        foreach (var argument in Arguments)
            if (argument.Split(',') is { Length: > 1 } cells)
                Tween.After(1.2f, () => Operate([.. cells.Select(int.Parse)]));
    }

    /// <summary>
    /// Reads the numbers in pairs, one cell each, so their count must be even. "2,1,2,2" operates
    /// two cells one after the other, "5,1" a single one.
    /// </summary>
    static void Operate(int[] cells)
    {
        for (var i = 0; i < cells.Length; i += 2)
            SysModel.Instance.checkOperate(SysModel.Instance.getItem(cells[i], cells[i + 1]));
    }

    static void AddCamera()
    {
        if (Camera.Active.Count == 0)
            new SceneObject("Camera").AddComponent<Camera>();
    }

    static void AddCells(Transform battle, SpriteAtlas pictures)
    {
        var cells = new SceneObject("Cells", battle).Transform;
        // The same offset as BoardArea, so that the cells lie under the tiles, though outside the
        // mask.
        cells.AnchoredPosition = new(0, -163);
        for (var column = 0; column < SysModel.XLEN; column++)
        for (var row = 0; row < SysModel.YLEN; row++)
        {
            var cell = new SceneObject("Cell", cells).AddComponent<Image>();
            cell.Sprite = pictures.Find("round");
            cell.Kind = ImageKind.Sliced;
            cell.RaycastTarget = false;
            cell.Color = Color.Parse("#352C5C");
            cell.Transform.SizeDelta = new(84, 84);
            cell.Transform.AnchoredPosition = new(SysModel.GetMatchItemPosX(column), SysModel.GetMatchItemPosY(row));
        }
    }
}
