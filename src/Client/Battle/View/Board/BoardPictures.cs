/// <summary>Shows the board with its <see cref="MatchItem"/>s and the battle's effects.</summary>
public sealed class BoardPictures : IBoardView
{
    const int RefusedSound = 6;
    const int SwapSound = 62;
    const int LandingSound = 63;
    const int CrossBombMadeSound = 20;
    const int ColourBombMadeSound = 21;

    static SysModel Board => SysModel.Instance;

    /// <summary>
    /// Each picture heads for the other's cell, which MoveOnto works out from the other tile's
    /// column and row. The pictures stay crossed until Place puts them right.
    /// </summary>
    public void Swap(BoardTile first, BoardTile second, float seconds)
    {
        SoundManager.Instance.PlaySound(SwapSound);
        Board.ItemOf(first).MoveOnto(Board.ItemOf(second), seconds);
        Board.ItemOf(second).MoveOnto(Board.ItemOf(first), seconds);
    }

    public void SwapBack(BoardTile first, BoardTile second, float seconds)
    {
        SoundManager.Instance.PlaySound(RefusedSound);
        Board.ItemOf(first).MoveBack(seconds);
        Board.ItemOf(second).MoveBack(seconds);
    }

    /// <summary>
    /// Stops any movement, snaps the picture into its own cell and redraws it from the tile.
    /// </summary>
    public void Place(BoardTile tile) => Board.ItemOf(tile).fillBit();

    public void Explode(BoardTile special)
    {
        var item = Board.ItemOf(special);
        // Level 2 shows its effect at once; any other level plays a start effect first, and the
        // bomb's effect follows from its callback.
        if (special.FiringLevel == 2)
            MatchEffectManager.showBoomEffect(item);
        else
            MatchEffectManager.playShandianStart(item.WorldPos, item._Type, () => MatchEffectManager.ShowColourBomb(item, Board.cellArr));
    }

    public void Hide(BoardTile tile) => Board.ItemOf(tile).OnHide();

    public void Burst(BoardTile tile)
    {
        Hide(tile);
        MatchEffectManager.ShowMatchNewSkeleton(Board.ItemOf(tile));
    }

    public void Refill(ClearedTile cleared, MatchFightData card)
    {
        var item = Board.ItemOf(cleared.Tile);
        var place = item.WorldPosOf(cleared.Column, cleared.Row);
        card.pos = new(place.X, place.Y);
        if (cleared.Stays)
            card.SpecialSoundId = cleared.NewLevel == 2 ? CrossBombMadeSound : ColourBombMadeSound;
        // A tile that stays is set in its cleared row at once; any other waits at its entry row,
        // from where Land lets it fall. OnShow comes last, so the tile appears with its new place
        // and picture.
        item.MoveToRow(cleared.Stays ? cleared.Row : cleared.EntryRow);
        item.Show(cleared.NewType, cleared.NewLevel);
        item.OnShow();
    }

    public void Land(BoardTile tile, float seconds)
    {
        // Those that fall together are one sound.
        Tween.After(seconds, static () => SoundManager.Instance.PlaySound(LandingSound), SoundManager.Instance);
        Board.ItemOf(tile).MoveToRow(tile.Row, seconds);
    }

    public void Deselect() => Board.resetSel();

    public void Close()
    {
        // Leave must come first: it drops an open drag and stops the hints, and both still work on
        // the tiles that are cleared below.
        Match3Manager.Leave();
        Board.lastSelItem = null;
        foreach (var item in Board.cellArr)
        {
            if (item != null)
                item.Close();
        }
        Board.cellArr.Clear();
    }
}
