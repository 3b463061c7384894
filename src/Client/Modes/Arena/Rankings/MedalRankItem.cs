/// <summary>A player in the ranking by medals.</summary>
public class MedalRankItem : Component
{
    public void SetItemData(DHumanRankingInfo entry) =>
        GetComponent<RankingRow>()!.Show(entry.ranking, PlayerLook.Of(entry), $"{entry.score}", new() { targetId = entry.id });
}
