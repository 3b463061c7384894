/*
 * Plays a batch of simulated battles one after another and shows a running tally. The start button
 * reads how many are wanted and begins the first; each battle runs to its end within a single
 * call. Its outcome comes back through the PVE_TEST_EDITOR event, whose handler counts it and,
 * while battles remain, sets a timer for the next one. That timer is the only link between two
 * battles, so stopping it ends the batch.
 */
using System.Globalization;

/// <summary>For developers: simulates the level that the server has just started, as often as asked, and counts the victories.</summary>
public class Window_PveTestScript : DialogWindow
{
    const float PauseSeconds = 0.4f;

    InputField InputField = null!;
    Text WinNumText = null!;
    Text LoseNumText = null!;
    Text WinProText = null!;
    Text OtherText = null!;

    /// <summary>The battles that were asked for.</summary>
    int FightOldNum;

    /// <summary>Those still to play, with the running one.</summary>
    int FightNum;

    int WinNum;
    int LoseNum;
    int unplayable;
    int endless;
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

    void OnStartBattle()
    {
        // A zero is blanked, so the parse below fails and no battle begins.
        if (InputField.Text is "" or "0")
            InputField.Text = "";
        if (!int.TryParse(InputField.Text, CultureInfo.InvariantCulture, out var battles))
            return;
        // A timer left from an earlier batch would otherwise play into the new counts.
        next?.Stop();
        FightNum = FightOldNum = battles;
        WinNum = LoseNum = unplayable = endless = 0;
        StartB();
    }

    static void StartB() => Simulation.Play(Supporter.Chance);

    void OnBattleEnd(SimulatedOutcome outcome)
    {
        _ = outcome switch
        {
            SimulatedOutcome.Win => ++WinNum,
            SimulatedOutcome.Loss => ++LoseNum,
            SimulatedOutcome.Unplayable => ++unplayable,
            _ => ++endless,
        };
        WinNumText.Content = $"{WinNum}";
        LoseNumText.Content = $"{LoseNum}";
        // The rate is a share of the battles asked for, not of those played so far: 3 victories
        // after 4 of 10 battles show 30%.
        WinProText.Content = $"{WinNum / (float)FightOldNum * 100:0.#}%";
        OtherText.Content = unplayable + endless > 0 ? TextOf("simulator_undecided", unplayable, endless) : "";
        // The old value is compared, so 3 battles test 3, 2 and 1 against 1 and set the timer
        // twice.
        if (FightNum-- > 1)
            next = EngineUtil.SetTimeOut(PauseSeconds, StartB);
    }
}
