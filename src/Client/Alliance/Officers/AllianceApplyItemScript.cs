/// <summary>Somebody who wants to join, with what they have written. The row stays until the server's update takes it away.</summary>
public class AllianceApplyItemScript : Component
{
    public PlayerBadge badge = null!;
    public Text Text_Name = null!;
    public Text Text_Request = null!;
    public GameButton GameButton_Accept = null!;
    public GameButton GameButton_Reject = null!;

    long playerId;
    Action? tapped;

    public void InitUI(AllianceMemberRequestInfo letter, Action onTap)
    {
        playerId = letter.Id;
        tapped = onTap;
        badge.Show(letter.Look);
        Text_Name.ShowName(letter.Name);
        Text_Request.ShowTyped(PlayerText.Message(letter.RequestDesc));
    }

    protected override void OnCreate()
    {
        GetComponent<GameButton>()!.onEnableClick.Add(() => tapped?.Invoke());
        GameButton_Accept.onEnableClick.Add(() => AllianceModel.Instance.CSLeagueRequestAccept(playerId));
        GameButton_Reject.onEnableClick.Add(() => AllianceModel.Instance.CSLeagueRequestReject(playerId));
    }
}
