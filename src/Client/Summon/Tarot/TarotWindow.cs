/// <summary>What the tarot's two large windows share: the bar with the player's stores, the help, and the time that is left.</summary>
public abstract class TarotWindow : BoundWindow
{
    protected static ActivityModel Model => ActivityModel.Instance;

    protected override bool IsFullScreen => true;

    /// <summary>Only the servers close a tarot: when its time is up, the next week's follows at once.</summary>
    protected virtual bool IsOver => !Model.TarotSwitch || Model.tarotEndTime == 0;

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("Rect_Top/GameButton_Info", () =>
            TipManager.ShowTipBeside("", "UI_Window_tarot_tip_help_new", Bind<Transform>("Rect_Top/GameButton_Info"))
        );
        Bind<ResourcesItem>("Rect_Top/Rect_Gem").OnShopClose = static () => Model.OpenTarot();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        ShowTimes();
        WhileOpen.Every(Countdown.Step, SetEndTime);
    }

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    protected virtual void ShowTimes() =>
        Bind<Text>("Rect_Top/Rect_Time/Text").Content = TextOf("summon_main_panel_desc_002") + Until(Model.tarotEndTime);

    protected static string Until(long end) => Countdown.Text(Math.Max(0, Countdown.SecondsUntil(end)));

    void SetEndTime()
    {
        if (!IsOver)
        {
            ShowTimes();
            return;
        }
        closeUI();
        Dialogs.Toast(
            !Model.TarotSwitch ? "Function_close_text_tips"
            : Model.tarotEndTime == 0 ? "event_quest_error_desc_1"
            : "tarot_day_over"
        );
    }
}
