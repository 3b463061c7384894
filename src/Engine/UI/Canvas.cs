using System.Numerics;

namespace Orvex.Engine;

/// <summary>
/// A surface for pictures and texts. The topmost one fills the screen by its <see cref="CanvasScaler"/>; one below it may
/// sort its content apart from the rest. While it is disabled its content is neither drawn nor hit, but stays active.
/// </summary>
public sealed class Canvas : Component
{
    [Stored]
    int sortingOrder;

    [Stored]
    bool overrideSorting;

    /// <summary>Draw by the own <see cref="SortingOrder"/> instead of inside the canvas above.</summary>
    public bool OverrideSorting
    {
        get => overrideSorting;
        set
        {
            overrideSorting = value;
            Scene.Changed();
        }
    }

    /// <summary>Higher ones are drawn later. Without an own sorting it is that of the canvas above.</summary>
    public int SortingOrder
    {
        get => OverrideSorting || Above is not { } above ? sortingOrder : above.SortingOrder;
        set
        {
            sortingOrder = value;
            Scene.Changed();
        }
    }

    public bool IsRoot => Above is null;

    Canvas? Above => Transform.Parent?.SceneObject.GetComponentAbove<Canvas>();
}

/// <summary>Gives the topmost canvas its size and scale, so that a reference resolution fits the screen's width or height.</summary>
public sealed class CanvasScaler : Component
{
    public Vector2 ReferenceResolution = new(Screen.LayoutWidth, Screen.LayoutHeight);

    /// <summary>0 fits the width, 1 the height, between them a mix.</summary>
    public float Match;

    /// <summary>Layout pixels of one canvas unit.</summary>
    public float ScaleFactor =>
        MathF.Pow(Screen.Width / ReferenceResolution.X, 1 - Match) * MathF.Pow(Screen.Height / ReferenceResolution.Y, Match);

    /// <summary>Fits the canvas now; the engine does it each frame.</summary>
    public void Apply()
    {
        var factor = ScaleFactor;
        Transform.SizeDelta = Screen.Size / factor;
        if (Camera.Active.Count == 0)
        {
            Transform.LocalScale = new(factor, factor, 1);
            return;
        }
        var camera = Camera.Active[0];
        var unit = 2 * camera.OrthographicSize / Screen.Height * factor;
        Transform.LocalScale = new(unit, unit, unit);
        Transform.Position = camera.Transform.Position with { Z = 0 };
    }

    protected internal override void OnEnable() => Apply();

    protected internal override void OnLateUpdate() => Apply();
}

/// <summary>Lets the pointer reach what its canvas shows. A canvas without one is only looked at.</summary>
public sealed class CanvasRaycaster : Component
{
    /// <summary>
    /// A press here would pay, lose or leave something, so whatever has brought it under a resting pointer, it takes none until even the
    /// slowest double click is over.
    /// </summary>
    public bool AsksForCare;

    /// <summary>When it could first be seen, on the clock of real time; long ago for what stands when the game begins.</summary>
    internal double ShownAt { get; set; } = double.NegativeInfinity;

    /// <summary>Where the pointer was then.</summary>
    internal Vector2 ShownUnder { get; set; }

    /// <summary>The player had just done something when it came.</summary>
    internal bool IsExpected { get; set; }

    protected internal override void OnEnable()
    {
        if (Clock.RealTime == 0)
            return;
        ShownAt = double.PositiveInfinity;
        PointerInput.NoteOpening(this);
    }
}

/// <summary>Fades or locks everything below its object.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// <summary>Off: buttons and toggles below show themselves disabled and don't react.</summary>
    public bool Interactable = true;

    /// <summary>Off: the pointer goes through.</summary>
    public bool BlocksHits = true;

    /// <summary>Starts anew instead of adding to the groups above.</summary>
    public bool IgnoreGroupsAbove;
}
