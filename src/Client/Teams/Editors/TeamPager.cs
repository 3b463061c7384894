/// <summary>Teams with ids in a row, one at a time, to swipe through.</summary>
public abstract class TeamPager : Component
{
    const float Flick = 100;
    const float SliderRest = 0.5f;

    public ListView list = null!;
    public TeamPoints points = null!;

    Action onChanged = null!;
    Action<Transform, int> fillPage = null!;
    double dragSliderTime = double.NegativeInfinity;
    bool isJumping;

    /// <summary>The team in the middle.</summary>
    public int TeamId { get; private set; } = 1;

    protected abstract int FirstId { get; }

    protected abstract int Count { get; }

    protected virtual bool Scrolls => true;

    /// <param name="onChanged">Another team has come to the middle.</param>
    /// <param name="fillPage">Gets a page and the id of the team that it is to show.</param>
    public void Init(Action onChanged, Action<Transform, int> fillPage)
    {
        this.onChanged = onChanged;
        this.fillPage = fillPage;
        list.Begin(0, OnGetItem, new() { SnapSpeed = float.MaxValue, NewDistance = 0 });
        list.NearestChanged = OnSnapNearestChanged;
        list.DragEnded = OnEndDrag;
        points.slider_Now.OnValueChanged.Add(OnSliderValue);
    }

    /// <summary>Fills the pages anew and jumps to the team, or to the nearest that there is.</summary>
    public void Show(int teamId)
    {
        var index = Within(teamId - FirstId);
        isJumping = true;
        list.SetCount(Count);
        list.ShowFrom(index);
        isJumping = false;
        list.Horizontal = Scrolls;
        Choose(index);
    }

    int Within(int index) => Math.Clamp(index, 0, Math.Max(Count - 1, 0));

    ListItem OnGetItem(ListView view, int index)
    {
        var page = view.Take("HeroListItemHubUI");
        fillPage(page.Transform, FirstId + index);
        return page;
    }

    void OnSnapNearestChanged(ListView view, ListItem page)
    {
        if (!isJumping)
            Choose(page.Index);
    }

    void Choose(int index)
    {
        TeamId = FirstId + index;
        points.Show(index, Count, movesSlider: Clock.RealTime - dragSliderTime > SliderRest);
        onChanged();
    }

    /// <summary>A flick goes on to the next team, unless the nearest one is still on its way in.</summary>
    void OnEndDrag()
    {
        if (list.Shown.FirstOrDefault(page => page.Index == list.Nearest) is not { } nearest)
            return;
        var speed = list.Velocity.X;
        var step = MathF.Abs(speed) >= Flick && speed * nearest.Distance >= 0 ? -MathF.Sign(speed) : 0;
        list.SnapTo(Within(nearest.Index + step));
    }

    /// <summary>However far the slider goes, the list glides by one page only.</summary>
    void OnSliderValue(float value)
    {
        dragSliderTime = Clock.RealTime;
        var index = Within((int)MathF.Ceiling(value * (Count - 1)));
        if (Math.Abs(index - list.Nearest) > 1)
            list.ShowFrom(index - Math.Sign(index - list.Nearest));
        list.SnapTo(index);
    }
}
