/// <summary>The leagues side by side, a page each; the one in the middle is the largest.</summary>
public class LeaguePager : Component
{
    const float scaleTime = 0.1f;
    const float AsideScale = 0.8f;

    public PageView pages = null!;
    public Transform content = null!;

    readonly List<RaidRankItemScript> cards = [];

    /// <summary>Makes the cards, once.</summary>
    /// <param name="showRanking">What a tap on the player's own league does.</param>
    public void Init(Action showRanking)
    {
        for (var i = 0; i < ConfRaidRank.array.Count; i++)
        {
            cards.Add(UITemplate.Add<RaidRankItemScript>("Window_Raids/RaidRankItem", content));
            cards[i].rank_btn.onEnableClick.Add(showRanking);
        }
        pages.SetPageViewNum(cards.Count);
        pages.OnPageChanged = UpdateRaidsRank;
    }

    public void Show(int ownLeague)
    {
        foreach (var (card, league) in cards.Zip(ConfRaidRank.array))
            card.Show(league, league.sn == ownLeague);
        Layout.Rebuild(content);
        pages.SetIndexByOpen(ownLeague - 1);
        UpdateRaidsRank(ownLeague - 1);
    }

    void UpdateRaidsRank(int page)
    {
        Tween.StopOf(this);
        foreach (var (index, card) in cards.Index())
        {
            var scale = new Vector3(index == page ? 1 : AsideScale);
            Tween.To(() => card.Face.LocalScale, value => card.Face.LocalScale = value, scale, scaleTime, this);
        }
    }
}
