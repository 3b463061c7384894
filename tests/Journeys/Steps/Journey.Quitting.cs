using Orvex.Engine;

namespace Kettlehelm.Journeys;

// Who leaves before they have heard the servers' news must hear the same after the next start.
public abstract partial class Journey
{
    /// <summary>What has come by itself since the news, each window with its words.</summary>
    readonly HashSet<string> told = [];

    /// <summary>The same journey is played twice up to here: first the player goes home and is told, then they leave before that.</summary>
    void HearNewsAndQuit(Incident incident)
    {
        // A payment or a video wants its end first, and who has logged in by name comes back as somebody else.
        if (ownSheets.Any(Sees) || GameConfigManager.Instance.HideSDKLogin)
            return;
        HearNews(incident.Seed);
        NoteTold(incident);
        if (incident.Stayed is null)
        {
            // As any window does that closes.
            EngineLoop.Post(static () => MessageQueueManager.Instance.CheckMessageQueue(-1));
            HearOut(incident);
            return;
        }
        // The result of a fight may be the first to show.
        TolerateUnseenHud();
        // What already shows is told, also behind a notice that lies over it.
        var seen = Places.OpenWindows().Select(static window => $"{window.GetType().Name} (").ToList();
        QuitAndArrive(incident.Seed);
        HearOut(incident);
        var untold = incident.Stayed.told.Except(told).Where(news => !seen.Exists(news.StartsWith)).ToList();
        if (untold.Count > 0)
            throw new JourneyFault($"Who stays is told this, and who leaves never hears of it: {string.Join("; ", untold)}.");
    }

    void QuitAndArrive(int seed)
    {
        if (seed / News.All.Length % 2 == 0)
            Leave();
        else
            Kill();
        Launch();
        // The machine's date may still be in question.
        WaitUntil(static () => IsInGame || ownSheets.Any(Sees), "the game has started", LongestStart);
        EndOwnSheets();
        WaitUntil(static () => IsInGame, "the player is in the game", LongestStart);
    }

    /// <summary>Goes home and closes what pops up there.</summary>
    void HearOut(Incident incident)
    {
        for (var tries = 0; tries < MostBacks && CanGoOn(); tries++)
        {
            Rest();
            NoteTold(incident);
            if (!IsLeftAlone)
                Back();
        }

        // Nothing leads out of a fight without a question.
        bool CanGoOn() =>
            FramesUntil(static () => !IsLeftAlone, 1) && !GuideManager.Instance.IsGuide && Whereabouts != (ScreenType.BATTLE_SCREEN, -1);
    }

    /// <summary>What the journey opens anyway is on the player's way.</summary>
    void NoteTold(Incident incident)
    {
        if (WindowManager.Navigator?.GetWindow(WindowManager.CurrentWindow) is not { } window)
            return;
        var name = window.GetType().Name;
        // Offers take turns, one a day, leaving a team may bring a question, and out of a fight one comes to its chapter or contest.
        if (
            incident.Plain.OpenedWindows.ContainsKey(name)
            || window is GiftWindow or Window_BattlePassOpenScript or Window_TwiceNotarizeScript
            || window is Window_ChapterInfoScript or Window_QuestInfoScript or ContestWindow
        )
            return;
        // A start takes a while, and what happened just now is a minute old then.
        // The chat may still be on its way.
        var words = new Sight()
            .InFront.Where(static shown => !shown.Transform.Above<ChatStrip>().Any())
            .Select(static shown => shown.Words)
            .Where(static words => words.Length > 0 && !words.Any(char.IsDigit) && words != TextOf("player_info_panel_desc_007"));
        told.Add($"{name} ({string.Join(", ", words.Distinct().Order())})");
    }
}
