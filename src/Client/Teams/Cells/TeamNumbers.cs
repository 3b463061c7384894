/// <summary>A team's power and cost, each with its tip.</summary>
public class TeamNumbers : Component
{
    const float CountSeconds = 0.6f;
    const float ArrowSeconds = 1;

    public GameButton GameButton_TeamPower = null!;
    public GameButton GameButton_TeamCost = null!;
    public Text Text_TeamPower = null!;
    public Text Text_TeamCost = null!;
    public Image Image_Up = null!;
    public Image Image_Down = null!;

    /// <summary>
    /// The power of the last Show, with or without animation. It starts at 0, so a first animated
    /// Show counts up from there.
    /// </summary>
    int lastPower;

    /// <param name="isPlayAnim">A changed power counts to its new value, and an arrow shows which way.</param>
    public void Show(TeamData team, bool isPlayAnim = false)
    {
        team.GetTeamCostAndPower(out var cost, out var power);
        // The limit comes from the row of the player's level; without such a row the cost text
        // stays untouched.
        if (ConfHuman.Get(PlayerModel.Instance.Level) is { } level)
            Text_TeamCost.Content = $"{cost}/{level.teamCost}";

        // Ends a count or arrow still running from an earlier Show, which would otherwise go on
        // writing over the new text.
        Tween.StopOf(this);
        Image_Up.SceneObject.SetActive(false);
        Image_Down.SceneObject.SetActive(false);
        if (isPlayAnim && power != lastPower)
            Count(lastPower, power);
        else
            Text_TeamPower.Content = $"{power}";
        // Set after Count, which needs the old value as its start.
        lastPower = power;
    }

    protected override void OnCreate()
    {
        GameButton_TeamPower.onEnableClick.Add(onHandleTeamPower);
        GameButton_TeamCost.onEnableClick.Add(onHandleTeamCost);
    }

    void onHandleTeamPower() =>
        TipManager.ShowTipBeside("ui_tips_title_TeamPower", "ui_tips_content_TeamPower", GameButton_TeamPower.Transform);

    void onHandleTeamCost() =>
        TipManager.ShowTipBeside("ui_tips_title_TeamCost", "ui_tips_content_TeamCost", GameButton_TeamCost.Transform);

    void Count(int from, int to)
    {
        // The tween works in fractions, and the cast cuts them off so that whole numbers show.
        Tween.To(() => from, power => Text_TeamPower.Content = $"{(int)power}", to, CountSeconds, this);
        // Show calls this only for a changed power, so the other branch is a true fall.
        if (to > from)
            Drift(Image_Up, -37, 37);
        else
            Drift(Image_Down, 37, -30);
    }

    void Drift(Image arrow, float fromY, float toY)
    {
        arrow.SceneObject.SetActive(true);
        // Puts the arrow at its start in full colour at once, as an earlier run leaves it at the
        // end and transparent.
        Place(0);
        Tween.To(static () => 0f, Place, 1, ArrowSeconds, this).SetEase(Ease.Linear);

        void Place(float way)
        {
            // Only Y and alpha change. Halfway, the up arrow is at Y 0 and the down arrow at 3.5,
            // both at alpha 0.5.
            arrow.Transform.AnchoredPosition = arrow.Transform.AnchoredPosition with { Y = float.Lerp(fromY, toY, way) };
            arrow.Color = arrow.Color.WithAlpha(1 - way);
        }
    }
}
