/// <summary>A player in the ranking by ore. Their medal is the one that so many medals would give.</summary>
public class MineRankItem : Component
{
    public void SetItemData(DRankingInfo entry) =>
        GetComponent<RankingRow>()!
            .Show(
                entry.ranking,
                new(entry.name, entry.icon, entry.avatarInfo, entry.score, entry.level) { Alliance = entry.leagueName },
                NumHelper.ToNumberString(entry.score),
                new() { targetId = entry.id }
            );
}
