/// <summary>The pictures of chests, closed and open.</summary>
public static class BoxNames
{
    /// <summary>
    /// The c and the o series both run from 1 to 7, so a number that is valid in one is valid in
    /// the other. Neither has a 0, so a zero-based index needs 1 added.
    /// </summary>
    public const string box_task_c1 = "box_task_c1";
    public const string box_task_c2 = "box_task_c2";
    public const string box_task_c3 = "box_task_c3";
    public const string box_task_c4 = "box_task_c4";
    public const string box_task_c5 = "box_task_c5";
    public const string box_task_c6 = "box_task_c6";
    public const string box_task_c7 = "box_task_c7";
    public const string box_task_o1 = "box_task_o1";
    public const string box_task_o2 = "box_task_o2";
    public const string box_task_o3 = "box_task_o3";
    public const string box_task_o4 = "box_task_o4";
    public const string box_task_o5 = "box_task_o5";
    public const string box_task_o6 = "box_task_o6";
    public const string box_task_o7 = "box_task_o7";
    /// <summary>
    /// For each of the four icon chests the open picture has the name of the closed one plus _open,
    /// so appending that ending to a closed name gives an existing constant.
    /// </summary>
    public const string icon_copperchest = "icon_copperchest";
    public const string icon_copperchest_open = "icon_copperchest_open";
    public const string icon_goldchest = "icon_goldchest";
    public const string icon_goldchest_open = "icon_goldchest_open";
    public const string icon_silverchest = "icon_silverchest";
    public const string icon_silverchest_open = "icon_silverchest_open";
    public const string icon_whitegoldchest = "icon_whitegoldchest";
    public const string icon_whitegoldchest_open = "icon_whitegoldchest_open";
}
