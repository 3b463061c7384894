/// <summary>A place in a ranking: on gold, silver or copper for the first three. Its style is "rank-sign".</summary>
public class RankSign : Component
{
    static readonly Color onMetal = Color.Parse("#3A1B12");
    static readonly Color onNight = Color.Parse("#FFF3DC");

    public Image mRankBg = null!;
    public Text mRankText = null!;

    public void Show(int rank)
    {
        var isOnPodium = rank is >= 1 and <= 3;
        mRankBg.SetSprite(IconType.Public, isOnPodium ? $"Ui_rank_frame_00{rank + 2}" : "Ui_rank_frame_002");
        mRankText.Content = $"{rank}";
        mRankText.Color = isOnPodium ? onMetal : onNight;
        mRankText.FontSize = rank < 100 ? 80 : 60;
    }
}
