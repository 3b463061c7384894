/// <summary>Registers the full-screen screens once, at the start.</summary>
public class ScreenController : AppController
{
    /// <summary>
    /// InitController hands each row to ScreenManager as it stands. The class is a plain Type, so a
    /// wrong one still compiles here, while RegistScreen&lt;T&gt; lets the compiler insist on a
    /// UIScreen.
    /// </summary>
    internal static readonly (int Id, Type Class, string Template)[] Screens =
    [
        (ScreenType.BATTLE_SCREEN, typeof(ScreenBattle), "Battle/Screen_Battle"),
        (ScreenType.SELECT_GATE, typeof(Screen_WorldMapScript), "WorldMap/Screen_WorldMap"),
        (ScreenType.SELECT_GATE_S2, typeof(Screen_WorldMapS2), "WorldMap/Screen_WorldMapS2"),
        (ScreenType.SELECT_GATE_S3, typeof(Screen_WorldMapS3), "WorldMap/Screen_WorldMapS3"),
        (ScreenType.SCREEN_QUEST, typeof(Screen_QuestMapScript), "QuestMap/Screen_QuestMap"),
        (ScreenType.HOME_SCREEN, typeof(ScreenHome), "Home/Screen_Home"),
        (ScreenType.SCREEN_ALLIANCE_WAR, typeof(Screen_AllianceWarMap), "Window_Alliance/Screen_AllianceWarMap"),
    ];

    protected override void InitController()
    {
        // The table has no column for the alignment, so its screens are all centred.
        foreach (var (id, screen, template) in Screens)
            ScreenManager.RegistScreen(id, screen, template, AlignType.Center);
    }

    /// <summary>
    /// Adds a single screen outside the table. The resource id fills two arguments of the manager's
    /// method, and the caller chooses the alignment.
    /// </summary>
    public void RegistScreen<T>(int screenId, string resourceId, AlignType align)
        where T : UIScreen => ScreenManager.RegistScreen<T>(screenId, resourceId, resourceId, align, false, "");
}

/// <summary>Sounds are played by their id and need no registration; a patch may add some here.</summary>
public class SoundController : AppController
{
    protected override void InitController() { }
}
