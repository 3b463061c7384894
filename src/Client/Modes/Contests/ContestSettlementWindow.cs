using Orvex.Net;

/// <summary>How the player has done when a race or a round of the tower is decided. Leaving it claims the prizes.</summary>
public abstract class ContestSettlementWindow : BoundWindow
{
    protected override bool MakesWayForPopUps => true;

    protected abstract int ActivitySN { get; }

    protected abstract msg_base Claim { get; }

    /// <summary>The title when the event is gone already.</summary>
    protected abstract string PlainTitle { get; }

    public override void OnBack() => OnConfirmClick();

    protected override void bindingData() => BindButton("GameButton_Confirm", OnConfirmClick);

    protected override void initUI()
    {
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Win);
        var title = Bind<EventTitle>("Rect_Top/Title");
        if (QuestMapModel.Instance.GetQuestInfo(ActivitySN) is { } quest)
            title.Show(quest);
        else
            title.Text_Title.Content = PlainTitle;
    }

    protected void SetRewardContent(int score, int rank, DDropInfo? prizes, bool isEffect)
    {
        Bind<Text>("Rect_Top/Rect_Score/Score/Value").Content = ScoreText.OrDash(score);
        Bind<Text>("Rect_Top/Rect_Score/Ranking/Value").Content = ScoreText.Place(rank);
        Bind<RewardReveal>("Rect_Rewards").RefreshRewardContent(prizes, isEffect);
    }

    void OnConfirmClick()
    {
        closeUI();
        Net.Send(Claim, false);
    }
}
