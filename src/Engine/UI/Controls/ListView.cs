using System.Numerics;

namespace Orvex.Engine;

/// <summary>
/// A scroll view for any number of entries: only the rows in sight exist. It asks for the row of an entry when that comes into sight;
/// the answer takes a row of a named template with <see cref="Take"/> and fills it. Rows may differ in size. The templates are the
/// children that the content has at first.
/// </summary>
public sealed class ListView : ScrollRect
{
    /// <summary>The content holds room for so many entries around the visible ones, so that places stay exact in endless lists.</summary>
    const int Stretch = 1000;

    /// <summary>Each time rows come into sight whose size wasn't known; a handful is enough for any list.</summary>
    const int MostMoves = 20;

    readonly Dictionary<string, SceneObject> templates = [];
    readonly Dictionary<string, List<ListItem>> idle = [];
    readonly SortedDictionary<int, ListItem> shown = [];
    readonly Dictionary<int, float> sizes = [];
    readonly List<int> gone = [];
    readonly float[] places = new float[Stretch + 1];

    ListViewSettings settings = new();
    Func<ListView, int, ListItem?>? provider;
    float usualSize = 100;
    int first;
    int end;
    int snapTarget = -1;
    int knownNearest = -1;

    /// <summary>The entry whose row the provider is to give.</summary>
    int asked;
    float filledStart = float.NaN;
    float filledSize;
    float partOfNotch;
    bool isUnknownCount;
    bool isAtRest;
    ListItem? nearest;

    public Axis Axis = Axis.Vertical;

    /// <summary>Room between two rows.</summary>
    public float Gap;

    /// <summary>Comes to rest with the middle of a row at the <see cref="SnapPoint"/>.</summary>
    public bool Snaps;

    /// <summary>0 at the beginning of the visible part, 1 at its end.</summary>
    public float SnapPoint = 0.5f;

    /// <summary>Another row is the nearest to the snap point.</summary>
    public Action<ListView, ListItem>? NearestChanged { get; set; }

    /// <summary>The list has come to rest at a row.</summary>
    public Action<ListView, ListItem>? Snapped { get; set; }

    public Action? DragBegan { get; set; }
    public Action? Dragged { get; set; }
    public Action? DragEnded { get; set; }

    /// <summary>The rows in sight, from the first entry to the last.</summary>
    public IEnumerable<ListItem> Shown => shown.Values;

    /// <summary>The entry nearest to the snap point; -1 in an empty list.</summary>
    public int Nearest => nearest == null ? -1 : nearest.Index;

    float Start => Axis == Axis.Vertical ? Content!.AnchoredPosition.Y : -Content!.AnchoredPosition.X;

    float ViewSize => View.Size[(int)Axis];

    int Last => (int)Math.Min((long)first + Stretch, end);

    /// <summary>Begins to show entries.</summary>
    /// <param name="count">-1 when it isn't known: the first entry without a row then ends the list.</param>
    /// <param name="provider">Gives the row of an entry, or null.</param>
    public void Begin(int count, Func<ListView, int, ListItem?> provider, ListViewSettings? settings = null)
    {
        this.provider = provider;
        this.settings = settings ?? this.settings;
        if (templates.Count == 0)
            TakeTemplates();
        SetCount(count);
    }

    /// <summary>Shows another number of entries, from the first one on unless the place is to be kept.</summary>
    public void SetCount(int count, bool keepPlace = false)
    {
        isUnknownCount = count < 0;
        end = count < 0 ? int.MaxValue : count;
        if (keepPlace && provider != null)
        {
            Refresh();
            return;
        }
        // Only now: the place rests on the sizes of the rows above it.
        sizes.Clear();
        ShowFrom(0);
    }

    /// <summary>Asks for all rows in sight anew.</summary>
    public void Refresh()
    {
        if (isUnknownCount)
            end = int.MaxValue;
        if (first > 0 && first >= end)
        {
            ShowFrom(end);
            return;
        }
        PutAway(static _ => true);
        Measure();
        Fill();
    }

    /// <summary>Puts an entry at the beginning of the visible part; one beyond the last shows the end of the list.</summary>
    /// <param name="offset">Puts it so much further down.</param>
    public void ShowFrom(int index, float offset = 0)
    {
        if (Content == null || provider == null)
            return;
        StopMovement();
        snapTarget = -1;
        PutAway(static _ => true);
        index = Math.Clamp(index, 0, Math.Max(end - 1, 0));
        first = Math.Max(0, Math.Min(index - Stretch / 2, end - Stretch));
        Measure();
        // Rows that turn out larger or smaller move the place, and the end.
        for (var moves = 0; moves < MostMoves && (MoveTo(places[index - first] - offset) || moves == 0); moves++)
            Fill();
    }

    /// <summary>
    /// A row of a template, used or new. Only to be called by the provider. An entry gets its own row back if there is one,
    /// untouched, so that a press on it goes on.
    /// </summary>
    public ListItem Take(string template)
    {
        ListItem row;
        if (idle.TryGetValue(template, out var rows) && rows.Count > 0)
        {
            var own = rows.FindIndex(row => row.Index == asked);
            row = rows[own < 0 ? ^1 : own];
            rows.Remove(row);
            if (own < 0)
                row.SceneObject.SetActive(false);
            row.SceneObject.SetActive(true);
            return row;
        }
        if (!templates.TryGetValue(template, out var original))
            throw new InvalidOperationException($"The list '{Name}' has no template '{template}'.");
        var copy = original.Copy(Content);
        copy.Name = template;
        copy.SetActive(true);
        row = copy.GetComponent<ListItem>() ?? copy.AddComponent<ListItem>();
        row.Template = template;
        return row;
    }

    /// <summary>Glides to an entry.</summary>
    public void SnapTo(int index)
    {
        StopMovement();
        snapTarget = index;
        isAtRest = false;
    }

    /// <summary>Ends the way to the nearest entry, or to the one asked for, at once. A list at rest stays silent.</summary>
    public void FinishSnap()
    {
        if (isAtRest || !Snaps && snapTarget < 0)
            return;
        var target = snapTarget;
        if (target >= 0 && target < end && !shown.ContainsKey(target))
            ShowFrom(target);
        UpdateDistances();
        if ((shown.GetValueOrDefault(target) ?? nearest) is { } row)
            Arrive(row, row.Distance);
    }

    /// <summary>Brings the rows' distances up to date within a frame in which the list was moved.</summary>
    public void UpdateDistances()
    {
        if (Content == null)
            return;
        ListItem? best = null;
        foreach (var (index, row) in shown)
        {
            row.Distance = places[index - first] + SizeOf(index) / 2 - Start - ViewSize * SnapPoint;
            if (best is null || MathF.Abs(row.Distance) < MathF.Abs(best.Distance))
                best = row;
        }
        if (ReferenceEquals(best, nearest) && best?.Index == knownNearest)
            return;
        nearest = best;
        knownNearest = best?.Index ?? -1;
        if (best is not null)
            NearestChanged?.Invoke(this, best);
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        snapTarget = -1;
        isAtRest = false;
        base.OnBeginDrag(e);
        DragBegan?.Invoke();
    }

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        Dragged?.Invoke();
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        DragEnded?.Invoke();
    }

    public override void OnScroll(PointerEvent e)
    {
        if (Snaps)
        {
            TurnByWheel(e.ScrollDelta.X - e.ScrollDelta.Y);
            return;
        }
        isAtRest = false;
        base.OnScroll(e);
    }

    protected internal override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (Content == null || provider is null)
            return;
        if ((Snaps || snapTarget >= 0) && !IsDragging && !isAtRest)
            Snap();
        if (Start == filledStart && ViewSize == filledSize)
            return;
        Recentre();
        Fill();
    }

    void TakeTemplates()
    {
        foreach (var child in Content!.Children)
        {
            templates[child.Name] = child.SceneObject;
            child.SceneObject.SetActive(false);
        }
        if (templates.Count > 0)
            usualSize = templates.Values.Max(template => template.Transform.Size[(int)Axis]);
        // The content hangs at the end where the list begins.
        var min = Content.AnchorMin;
        var max = Content.AnchorMax;
        var pivot = Content.Pivot;
        var size = Content.Size;
        min[(int)Axis] = max[(int)Axis] = pivot[(int)Axis] = Axis == Axis.Vertical ? 1 : 0;
        Content.AnchorMin = min;
        Content.AnchorMax = max;
        Content.Pivot = pivot;
        Content.Size = size;
    }

    float SizeOf(int index) => sizes.GetValueOrDefault(index, usualSize);

    /// <summary>Works out where each entry of the stretch stands.</summary>
    void Measure()
    {
        var last = Last;
        var place = 0f;
        for (var i = first; i < last; i++)
        {
            places[i - first] = place;
            place += SizeOf(i) + Gap;
        }
        if (last >= first)
            places[last - first] = place;
        var size = Content!.Size;
        size[(int)Axis] = last > first ? place - Gap : 0;
        Content.Size = size;
        foreach (var (index, row) in shown)
            Put(row, index);
    }

    /// <summary>Makes the rows that came near and puts away those that are far.</summary>
    void Fill()
    {
        var from = Start;
        var to = Start + ViewSize;
        PutAway(i => places[i - first] + SizeOf(i) < from - settings.RecycleDistance || places[i - first] > to + settings.RecycleDistance);
        var index = Array.BinarySearch(places, 0, Math.Max(0, Last - first), from - settings.NewDistance);
        for (
            index = Math.Max(0, index < 0 ? ~index - 1 : index) + first;
            index < Last && places[index - first] < to + settings.NewDistance;
            index++
        )
        {
            if (shown.ContainsKey(index))
                continue;
            asked = index;
            if (provider!(this, index) is not { } row)
            {
                if (!isUnknownCount)
                    continue;
                end = index;
                Measure();
                break;
            }
            row.Index = index;
            shown[index] = row;
            Learn(index, row);
            Put(row, index);
        }
        foreach (var rows in idle.Values)
            rows.ForEach(static row => row.SceneObject.SetActive(false));
        filledStart = Start;
        filledSize = ViewSize;
        UpdateDistances();
    }

    /// <summary>They are hidden when the list is filled, unless they are taken again.</summary>
    void PutAway(Func<int, bool> isFar)
    {
        gone.AddRange(shown.Keys.Where(isFar));
        foreach (var index in gone)
        {
            var row = shown[index];
            shown.Remove(index);
            if (!idle.TryGetValue(row.Template, out var rows))
                idle[row.Template] = rows = [];
            rows.Add(row);
        }
        gone.Clear();
    }

    /// <summary>Takes over a row's true size. What is in sight stays where it is.</summary>
    void Learn(int index, ListItem row)
    {
        var size = row.Transform.Size[(int)Axis];
        var known = SizeOf(index);
        if (MathF.Abs(size - known) < 0.01f)
            return;
        sizes[index] = size;
        var isBefore = places[index - first] + known <= Start;
        Measure();
        filledStart = float.NaN;
        if (isBefore)
            Shift(size - known);
    }

    void Put(ListItem row, int index)
    {
        var transform = row.Transform;
        var axis = (int)Axis;
        var min = transform.AnchorMin;
        var max = transform.AnchorMax;
        var size = transform.Size;
        min[axis] = max[axis] = Axis == Axis.Vertical ? 1 : 0;
        transform.AnchorMin = min;
        transform.AnchorMax = max;
        transform.Size = size;
        var position = transform.AnchoredPosition;
        position[axis] =
            Axis == Axis.Vertical
                ? -places[index - first] - size.Y * (1 - transform.Pivot.Y)
                : places[index - first] + size.X * transform.Pivot.X;
        transform.AnchoredPosition = position;
    }

    /// <summary>Moves the stretch along an endless list before its end comes into sight.</summary>
    void Recentre()
    {
        if (shown.Count == 0)
            return;
        var middle = (shown.Keys.First() + shown.Keys.Last()) / 2;
        var isNearEnd = middle - first < Stretch / 4 && first > 0 || Last - middle < Stretch / 4 && Last < end;
        if (!isNearEnd)
            return;
        var before = places[middle - first];
        first = Math.Max(0, Math.Min(middle - Stretch / 2, end - Stretch));
        Measure();
        Shift(places[middle - first] - before);
    }

    void Shift(float way) => ShiftContent(Axis == Axis.Vertical ? new(0, way) : new(-way, 0));

    /// <summary>As near as the list's ends allow. False when it lies there already.</summary>
    bool MoveTo(float start)
    {
        var way = MathF.Max(0, MathF.Min(start, Content!.Size[(int)Axis] - ViewSize)) - Start;
        Shift(way);
        return MathF.Abs(way) > 0.01f;
    }

    /// <summary>A row for each notch: a shorter way would only be snapped back.</summary>
    void TurnByWheel(float notches)
    {
        if (IsDragging || Nearest < 0 || !(Axis == Axis.Vertical ? Vertical : Horizontal))
            return;
        partOfNotch += notches;
        var rows = (int)partOfNotch;
        partOfNotch -= rows;
        if (rows != 0)
            SnapTo(Math.Clamp((snapTarget < 0 ? Nearest : snapTarget) + rows, 0, end - 1));
    }

    void Snap()
    {
        var isStretched = Start < -0.5f || Start > MathF.Max(0, Content!.Size[(int)Axis] - ViewSize) + 0.5f;
        if (isStretched || snapTarget < 0 && Velocity.Length() > settings.SnapSpeed)
            return;
        StopMovement();
        UpdateDistances();
        if (snapTarget >= 0 && snapTarget < end && !shown.ContainsKey(snapTarget))
        {
            // Far away: by leaps of the visible part until it is in sight.
            Shift(MathF.Sign(snapTarget - Nearest) * ViewSize * MathF.Min(1, Clock.UnscaledDelta * 10));
            return;
        }
        var row = shown.GetValueOrDefault(snapTarget) ?? nearest;
        if (row is null)
            return;
        Arrive(row, row.Distance * (1 - MathF.Exp(-12 * Clock.UnscaledDelta)));
    }

    void Arrive(ListItem row, float way)
    {
        var before = Start;
        MoveTo(before + way);
        UpdateDistances();
        // The list's ends may keep a row from reaching the snap point.
        if (MathF.Abs(row.Distance) >= 1 && MathF.Abs(Start - before) > 0.01f)
            return;
        MoveTo(Start + row.Distance);
        UpdateDistances();
        isAtRest = true;
        snapTarget = -1;
        Snapped?.Invoke(this, row);
    }
}
