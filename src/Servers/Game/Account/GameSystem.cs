namespace Kettlehelm.Servers.Game;

/// <summary>What the client must know of the server itself: which features are open, and what a game master may do.</summary>
sealed class GameSystem : Domain
{
    /// <summary>The features that wait for a word from the server. Everything else is open until it is closed.</summary>
    static readonly Dictionary<string, string> Switches = new()
    {
        ["seven_daily_open"] = "1",
        ["avatar_shop_func_open"] = "1",
        ["chat_filter_special_control"] = "[{}]",
        ["equipment_special_control"] = "[{}]",
        ["reward_video_func_close"] = "0",
        ["titan_ext_drop_close"] = "0",
    };

    public GameSystem(bool isTestMode)
    {
        On<CSBackToMainCity>((_, _) => { });
        if (isTestMode)
            On<CSGmCmd>(Command);
    }

    public override void Enter(Player player)
    {
        player.Send(
            new SCGameSwitchList
            {
                switchs = Switches.Select(pair => new DGameSwitch { switchKey = pair.Key, switchValue = pair.Value }).ToList(),
            }
        );
        player.Send(new SCAbTestInit());
        player.Send(new SCMopubAdInit());
    }

    static void Command(Player player, CSGmCmd command)
    {
        switch (command.operateType)
        {
            case 1
                when command.@params is [var item, var count]
                    && int.TryParse(item, out var sn)
                    && int.TryParse(count, out var number)
                    && ConfItem.Get(sn) != null:
                player.Get<ItemBag>().Add(sn, number);
                break;
            case 2:
                Energies.Fill(player, "PveEnergy");
                break;
            case 3:
                Energies.Fill(player, "RaidEnergy");
                break;
            case 4:
                Energies.Fill(player, "BossEnergy");
                break;
            case 5:
                player.Get<ItemBag>().Records.Clear();
                break;
        }
    }
}
