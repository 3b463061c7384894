/// <summary>The alliance's harpoons on their way to the three marks of better loot. Its style is "harpoon-hits".</summary>
public class AllianceHarpoonHit : Component
{
    public Text title = null!;
    public Image[] progress = [];
    public Text[] progressTexts = [];

    /// <summary>Where its tip stands, seen from itself.</summary>
    public Vector2 tipPos;

    IReadOnlyList<int> harpoonNumConfig = [];
    int atkNum;

    bool HasMarks => harpoonNumConfig.Count >= progress.Length;

    /// <summary>It hides itself from a player who can't make harpoons.</summary>
    public void SetData(IReadOnlyList<int> marks, int hits)
    {
        harpoonNumConfig = marks;
        atkNum = hits;
        SceneObject.SetActive(AllianceModel.Instance.AllianceBossShowHarpoonHit);
        title.SetI18N("titan_harpoon_hit_number_txt", hits);
        for (var (i, from) = (0, 0); i < progress.Length; i++)
        {
            var mark = HasMarks ? marks[i] : 0;
            progress[i].FillAmount = mark > from ? Math.Clamp((float)(hits - from) / (mark - from), 0, 1) : 0;
            progressTexts[i].Content = $"{mark}";
            from = mark;
        }
    }

    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(Explain);

    void Explain()
    {
        if (HasMarks)
            TipManager.ShowCommonTip(
                TextOf("titan_harpoon_tips_title", atkNum),
                TextOf("titan_harpoon_tips_desc", harpoonNumConfig[0], harpoonNumConfig[1], harpoonNumConfig[2]),
                this.Beside(tipPos)
            );
    }
}
