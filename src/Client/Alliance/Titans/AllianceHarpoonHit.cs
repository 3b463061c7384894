/// <summary>The alliance's harpoons on their way to the three marks of better loot. Its style is "harpoon-hits".</summary>
public class AllianceHarpoonHit : Component
{
    static readonly Vector2 tip = new(0, 1.5f);

    public Text title = null!;
    public Image[] fills = [];
    public Text[] marks = [];

    /// <summary>
    /// Null until the first Show. Explain relies on it, so a tap must not come before that.
    /// </summary>
    AllianceTitanInfo? titan;

    /// <summary>Hides itself from a player who has no harpoons.</summary>
    public void Show(AllianceTitanInfo shown)
    {
        titan = shown;
        var goals = shown.HarpoonNumConfig;
        // With fewer goals than bars the loop below would read past the end of the list, so the
        // whole component hides instead. There must be at least as many marks as fills.
        SceneObject.SetActive(AllianceModel.Instance.AllianceBossShowHarpoonHit && goals.Count >= fills.Length);
        if (!SceneObject.ActiveSelf)
            return;
        title.SetI18N("titan_harpoon_hit_number_txt", shown.HarpoonAttackNum);
        for (var i = 0; i < fills.Length; i++)
        {
            var from = i == 0 ? 0 : goals[i - 1];
            // Each bar covers only the stretch from the goal before it to its own. With goals 10,
            // 30 and 60 and 20 hits the bars stand at 1, 0.5 and 0. A goal no higher than the one
            // before gives an empty bar, which also avoids dividing by zero.
            fills[i].FillAmount = goals[i] > from ? Math.Clamp((float)(shown.HarpoonAttackNum - from) / (goals[i] - from), 0, 1) : 0;
            marks[i].Content = $"{goals[i]}";
        }
    }

    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(Explain);

    void Explain()
    {
        var goals = titan!.HarpoonNumConfig;
        TipManager.ShowCommonTip(
            TextOf("titan_harpoon_tips_title", titan.HarpoonAttackNum),
            TextOf("titan_harpoon_tips_desc", goals[0], goals[1], goals[2]),
            this.Beside(tip)
        );
    }
}
