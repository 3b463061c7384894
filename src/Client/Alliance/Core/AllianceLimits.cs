/// <summary>What the alliance's forms allow.</summary>
public static class AllianceLimits
{
    public static (int Min, int Max) NameLength => Range("ALLIANCE_NAME_CHARACTER_NUMBER");

    public static int DescLength => Range("ALLIANCE_DESCRIPTION_CHARACTER_NUMBER").Max;

    public static int NoticeLength => ConfConstants.Int("ALLIANCE_NOTICE_CHARACTER_NUMBER");

    public static int Labels => ConfConstants.Int("ALLIANCE_LABELS_SELECTED_MAX_NUMBER");

    public static int CreateCost => ConfConstants.Int("ALLIANCE_CREATE_COST");

    /// <summary>The trophies that can be asked for one step up (1) or down (-1); beyond one end comes the other.</summary>
    public static int StepTrophies(int trophies, int way)
    {
        var (min, max) = Range("ALLIANCE_CUP_SECTION");
        var next = trophies + way * ConfConstants.Int("ALLIANCE_CUP_SECTION_UNIT");
        return next < min ? max
            : next > max ? min
            : next;
    }

    static (int Min, int Max) Range(string key)
    {
        var ends = ConfConstants.Get(key)!.value.Split(',');
        return (int.Parse(ends[0]), int.Parse(ends[1]));
    }
}
