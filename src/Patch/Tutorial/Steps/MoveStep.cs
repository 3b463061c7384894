namespace Hot_Project;

/// <summary>The hand shows one move on the board, and no other is taken.</summary>
sealed class MoveStep(ConfGuideClient row) : Step(row)
{
    /// <summary>The board takes a move while its tiles are still rising.</summary>
    const float SecondsToLand = 0.5f;

    bool isTappedEarly;

    protected override bool WaitsForTurn => false;

    protected override IEnumerable<Until> Script()
    {
        var gesture = (eGuideFingerOperate)Row.operateType;
        if (gesture == eGuideFingerOperate.Click)
            HearEarlyTap();
        yield return PlayersTurn;
        yield return Pause(SecondsToLand);
        var tile = SysModel.Instance.getItem(Row.startPos[0], Row.startPos[1])!;
        // The bomb to be tapped may have gone off with the tiles that fell.
        if (gesture == eGuideFingerOperate.Click && tile.Level == 1)
            yield break;
        var start = new Vector2(tile.OrderX, tile.OrderY);
        Manager._guideBattleData = new(gesture, start, start + WayOf(gesture));
        WhileRunning.AtEnd(static () => Manager._guideBattleData = null);
        Listens = true;
        if (isTappedEarly)
            SysModel.Instance.checkOperate(tile);
        else
            Show(tile, gesture);
        yield return Told;
    }

    void Show(MatchItem tile, eGuideFingerOperate gesture)
    {
        Mask.HideTransparentCover();
        Mask.SetMask(tile.Transform, Row.blaskMask == 1, Vector2.One, handType: gesture);
        Mask.SetHand(tile.Transform, gesture);
        Mask.SetText1(Words, GuideOverlay.TextPlace());
    }

    /// <summary>Who taps the new bomb before anybody explains it has understood.</summary>
    void HearEarlyTap()
    {
        var cover = UIEventListener.Get(Mask.TransparentCoverGo);
        Action<SceneObject, PointerEvent> note = (_, _) =>
        {
            if (SysModel.Instance.cellArr.Find(IsTappedBomb) is not { } bomb)
                return;
            isTappedEarly = true;
            bomb.ImgParent.Pop(1.25f);
        };
        cover.onDownEvent += note;
        WhileRunning.AtEnd(() => cover.onDownEvent -= note);

        static bool IsTappedBomb(MatchItem item)
        {
            var place = item.Transform.Parent!.ToLocal(Match3Manager.GetMousePosition());
            return item.Level > 1 && item.Covers(new(place.X, place.Y));
        }
    }

    /// <summary>Rows count downwards.</summary>
    static Vector2 WayOf(eGuideFingerOperate gesture) =>
        gesture switch
        {
            eGuideFingerOperate.L_R => Vector2.UnitX,
            eGuideFingerOperate.R_L => -Vector2.UnitX,
            eGuideFingerOperate.T_B => Vector2.UnitY,
            eGuideFingerOperate.B_T => -Vector2.UnitY,
            _ => Vector2.Zero,
        };
}
