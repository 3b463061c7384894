/*
 * Runs the main HUD from the compiled patch with a sample player and, if asked, a running event.
 * Build first puts the patch where the game looks for a downloaded one, then opens the bundles,
 * registers the configuration and fills the models, and only then starts the patch and shows its
 * view. Red dots and the "aside" notice follow once the view exists. Ticker keeps notifications
 * moving meanwhile.
 */
using Orvex;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// The main HUD out of the patch, for a player of level 24. "Hud aside" shows it out of the way, "Hud race" and "Hud special" with an
/// event.
/// </summary>
sealed class Hud : GalleryScene
{
    public override void Build(Transform canvas)
    {
        if (GameContent.Patch is not { } patch)
        {
            LogHub.Error("Build src/Patch first.");
            return;
        }
        // The game takes a patch from its own folder before the packaged one.
        Folders.Data = Directory.CreateTempSubdirectory("gallery-").FullName;
        // Has to come after Folders.Data is set and before the path below is put together from its
        // result.
        CPathManager.Instance.InitPath(null);
        var downloaded = Path.Combine(CPathManager.Instance.outerResourcesPath, "assets/gameassets/materials", hotMgr.ResName);
        // File.Copy does not create missing folders, and it throws if the target is already there.
        Directory.CreateDirectory(Path.GetDirectoryName(downloaded)!);
        File.Copy(patch, downloaded);

        Stage.OpenBundles();
        ConfFact.Register();
        FillPlayer();
        // The pattern admits just these two words, so whatever is not "race" here is "special".
        if (Arguments is ["race" or "special", ..])
            BeginEvent(Arguments[0] == "race" ? QuestMainType.MonthRace : QuestMainType.ActiveLevel);
        ApplicationModel.Instance.SetSwitch([new() { switchKey = "seven_daily_open", switchValue = "1" }]);
        SignInModel.Instance.SevenDailyInfos = [new() { sn = 1, status = SignInDay.Open }];
        WorldMapModel.Instance.PassNomalLevelIds.Add(10105);
        canvas.SceneObject.AddComponent<Ticker>();

        hotMgr.Init();
        // The view's class is found by its name in the patch, so renaming it there breaks this
        // line without a compiler error.
        hotMgr.appdomain!.Instantiate<UIView>("Hot_Project.Windows_MainUIScript").Show(canvas);
        RedDotManager.Instance.SetPoint(RedDotType.Task, 3);
        RedDotManager.Instance.SetPoint(RedDotType.Email, 1);
        RedDotManager.Instance.SetPoint(RedDotType.Hero, 12);
        // Sent after Show, when the HUD is there to react.
        if (Arguments is ["aside", ..])
            NotificationManager.Instance.Notify(ApplicationCMD.Relocate_MainUITween, false);
    }

    /// <summary>
    /// Adds the event through the handler for server messages. Half of the largest long is an end
    /// that is never reached, and it leaves room for sums that would overflow with the full value.
    /// </summary>
    static void BeginEvent(QuestMainType kind) =>
        QuestMapModel.Instance.SCActivityBarrierAdd(
            new()
            {
                barrierInfos = new()
                {
                    activeRefresh = new()
                    {
                        activitySN = 1,
                        activeMainType = (int)kind,
                        rarityLevel = EventRarity.Rare,
                        endTime = long.MaxValue / 2,
                    },
                },
            }
        );

    /// <summary>
    /// Experience is 620 of 1000, so a bar for it is neither empty nor full.
    /// </summary>
    static void FillPlayer()
    {
        var player = PlayerModel.Instance;
        player.Name = "Maren";
        player.Level = 24;
        player.Exp = 620;
        player.MaxExp = 1000;
        player.ImageId = 203;
        player.Food = 1480;
        player.Mineral = 920;
        player.PeopleNum = 310;
        player.Gem = 1265;
    }

    /// <summary>Delivers the events that the game's own loop would.</summary>
    sealed class Ticker : Component
    {
        protected override void OnUpdate() => NotificationManager.Instance.Update();
    }
}
