/// <summary>Where a reward comes from.</summary>
public enum FromType
{
    FROM_PVP_BOX,
    FROM_STAGE_LEVEL,
    FROM_GIFT,
    FROM_DIAMOND_GIFT_BAG,
    FROM_REWARD_VIDEO,
    FROM_RESOLVE_HERO,
    FROM_ALLIANCEWAR,
    FROM_REWARD_VIDEO_WATCH_TOWER,
    FROM_TAROT,
    FROM_SevenDaily,
    FROM_RESET_HERO_TALENT,
    FROM_CHAPTER_MISSION,
    FROM_USE_CODE_GIFT,
}

public partial class Window_ChapterBoxGetRewardScript
{
    /// <summary>A reward to show. Other reward windows take it too.</summary>
    public sealed class Param
    {
        public FromType FromType;

        /// <summary>As they are shown, for the sources that have none of their own.</summary>
        public string? TitleText;
        public string? SubTitleText;
        public DDropInfo? DDropInfo;

        /// <summary>Runs when the player has seen it.</summary>
        public Action? Ok;
    }
}
