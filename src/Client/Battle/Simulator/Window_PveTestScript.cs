using System.Globalization;

/// <summary>For developers: simulates the level that the server has just started, as often as asked, and counts the victories.</summary>
public class Window_PveTestScript : DialogWindow
{
    const float PauseSeconds = 0.4f;

    readonly ServerBattleManager simulator = new(Random.Shared);
    readonly Dictionary<SimulatedOutcome, int> counts = [];

    InputField InputField = null!;
    Text WinNumText = null!;
    Text LoseNumText = null!;
    Text WinProText = null!;
    Text OtherText = null!;

    /// <summary>The battles that were asked for.</summary>
    int FightOldNum;

    Routine? next;

    protected override void bindingData()
    {
        InputField = Bind<InputField>("InputField");
        WinNumText = Bind<Text>("WinNumText");
        LoseNumText = Bind<Text>("LoseNumText");
        WinProText = Bind<Text>("WinProText");
        OtherText = Bind<Text>("OtherText");
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_Start", OnStartBattle);
    }

    protected override void initUI()
    {
        WinNumText.Content = LoseNumText.Content = WinProText.Content = "0";
        OtherText.Content = "";
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.PVE_TEST_EDITOR, outcome => OnBattleEnd((SimulatedOutcome)outcome!));
    }

    protected override void OnClose()
    {
        base.OnClose();
        next?.Stop();
    }

    /// <summary>The team editor's team, not the server's copy of it; the tutorial lends its own.</summary>
    static List<BattleSHero?> TeamOf(BattleStart start)
    {
        if (start.HasLentTeam)
            return [.. start.Team!.battleHero.Select(BattleSHero.Of)];

        var teams = EditTeamNewModel.Instance;
        return [.. teams.GetTeamHeroList(teams.LastPveAttackTeamId).Zip(teams.GetTeamTroopList(teams.LastPveAttackTeamId), Led)];

        static BattleSHero? Led(HeroData? hero, TroopData? troop) => hero == null ? null : BattleSHero.Of(hero, troop);
    }

    void OnStartBattle()
    {
        if (InputField.Text is "" or "0")
            InputField.Text = "";

        if (!int.TryParse(InputField.Text, CultureInfo.InvariantCulture, out var battles))
            return;

        next?.Stop();
        FightOldNum = battles;
        counts.Clear();
        StartB();
    }

    void StartB()
    {
        if (BattleServerModel.Instance.Start is { } start)
            simulator.Play(start, TeamOf(start));
        else
            OnBattleEnd(SimulatedOutcome.Unplayable);
    }

    void OnBattleEnd(SimulatedOutcome outcome)
    {
        counts[outcome] = Count(outcome) + 1;
        WinNumText.Content = $"{Count(SimulatedOutcome.Win)}";
        LoseNumText.Content = $"{Count(SimulatedOutcome.Loss)}";
        WinProText.Content = $"{Count(SimulatedOutcome.Win) / (float)FightOldNum * 100:0.#}%";
        var (unplayable, endless) = (Count(SimulatedOutcome.Unplayable), Count(SimulatedOutcome.Endless));
        OtherText.Content = unplayable + endless > 0 ? TextOf("simulator_undecided", unplayable, endless) : "";
        if (counts.Values.Sum() < FightOldNum)
            next = EngineUtil.SetTimeOut(PauseSeconds, StartB);
    }

    int Count(SimulatedOutcome outcome) => counts.GetValueOrDefault(outcome);
}
