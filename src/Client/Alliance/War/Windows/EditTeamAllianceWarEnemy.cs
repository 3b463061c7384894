/// <summary>The team that the player is about to attack, on a panel that slides in below their own.</summary>
public class EditTeamAllianceWarEnemy : Component
{
    public Transform teamGroup = null!;
    public Text nameText = null!;
    public Text powerText = null!;
    public Text availableText = null!;
    public Text bonusText = null!;
    public GameButton backButton = null!;
    public UTweenPosition enemyTweenPosition = null!;

    /// <summary>Fills it, and leaves it out of sight.</summary>
    public void Open(WarMemberInfo member)
    {
        // Stopped before the reset, so that a slide still under way can't carry the panel off its
        // starting place again.
        enemyTweenPosition.Stop();
        enemyTweenPosition.ResetPosition(isFrom: true);
        nameText.ShowName(member.Name);
        powerText.Content = $"{TextOf("ui_tips_title_TeamPower")}  {member.TeamPower}";
        // The cast cuts the fraction off: 12.9 points show as 12.
        availableText.SetI18N("alliance_war_player_score_001", (int)member.CurrentPoint);
        bonusText.SetI18N("alliance_war_player_score_002", (int)member.BonusPoint);
        // Goes through all positions even if the fighter has no team. ElementAtOrDefault gives
        // null past the end, which hides the card that an earlier target may have left there.
        for (var index = 0; index < TeamData.Positions; index++)
            RowAt(index).SetData(member.WarHeroInfos.ElementAtOrDefault(index));
    }

    /// <summary>
    /// Only the way back is wired here; the team editor's own button plays the slide forward.
    /// </summary>
    protected override void OnCreate() => backButton.onEnableClick.Add(enemyTweenPosition.PlayBackward);

    /// <summary>
    /// Rows are made once and then reused. With two children, 0 and 1 are found and 2 is added, so
    /// rows must be asked for in rising order.
    /// </summary>
    EditTeamAllianceWarItem RowAt(int index) =>
        index < teamGroup.ChildCount
            ? teamGroup.GetChild(index).GetComponent<EditTeamAllianceWarItem>()!
            : UITemplate.Add<EditTeamAllianceWarItem>("Window_EditTeam/EditTeamAllianceWarItem", teamGroup);
}
