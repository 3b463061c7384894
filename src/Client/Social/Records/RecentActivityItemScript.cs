/// <summary>One reward of the records: what it was for, when it came and what it held.</summary>
public class RecentActivityItemScript : Component
{
    const float CellScale = 0.76f;
    const float OwnFontSize = -1;
    /// <summary>
    /// Height of a row apart from its cells. SetData adds the cells' preferred height to it, so
    /// cells that need 200 make a row of 304.
    /// </summary>
    const float HeadAndFoot = 104;
    const int CountsOrStars = 1;

    /// <summary>By the record's type, which counts from 1.</summary>
    static readonly string[] Names =
    [
        "setting_reward_show_panel_titan_reward_desc",
        "setting_reward_show_panel_reward_desc_002",
        "setting_reward_show_panel_reward_desc_001",
        "setting_reward_show_panel_reward_desc_003",
        "setting_reward_show_panel_reward_desc_004",
        "setting_reward_show_panel_reward_desc_006",
        "setting_reward_show_panel_reward_desc_005",
        "setting_reward_show_panel_hero_gates",
        "setting_reward_show_panel_reward_desc_007",
        "summon_artifact_name_001",
        "setting_reward_show_panel_reward_desc_008",
    ];

    public Text Text_Time = null!;
    public Text Text_Name = null!;
    public Text Text_Title = null!;

    /// <summary>The template of a cell, and what holds the cells.</summary>
    public SceneObject Rect_AwardItem = null!;
    public Transform Rect_AwardContent = null!;

    public void SetData(DRewardRecord record)
    {
        // Type 1 reads index 0 and type 11 the last name. A type outside 1 to 11 gives null here
        // instead of throwing.
        Text_Name.SetI18N(Names.ElementAtOrDefault(record.rewardType - 1));
        Text_Title.Content = $"<color=#adff31>{TextOf("setting_reward_show_panel_gained_txt")}</color>";
        // The age is handed over as a function, not as finished text, so it can be worked out
        // again from rewardTime.
        TimedWords.Show(Text_Time, () => TimeHelper.Ago(record.rewardTime));
        // SetData can run again on the same row. Without this the earlier cells would stay and
        // count in the height below.
        EngineUtil.ClearChildrenImmediate(Rect_AwardContent);
        foreach (var reward in record.rewards)
            Rect_AwardItem
                .Copy(Rect_AwardContent)
                .GetComponent<AwardItemScript1>()!
                .SetItemData(reward.type, reward.amountType, reward.amount, CellScale, CountsOrStars, false, OwnFontSize);
        // Measured only now, since the preferred height depends on the cells just added. The width
        // is kept.
        Transform.Size = Transform.Size with { Y = HeadAndFoot + Layout.PreferredSize(Rect_AwardContent).Y };
    }
}
