/// <summary>The player's teams, one at a time, to swipe through. Few have dots below them, many a slider.</summary>
public class RaidReadyScrollListSet : Component
{
    const int MostDots = 5;
    const float DotStep = 50;
    const float Flick = 100;
    const float SliderRest = 0.5f;

    public ListView list = null!;
    public SceneObject pointGroup = null!;
    public Transform Image_Now = null!;
    public Slider slider_Now = null!;

    Action onChanged = null!;
    Action editTeam = null!;
    double dragSliderTime = double.NegativeInfinity;

    public int TeamId { get; private set; } = 1;

    static int Count => EditTeamNewModel.NormalTeamList.Count;

    /// <param name="onChanged">Another team has come to the middle.</param>
    /// <param name="editTeam">What a tap on a card does.</param>
    public void Init(Action onChanged, Action editTeam)
    {
        this.onChanged = onChanged;
        this.editTeam = editTeam;
        list.Begin(0, RowOf, new() { SnapSpeed = float.MaxValue });
        list.NearestChanged = (_, row) => Choose(row.Index + 1);
        list.DragEnded = OnEndDrag;
        slider_Now.OnValueChanged.Add(OnSliderValue);
    }

    public void Show(int teamId)
    {
        pointGroup.SetActive(Count <= MostDots);
        slider_Now.SceneObject.SetActive(Count > MostDots);
        list.SetCount(Count);
        list.ShowFrom(teamId - 1);
        Choose(Math.Clamp(teamId, 1, Math.Max(Count, 1)));
    }

    void Choose(int teamId)
    {
        TeamId = teamId;
        Image_Now.SetAnchorPositionX((teamId - (MostDots + 1) / 2) * DotStep);
        // The slider stays under the hand that moves it.
        if (Count > MostDots && Clock.RealTime - dragSliderTime >= SliderRest)
            slider_Now.SetQuietly((teamId - 1f) / (Count - 1));
        onChanged();
    }

    /// <summary>A flick goes on to the next team, unless the nearest one is still on its way in.</summary>
    void OnEndDrag()
    {
        if (list.Shown.FirstOrDefault(row => row.Index == list.Nearest) is not { } nearest)
            return;
        var speed = list.Velocity.X;
        var step = MathF.Abs(speed) >= Flick && speed * nearest.Distance >= 0 ? -MathF.Sign(speed) : 0;
        list.SnapTo(Math.Clamp(nearest.Index + step, 0, Count - 1));
    }

    void OnSliderValue(float value)
    {
        dragSliderTime = Clock.RealTime;
        var index = (int)MathF.Ceiling(value * (Count - 1));
        if (Math.Abs(index - list.Nearest) > 1)
            list.ShowFrom(index - Math.Sign(index - list.Nearest));
        list.SnapTo(index);
    }

    ListItem RowOf(ListView view, int index)
    {
        var row = view.Take("HeroListItemHubUI");
        var team = EditTeamNewModel.Instance.GetTeamHeroList(index + 1);
        RaidsHeroItemInfoScript.ShowTeam(row.Transform, team, OpenHeroInfoType.FromRaidsReadyToBattle, OpenHeroInfoFrom.Own, editTeam);
        return row;
    }
}
