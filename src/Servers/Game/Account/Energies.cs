namespace Kettlehelm.Servers.Game;

/// <summary>The energies that battles cost. They come back one by one, up to their caps.</summary>
sealed class Energies : Domain
{
    public override void Create(Player player)
    {
        foreach (var energy in All(player.Human))
            energy.Set(energy.Cap);
    }

    public override void Enter(Player player) => Tick(player);

    public override void Tick(Player player)
    {
        foreach (var energy in All(player.Human))
            Recover(energy, player.World.Now);
    }

    public static int Left(Player player, string name) => Of(player.Human, name).Get();

    /// <summary>Takes what a battle costs, as far as it is there, or gives it back.</summary>
    public static void Change(Player player, string name, int amount)
    {
        var energy = Of(player.Human, name);
        energy.Set(Math.Max(0, energy.Get() + amount));
    }

    /// <summary>Fills an energy up, or adds so much of it.</summary>
    public static void Fill(Player player, string name, int amount = int.MaxValue)
    {
        var energy = Of(player.Human, name);
        energy.Set(Math.Max(energy.Get(), (int)Math.Min(energy.Cap, (long)energy.Get() + amount)));
    }

    public static bool IsFull(Player player, string name) =>
        All(player.Human).Find(candidate => candidate.Name == name) is { } energy && energy.Get() >= energy.Cap;

    /// <summary>Adds what has come back by now; the table of recoveries knows the energy by its name.</summary>
    public static void Recover(Energy energy, long now)
    {
        var step = StepOf(energy.Name);
        var next = energy.GetNext();
        if (energy.Get() >= energy.Cap)
        {
            if (next != 0)
                energy.SetNext(0);
            return;
        }
        if (next == 0)
            energy.SetNext(next = now + step);
        if (next > now)
            return;
        var steps = 1 + (now - next) / step;
        energy.Set((int)Math.Min(energy.Cap, energy.Get() + steps * Math.Max(1, ConfEnergyRecovery.Get(energy.Name)?.recoveryNum ?? 1)));
        energy.SetNext(energy.Get() >= energy.Cap ? 0 : next + steps * step);
    }

    /// <summary>How much of an energy somebody can have spent who began with a full one so long ago.</summary>
    public static int MostSpent(string name, long time) => Of(new DHuman(), name).Cap + (int)(time / StepOf(name));

    static long StepOf(string name) => Math.Max(1, ConfEnergyRecovery.Get(name)?.recoverySpeed ?? 600) * Time.Second;

    static Energy Of(DHuman human, string name) => All(human).Find(energy => energy.Name == name)!;

    static List<Energy> All(DHuman human) =>
        [
            new(
                TokenType.PveEnergy,
                ConfHuman.Get(human.level)?.pveEnergy ?? 30,
                () => human.pveEnergy,
                value => human.pveEnergy = value,
                () => human.addPveEnergyTime,
                time => human.addPveEnergyTime = time
            ),
            new(
                TokenType.RaidEnergy,
                ConfConstants.Int("INIT_TOKEN_PVP_PRE"),
                () => human.raidEnergy,
                value => human.raidEnergy = value,
                () => human.addRaidEnergyTime,
                time => human.addRaidEnergyTime = time
            ),
            new(
                TokenType.BossEnergy,
                ConfConstants.Int("INIT_TOKEN_ALLIANCE_BOSS_PRE"),
                () => human.bossEnergy,
                value => human.bossEnergy = value,
                () => human.addBossEnergyTime,
                time => human.addBossEnergyTime = time
            ),
            new(
                TokenType.BT,
                ConfConstants.Int("TOWER_ENERGY_MAX_NUM"),
                () => human.babelEnergy,
                value => human.babelEnergy = value,
                () => human.addBabelEnergyTime,
                time => human.addBabelEnergyTime = time
            ),
        ];

    public sealed record Energy(string Name, int Cap, Func<int> Get, Action<int> Set, Func<long> GetNext, Action<long> SetNext);
}
