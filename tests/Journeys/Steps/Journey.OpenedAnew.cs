using Orvex.Engine;

namespace Kettlehelm.Journeys;

// What has stayed open while time passed or a setting changed shows what it shows when it is opened now.
public abstract partial class Journey
{
    const string Hud = "Windows_MainUI";

    /// <summary>Odd, so that nothing lies exactly on the border of two rows.</summary>
    const float RowHeight = 9.7f;

    /// <summary>
    /// What goes when it has been seen, and the chat, where others go on. The badges of the shop, the events and the alliance count from
    /// the sign-in on.
    /// </summary>
    static readonly string[] passing =
    [
        "Rect_New",
        "Rect_NewCount",
        "New",
        "GuideBrightButton",
        "Rect_Chat",
        "Button_Shop",
        "Button_Events",
        "Button_Alliance",
        "rotator", // turns until a video is ready
    ];

    /// <summary>What the watchtower gathers goes on while the window that shows it opens anew.</summary>
    static readonly string[] growing =
    [
        "CollectInfo/FoodGroup/Num",
        "CollectInfo/IronGroup/Num",
        "Window_WatchTowerAd/BuildingInfo/Production/foodNum",
        "Window_WatchTowerAd/BuildingInfo/Production/ironNum",
        "Rect_Player/tower_bg/Rect_Food/num",
        "Rect_Player/tower_bg/Rect_Iron/num",
    ];

    static UIWindow? InFront =>
        (UIWindow?)WindowManager.Navigator!.GetWindow(WindowManager.CurrentWindow) ?? ScreenManager.GetScreen(ScreenManager.CurrentScreen);

    /// <summary>The window or map in front or, at home, the whole game. The journey can't go on from there.</summary>
    void OpenAnew(Interruption after)
    {
        // A guide's talk comes once.
        if (GuideManager.Instance.IsGuide)
            return;
        if (IsLeftAlone)
        {
            // The start folds it up.
            if (Sees("Tray"))
                Back();
            Compare(Hud, StartAnew);
        }
        else if (InFront is { } window && OpensAlike(window, after))
            Compare(window.GetType().Name, after == Interruption.Account ? () => StartAnewIn(window) : () => Reopen(window));

        void StartAnewIn(UIWindow window)
        {
            StartAnew();
            Show(window);
        }

        void StartAnew()
        {
            Leave();
            ComeBack();
        }
    }

    static bool OpensAlike(UIWindow window, Interruption after) =>
        window switch
        {
            // They come once.
            Window_RaidReadyToBattleScript or Window_MineReadyToBattleScript => false,
            Window_BattleResultScript or Window_PvpBattleResultScript => false,
            Window_GetDiamondScript or Window_EnemyRaidScript or Window_SetNameScript => false,
            Window_AllianceWarResultsScript or Window_AllianceTitanHuntResultScript => false,
            // It tells the date.
            Window_GmScript => false,
            ScreenBattle or ScreenHome => false,
            // Other players are looked up at each visit, and hunt on, and pools turn their cards.
            Window_RaidPlayerInfo or Window_AllianceTitanDamageListScript or PoolWindow => false,
            // It opens with its members.
            Window_AllianceScript => Sees("Tabs/Members/Chosen"),
            // Wardens win and lose medals and ore over night.
            Window_AllianceCreatedScript or Window_AllianceInfoScript or Window_StagePvpScript => after != Interruption.Midnight,
            Window_RankScript or Window_MineRankScript => after != Interruption.Midnight,
            // Letters come in the language of the visit, and the list of languages closes with the choice.
            Window_EmailScript or Window_LanguageListScript => after != Interruption.Language,
            // Another player may have another calendar, the chat points at its rules once, and others hunt while the game starts.
            CalendarWindow or Window_ChatScript or Window_AllianceTitanHuntScript => after != Interruption.Account,
            // The chat may still be letting the other player in.
            Window_ChatRoomListScript => after != Interruption.Account,
            // Rewards may still be coming out, one after the other.
            _ => !Sees(Target.Of<BoxRewardScript>()),
        };

    static WindowNavigator NavigatorOf(UIWindow window) => window is UIScreen ? ScreenManager.Navigator! : WindowManager.Navigator!;

    void Reopen(UIWindow window)
    {
        EngineLoop.Post(() => NavigatorOf(window).HideWindow(window.Id));
        Frames(1);
        // What has waited for it to close may lie there now.
        if (Places.OpenWindows().All(openBefore.Contains))
            Show(window);
    }

    void Show(UIWindow window)
    {
        steps.Add($"open {window.GetType().Name} anew");
        var (id, data) = (window.Id, window.Data);
        EngineLoop.Post(() => NavigatorOf(window).ShowWindow(id, data, null, -1, AlignType.None));
        Frames(2);
        Rest();
    }

    void Compare(string view, Action openAnew)
    {
        isOver = true;
        // It lies over some of what is compared.
        if (TipManager.IsTipOpen)
        {
            EngineLoop.Post(static () => TipManager.HideAllTips());
            Frames(1);
        }
        var (place, before, said) = (Whereabouts, LooksOf(view), Said());
        Picture("as it has stayed");
        openAnew();
        // Something else may follow when it closes, or lie over it, and somebody may say something.
        if (Whereabouts != place || before.Count == 0 || Said() != said)
            return;
        var now = LooksOf(view);
        NoteFlaws(
            from path in before.Concat(now).Select(static looks => looks.Key).Distinct()
            where !IsAlike(before[path].ToList(), now[path].ToList(), growing.Any(path.EndsWith))
            select $"{path} shows {List(before[path])}, and {List(now[path])} when it is opened anew."
        );

        static int Said() => NewChatModel.Instance.mainUIChatMsgList.Count + NewChatModel.Instance.allianceChatList.Count;

        static bool IsAlike(List<Look> before, List<Look> now, bool grows) =>
            before.Count == now.Count
            && before.Zip(now).All(pair => pair.First.IsAlike(pair.Second) || grows && pair.First.HasGrownTo(pair.Second));

        static string List(IEnumerable<Look> looks) => looks.Any() ? string.Join(", ", looks) : "nothing";
    }

    /// <summary>
    /// The words and pictures of a view by the paths of their objects, from its upper left corner on, without what is typed and what
    /// passes.
    /// </summary>
    ILookup<string, Look> LooksOf(string view) =>
        new Sight()
            .InFront.Where(static shown => shown.Drawable is Text or Image)
            .Where(shown => shown.View.PlainName() == view)
            .Where(static shown => !shown.Transform.Above<InputField>().Any())
            .Where(static shown => !shown.Transform.Lineage().Any(IsPassing))
            .OrderByDescending(static shown => MathF.Floor(shown.Area.Center.Y / RowHeight))
            .ThenBy(static shown => shown.Area.Center.X)
            .ToLookup(static shown => shown.Transform.PathName(), shown => Look.Of(shown, stillness.IsRestless(shown.Drawable)));

    static bool IsPassing(Transform at) =>
        passing.Contains(at.Name) || at.View().PlainName() != Hud && at.SceneObject.GetComponent<RedDot>() != null;
}
