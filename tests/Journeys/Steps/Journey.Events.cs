using Orvex.UI;

namespace Kettlehelm.Journeys;

// The map of the events.
public abstract partial class Journey
{
    /// <summary>A Monday on which the timetable of <see cref="ConfActiveRefresh"/> begins anew.</summary>
    static readonly DateTimeOffset firstEventDay = new(2027, 1, 18, 9, 0, 0, TimeSpan.Zero);

    protected static bool IsOnEventMap =>
        ScreenManager.IsOpen(ScreenType.SCREEN_QUEST)
        && WindowManager.CurrentWindow == -1
        && QuestMapModel.Instance.CurQuestMapState == QuestMapState.QuestMap;

    /// <param name="id">The event's row of the timetable.</param>
    protected static Target MarkOf(int id) => Target.Of<QuestMapItemScript>(mark => mark.m_QuestInfo?.Id == id);

    protected static Target MineGate => "MineWarItem";

    protected static Target EventLevel(int level) => Target.Of<QuestActiveLevelItemScript>(row => row.Level.Id == level);

    /// <summary>Before the start: it is nine in the morning of that day of the events' timetable.</summary>
    protected void BeginOnEventDay(int day) => Beginning = firstEventDay.AddDays(day);

    /// <summary>From home.</summary>
    protected void OpenEvents()
    {
        Tap("Button_Events");
        AwaitEventMap();
    }

    /// <summary>The whole map shows, with the main display over it.</summary>
    protected void AwaitEventMap()
    {
        WaitUntil(static () => IsOnEventMap, "the map of the events shows");
        See("Image_Map");
        See("Button_Heroes");
    }

    /// <summary>In an editor: puts the heroes into the team, from its first position on.</summary>
    protected void Muster(params int[] heroes)
    {
        foreach (var (index, hero) in heroes.Index())
        {
            Tap(TeamPosition(index + 1));
            PickHero(hero);
            ClosePicker();
        }
    }

    /// <summary>Leaves the battle by the back key.</summary>
    protected void Flee()
    {
        Back();
        Tap("battle_exit_button_quit");
    }

    /// <summary>Goes on from a result, past the player's new level if there is one.</summary>
    protected void LeaveResult(Target button)
    {
        Tap(button);
        if (WindowManager.IsActive(WindowType.Window_PlayerLevelUp))
            Back();
    }
}
