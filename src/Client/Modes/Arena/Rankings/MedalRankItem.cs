/// <summary>A player in the ranking by medals.</summary>
public class MedalRankItem : Component
{
    public void SetItemData(DHumanRankingInfo entry) =>
        GetComponent<RankingRow>()!
            .Show(
                entry.ranking,
                new(entry.name, entry.icon, entry.avatarInfo, entry.score, entry.level) { Alliance = entry.leagueName },
                $"{entry.score}",
                new() { targetId = entry.id }
            );
}
