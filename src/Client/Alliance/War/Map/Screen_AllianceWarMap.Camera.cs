// The player drags and zooms the map, and the screen moves it to a fighter or along a flight.
public partial class Screen_AllianceWarMap
{
    const float Near = 1.8f;
    const float BackedOff = 1.3f;
    const float LookSeconds = 0.2f;
    const float BlockSeconds = 0.3f;
    const float BackOffSeconds = 0.6f;

    ScreenMoveCtl m_ScreenMoveCtl = null!;
    SceneObject Rect_AttackBg = null!;
    Tween? m_MapScaleTweener;
    Tween? m_MapLocalMoveTweener;

    /// <summary>The slot that was looked at last.</summary>
    Vector3 m_MemoryMapPosition;

    /// <summary>Where the map must lie to show a place of it in the middle.</summary>
    static Vector3 GetMapPos(Vector3 place, float scale) => -place * scale;

    void InitCamera()
    {
        Rect_AttackBg = Bind<SceneObject>("Rect_View/Rect_AttackBg");
        m_ScreenMoveCtl = new(Bind<Transform>("Rect_MapRoot"), new(1, Near), new(-180, 180), new(-440, 440), outerRangeRate: 2);
        m_ScreenMoveCtl.moveParam.springbackMoveMinSpeed = 3;
        m_ScreenMoveCtl.moveParam.springbackMoveSpeed = 6;
        m_ScreenMoveCtl.moveParam.rectLimitScaleRateRange = new(1.5f, 2);
    }

    void OpenCamera()
    {
        m_ScreenMoveCtl.OnOpen();
        GlobalConstants.ScreenMoveCtl = m_ScreenMoveCtl;
        SetMapScale(1, seconds: 0);
        SetMapLocalMove(Vector3.Zero, seconds: 0);
        SetScreenMove(true);
    }

    void CloseCamera()
    {
        StopMapMove();
        m_MapScaleTweener?.Stop();
        m_ScreenMoveCtl.OnClose();
    }

    /// <summary>Chooses a figure and glides to it; the map takes no taps meanwhile.</summary>
    void LookPlayItem(AllianceWarMemberItemScript figure)
    {
        SetScreenMove(false);
        LookPlayItem(figure, isAnimated: true);
        Tween.After(BlockSeconds, () => SetScreenMove(true), Rect_AttackBg);
    }

    void LookPlayItem(AllianceWarMemberItemScript figure, bool isAnimated)
    {
        Select(figure);
        m_MemoryMapPosition = figure.SlotPosition;
        var seconds = isAnimated ? LookSeconds : 0;
        SetMapScale(Near, seconds);
        SetMapLocalMove(GetMapPos(m_MemoryMapPosition, Near), seconds);
    }

    void SetScreenMove(bool mayMove)
    {
        Tween.StopOf(Rect_AttackBg);
        Rect_AttackBg.SetActive(!mayMove);
    }

    void SetMapScale(float scale, float seconds)
    {
        m_MapScaleTweener?.Stop();
        if (seconds > 0)
            m_MapScaleTweener = Tween.To(() => m_ScreenMoveCtl.CurrentScale, m_ScreenMoveCtl.SetScale, scale, seconds);
        else
            m_ScreenMoveCtl.SetScale(scale);
    }

    void SetMapLocalMove(Vector3 position, float seconds)
    {
        StopMapMove();
        if (seconds > 0)
            m_MapLocalMoveTweener = Tween.To(() => new Vector3(m_ScreenMoveCtl.Point, 0), PutMap, position, seconds);
        else
            PutMap(position);
    }

    /// <summary>Keeps in the middle what goes along that way at one speed.</summary>
    void SetMapLocalMove(List<Vector3> path, float seconds)
    {
        StopMapMove();
        m_MapLocalMoveTweener = Tween.Along(path, place => PutMap(GetMapPos(place, m_ScreenMoveCtl.CurrentScale)), seconds);
    }

    void PutMap(Vector3 position)
    {
        m_ScreenMoveCtl.Point = new(position.X, position.Y);
        m_ScreenMoveCtl.UpdatePosition(false, false);
    }

    /// <summary>Leaves the map to the player's finger.</summary>
    void StopMapMove()
    {
        m_MapLocalMoveTweener?.Stop();
        m_ScreenMoveCtl.IsCanMove = true;
        m_ScreenMoveCtl.StopMove(true);
    }

    /// <summary>A touch beside the chosen figure lets go of it, and the map backs off.</summary>
    void OnScreenDown()
    {
        if (m_TargetMemberItem == null)
            return;
        Deselect();
        SetMapScale(BackedOff, BackOffSeconds);
        SetMapLocalMove(RestingPlace(GetMapPos(m_MemoryMapPosition, BackedOff), BackedOff), BackOffSeconds);
        m_ScreenMoveCtl.IsCanMove = false;
        m_MapLocalMoveTweener!.OnComplete(() => m_ScreenMoveCtl.IsCanMove = true);
    }

    void OnScreenMove()
    {
        if (m_MapLocalMoveTweener is { IsDone: false })
            StopMapMove();
    }

    /// <summary>The nearest position in which the map may rest at that zoom.</summary>
    Vector3 RestingPlace(Vector3 position, float scale)
    {
        var present = m_ScreenMoveCtl.CurrentScale;
        m_ScreenMoveCtl.CurrentScale = scale;
        var (x, y) = (m_ScreenMoveCtl.XRange, m_ScreenMoveCtl.YRange);
        m_ScreenMoveCtl.CurrentScale = present;
        return new(Math.Clamp(position.X, x.X, x.Y), Math.Clamp(position.Y, y.X, y.Y), 0);
    }
}
