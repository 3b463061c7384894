namespace Kettlehelm.Servers.Game;

/// <summary>What the client must know of the server itself: which features are open.</summary>
sealed class GameSystem : Domain
{
    /// <summary>The features that wait for a word from the server. Everything else is open until it is closed.</summary>
    static readonly Dictionary<string, string> Switches = new()
    {
        ["seven_daily_open"] = "1",
        ["avatar_shop_func_open"] = "1",
        ["chat_filter_special_control"] = "[{}]",
        ["reward_video_func_close"] = "0",
        ["stronghold_level_limit_close"] = "20",
        ["titan_ext_drop_close"] = "0",
    };

    readonly bool hasTutorial;

    public GameSystem(bool hasTutorial)
    {
        this.hasTutorial = hasTutorial;
        On<CSBackToMainCity>((_, _) => { });
    }

    public override void Enter(Player player)
    {
        SendSwitches(player);
        player.Send(new SCAbTestInit());
        player.Send(new SCMopubAdInit());
    }

    public override void NewDay(Player player) => SendSwitches(player);

    /// <summary>Tells what an operator has closed or opened.</summary>
    public override void Tick(Player player)
    {
        if (player.IsListening && !Feature.Closed(player.World).SequenceEqual(player.Session!.Closed))
            SendSwitches(player);
    }

    void SendSwitches(Player player)
    {
        var closed = player.Session!.Closed = Feature.Closed(player.World);
        var today = new Dictionary<string, string>(Switches)
        {
            ["year_hero_summon_close"] = SummonCalendar.IsYearHeroAway(player.World.Now) ? "1" : "0",
            ["new_guide_special_control"] = hasTutorial ? "[]" : "[{}]",
            ["trigger_guide_close"] = hasTutorial && !player.Get<GuideState>().IsOff ? "0" : "1",
        };
        foreach (var feature in Feature.All.Where(feature => feature.Switch != null))
            today[feature.Switch!] = feature.ValueOf(closed.Contains(feature.Name));
        player.Send(
            new SCGameSwitchList { switchs = [.. today.Select(pair => new DGameSwitch { switchKey = pair.Key, switchValue = pair.Value })] }
        );
    }
}
