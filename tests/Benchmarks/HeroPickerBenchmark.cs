/*
 * Runs the benchmarks of HeroListBenchmark on the window that picks a hero for a team, by
 * overriding its template, list path, data and window; the base's check for 300 entries applies
 * here too.
 */
using Orvex.UI;

/// <summary>The same heroes, offered for a team.</summary>
public class HeroPickerBenchmark : HeroListBenchmark
{
    protected override string Template => "Window_EditTeam/Window_ChangeHeroForEditTeam_New";

    protected override string ListPath => "Bottom/Image_Bg/List";

    protected override object Data => new TeamPicker.Param(1, 0, 1, WindowType.Window_EditTeam, null);

    protected override UIWindow Make() => new Window_ChangeHeroForEditTeam_New();
}
