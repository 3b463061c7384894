/// <summary>Runs the windows, and knows which of them belong to a feature that is closed, counted or followed by pop-ups.</summary>
public class GameWindowNavigator() : WindowNavigator(LayerManager.GetLayerContainer(LayerType.WindowLayer)!, 0.7f, null)
{
    /// <summary>Constants that close a feature's window while their value is "0".</summary>
    static readonly Dictionary<int, string> switches = new()
    {
        [WindowType.Window_Shop] = "SWITCH_OF_SHOP",
        [WindowType.Window_BuyVip] = "SWITCH_OF_VIPVIEW",
        [WindowType.Window_Talent] = "SWITCH_OF_TALENT",
    };

    /// <summary>Windows whose opening is counted.</summary>
    static readonly Dictionary<int, string> lookups = new()
    {
        [WindowType.Window_Mission] = "missions_lookup",
        [WindowType.Window_Email] = "mail_lookup",
        [WindowType.WINDOW_BAG] = "inventory_lookup",
        [WindowType.WINDOW_HEROLIST] = "heroes_lookup",
        [WindowType.WINDOW_RADIS] = "raid_lookup",
        [WindowType.Window_Summon] = "search_lookup",
        [WindowType.Window_Rank] = "rankings_lookup",
        [WindowType.Window_Shop] = "shop_lookup",
    };

    /// <summary>Opens a window, or tells the player that its feature is not open yet.</summary>
    public override void ShowWindow(int id, object? data, Transform? parent, int level, AlignType align)
    {
        if (IsClosed(id))
        {
            Dialogs.Toast("function_delay_open");
            return;
        }
        if (lookups.TryGetValue(id, out var key))
            SDKManager.Instance?.SendSDKTrackGameEvent("custom_active", key, "1");
        base.ShowWindow(id, data, parent, level, align);
    }

    protected override void OnWindowClose(IWindow window)
    {
        base.OnWindowClose(window);
        if (window is UIWindow { LetsPopUpsFollow: true })
            MessageQueueManager.Instance.CheckMessageQueue(window.Id);
    }

    static bool IsClosed(int id) =>
        id switch
        {
            WindowType.Window_ArtifactInventory or WindowType.Window_BuildFurnace => !ArtifactModel.Instance.CheckArtifactOpen(),
            _ => switches.TryGetValue(id, out var constant) && ConfConstants.Get(constant)?.value == "0",
        };
}

/// <summary>Runs the full-screen screens.</summary>
public class GameScreenNavigator() : WindowNavigator(LayerManager.GetLayerContainer(LayerType.ScreenLayer)!, 0.7f, null);
